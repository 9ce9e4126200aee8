import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { namesOf } from '@/kit/changes';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { invest } from '../calls';
import type { InvestParams } from '../records';
import { Block } from './Block';
import { checkQuestion } from './checkQuestion';
import { ProcessComponent } from './ProcessComponent';
import { processOf, statusOf, stepFor, type ReviewedKind, type ReviewedRecord } from './reviewed';
import { StateBadge } from './StateBadge';

export interface ReviewedDetailParams<Reviewed> extends InvestParams {
  /** The record as the list has it. */
  rowData: Reviewed;
  /** The record has changed. */
  refreshCallback?(): void;
}

/** A record with its way from hand to hand, and the next step of the user. */
export abstract class ReviewedDetail<Reviewed extends ReviewedRecord> extends Screen<
  ReviewedDetailParams<Reviewed>
> {
  override title = this.params.pageTitle || '详情';
  protected override backend = invest;
  protected abstract readonly kind: ReviewedKind<Reviewed>;

  protected abstract renderHead(record: Reviewed): ReactNode;
  protected abstract renderBody(record: Reviewed): ReactNode;

  private readonly record = this.loads<Reviewed>(
    () => {
      const { id } = this.kind;
      return this.api.get('detail', { [id]: String(this.params.rowData[id]) });
    },
    // Should it not load again after a step of the user, that must not be offered once more.
    {
      first: this.params.rowData,
      later: true,
      forgets: true,
      isEmpty: (record) => !namesOf(record ?? {}).length,
    },
  );

  protected override opened() {
    void this.refresh();
  }

  private refresh = () => this.busy.during(this.record.reload(), '加载中');

  private changed = () => {
    this.params.refreshCallback?.();
    return this.refresh();
  };

  private check = async (record: Reviewed) => {
    const question = checkQuestion(this.api, this.kind, record, this.kind.remark);
    const unanswered = () => this.checkOutcome(this.record);
    if (await this.askForm({ ...question, unanswered })) await this.changed();
  };

  private change = (rowData: Reviewed) => {
    const { roleType, userInfo } = this.params;
    this.openModule(this.kind.form, {
      roleType,
      userInfo,
      urls: this.endpoints,
      rowData,
      refreshCallback: this.changed,
    });
  };

  protected override renderContent() {
    const { kind } = this;
    if (this.record.phase === 'empty') {
      return <RetryView text="该记录不存在或已被删除" onRetry={this.refresh} />;
    }
    return this.renderLoadable(this.record, (record) => {
      const step = stepFor(record, kind.reviewer, this.params.roleType);
      return (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.head}>
              {this.renderHead(record)}
              <StateBadge corner text={record.stateText} status={statusOf(record)} />
            </View>
            {this.renderBody(record)}
            <Block title="流程">
              <ProcessComponent data={processOf(kind, record)} />
            </Block>
          </ScrollView>
          {step && (
            <CusBottomButton
              text={step}
              onPress={() => (step === '审核' ? void this.check(record) : this.change(record))}
            />
          )}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  head: { ...basestyle.card, padding: 12 },
});
