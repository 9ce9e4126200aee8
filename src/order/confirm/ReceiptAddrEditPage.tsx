import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View, type KeyboardTypeOptions } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { checkPhone } from '@/base/tools/phones';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { Touch } from '@/ui/press/Touch';
import { ListRow } from '@/ui/rows/ListRow';
import { FormScreen } from '@/ui/screen/FormScreen';
import type { OrderRouteTable, ReceiptAddress } from '../records';

export interface ReceiptAddrEditParams {
  urls: OrderRouteTable;
  /** A new address; otherwise `rowData` is changed. */
  isAdd?: boolean;
  rowData?: ReceiptAddress;
  /** Called after the address was saved or deleted. */
  callback?(): void;
}

/** One receipt address of the order system. */
export class ReceiptAddrEditPage extends FormScreen<ReceiptAddrEditParams> {
  override title = this.params.isAdd ? '新增收货地址' : '编辑收货地址';
  protected override backend = 'order' as const;
  private readonly addressPicker = createRef<AddressPicker>();

  private readonly address = (!this.params.isAdd && this.params.rowData) || {};
  form = this.fields({
    telphone: this.address.telphone ?? '',
    linkman: this.address.linkman ?? '',
    province: this.address.province ?? '',
    city: this.address.city ?? '',
    county: this.address.county ?? '',
    street: this.address.street ?? '',
    detail: this.address.detail ?? '',
  });

  private finish = () => {
    this.params.callback?.();
    this.back();
  };

  private changeSave = this.sends(this.form, {
    check: ({ province, street, linkman, telphone, detail }) =>
      (!province && '请选择所在地区') ||
      (!street && '请输入街道名称') ||
      (!linkman && '请输入收货人姓名') ||
      (!telphone && '请输入收货人电话') ||
      (!detail && '请输入详细地址') ||
      checkPhone(telphone),
    wait: '保存中',
    send: (address) => {
      const { id } = this.address;
      return this.params.isAdd
        ? this.api.post('address_save', { data: address })
        : this.api.post('address_update', { data: { id, ...address } });
    },
    done: '操作成功',
    then: this.finish,
  });

  private toDel = () =>
    void this.run({
      wait: '删除中',
      send: () => this.api.get('address_delete', { id: this.address.id }),
      done: '删除成功',
      then: this.finish,
    });

  private pickRegion = () => {
    Keyboard.dismiss();
    const { province, city, county } = this.form.values;
    this.addressPicker.current?.show(this.onAddrSel, { province, city, area: county });
  };

  private onAddrSel = (province: string, city: string, county: string) =>
    this.form.set({ province, city, county });

  private renderText = (
    field: 'street' | 'linkman' | 'telphone' | 'detail',
    placeholder: string,
    keyboardType?: KeyboardTypeOptions,
  ) => (
    <ListRow
      {...this.form.text(field)}
      showType="input"
      placeholder={placeholder}
      keyboardType={keyboardType}
      maxLength={keyboardType && 11}
      style={styles.row}
      contentStyle={styles.text}
    />
  );

  protected override renderFields() {
    const { province, city, county } = this.form.values;
    return (
      <View style={styles.form}>
        <ListRow
          showType="onPress"
          content={province ? [province, city, county].filter(Boolean).join('-') : '所在地区'}
          onPress={this.pickRegion}
          isHasRightIcon
          style={styles.row}
          contentStyle={[styles.text, !province && styles.hint]}
        />
        {this.renderText('street', '街道名称(乡镇)')}
        {this.renderText('linkman', '姓名')}
        {this.renderText('telphone', '电话', 'numeric')}
        {this.renderText('detail', '详细地址')}
      </View>
    );
  }

  protected override renderFooter() {
    return (
      <>
        {this.params.isAdd ? (
          <CusBottomButton text="保存" onClick={this.changeSave} />
        ) : (
          <View style={[styles.buttons, basestyle.bottomPadding]}>
            <Touch onPress={this.toDel} style={[styles.button, styles.white]}>
              <Text style={[styles.buttonText, styles.delete]}>删除</Text>
            </Touch>
            <Touch onPress={this.changeSave} style={[styles.button, { backgroundColor: AppColor }]}>
              <Text style={styles.buttonText}>保存</Text>
            </Touch>
          </View>
        )}
        <AddressPicker ref={this.addressPicker} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  form: { marginTop: 10 },
  row: { minHeight: 50 },
  text: { fontSize: Size(15), textAlign: 'left' },
  hint: { color: '#999' },
  buttons: { flexDirection: 'row', gap: 10, paddingTop: 8, paddingHorizontal: 10 },
  button: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 5 },
  white: { backgroundColor: '#fff' },
  buttonText: { color: '#fff', fontSize: Size(16) },
  delete: { color: '#F33' },
});
