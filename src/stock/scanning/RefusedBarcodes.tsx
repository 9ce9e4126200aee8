import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { RefusedCode } from './refused';

export interface RefusedGroup {
  title: string;
  codes: RefusedCode[];
}

export interface RefusedBarcodesParams {
  /** Takes barcodes off the phone that the user doesn't want to enter again. */
  letGo(barcodes: string[]): void;
}

/** The barcodes that the server refused. They stay where they were scanned until the user has decided about them here. */
export abstract class RefusedBarcodes<
  Group extends RefusedGroup,
  Params extends RefusedBarcodesParams,
> extends Screen<Params> {
  /** What has not been entered again yet. */
  protected abstract groups: Group[];
  /** Enters the barcodes of some groups once more, where they were scanned. */
  protected abstract enter(groups: Group[]): Promise<void>;
  /** Stands above the groups. */
  protected abstract renderSummary(): ReactNode;
  protected abstract renderCode(code: RefusedCode, index: number): ReactNode;

  protected question = '返回后错误数据将被清除，您可以重新录入，方便重新提交!';
  protected titleOf = ({ title, codes }: Group) => `${title}(${codes.length})`;
  /** Whether each group has a button of its own. */
  protected get isEnteredByGroup() {
    return true;
  }

  protected enterAgain = async (chosen: Group[]) => {
    this.groups = this.groups.filter((group) => !chosen.includes(group));
    // This stays in front until they are scanned again: behind it the user may take codes out at once.
    await this.enter(chosen);
    if (this.groups.length) this.redraw();
    else if (this.here) this.back();
  };

  protected enterAll = () => this.enterAgain(this.groups);

  /** An iPhone's swipe would leave them undecided. */
  protected override opened() {
    if (this.groups.length) this.endsWith(this.link.holdSwipe());
  }

  private letGo() {
    this.params.letGo(this.groups.flatMap(({ codes }) => codes.map(({ barcode }) => barcode)));
    this.back();
  }

  protected override backPressed() {
    if (!this.groups.length) return false;
    const question = { text: this.question, ok: '重新录入', cancel: '确定返回', losesOnNo: true };
    // Whoever closes the screen over the question has not answered it.
    void this.ask(question).then((again) => this.here && (again ? this.enterAll() : this.letGo()));
    return true;
  }

  protected renderFooter(): ReactNode {
    return null;
  }

  protected override renderContent() {
    return (
      <>
        {this.renderSummary()}
        <ScrollView style={basestyle.scrollview}>
          {this.groups.map((group) => (
            <View key={group.title} style={styles.group}>
              <View style={[basestyle.item_space_between_row, styles.head]}>
                <Text style={[text.heading, styles.title]}>{this.titleOf(group)}</Text>
                {this.isEnteredByGroup && (
                  <RowButton text="重新录入" onPress={() => this.enterAgain([group])} />
                )}
              </View>
              {group.codes.map((code, index) => this.renderCode(code, index))}
            </View>
          ))}
        </ScrollView>
        {this.renderFooter()}
      </>
    );
  }
}

const styles = StyleSheet.create({
  group: { marginBottom: 10, backgroundColor: colours.white },
  head: { gap: 8, minHeight: 44, paddingHorizontal: 12 },
  title: { flexShrink: 1 },
});
