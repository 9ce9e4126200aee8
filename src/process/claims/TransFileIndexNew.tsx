import { StyleSheet } from 'react-native';
import {
  plainBadgeColors,
  NodeLine,
  RowActionButtons,
  rowActions,
  RowCard,
  type ExtraInfo,
  type IndexListParams,
  type WorkflowInstanceRow,
} from '@/workflow/parts';
import { PaymentCard } from '../transfer/PaymentCard';
import { stateText } from '../transfer/transfer';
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

  protected override renderOperateView(row: Row) {
    const status = Number(row.form?.status);
    const actions = rowActions(this, row, this.operations);
    if (status === passed && !this.showsChanges) {
      actions.push({ title: '变更', icon: 'edit-square', onPress: () => this.toChange(row) });
    }
    return <RowActionButtons actions={actions} isCancelled={status === 4} />;
  }

  protected override renderAddButton() {
    return !this.showsChanges && super.renderAddButton();
  }

  override renderRow = (row: Row) => {
    const { form = {}, currentNode } = row;
    const open = () => this.toDetail(row);
    return (
      <RowCard
        status={{ text: stateText(form.status), colors: plainBadgeColors(form.status) }}
        title={form.billNo}
        fields={[
          ['申请时间', form.createTime],
          form.extraOriginalBillNo && ['原单号', form.extraOriginalBillNo],
        ]}
        onPress={open}
      >
        <PaymentCard
          payer={form.wfPayer}
          date={form.wfPayDate}
          nature={form.wfFundNature?.text}
          account={form.wfCollectionAccount}
          amount={form.wfCollectionAmount}
          onPress={open}
          style={styles.payment}
        />
        <NodeLine node={currentNode} />
        {this.renderOperateView(row)}
      </RowCard>
    );
  };
}

export class TransFileIndexNew extends TransferIndex {
  protected override process = claims;
  protected override kinds = kinds;

  protected override renderKind(params: IndexListParams) {
    return this.renderPart(ClaimList, params);
  }
}

const styles = StyleSheet.create({ payment: { marginHorizontal: 12, marginBottom: 10 } });
