import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Fields } from '@/ui/Fields';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import type { FuVerifyRole } from './AddFuauditor';
import { allows, detailColour, type BacklogProduct } from './handling';
import { ScannedProductList } from './HandlingProductList';
import { resultRow, reviewTitle, type ReviewParams } from './review';
import { VerifyProgress, type VerifyStep } from './VerifyProgress';

interface Application {
  apply_state?: string;
  net_loss?: string | number | null;
  customer_name?: string;
  customer_phone?: string;
  handling_reason?: string;
  apply_dept?: string;
  apply_by?: string;
  apply_time?: string;
  total_number?: string | number | null;
  next_auditor?: string | null;
  next_auditor_id?: string | number | null;
}

interface Detail {
  apply: Application;
  verify?: VerifyStep[] | null;
  product?: BacklogProduct[] | null;
}

interface Review {
  fuVerifyRole?: FuVerifyRole;
  result?: string;
  reply?: string;
}

const isAny = (amount: unknown) => isDataValid(amount) && Number(amount) !== 0;

const ApplicationCard = ({ apply }: { apply: Application }) => (
  <View style={styles.card}>
    <Text style={text.heading}>申请详情</Text>
    <Fields
      selectable
      empty="无"
      fields={[
        [
          '状态',
          <Text style={[text.value, { color: detailColour(apply.apply_state) }]}>{apply.apply_state}</Text>,
        ],
        ['净损失金额', isAny(apply.net_loss) ? `￥${apply.net_loss}` : ''],
        ['客户姓名', apply.customer_name],
        ['客户电话', apply.customer_phone],
        ['处理原因', apply.handling_reason],
        ['申请部门', apply.apply_dept],
        ['申请人', apply.apply_by],
        ['申请时间', apply.apply_time],
        ['下一级审核人员', apply.next_auditor],
      ]}
    />
  </View>
);

/** An application with its progress and its products; who may, reviews it here or names somebody who helps him. */
export class ApplicationDetails extends RowFormScreen<ReviewParams & { allowAudit?: boolean }> {
  override title = this.params.allowAudit
    ? reviewTitle(this.params.rowData)
    : (this.params.rowData.handling_reason ?? '');
  protected override backend = backlog;

  private readonly detail = this.loads<Detail>(() =>
    pending(async () => {
      const found = await this.api.get<Partial<Detail> | null>('getApplyDetail', {
        id: this.params.rowData.id,
      });
      if (!found.ok) return found;
      const { apply, ...more } = found.data ?? {};
      // The review goes on with what stands there.
      return apply ? success({ apply, ...more }) : failure('数据格式错误');
    }),
  );

  protected override form = this.rowForm<Review>({}, ({ fuVerifyRole }) => {
    const isOwn = !fuVerifyRole?.fu_auditor_id;
    return [
      { kind: 'heading', title: '审核' },
      {
        kind: 'pick',
        title: '副审批人',
        field: 'fuVerifyRole',
        text: fuVerifyRole?.fu_auditor,
        hint: '（选填）选择副审批人',
        required: false,
        shown: allows(this.params.rowData.can_edit_fu_role),
        pick: () =>
          this.push('addFuauditor', {
            fuVerifyRole: fuVerifyRole ?? {},
            callback: (chosen) => this.form.set({ fuVerifyRole: chosen }),
          }),
      },
      { ...resultRow, shown: isOwn },
      {
        kind: 'text',
        title: '批复意见',
        field: 'reply',
        hint: '请输入批复意见（ 选填 ）',
        required: false,
        multiline: true,
        shown: isOwn,
      },
    ];
  });

  private submit = this.sends(this.form, {
    wait: '提交中…',
    send: ({ fuVerifyRole, result, reply = '' }) => {
      const { id, verify_id } = this.params.rowData;
      if (fuVerifyRole?.fu_auditor_id) {
        return this.api.post('addFuauditor', { apply_id: id, ...fuVerifyRole });
      }
      const { next_auditor_id, next_auditor } = this.detail.data!.apply;
      return this.api.post('verifyApply', { id, result, reply, verify_id, next_auditor_id, next_auditor });
    },
    then: () => {
      this.params.callback?.();
      this.back();
    },
    unanswered: () => this.checkOutcome(this.detail),
  });

  protected override renderFields() {
    const { apply, verify, product } = this.detail.data!;
    return (
      <>
        <ApplicationCard apply={apply} />
        <View style={styles.card}>
          <Text style={text.heading}>审核进度</Text>
          <VerifyProgress steps={listOf(verify)} />
        </View>
        {isAny(apply.total_number) && (
          <>
            <View style={[basestyle.item_space_between_row, styles.heading]}>
              <Text style={text.heading}>产品详情</Text>
              <Text style={text.label}>总数：{apply.total_number}</Text>
            </View>
            <ScannedProductList data={listOf(product)} />
          </>
        )}
        {this.params.allowAudit && super.renderFields()}
      </>
    );
  }

  protected override renderFooter() {
    return this.params.allowAudit && <CusBottomButton text="提交" onClick={this.submit} />;
  }

  protected override renderContent() {
    return this.renderLoadable(this.detail, () => super.renderContent());
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginTop: 10, padding: 12 },
  heading: { padding: 10, paddingTop: 16 },
});
