import { createRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { getAsyncStorage, setStorage } from '@/base/storage/store';
import { spendTap } from '@/base/taps';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { lazyPart } from '@/ui/lazyPart';
import { LoadingViews } from '@/ui/LoadingViews';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import type { CustomerPick, SelectCallback } from '../types';
import { CustomerSearchList } from './CustomerSearchList';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** How customers are looked for: "0" page by page, "1" by their letters. */
    customerShowType: '0' | '1';
  }
}

export interface InvoicingTypeSearchParams {
  /** Anything but false and null picks customers, also an empty list; else departments are picked. */
  isSaleModes?: boolean | unknown[] | null;
  /** The list of the headquarters' departments. */
  HQdeptUrl?: string;
  searchUrls?: Urls;
  /** No free text in place of a department. */
  hideOther?: boolean;
  selectCallback?: SelectCallback;
}

/** A customer or a department. */
export interface CounterpartRow {
  id?: string | number;
  name?: string;
  phone?: string;
  dept_id?: string | number;
  dept_code?: string | number;
  dept_name?: string;
}

/** It comes with the readings of all characters. */
const PinyinIndexList = lazyPart(() => import('./PinyinIndexList'));

/** Whom goods go to or come from: a customer, a department, or something else that the user names. */
export class InvoicingTypeSearch extends Screen<InvoicingTypeSearchParams, { other: string }> {
  override state = { other: '' };
  private readonly isCustomer = Boolean(this.params.isSaleModes);
  override title = this.isCustomer ? '选择客户' : '添加选项';

  private readonly everybody = createRef<CustomerSearchList>();
  private readonly rows = this.loads<{ subitem?: CounterpartRow[] } | null>(
    () =>
      pending(async () =>
        isTokenLogin(await readMainToken())
          ? this.api.get(this.listUrl, { page: 1, pagesize: 500000 })
          : failure('需要登录'),
      ),
    { later: this.isCustomer, isEmpty: (reply) => !isDataValid(reply?.subitem) },
  );
  /** Whether customers are looked for by their letters. */
  private readonly byLetter = this.loads(() =>
    pending(async () => success((await getAsyncStorage('customerShowType')) === '1')),
  );

  private get listUrl() {
    const { HQdeptUrl, searchUrls = {} } = this.params;
    return (this.isCustomer ? searchUrls.get_customers_url : HQdeptUrl || searchUrls.get_dept_url) ?? '';
  }

  protected override opened() {
    const stop = this.byLetter.subscribe(() => {
      stop();
      if (this.isCustomer && this.byLetter.data) void this.rows.reload();
    });
  }

  private changeShowType = () => {
    const byLetter = !this.byLetter.data;
    if (byLetter && this.rows.phase === 'loading') void this.rows.reload();
    this.byLetter.set(byLetter);
    void setStorage('customerShowType', byLetter ? '1' : '0');
  };

  private add = async () => {
    if (!(await requireLogin())) return;
    this.push('AddCustom', { urls: this.params.searchUrls, getResult: this.refresh });
  };

  private refresh = () => {
    if (this.everybody.current) this.everybody.current.clickSearch();
    if (this.rows.phase !== 'loading') void this.rows.reload();
  };

  private onItemPress = (row: CounterpartRow) => {
    const { id, name, phone, dept_code, dept_id, dept_name } = row;
    const deptId = this.params.HQdeptUrl ? dept_id : dept_code;
    this.handBack({
      customerName: (this.isCustomer ? name : dept_name) ?? '',
      customerId: this.isCustomer ? id : deptId,
      customerType: this.isCustomer ? 1 : 2,
      ...(isDataValid(phone) && { customerTel: phone }),
      dept_id: dept_id ?? '',
    });
  };

  private jumpBackWithOther = () => {
    const { other } = this.state;
    if (!other.trim()) return this.tell('请输入业务用于的类型');
    this.handBack({ customerName: other, customerType: 3 });
  };

