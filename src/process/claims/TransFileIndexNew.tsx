import { StyleSheet } from 'react-native';
import type { Card, ExtraInfo, WorkflowInstanceRow } from '@/workflow/parts';
import { PaymentCard } from '../transfer/PaymentCard';
import { TransferIndex } from '../transfer/TransferIndex';
import { TransferList } from '../transfer/TransferList';
import { changes, claims, kinds, type Claim } from './claims';

type Row = WorkflowInstanceRow<Claim>;

const passed = 3;

class ClaimList extends TransferList<Claim> {
  private readonly showsChanges = this.params.title === changes;
  protected override readonly asked = { changeApply: this.showsChanges };

  protected override toOtherPage(route: string, row: Row = {}, extra: ExtraInfo = {}, isAgainUp = false) {
    const title = `${row.form && !isAgainUp ? '编辑' : '新增'}${this.params.title}`;
    return super.toOtherPage(route, row, { title, ...extra }, isAgainUp);
  }

  private toChange(row: Row) {
    const url = this.params.urls.workflow.transFileChange;
    void this.toOtherPage('TransFileChange', row, { title: '变更操作', url });
  }

  protected override getOperateList(row: Row) {
    const actions = super.getOperateList(row);
    if (Number(row.form?.status) === passed && !this.showsChanges) {
      actions.push({ title: '变更', icon: 'edit-square', onPress: () => this.toChange(row) });
    }
    return actions;
  }

  protected override renderAddButton() {
    return !this.showsChanges && super.renderAddButton();
  }

  protected override card({ billNo, createTime, extraOriginalBillNo }: Claim): Card {
    return {
      title: billNo,
      aside: null,
      fields: [['申请时间', createTime], extraOriginalBillNo && ['原单号', extraOriginalBillNo]],
    };
  }

  protected override below(row: Row) {
    const { form = {} } = row;
    return (
      <>
        <PaymentCard
          payer={form.wfPayer}
          date={form.wfPayDate}
          nature={form.wfFundNature?.text}
          account={form.wfCollectionAccount}
          amount={form.wfCollectionAmount}
          style={styles.payment}
        />
        {super.below(row)}
      </>
    );
  }
}

export class TransFileIndexNew extends TransferIndex {
  protected override process = claims;
  protected override list = ClaimList;
  protected override kinds = kinds;
}

const styles = StyleSheet.create({ payment: { marginHorizontal: 12, marginBottom: 10 } });
