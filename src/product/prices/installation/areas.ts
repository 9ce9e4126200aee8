import type { Place } from '@/base/native/bridge';
import { listOf } from '@/kit/listOf';

interface City {
  cityname: string;
  /** Under which name the service keeps the prices of the area. */
  columnname?: string;
}

/** One without cities is an area itself. */
export interface Province extends City {
  subitem?: City[];
}

export interface Area {
  province: string;
  city: string;
  columnname?: string;
}

const usualPlace = { province: '四川省', city: '成都市' };

/** The area of a place; where it has no prices of its own, the nearest thing to it. */
export function areaAt(provinces: Province[], place: Place): Area | undefined {
  const { province: provinceName, city: cityName } = place.province && place.city ? place : usualPlace;
  const province = provinces.find(({ cityname }) => cityname === provinceName) ?? provinces[0];
  if (!province) return undefined;
  const city =
    listOf(province.subitem).find(({ cityname }) => cityname === cityName) ?? province.subitem?.[0];
  return {
    province: province.cityname,
    city: city?.cityname ?? '',
    columnname: (city ?? province).columnname,
  };
}
