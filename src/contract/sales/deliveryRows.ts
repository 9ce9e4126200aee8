import type { Content } from '@/kit/Content';
import { untilLoaded } from '@/ui/form/orRetry';
import type { Row } from '@/ui/form/rows';
import { transportModes } from '../options';
import type { DictEntry } from '../records';

const [pickedUp, paidByBuyer] = transportModes;
const warehouse = '供方仓库';
export const projectPlace = '项目地址';

/** Where the service has no list of its own. */
export const deliveryPlaces = [warehouse, projectPlace];

/** Told where the lists of the service can't be had, and these stand in for them. */
export const noLists = '获取下拉数据失败 ';

export interface DeliveryFields {
  deliveryLocation: string;
  freightPayer: string;
}

interface Host {
  form: { values: object };
  places: Content<DictEntry[]>;
  modes: Content<DictEntry[]>;
}

/** A choice among the entries of a dictionary, which reads what is chosen before they are there. */
export const entryOf = (entries: Content<DictEntry[]>, chosen: string) =>
  ({
    kind: 'choice',
    label: 'dictName',
    keeps: 'dictValue',
    options: entries.data,
    text: chosen,
    locked: untilLoaded(entries),
  }) as const;

/** Goods that are fetched from the warehouse don't travel; all others do. */
const goesTo = (place: string, mode: string) =>
  place === warehouse ? mode === pickedUp : place !== projectPlace || mode !== pickedUp;

/** Where the goods are handed over, how they get there, and who pays for that. */
export function deliveryRows<Mode extends 'transport' | 'transportMode'>(
  { form, places, modes }: Host,
  mode: Mode,
): Row<DeliveryFields & Record<Mode, string>>[] {
  const values = form.values as DeliveryFields & Record<Mode, string>;
  const rows: Row<any>[] = [
    {
      ...entryOf(places, values.deliveryLocation),
      title: '交货地点',
      field: 'deliveryLocation',
      follows: (place: string) => {
        if (place === warehouse) return { [mode]: pickedUp };
        return place === projectPlace ? { [mode]: paidByBuyer } : {};
      },
    },
    {
      ...entryOf(modes, values[mode]),
      title: '运输方式',
      field: mode,
      options: modes.data?.filter(({ dictValue }) => goesTo(values.deliveryLocation, dictValue)),
      follows: (chosen: string) => (chosen === pickedUp ? {} : { freightPayer: '需方' }),
    },
    { kind: 'text', title: '运费承担方', field: 'freightPayer', required: false },
  ];
  return rows as Row<DeliveryFields & Record<Mode, string>>[];
}
