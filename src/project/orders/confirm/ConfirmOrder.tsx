import { StyleSheet } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success, type Outcome } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { getAfterDayDate } from '@/base/tools/days';
import { tokenInQuery } from '@/kit/Api';
import { isSameAddress, ReceiptAddressRow, type ReceiptAddress } from '@/order/parts';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Fields, type FieldList } from '@/ui/Fields';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { ProjectOrderHead, ProjectOrderLine } from '../records';
import { orderInfoOf, orderRows, setDefaultSelOption, type ConfirmInfoReply, type OrderTerms } from './terms';

export interface ConfirmOrderParams {
  urls: Urls;
  /** The place on which the doors were configured. */
  pickerKey: string;
  /** "qr" places an order, "edit" changes one. */
  code?: string;
  orderData: ProjectOrderLine[];
  oeaInfo: ProjectOrderHead;
  reBack?(): void;
}

/** Where an order returns to. */
const origins: Record<string, string> = { qr: 'order_manager', edit: 'proOrderState' };

/** The last step of an order for a project: where the doors go, and on which terms. */
export class ConfirmOrder extends RowFormScreen<ConfirmOrderParams> {
  override title = '确认订单';
  protected override backend = 'project' as const;
  private readonly head = this.params.oeaInfo;
  private readonly isChange = this.params.code === 'edit';
  protected override readonly entry = this.loads<ConfirmInfoReply>(() => this.getData());

  form = this.rowForm<OrderTerms>(
    {
      address: this.head.address_info ?? undefined,
      pay_date: this.head.pay_date || getAfterDayDate(1, 'yyyy-MM-dd').dateStr,
      handlerVos: this.head.handlerVos ?? undefined,
      order_nature_remark: this.head.order_nature_remark ?? '',
    },
    (terms) => [
      {
        kind: 'own',
        field: 'address',
        missing: !terms.address?.address_detail && '请选择收货地址',
        render: () => <ReceiptAddressRow address={terms.address ?? {}} onPress={this.goSelectAdd} />,
      },
      { kind: 'own', render: () => this.renderFacts(terms) },
      ...orderRows(terms, this.entry.data ?? {}),
    ],
  );

  protected override opened() {
    this.listen('receiptAddressChanged', ({ id, address }) => {
      if (isSameAddress(this.form.values.address, id)) this.form.set({ address });
    });
  }

  private getData = () =>
    pending(async (): Promise<Outcome<ConfirmInfoReply>> => {
      const { oea01 = '', base = '', door_type = '' } = this.head;
      const order_info = { oea01, base, door_type, customer_phone: '' };
      const reply = await this.api.post<ConfirmInfoReply | null>('getconfirminfo', {
        data: { order_info, order_product: this.params.orderData },
      });
      if (!reply.ok) return reply;
      if (!reply.data) return failure('系统出错！');
      this.form.fill(setDefaultSelOption(reply.data, this.head, this.isChange));
      return success(reply.data);
    });

  private goSelectAdd = () =>
    this.visit('receiptAddr', {
      coFrom: 'firmOrder',
      urls: this.params.urls,
      reBack: (picked: ReceiptAddress) => {
        const { province, city, county, street } = picked;
        const address_detail = picked.address_detail || [province, city, county, street].join('');
        this.form.set({ address: { ...picked, address_detail } });
      },
    });

  private renderFacts({ dept }: OrderTerms) {
    const { total_amount, customer_name, sell_user, project_address, project_xh, handlerVos } =
      this.entry.data ?? {};
    const { floorName, contract_type, pjName } = this.head;
    const facts: FieldList = [
      ['总数', total_amount],
      ['订货客户', customer_name],
      ['订货部门', dept],
      !handlerVos?.length && ['业务员', sell_user],
      ['楼栋信息', floorName],
      ['合同清单', contract_type],
      project_address && ['工程地址', project_address],
      ['工程名称', pjName],
      ['项目序号', project_xh],
    ];
    return <Fields columns={2} empty="无" fields={facts} style={styles.facts} />;
  }

  private send(terms: OrderTerms) {
    const order_info = orderInfoOf(terms, this.head);
    const { orderData: order_product, urls } = this.params;
    const { contractid, yzordercode } = this.head;
    if (!this.isChange) {
      return this.api.post(
        'addOrderUrl',
        { order_info, order_product, id: contractid, yzordercode },
        tokenInQuery,
      );
    }
    // The address has the word where there is no contract.
    const contract = isDataValid(contractid) ? encodeURIComponent(contractid) : 'null';
    return this.api.post(
      `${urls.modifyurl}/contractid/${contract}`,
      { data: { order_info, order_product } },
      tokenInQuery,
    );
  }

  private submit = this.sends(this.form, {
    wait: this.isChange ? '正在修改…' : '提交中…',
    send: (terms) => this.send(terms),
    done: this.isChange ? '修改成功' : '下单成功',
    then: () => {
      if (this.isChange) emitEvent('projectOrderDetailChanged', this.params.orderData[0]);
      emitEvent('projectChanged');
      this.params.reBack?.();
      this.backHandle();
    },
  });

  private backHandle() {
    const origin = origins[this.params.code ?? ''];
    if (origin) this.backTo(origin);
    else this.back();
  }

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.submit} />;
  }
}

const styles = StyleSheet.create({
  facts: { marginVertical: 10, padding: 10, backgroundColor: colours.white },
});