  private handBack(pick: CustomerPick) {
    // A second tap would pick once more, and leave the screen below as well.
    spendTap();
    const { customerName, customerId, customerType, customerTel, dept_id } = pick;
    this.params.selectCallback?.(pick, {
      customer_name: customerName,
      customer_type: customerType,
      ...(customerType !== 3 && { customer_id: customerId, dept_id }),
      ...(customerTel && { customer_tel: customerTel }),
    });
    this.back();
  }

  protected override navBar() {
    return this.isCustomer ? { renderRight: this.renderTools } : {};
  }

  private get canAdd() {
    return isDataValid(this.params.searchUrls?.add_customer_url);
  }

  private renderTools = () => (
    <>
      <Touch
        role="switch"
        aria-label="索引"
        aria-checked={Boolean(this.byLetter.data)}
        delayPressOut={500}
        onPressOut={this.changeShowType}
        style={[styles.switch, !this.canAdd && styles.alone]}
      >
        {['索引', '常规'].map((way, index) => {
          const isOn = Boolean(this.byLetter.data) === (index === 0);
          return (
            <Text key={way} style={[styles.way, isOn && styles.chosenWay]}>
              {way}
            </Text>
          );
        })}
      </Touch>
      {this.canAdd && (
        <Touch aria-label="添加客户" delayPressOut={500} onPressOut={this.add} style={styles.add}>
          <IconFont name="tianjia" size={Size(18)} color={colours.white} />
        </Touch>
      )}
    </>
  );

  private renderByLetter = () =>
    this.renderLoadable(
      this.rows,
      () => (
        <PinyinIndexList
          data={listOf(this.rows.data?.subitem)}
          label={this.isCustomer ? 'name' : 'dept_name'}
          subLabel={this.isCustomer ? 'phone' : undefined}
          onPress={this.onItemPress}
          waiting={LoadingViews.loadingContent()}
        />
      ),
      '暂无数据',
    );

  private renderOther = () => (
    <View style={styles.other}>
      <TextInput
        value={this.state.other}
        onChangeText={(other) => this.setState({ other })}
        placeholder="请输入业务用于的类型"
        placeholderTextColor={colours.faint}
        style={styles.input}
      />
      <FootButton
        text="确定"
        filled
        delayPressOut={500}
        onPressOut={this.jumpBackWithOther}
        style={styles.confirm}
      />
    </View>
  );

  private renderCustomers() {
    const { data: byLetter, phase } = this.byLetter;
    if (phase === 'loading') return null;
    // Each of the two is there once it was looked at, and keeps what was searched for in it.
    const wasPaged = !byLetter || this.everybody.current;
    const wasByLetter = byLetter || this.rows.phase !== 'loading';
    return (
      <>
        <View style={byLetter ? basestyle.container : styles.hidden}>
          {wasByLetter && this.renderByLetter()}
        </View>
        <View style={byLetter ? styles.hidden : basestyle.container}>
          {wasPaged &&
            this.renderPart(
              CustomerSearchList,
              { url: this.listUrl, onPick: this.onItemPress },
              this.everybody,
            )}
        </View>
      </>
    );
  }

  protected override renderContent() {
    if (this.isCustomer) return this.renderCustomers();
    if (this.params.hideOther) return this.renderByLetter();
    return (
      <TabPages
        pages={[
          { title: '部门', render: this.renderByLetter },
          { title: '其他', render: this.renderOther },
        ]}
      />
    );
  }
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  switch: {
    flexDirection: 'row',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.4)',
  },
  alone: { marginRight: 12 },
  way: { ...text.note, paddingHorizontal: 8, paddingVertical: 5, color: colours.white },
  chosenWay: { borderRadius: 14, overflow: 'hidden', color: '#197CFF', backgroundColor: colours.white },
  add: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  other: { flexDirection: 'row', gap: 8, padding: 10 },
  input: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingVertical: 0,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colours.white,
  },
  confirm: { flexGrow: 0 },
});
