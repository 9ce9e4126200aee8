/*
 * Shows a paged list of supplied projects with selects above it, and exports the same selection as
 * a PDF. The query of the list is the state they all share: the year select, the region filter and
 * the further filters put their fields into it, and both loading and exporting send it. The
 * addresses for these calls come from the record fetched when the screen is entered.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { sessionEnded } from '@/base/net/session';
import type { TokenRecord, Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { AchievementRegionFilter, type RegionFields } from './AchievementRegionFilter';
import { FilterSelect } from './FilterSelect';
import { MoreFilterTrigger, type MoreFields } from './MoreFilterTrigger';

interface AchievementItem {
  name?: string;
  product?: string;
  partner?: string;
  year?: string | number;
  /** In units of ten thousand yuan. */
  amount?: string | number;
  province?: string;
  city?: string;
  district?: string;
}

interface AchievementParams {
  /** `getRoute` leads into the backend of the achievements. */
  urls: Urls;
  /** The page knows its addresses. */
  onRouteLoaded?(): void;
}

/** Nothing is narrowed by what is null or missing. */
type AchievementQuery = { year: string | null } & Partial<RegionFields & MoreFields>;

export interface AchievementRouteRecord extends TokenRecord {
  url?: Urls;
}

/**
 * Puts a dash only between neighbours that are both there: 浙江省, 杭州市 and 余杭区 give 浙江省-杭州市-余杭区,
 * while 浙江省 and 萧山区 without a city give 浙江省萧山区. What is missing joins as nothing.
 */
const regionOf = ({ province, city, district }: AchievementItem) =>
  [province, province && city && '-', city, city && district && '-', district].join('');

/** What the server says stands for itself. */
function exportFailure(reason: string, code?: number) {
  // Only a leading 下载 is swapped, so 下载失败 turns into 导出失败 and the word stays as it is further on
  // in a sentence.
  const ofExport = reason.replace(/^下载/, '导出');
  // A reason stands alone if the swap changed it, if it came with a code, or if it tells of the
  // ended session. Any other gets 导出失败 put in front, which is why the comparison has to be made
  // after the swap.
  const isWhole = ofExport !== reason || code !== undefined || reason === sessionEnded;
  return isWhole ? ofExport : `导出失败${reason}`;
}

/** What the company has supplied to which project. */
export class AchievementList extends ListScreen<AchievementItem, AchievementParams> {
  protected override backend = 'achievement' as const;
  protected override entry = this.enters<AchievementRouteRecord>({
    tokenUrl: this.params.urls?.getRoute ?? '',
    by: 'query',
    table: ({ url }) => url,
  });
  protected override searchWait = '查询中..';

  /**
   * This year and the 30 before it, newest first: in 2024 the list runs from 2024 down to 1994. It
   * is worked out once for each screen.
   */
  private readonly years = Array.from({ length: 31 }, (_, ago) => String(new Date().getFullYear() - ago));

  list = this.paged<AchievementQuery>({
    size: 20,
    query: { year: null },
    // The list says pagesize where the service expects pageSize; the other fields of the query go
    // out under their own names.
    load: ({ pagesize, ...query }) => this.api.post('getInfoList', { ...query, pageSize: pagesize }),
  });

  protected override opened() {
    this.params.onRouteLoaded?.();
  }

  /**
   * Exports by what the list is narrowed to at the moment of sending, since the query is read
   * inside send and not when the screen is drawn. The downloaded file's path goes on to openFile;
   * a refused export opens nothing.
   */
  doExport = () =>
    this.run({
      reads: true,
      // Gives false when the address is there and the message to show when it is missing.
      check: () => !this.endpoints?.exportInfoList && '暂无可导出接口地址！',
      wait: '导出中',
      send: () => {
        const { query, size } = this.list;
        // The paging comes after the spread so that it wins over fields of the same name in the
        // query. With nothing narrowed the body is year null, page 1 and pageSize 20.
        const body = { ...query, page: 1, pageSize: size };
        return this.api.download('exportInfoList', '柘岭门业业绩表.pdf', undefined, { body });
      },
      failed: exportFailure,
      then: (path) => PluginList.openFile(path),
    });

  /**
   * Serves both filters. One brings province, city and districts, the other amount, products, name
   * and partner, so neither overwrites what the other has set.
   */
  private narrow = (fields: Partial<AchievementQuery>) => void this.list.search(fields);

  /**
   * In the year select 全部 means no year, which the query keeps as null.
   */
  protected override renderHeader() {
    const { year } = this.list.query;
    const { endpoints: urls } = this;
    return (
      <View style={styles.filters}>
        <FilterSelect
          hasAllLabel
          data={this.years}
          currentValue={year}
          unit="年"
          placeholder="年份"
          style={styles.year}
          onSelect={(chosen: string) => void this.list.filter({ year: chosen === '全部' ? null : chosen })}
        />
        <AchievementRegionFilter urls={urls} onFilterData={this.narrow} />
        <MoreFilterTrigger urls={urls} onFilter={this.narrow} />
      </View>
    );
  }

  override renderRow = (item: AchievementItem) => (
    <View style={styles.card}>
      <Text style={text.heading}>{item.name}</Text>
      <Text style={text.label}>{item.product}</Text>
      <View style={styles.columns}>
        <Column label="合作方" value={item.partner} />
        <View style={styles.rule} />
        <Column label="年份" value={item.year} unit="年" />
        <View style={styles.rule} />
        <Column label="供货金额" value={item.amount} unit=" /万元" color={colours.link} />
      </View>
      <Text style={text.label}>{regionOf(item)}</Text>
    </View>
  );
}

interface ColumnProps {
  label: string;
  value?: string | number | null;
  unit?: string;
  color?: string;
}

/**
 * Null and undefined print as nothing, but a 0 is kept: 2023 with 年 reads 2023年. A value is bold
 * only when a colour is given.
 */
const Column = ({ label, value, unit = '', color }: ColumnProps) => (
  <View style={styles.column}>
    <EvenText numberOfLines={2} style={[styles.value, color !== undefined && { color, fontWeight: 'bold' }]}>
      {`${value ?? ''}${unit}`}
    </EvenText>
    <Text style={text.note}>{label}</Text>
  </View>
);

/**
 * The year takes back the growth that FilterSelect gives its field: it starts from 50 and leaves
 * the spare room to the region selects.
 */
const styles = StyleSheet.create({
  filters: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 10 },
  year: { flexGrow: 0, flexBasis: 50 },
  card: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 },
  columns: { flexDirection: 'row', marginVertical: 4 },
  column: {
    flex: 1,
    alignItems: 'center',
    // The captions stand in one line.
    justifyContent: 'space-between',
    gap: 2,
    paddingHorizontal: 4,
  },
  rule: { width: 1, marginVertical: 6, backgroundColor: colours.rule },
  value: { ...text.value, textAlign: 'center' },
});
