import { LinearGradient } from 'expo-linear-gradient';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { navTop } from '@/base/constStr';
import { Form } from '@/kit/Form';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { across } from '@/ui/gradients';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { ScrollTabView } from '@/ui/tabs/ScrollTabView';
import { text } from '@/ui/text';
import { loadDoorTypes } from '../doorTypes';
import type { OrderRouteTable, Role } from '../records';
import { FilterDateRange } from './FilterDateRange';
import { FilterSectionTitle } from './FilterSectionTitle';
import { FilterTabButtons } from './FilterTabButtons';
import { OrderAttrFilterPage } from './OrderAttrFilterPage';
import type { OrderFilter, Period } from './orderFilter';

interface FilterPanelParams {
  urls: OrderRouteTable;
  roleType: Role;
  /** The period that a reset returns to. */
  defaultDateTime: Period;
  /** Gets no end of the period that the user has not chosen. */
  onOk(filter: Partial<OrderFilter>): void;
}

/** By a keyword, or by door type and attributes. */
type SearchType = 'key' | 'info';

/** -1 = no door type is chosen. */
const none = -1;

/** Narrows the order lists. What was filled in stays while the home lives; it counts once it is confirmed. */
export class OrderFilterPanel extends Screen<FilterPanelParams> {
  private readonly form = this.uses(
    new Form({
      period: {} as Partial<Period>,
      searchType: 'key' as SearchType,
      searchKey: '',
      doortypePage: none,
    }),
  );
  private readonly doorTypes = this.loads(() => loadDoorTypes(this.params.urls));
  private readonly attributes: (OrderAttrFilterPage | null)[] = [];

  private get period(): Period {
    return { ...this.params.defaultDateTime, ...this.form.values.period };
  }

  private get filter(): Partial<OrderFilter> {
    const { period, searchType, searchKey, doortypePage } = this.form.values;
    const keyWord = searchKey.trim();
    if (searchType === 'key') return { ...period, ...(keyWord && { keyWord }) };
    const doorType = this.doorTypes.data?.[doortypePage];
    if (!doorType) return period;
    return {
      ...period,
      ...this.attributes[doortypePage]?.getSelectAttr(),
      door_type: doorType.door_type,
    };
  }

  private confirm = () => {
    Keyboard.dismiss();
    this.params.onOk(this.filter);
  };

  private reSet = () => {
    this.form.set({ period: {}, searchKey: '', doortypePage: none });
    for (const page of this.attributes) page?.reSet();
  };

  private editDate = async (field: keyof Period) => {
    const date = await this.pickDate(this.period[field]);
    if (date) this.form.set({ period: { ...this.form.values.period, [field]: date } });
  };

  private renderSearchType(searchType: SearchType, title: string) {
    const isChosen = this.form.values.searchType === searchType;
    return (
      <Touch aria-selected={isChosen} style={styles.segment} onPress={() => this.form.set({ searchType })}>
        {isChosen && <Blue roleType={this.params.roleType} />}
        <Text style={[styles.segmentText, isChosen && styles.white]}>{title}</Text>
      </Touch>
    );
  }

  private renderFuzzy() {
    return (
      <View>
        <FilterSectionTitle roleType={this.params.roleType} title="关键字搜索" label="keywords" />
        <View style={[basestyle.horizontal, styles.search]}>
          <IconFont name="search1" size={15} color={colours.faint} />
          <TextInput
            placeholder="搜索关键字…"
            placeholderTextColor={colours.hint}
            {...this.form.text('searchKey')}
            returnKeyType="search"
            onSubmitEditing={this.confirm}
            style={styles.input}
          />
        </View>
      </View>
    );
  }

  private renderExact() {
    const { roleType } = this.params;
    const { doortypePage } = this.form.values;
    const { phase, errorText, data = [] } = this.doorTypes;
    if (phase === 'loading') return this.renderLoadable(this.doorTypes, () => null);
    if (phase !== 'ready') {
      return (
        <View style={styles.failed}>
          <Text style={basestyle.errToastText}>搜索参数获取失败！{errorText}</Text>
          <Touch style={styles.retry} onPress={() => void this.doorTypes.reload()}>
            <Text style={styles.link}>点击重新获取</Text>
          </Touch>
        </View>
      );
    }
    return (
      <View>
        <FilterSectionTitle roleType={roleType} title="类别" label="doortype" />
        <ScrollTabView
          activeTab={doortypePage}
          onChangeTab={(page) => this.form.set({ doortypePage: page })}
          renderTabBar={(pager) => <FilterTabButtons {...pager} roleType={roleType} />}
          pages={data.map(({ name, door_type }, index) => ({
            title: name,
            render: () =>
              this.renderPart(
                OrderAttrFilterPage,
                { roleType, doorType: door_type },
                (page) => void (this.attributes[index] = page),
              ),
          }))}
        />
        {doortypePage === none && <Text style={styles.note}>请先选择门类别才可进行属性筛选</Text>}
      </View>
    );
  }

  protected override pageStyle() {
    return styles.page;
  }

  protected override renderContent() {
    const { roleType } = this.params;
    const { searchType } = this.form.values;
    const isStaff = roleType === 'in';
    return (
      <>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <FilterDateRange roleType={roleType} {...this.period} onEditDatePress={this.editDate} />
          <View style={styles.segments}>
            {this.renderSearchType('key', '模糊搜索')}
            {this.renderSearchType('info', '精准搜索')}
          </View>
          {searchType === 'key' ? this.renderFuzzy() : this.renderExact()}
        </ScrollView>
        <FootBar flush style={styles.buttons}>
          <Touch delayPressOut={500} onPressOut={this.reSet} style={styles.button}>
            <Text style={styles.resetText}>重置</Text>
          </Touch>
          <Touch
            delayPressOut={500}
            onPressOut={this.confirm}
            style={[styles.button, !isStaff && styles.twice]}
          >
            <Blue roleType={roleType} />
            <Text style={styles.confirmText}>{isStaff ? '确定' : '筛选'}</Text>
          </Touch>
        </FootBar>
      </>
    );
  }
}

/** The ground of what is chosen or confirms: it runs out to the right for dealers. */
const Blue = ({ roleType }: { roleType: Role }) => (
  <LinearGradient
    colors={[colours.blue, roleType === 'in' ? colours.blue : '#91CEFF']}
    {...across}
    style={StyleSheet.absoluteFill}
  />
);

const styles = StyleSheet.create({
  page: { paddingTop: navTop, backgroundColor: colours.white },
  content: { gap: 18, padding: 14 },
  segments: { flexDirection: 'row', borderRadius: 4, backgroundColor: colours.tint, overflow: 'hidden' },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 40 },
  segmentText: text.label,
  white: { color: colours.white },
  search: { gap: 8, height: 40, paddingHorizontal: 10, borderRadius: 4, backgroundColor: colours.tint },
  input: { ...text.input, flex: 1, minWidth: 0, height: 40, padding: 0 },
  failed: { alignItems: 'center', paddingVertical: 20 },
  retry: { padding: 12 },
  link: { ...text.body, color: colours.link },
  note: { ...text.note, marginTop: 16, textAlign: 'center' },
  buttons: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 46 },
  twice: { flex: 2 },
  resetText: { ...text.body, color: colours.label },
  confirmText: { ...text.body, color: colours.white },
});
