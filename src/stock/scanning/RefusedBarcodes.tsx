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

/** The barcodes that the server refused. Unless they are entered again here, nothing knows of them any more. */
export abstract class RefusedBarcodes<
  Group extends RefusedGroup,
  Params extends object,
> extends Screen<Params> {
  /** What has not been entered again yet. */
  protected abstract groups: Group[];
  /** Enters the barcodes of some groups once more, where they were scanned. */
  protected abstract enter(groups: Group[]): void;
  /** Stands above the groups. */
  protected abstract renderSummary(): ReactNode;
  protected abstract renderCode(code: RefusedCode, index: number): ReactNode;

  protected question = '返回后错误数据将被清除，您可以重新录入，方便重新提交!';
  protected titleOf = ({ title, codes }: Group) => `${title}(${codes.length})`;
  /** Whether each group has a button of its own. */
  protected get isEnteredByGroup() {
    return true;
  }

  protected enterAgain = (chosen: Group[]) => {
    this.enter(chosen);
    this.groups = this.groups.filter((group) => !chosen.includes(group));
    if (this.groups.length) this.redraw();
    else this.back();
  };

  protected enterAll = () => this.enterAgain(this.groups);

  protected override backPressed() {
    if (!this.groups.length) return false;
    const question = { text: this.question, ok: '重新录入', cancel: '确定返回', losesOnNo: true };
    void this.ask(question).then((again) => (again ? this.enterAll() : this.back()));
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
