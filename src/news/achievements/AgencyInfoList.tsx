/*
 * Lists agencies page by page, narrowed by province, city, district and a search text. The query
 * of the list holds the chosen area of each level, and the header is drawn from it. An area's
 * label is what is shown and sent to the search, while its value is what the options of the next
 * level are asked by. A change at one level clears the levels below before the list is searched
 * again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Values } from '@/base/net/address';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { FilterRow } from '@/ui/FilterRow';
import { IconFont } from '@/ui/IconFont';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { AchievementRouteRecord } from './AchievementList';

interface AgencyInfoItem {
  brand?: string;
  province?: string;
  city?: string;
  district?: string;
  agencyCycle?: string;
  storeLocation?: string;
  customerName?: string;
  phone?: string;
}

interface Area {
  label: string;
  /** Leads to the areas within; "全部" has none. */
  value: string | null;
}

/**
 * The order runs from the widest area to the narrowest, and the index serves as depth:
 * renderSelect looks one step back for the area above, and choose clears all that follow.
 */
const levels = ['province', 'city', 'district'] as const;
/**
 * Keeps whole areas and not just names, since both label and value are needed later. A level that
 * has not been chosen is undefined.
 */
type AreaQuery = Partial<Record<(typeof levels)[number], Area>>;

/**
 * Heads the options of each select. Its null value makes the search send null for that level and
 * keeps the next select disabled.
 */
const everywhere: Area = { label: '全部', value: null };
/**
 * The text under missing tells what to choose first when a disabled select is pressed. The
 * province has nothing above it and is not disabled, so it needs none.
 */
const selects = {
  province: { title: '省', endpoint: 'getProvinceDrop', missing: '' },
  city: { title: '市', endpoint: 'getCityDrop', missing: '请先选择省份' },
  district: { title: '区县', endpoint: 'getDistrictDrop', missing: '请先选择市' },
};

/** Its options want the token in two places. */
const twice = { token: { header: 'Access-Token', query: 'token' } };

/** Who may sell which brand where. */
export class AgencyInfoList extends ListScreen<AgencyInfoItem> {
  override title = this.params.pageTitle || '代理信息公示';
  protected override backend = 'achievement' as const;
  protected override entry = this.enters<AchievementRouteRecord>({
    tokenUrl: this.params.url ?? '',
    by: 'query',
    // Of the fetched record only the table of addresses is used.
    table: ({ url }) => url,
  });

  list = this.paged<AreaQuery & { searchKey?: string }>({
    size: 20,
    // The service takes names, and null where a level is open. With 四川省 and 成都市 chosen it gets
    // these two labels and district null. An area without a value, such as 全部, also goes as null
    // and not by its label.
    load: ({ page, pagesize, searchKey, ...areas }) =>
      this.api.post('search', {
        page,
        pageSize: pagesize,
        fuzzy: searchKey ?? null,
        ...Object.fromEntries(
          levels.map((level) => [level, areas[level]?.value ? areas[level].label : null]),
        ),
      }),
  });

  private choose(depth: number, area: Area) {
    const level = levels[depth]!;
    // The same area again would otherwise clear the levels below and search anew for nothing.
    if (area.label === this.list.query[level]?.label) return;
    // The lower levels are named with undefined, not left out, so that they replace what the query
    // held. Depth 0 clears city and district, depth 1 only the district, and depth 2 nothing.
    const below = Object.fromEntries(levels.slice(depth + 1).map((other) => [other, undefined]));
    void this.list.search({ ...below, [level]: area });
  }

  /**
   * An arrow field, because it is handed to the selects as a function and still has to find
   * this.api.
   */
  private loadAreas = (endpoint: string, fields: Values) => this.api.get(endpoint, fields, twice);

  private renderSelect = (level: (typeof levels)[number], depth: number) => {
    const { title, endpoint, missing } = selects[level];
    // For the province the index is -1, which finds no level, so above is undefined and its
    // options are asked for without parameters. Further down the value of the area above goes
    // along as areaName.
    const above = this.list.query[levels[depth - 1]!]?.value;
    const chosen = this.list.query[level];
    return (
      <MenuTriggerView
        key={level}
        url={endpoint}
        request={this.loadAreas}
        requestParams={above ? { areaName: above } : undefined}
        label="label"
        showSearchBox
        defaultHeadData={[everywhere]}
        currentValue={chosen}
        disabled={depth > 0 && !above}
        onDisabledPress={() => this.tell(missing)}
        onSelect={(area: Area) => this.choose(depth, area)}
        ContextMenuStyle={styles.menu}
        style={styles.select}
      >
        <Text numberOfLines={1} style={styles.area}>
          {chosen?.label ?? title}
        </Text>
        <IconFont name="sanjiaoxingxia" size={10} color={colours.faint} />
      </MenuTriggerView>
    );
  };

  /**
   * The map hands renderSelect the index as its second argument, which is the depth.
   */
  protected override renderHeader() {
    return (
      <>
        <View style={styles.selects}>{levels.map(this.renderSelect)}</View>
        <FilterRow needsKey list={this.list} placeholder="搜索品牌 / 客户名字.." />
      </>
    );
  }

  /**
   * Parts of the area that are missing vanish in the join, with no separator left behind.
   */
  override renderRow = (agency: AgencyInfoItem) => (
    <ListCard mark={<StateTag outlined text="品牌" color={colours.blue} />} title={agency.brand}>
      <Fields
        empty=""
        fields={[
          ['区域', [agency.province, agency.city, agency.district].join('')],
          ['代理周期', agency.agencyCycle],
          ['门店位置', agency.storeLocation],
        ]}
      />
      <View style={styles.person}>
        <IconFont name="user-outline" size={14} color={colours.blue} />
        <Text style={text.label}>客户名字：{agency.customerName}</Text>
        <View style={styles.rule} />
        <IconFont name="dianhuakefu" size={14} color={colours.blue} />
        <Text style={text.label}>联系方式：{agency.phone}</Text>
      </View>
    </ListCard>
  );
}

/**
 * The three selects share the row equally, too narrow for a list of areas, so the menu has its own
 * width: four fifths of the screen.
 */
const styles = StyleSheet.create({
  selects: { ...basestyle.row, backgroundColor: colours.white },
  select: {
    ...basestyle.horizontal,
    flex: 1,
    justifyContent: 'center',
    gap: 4,
    height: 40,
    paddingHorizontal: 6,
  },
  menu: { width: 0.8 * screenWidth },
  area: { ...text.value, flexShrink: 1 },
  person: { ...basestyle.horizontal, flexWrap: 'wrap', gap: 4 },
  rule: { width: 1, height: 12, marginHorizontal: 6, backgroundColor: colours.rule },
});
