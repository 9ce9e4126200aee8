import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { text } from '@/ui/text';
import type { SubmissionReply } from '../types';
import { refusedIn, type RefusedCode } from './refused';
import { RefusedBarcodes, type RefusedBarcodesParams, type RefusedGroup } from './RefusedBarcodes';

/** 1 enters `errtype1` again, 2 `errtype0`, anything else both. */
export type EnterAgain = 1 | 2 | 3;

export interface SubmitFailDataParams extends RefusedBarcodesParams {
  failData: SubmissionReply;
  /** The address of the barcode lookup. */
  searchrl?: string;
  urls?: Urls;
  callback(choice: EnterAgain): Promise<void>;
}

interface Group extends RefusedGroup {
  choice: EnterAgain;
}

export class SubmitFailData extends RefusedBarcodes<Group, SubmitFailDataParams> {
  override title = '提交失败条码';
  protected override groups = (
    [
      { choice: 1, title: '提交失败', entries: this.params.failData.errtype1 },
      { choice: 2, title: '数据错误', entries: this.params.failData.errtype0 },
    ] as const
  )
    .map(({ entries, ...group }) => ({ ...group, codes: refusedIn(entries) }))
    .filter(({ codes }) => codes.length);

  protected override enter(groups: Group[]) {
    return this.params.callback(groups.length > 1 ? 3 : groups[0]!.choice);
  }

  protected override get isEnteredByGroup() {
    return this.groups.length > 1;
  }

  protected override renderSummary() {
    return <Text style={styles.title}>共{this.params.failData.errnum}条数据提交失败</Text>;
  }

  protected override renderCode({ barcode, errdetail }: RefusedCode, index: number) {
    return (
      <View key={index} style={styles.row}>
        <Text selectable style={styles.cell}>
          {barcode}
        </Text>
        <Text style={[styles.cell, styles.reason]}>{errdetail}</Text>
      </View>
    );
  }

  protected override renderFooter() {
    if (!this.groups.length) return null;
    return <CusBottomButton text="全部重新录入" onPress={this.enterAll} />;
  }
}

const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  title: { ...text.title, paddingVertical: 12, textAlign: 'center' },
  row: { flexDirection: 'row', minHeight: 30, borderTopWidth: hairline, borderColor: colours.outline },
  cell: { ...text.note, flex: 1, paddingHorizontal: 12, paddingVertical: 6, color: colours.ink },
  reason: { borderLeftWidth: hairline, borderColor: colours.outline, color: colours.label },
});
