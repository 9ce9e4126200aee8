/*
 * Draws three selects that depend on each other and reports the chosen region to its owner.
 * Province and city are reported as soon as they change, each clearing what lies below it.
 * Districts only gather in the state while their list is open, and closing it reports them if they
 * differ from the last report.
 */
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { optionText, type Option } from '@/kit/options';
import { Holder } from '@/ui/Holder';
import { RegionData } from '@/ui/pickers/regions/RegionData';
import { regionsAlong, type Region } from '@/ui/pickers/regions/regionTree';
import { FilterSelect } from './FilterSelect';

/** What is null may be anything. */
export interface RegionFields {
  province: string | null;
  city: string | null;
  districts: string[] | null;
}

interface AchievementRegionFilterProps {
  urls?: Urls;
  onFilterData(fields: RegionFields): void;
}

/**
 * The option 全部 stands for no restriction and becomes null.
 */
const nameOf = (option: Option) => (optionText(option) === '全部' ? null : optionText(option));

/**
 * Compares without regard to order, so the same districts ticked in another sequence count as
 * unchanged. This relies on names not repeating within a list.
 */
const isSame = (one: string[], other: string[]) =>
  one.length === other.length && one.every((name) => other.includes(name));

/** A province, one of its cities, and any of the districts there, which count once their list is closed. */
export class AchievementRegionFilter extends Holder<AchievementRegionFilterProps, RegionFields> {
  protected override backend = 'achievement' as const;
  override state: RegionFields = { province: null, city: null, districts: null };
  /** The districts that were reported last. */
  private reported: string[] | null = null;

  /**
   * Whatever keeps the service's regions from being usable, a failed call, an answer that is no
   * array or an empty one, RegionData steps in. The result is then a success either way, and the
   * selects have something to offer.
   */
  private readonly regions = this.loads<Region[]>(() =>
    pending(async () => {
      const known = await this.api.get<Region[] | null>('getAreaDrop');
      const isUsable = known.ok && Array.isArray(known.data) && known.data.length > 0;
      return success(isUsable ? known.data! : await RegionData.load());
    }),
  );

  /**
   * Runs as the callback of setState, because this.state holds the new choice only then. It notes
   * the districts for closeDistricts to compare with, also when a new province or city has just
   * cleared them.
   */
  private report = () => {
    this.reported = this.state.districts;
    this.props.onFilterData(this.state);
  };

  /**
   * Choosing the same province again must not clear the city and districts or ask the server once
   * more.
   */
  private chooseProvince = (option: Option) => {
    const province = nameOf(option);
    if (province !== this.state.province)
      this.setState({ province, city: null, districts: null }, this.report);
  };

  /**
   * The province stays, but the districts belong to the former city and go.
   */
  private chooseCity = (option: Option) => {
    const city = nameOf(option);
    if (city !== this.state.city) this.setState({ city, districts: null }, this.report);
  };

  /**
   * Null and an empty list count as the same, so opening the list and closing it without a choice
   * reports nothing. Nor does ticking 余杭区 and unticking it before closing.
   */
  private closeDistricts = () => {
    if (!isSame(this.state.districts ?? [], this.reported ?? [])) this.report();
  };

  override render() {
    const { province, city, districts } = this.state;
    const [provinces, cities, areas] = regionsAlong(this.regions.data ?? [], [province ?? '', city ?? '']);
    return (
      <>
        <FilterSelect
          hasAllLabel
          data={provinces}
          currentValue={province}
          placeholder="省"
          disabled={this.regions.phase === 'loading'}
          disablePlaceholder="数据获取中，请稍后！"
          onSelect={this.chooseProvince}
          _onRefresh={() => void this.regions.reload()}
        />
        <FilterSelect
          hasAllLabel
          data={cities}
          currentValue={city}
          placeholder="市"
          disabled={!province}
          disablePlaceholder="请先选择具体的省"
          onSelect={this.chooseCity}
        />
        <FilterSelect
          multiCheck
          data={areas}
          selDataArr={districts}
          placeholder="区县"
          disabled={!city}
          disablePlaceholder="请先选择具体的市"
          onSelect={(chosen: string[]) => this.setState({ districts: chosen })}
          onClose={this.closeDistricts}
        />
      </>
    );
  }
}
