import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { spendTap } from '@/base/taps';
import { ScanBar } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { RowList } from '@/ui/list/RowList';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { CodeRow } from '../../kit/CodeRow';
import type { CollectedCodes } from './CollectedCodes';

/** A part of a long page, which is drawn while it is in sight. */
export interface PageLine {
  key: string;
  draw(): ReactNode;
}

/** A page on which barcodes are collected, as fast as they are scanned. What becomes of them is up to the page. */
export abstract class CodeCollector<Params extends object = {}> extends Screen<Params> {
  abstract readonly codes: CollectedCodes;

  /** Follow the codes. */
  protected lines(): PageLine[] {
    return [];
  }

  protected renderFooter(): ReactNode {
    return null;
  }

  private tellProblem(problem?: string) {
    if (problem) this.tell(problem);
  }

  private take = (typed: string) => this.tellProblem(this.codes.take(typed));

  private delete(code: string) {
    // The next code moves under the finger.
    spendTap();
    this.codes.remove([code]);
  }

  private renderCode(code: string) {
    const { codes } = this;
    return (
      <CodeRow
        code={code}
        typed={codes.edited?.code === code ? codes.edited.typed : undefined}
        onType={(typed) => this.tellProblem(codes.edit({ code, typed }))}
        onConfirm={() => this.tellProblem(codes.confirm())}
        onCancel={() => codes.edit()}
        onDelete={() => this.delete(code)}
      />
    );
  }

  protected override renderContent(): ReactNode {
    const { list } = this.codes;
    const codes = list.map((code): PageLine => ({ key: `code ${code}`, draw: () => this.renderCode(code) }));
    return (
      <>
        <ScanBar
          placeholder="手动输入条码 / 扫码"
          onEnterPress={this.take}
          onEmptySearch={() => this.take('')}
        />
        {list.length > 0 && (
          <View style={[basestyle.item_space_between_row, styles.caption]}>
            <Text style={text.heading}>产品条码</Text>
            <Text style={text.label}>已录入 {list.length}</Text>
          </View>
        )}
        <RowList
          rows={[...codes, ...this.lines()]}
          keyExtractor={({ key }) => key}
          drawRow={({ draw }) => draw()}
          footer={<View style={basestyle.underFloating} />}
        />
        {this.renderFooter()}
      </>
    );
  }
}

const styles = StyleSheet.create({ caption: { padding: 10 } });
