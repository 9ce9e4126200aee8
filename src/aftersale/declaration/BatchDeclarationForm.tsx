import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Values } from '@/base/net/address';
import { failure, pending, success, type Failure } from '@/base/outcome';
import { today } from '@/base/tools/days';
import { DialogModal } from '@/ui/overlay/DialogModal';
import type { AfterSaleCaseRow } from '../cases/records';
import type { AfterSaleEntryReply } from '../service';
import type { BatchDeclaration } from './batchDeclaration';
import { DeclarationForm, type DeclarationParams } from './DeclarationForm';

type BatchCase = Pick<AfterSaleCaseRow, 'apply_id'> & Partial<AfterSaleCaseRow>;

export interface BatchDeclarationParams extends DeclarationParams<BatchCase> {
  /** The user, as the service knows him. */
  userInfo: AfterSaleEntryReply;
}

/** The earlier case is still being handled. */
const unfinished = -4;
/** It is finished, and what is declared now follows it up. */
const finished = -3;

/**
 * A declaration by an applicant. The service may refuse it because of an earlier case of the same customer: the form
 * then can become the second feedback on that one, with everything that was filled in.
 */
export abstract class BatchDeclarationForm<
  Params extends BatchDeclarationParams = BatchDeclarationParams,
> extends DeclarationForm<BatchCase, Params> {
  private readonly dialog = createRef<DialogModal>();
  protected rowData: Partial<BatchCase> | undefined = this.params.rowData;
  private refusal?: Failure;
  /** The user looks at the earlier case before he decides. */
  private looksAtCase = false;

  /** The case that is edited. Without it an empty one would take its place. */
  protected editEcho<Stored>(values?: Values) {
    return pending<Stored>(async () => {
      const applyid = this.rowData?.apply_id;
      const reply = await this.api.get<{ echo_data?: Stored } | null>('editEcho', { ...values, applyid });
      if (!reply.ok) return reply;
      const stored = reply.data?.echo_data;
      return stored ? success(stored) : failure('申报数据获取失败');
    });
  }

  /** What only this form says of a case: the first time, and when it is followed up. */
  protected abstract firstBody(): object;
  protected abstract secondBody(): object;

  private body() {
    const values: BatchDeclaration = this.form.values;
    const { apply_id, step_id } = this.rowData ?? {};
    const feedback = {
      apply_type: this.params.doortype,
      applyid: apply_id,
      apply_count: values.apply_count,
      images: values.zl_image,
      videos: values.videoUri,
      order_info: values.order_info,
    };
    if (this.secondFlag) {
      return { ...feedback, apply_id, step_id, footnote: values.footnote, ...this.secondBody() };
    }
    return {
      ...feedback,
      createdate: today(),
      scene_user: values.scene_user,
      scene_phone: values.scene_phone,
      repair_addr_province: values.repair_addr_province ?? '',
      repair_addr_city: values.repair_addr_city ?? '',
      repair_addr_county: values.repair_addr_county ?? '',
      repair_addr_detail: values.repair_addr_detail ?? '',
      estimated_loss: values.estimated_loss,
      apply_handle_method: values.apply_handle_method,
      other_handle_remark: values.other_handle_remark ?? '',
      next_check_user: values.next_check_user,
      ...this.firstBody(),
    };
  }

  /** The steps that send the case, and what follows a refusal. */
  protected readonly post = {
    wait: '正在提交…',
    send: async () => {
      this.busy.show('正在提交…');
      const endpoint = this.isEdit ? 'applyUpd' : this.secondFlag ? 'check' : 'applyAdd';
      const sent = await this.api.post(endpoint, this.body());
      this.refusal = sent.ok ? undefined : sent;
      return sent;
    },
    failed: (_: string, code?: number) => (code === unfinished || code === finished ? '' : undefined),
    otherwise: (code?: number) => {
      if (code === unfinished) this.tellUnfinished();
      if (code === finished) this.offerSecond();
    },
    then: this.saved,
  };

  private tellUnfinished() {
    this.dialog.current?.tip({
      title: '上次流程未结束',
      content: (
        <>
          {`${this.refusal!.text}\n\n`}
          <Text style={styles.advice}>若该项目已经完成，请联系基地售后人员结束该流程</Text>
        </>
      ),
      contentTextStyle: styles.left,
      btn: { text: '关闭' },
    });
  }

  private offerSecond() {
    const { apply_id, step_id } = (this.refusal!.data ?? {}) as Partial<BatchCase>;
    this.dialog.current?.confirm({
      title: '已经申报过！',
      content: '上一次流水已完成，请进行二次反馈',
      cancel: {
        text: '查看详情',
        callback: () => {
          this.looksAtCase = true;
          this.showCase(apply_id);
        },
      },
      ok: {
        text: '二次反馈',
        callback: () => {
          this.rowData = { apply_id, step_id };
          this.secondFlag = true;
          this.form.set({ customer: undefined });
        },
      },
    });
  }

  protected override shown() {
    if (this.looksAtCase) this.offerSecond();
    this.looksAtCase = false;
  }

  private showCase(apply_id?: string) {
    this.push('AfterSaleDetail', { rowData: apply_id ? { apply_id } : undefined });
  }

  protected override goOtherPage() {
    this.showCase(this.rowData?.apply_id);
  }

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <DialogModal ref={this.dialog} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  left: { textAlign: 'left' },
  advice: { color: '#8B0000' },
});
