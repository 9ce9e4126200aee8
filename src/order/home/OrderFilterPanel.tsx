import { LinearGradient } from 'expo-linear-gradient';
import { createRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { navTop, Size } from '@/base/constStr';
import { Form } from '@/kit/Form';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { loadDoorTypes } from '../doorTypes';
import type { OrderRouteTable, Role } from '../records';
import { ScrollTabView } from '../views/ScrollTabView';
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
  onOk(filter: OrderFilter): void;
}

/** By a keyword, or by door type and attributes. */
type SearchType = 'key' | 'info';

/** -1 = no door type is chosen. */
const none = -1;

/** Narrows the order lists. What was filled in stays while the home lives; it counts once it is confirmed. */
export class OrderFilterPanel extends Screen<FilterPanelParams> {
  private readonly form = this.uses(
    new Form({
      ...this.params.defaultDateTime,
      searchType: 'key' as SearchType,
      searchKey: '',
      doortypePage: none,
    }),
  );
  private readonly doorTypes = this.loads(() => loadDoorTypes(this.params.urls));
  private readonly datePicker = createRef<DatePickerModal>();
  private readonly attributes: (OrderAttrFilterPage | null)[] = [];

  private get filter(): OrderFilter {
    const { startTime, endTime, searchType, searchKey, doortypePage } = this.form.values;
    const keyWord = searchKey.trim();
    if (searchType === 'key') return { startTime, endTime, ...(keyWord && { keyWord }) };
    const doorType = this.doorTypes.data?.[doortypePage];
    if (!doorType) return { startTime, endTime };
    return {
      startTime,
      endTime,
      ...this.attributes[doortypePage]?.getSelectAttr(),
      door_type: doorType.door_type,
    };
  }

  private confirm = () => {
    Keyboard.dismiss();
    this.params.onOk(this.filter);
  };

  private reSet = () => {
    this.form.set({ ...this.params.defaultDateTime, searchKey: '', doortypePage: none });
    for (const page of this.attributes) page?.reSet();
  };

  private editDate = (field: keyof Period) =>
    this.datePicker.current?.show(this.form.values[field], (text) => this.form.set({ [field]: text }));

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
          <IconFont name="search1" size={15} color="#9FB2C4" />
          <TextInput
            placeholder="搜索关键字…"
            placeholderTextColor="#9FB2C4"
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
    const { searchType, startTime, endTime } = this.form.values;
    const isStaff = roleType === 'in';
    return (
      <>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <FilterDateRange {...{ roleType, startTime, endTime }} onEditDatePress={this.editDate} />
          <View style={styles.segments}>
            {this.renderSearchType('key', '模糊搜索')}
            {this.renderSearchType('info', '精准搜索')}
          </View>
          {searchType === 'key' ? this.renderFuzzy() : this.renderExact()}
        </ScrollView>
        <View style={[styles.buttons, basestyle.bottomPadding0]}>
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
        </View>
        <DatePickerModal ref={this.datePicker} />
      </>
    );
  }
}

/** The ground of what is chosen or confirms: it runs out to the right for dealers. */
const Blue = ({ roleType }: { roleType: Role }) => (
  <LinearGradient
    colors={['#58A0FF', roleType === 'in' ? '#58A0FF' : '#91CEFF']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={StyleSheet.absoluteFill}
  />
);

const styles = StyleSheet.create({
  page: { paddingTop: navTop, backgroundColor: '#fff' },
  content: { gap: 18, padding: 14 },
  segments: { flexDirection: 'row', borderRadius: 4, backgroundColor: '#F4F6F9', overflow: 'hidden' },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 40 },
  segmentText: { color: '#798AA5', fontSize: Size(13) },
  white: { color: '#fff' },
  search: { gap: 8, height: 40, paddingHorizontal: 10, borderRadius: 4, backgroundColor: '#F4F6F9' },
  input: { flex: 1, minWidth: 0, height: 40, padding: 0, color: '#333', fontSize: Size(13) },
  failed: { alignItems: 'center', paddingVertical: 20 },
  retry: { padding: 12 },
  link: { color: '#58A0FF', fontSize: Size(14) },
  note: { marginTop: 16, color: '#9FB2C4', fontSize: Size(12), lineHeight: Size(18), textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#EBEDF2' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 46 },
  twice: { flex: 2 },
  resetText: { color: '#798AA5', fontSize: Size(15) },
  confirmText: { color: '#fff', fontSize: Size(15) },
});
