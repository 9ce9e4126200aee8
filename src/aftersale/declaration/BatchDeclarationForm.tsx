import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Failure } from '@/base/outcome';
import { DialogModal } from '@/ui/DialogModal';
import type { AfterSaleCaseRow } from '../cases/records';
import type { AfterSaleEntryReply } from '../service';
import { DeclarationForm, type DeclarationParams } from './DeclarationForm';

type BatchCase = Pick<AfterSaleCaseRow, 'apply_id'> & Partial<AfterSaleCaseRow>;

export interface BatchDeclarationParams extends DeclarationParams<BatchCase> {
  /** The applicant, as the service knows him. */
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

  /** The form is a second feedback from now on. */
  protected abstract becomeSecond(): void;

  /** Where the form goes, by its mode. */
  protected get endpoint() {
    return this.isEdit ? 'applyUpd' : this.secondFlag ? 'check' : 'applyAdd';
  }

  protected postCase = async (body: object) => {
    this.busy.show('正在提交…');
    const sent = await this.api.post(this.endpoint, body);
    this.refusal = sent.ok ? undefined : sent;
    return sent;
  };

  /** Steps of the post: what follows a refusal. */
  protected readonly refusals = {
    failed: (_: string, code?: number) => (code === unfinished || code === finished ? '' : undefined),
    otherwise: (code?: number) => {
      if (code === unfinished) this.tellUnfinished();
      if (code === finished) this.offerSecond();
    },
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

  private offerSecond = () => {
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
          this.becomeSecond();
        },
      },
    });
  };

  protected override shown() {
    if (this.looksAtCase) this.offerSecond();
    this.looksAtCase = false;
  }

  private showCase(apply_id?: string) {
    this.push('AfterSaleDetail', { urls: this.params.urls, rowData: apply_id ? { apply_id } : undefined });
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
