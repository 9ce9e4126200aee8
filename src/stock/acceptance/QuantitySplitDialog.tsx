import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { spendTap } from '@/base/taps';
import { underlineToHump } from '@/base/tools/keyCase';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { optionSources } from '../optionSources';
import { OptionField } from '../OptionField';
import { PriceInput } from '../PriceInput';
import { splitProblem, startSplit, typedQuantity, type QuantitySplitRow } from './quantitySplit';

interface QuantitySplitDialogProps {
  /** The endpoint table that has the customers. */
  urls?: Urls;
}

interface Split extends ReturnType<typeof startSplit> {
  isCamelCase: boolean;
  callback(rows: any[]): void;
}

/** Splits the quantity of some goods among several customers. The goods change with "确定" alone. */
export class QuantitySplitDialog extends OpenedByRef<QuantitySplitDialogProps, Split> {
  split<Row = QuantitySplitRow>(line: object, callback: (rows: Row[]) => void, isCamelCase = false) {
    this.open({ ...startSplit(line, isCamelCase), isCamelCase, callback });
  }

  private show(rows: QuantitySplitRow[]) {
    this.setState(({ data }) => ({ data: data && { ...data, rows } }));
  }

  private change(index: number, changes: QuantitySplitRow) {
    const { rows = [] } = this.state.data ?? {};
    this.show(rows.map((row, place) => (place === index ? { ...row, ...changes } : row)));
  }

  private remove(index: number) {
    // The next one moves under the finger.
    spendTap();
    const { rows = [] } = this.state.data ?? {};
    this.show(rows.filter((_, place) => place !== index));
  }

  private submit = ({ rows, amount, isCamelCase, callback }: Split) => {
    Keyboard.dismiss();
    const problem = splitProblem(rows, amount);
    if (problem) return this.tell(problem);
    this.answer({ callback: () => callback(isCamelCase ? underlineToHump(rows) : rows) });
  };

  private renderRow = (row: QuantitySplitRow, index: number, { rows, empty }: Split) => {
    const column = (title: string, control: ReactNode, width?: number) => (
      <View style={width ? { width } : styles.column}>
        <Text numberOfLines={1} style={text.note}>
          {title}
        </Text>
        {control}
      </View>
    );
    const input = (placeholder: string, value: unknown) => ({
      value: String(value ?? ''),
      placeholder,
      placeholderTextColor: colours.faint,
      style: styles.input,
    });
    const isFirst = index === 0;
    return (
      <View key={index} style={styles.row}>
        {column(
          `第${index + 1}行数量`,
          <TextInput
            {...input('数量', row.quantity)}
            keyboardType="numeric"
            onChangeText={(typed) => this.change(index, { quantity: typedQuantity(typed, row.quantity) })}
          />,
        )}
        {column(
          '客户姓名',
          <OptionField
            source={optionSources.customers(this.props.urls)}
            value={row.customer_name}
            placeholder="选择客户"
            onSelect={({ name, id }) => this.change(index, { customer_name: name, customer_id: id })}
          />,
        )}
        {column(
          '销售单价',
          <PriceInput
            {...input('销售单价', row.sale_price)}
            onChangeText={(sale_price) => this.change(index, { sale_price })}
          />,
        )}
        {column(
          '操作',
          <Touch
            aria-label={isFirst ? '新增行' : `删除第${index + 1}行`}
            onPress={() => (isFirst ? this.show([...rows, empty]) : this.remove(index))}
            style={styles.sign}
          >
            <IconFont
              name={isFirst ? 'plus-circle' : 'minus-circle'}
              size={Size(20)}
              color={isFirst ? colours.blue : colours.red}
            />
          </Touch>,
          36,
        )}
      </View>
    );
  };

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onRequestClose={this.close} style={styles.layer}>
        {data && (
          <DialogBox
            title="拆分数量"
            buttons={[
              { text: '取消', callback: this.close },
              { text: '确定', callback: () => this.submit(data), style: { color: colours.link } },
            ]}
            onButton={({ callback }) => callback?.()}
            onCloseMark={() => {
              Keyboard.dismiss();
              this.close();
            }}
            style={styles.box}
          >
            <Text style={styles.hint}>点击加号可以新增行，点击减号可以删除行</Text>
            {data.rows.map((row, index) => this.renderRow(row, index, data))}
            <Text style={text.body}>总数量：{data.amount}</Text>
          </DialogBox>
        )}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.94 * screenWidth, maxHeight: 0.8 * screenHeight },
  hint: { ...text.note, textAlign: 'center' },
  row: { flexDirection: 'row', gap: 8, paddingVertical: 10, borderBottomWidth: 1, borderColor: colours.rule },
  column: { flex: 1, minWidth: 0 },
  input: { ...text.input, minWidth: 0, height: 40, padding: 0 },
  sign: { alignItems: 'center', justifyContent: 'center', height: 40 },
});
