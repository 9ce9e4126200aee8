import { emitEvent } from '@/base/events';
import { checkPhone } from '@/base/tools/phones';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { FootBar } from '@/ui/FootBar';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { FootButton } from '@/ui/press/FootButton';
import type { OrderRouteTable, ReceiptAddress } from '../records';

export interface ReceiptAddrEditParams {
  urls: OrderRouteTable;
  /** A new address; otherwise `rowData` is changed. */
  isAdd?: boolean;
  rowData?: ReceiptAddress;
  /** Called after the address was saved or deleted. */
  callback?(): void;
}

const wholeAddress = ({ province, city, county, street, detail }: ReceiptAddress) =>
  [province, city, county, street, detail].join('');

/** One receipt address of the order system. */
export class ReceiptAddrEditPage extends RowFormScreen<ReceiptAddrEditParams> {
  override title = this.params.isAdd ? '新增收货地址' : '编辑收货地址';
  protected override backend = 'order' as const;

  private readonly address = (!this.params.isAdd && this.params.rowData) || {};
  form = this.rowForm(
    {
      telphone: this.address.telphone ?? '',
      linkman: this.address.linkman ?? '',
      province: this.address.province ?? '',
      city: this.address.city ?? '',
      county: this.address.county ?? '',
      street: this.address.street ?? '',
      detail: this.address.detail ?? '',
    },
    ({ telphone }) => [
      {
        kind: 'region',
        title: '所在地区',
        field: ['province', 'city', 'county'],
        separator: '-',
        hint: '请选择',
        missing: '请选择所在地区',
      },
      { kind: 'text', title: '街道', field: 'street', hint: '街道名称(乡镇)', missing: '请输入街道名称' },
      { kind: 'text', title: '收货人', field: 'linkman', hint: '姓名', missing: '请输入收货人姓名' },
      {
        kind: 'text',
        title: '联系电话',
        field: 'telphone',
        hint: '电话',
        missing: '请输入收货人电话',
        wrong: checkPhone(telphone),
        keyboard: 'phone-pad',
        maxLength: 11,
      },
      { kind: 'text', title: '详细地址', field: 'detail', hint: '详细地址', missing: '请输入详细地址' },
    ],
  );

  /** Whoever shows the address follows. A new one is shown nowhere yet. */
  private finish = (address?: ReceiptAddress) => {
    const { id } = this.address;
    if (!this.params.isAdd) emitEvent('receiptAddressChanged', { id, address });
    this.params.callback?.();
    this.back();
  };

  private changeSave = this.sends(this.form, {
    wait: '保存中',
    send: (address) => {
      const { id } = this.address;
      return this.params.isAdd
        ? this.api.post('address_save', { data: address })
        : this.api.post('address_update', { data: { id, ...address } });
    },
    done: '操作成功',
    then: (_, address) =>
      this.finish({ ...address, id: this.address.id, address_detail: wholeAddress(address) }),
  });

  private toDel = () =>
    void this.run({
      wait: '删除中',
      send: () => this.api.get('address_delete', { id: this.address.id }, { changes: true }),
      done: '删除成功',
      then: () => this.finish(),
    });

  protected override renderFooter() {
    return this.params.isAdd ? (
      <CusBottomButton text="保存" onClick={this.changeSave} />
    ) : (
      <FootBar>
        <FootButton text="删除" onPress={this.toDel} />
        <FootButton filled text="保存" onPress={this.changeSave} />
      </FootBar>
    );
  }
}
