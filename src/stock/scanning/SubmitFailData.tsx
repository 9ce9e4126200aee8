import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { RowButton } from '@/ui/press/RowButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { SubmissionReply } from '../contract';
import { refusedIn } from './refused';

/** 1 enters `errtype1` again, 2 `errtype0`, anything else both. */
export type EnterAgain = 1 | 2 | 3;

export interface SubmitFailDataParams {
  failData: SubmissionReply;
  /** The address of the barcode lookup. */
  searchrl?: string;
  urls?: Urls;
  callback(choice: EnterAgain): void;
}

/** The barcodes that the server refused. Unless they are entered again here, nothing knows of them any more. */
export class SubmitFailData extends Screen<SubmitFailDataParams> {
  override title = '提交失败条码';
  private groups = (
    [
      { choice: 1, title: '提交失败', entries: this.params.failData.errtype1 },
      { choice: 2, title: '数据错误', entries: this.params.failData.errtype0 },
    ] as const
  )
    .map(({ entries, ...group }) => ({ ...group, codes: refusedIn(entries) }))
    .filter(({ codes }) => codes.length);

  private enterAgain = (chosen: EnterAgain) => {
    this.params.callback(chosen);
    this.groups = this.groups.filter(({ choice }) => chosen !== 3 && choice !== chosen);
    if (this.groups.length) this.redraw();
    else this.back();
  };

  private enterAll = () => this.enterAgain(this.groups.length > 1 ? 3 : this.groups[0]!.choice);

  protected override backPressed() {
    if (!this.groups.length) return false;
    void this.ask({
      text: '返回后错误数据将被清除，您可以重新录入，方便重新提交!',
      ok: '重新录入',
      cancel: '确定返回',
    }).then((again) => (again ? this.enterAll() : this.back()));
    return true;
  }

  protected override renderContent() {
    return (
      <>
        <Text style={styles.title}>共{this.params.failData.errnum}条数据提交失败</Text>
        <ScrollView style={basestyle.scrollview}>
          {this.groups.map(({ choice, title, codes }) => (
            <View key={choice} style={styles.group}>
              <View style={[basestyle.item_space_between_row, styles.head]}>
                <Text style={text.heading}>
                  {title}({codes.length})
                </Text>
                {this.groups.length > 1 && (
                  <RowButton text="重新录入" onPress={() => this.enterAgain(choice)} />
                )}
              </View>
              {codes.map(({ barcode, errdetail }, index) => (
                <View key={index} style={styles.row}>
                  <Text selectable style={styles.cell}>
                    {barcode}
                  </Text>
                  <Text style={[styles.cell, styles.reason]}>{errdetail}</Text>
                </View>
              ))}
            </View>
          ))}
        </ScrollView>
        {this.groups.length > 0 && (
          <FootBar>
            <FootButton filled text="全部重新录入" onPress={this.enterAll} />
          </FootBar>
        )}
      </>
    );
  }
}

const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  title: { ...text.title, paddingVertical: 12, textAlign: 'center' },
  group: { marginBottom: 10, backgroundColor: colours.white },
  head: { minHeight: 44, paddingHorizontal: 12 },
  row: { flexDirection: 'row', minHeight: 30, borderTopWidth: hairline, borderColor: colours.outline },
  cell: { ...text.note, flex: 1, paddingHorizontal: 12, paddingVertical: 6, color: colours.ink },
  reason: { borderLeftWidth: hairline, borderColor: colours.outline, color: colours.label },
});
