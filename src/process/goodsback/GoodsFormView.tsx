import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { spendTap } from '@/base/taps';
import { colours } from '@/ui/colours';
import { RowList, type Scroller } from '@/ui/list/RowList';
import { text } from '@/ui/text';
import {
  BoxControl,
  cardStyles,
  rowKey,
  WorkFlowFormView,
  type BoxRow,
  type FormItem,
} from '@/workflow/parts';
import { GoodsIndexView } from './GoodsIndexView';

/** Goods that are filled in, several cards a line. There may be many: only those around the user are drawn. */
export class GoodsFormView extends WorkFlowFormView {
  private readonly tabs = createRef<GoodsIndexView>();
  private readonly list = createRef<Scroller>();
  private lines: BoxRow[] = [];

  private locationToItem = (index: number) => this.list.current?.scrollToRow?.(index);

  showLine(line: BoxRow) {
    this.locationToItem(this.lines.indexOf(line));
  }

  /** Adds a line at the end for index -1, else takes that one away, unless it is the last. */
  override addOrDelList(item: FormItem, index: number, lines: BoxRow[]) {
    if (index < 0) lines.push({});
    else if (lines.length > 1) {
      lines.splice(index, 1);
      // The next one moves under the finger.
      spendTap();
      this.props.onGive?.();
    }
    this.forceUpdate();
  }

  /** The fields of a line by their cards. */
  private initListBoxFieldBlock(fields: FormItem[]) {
    const cards: FormItem[][] = [];
    for (const field of fields) {
      if (field.newDataBlock || !cards.length) cards.push([field]);
      else cards.at(-1)!.push(field);
    }
    return cards;
  }

  private renderListBoxItem(box: FormItem, line: BoxRow, index: number, lines: BoxRow[]) {
    return this.initListBoxFieldBlock(this.itemsOfRow(box, line, lines)).map((fields, card) => (
      <View key={card} style={[cardStyles.card, styles.card]}>
        {card === 0 && (
          <View style={styles.header}>
            <Text style={text.heading}>
              {box.title}
              {index + 1}
            </Text>
            {lines.length > 1 && (
              <BoxControl
                icon="minus-circle"
                caption="删除"
                color="#FF8735"
                onPress={() => this.addOrDelList(box, index, lines)}
              />
            )}
          </View>
        )}
        {fields.map((field) =>
          this.renderField(field === fields.at(-1) ? { ...field, hasBottomLine: false } : field, line, lines),
        )}
      </View>
    ));
  }

  override renderListBox(box: FormItem) {
    const lines = (this.lines = box.content as BoxRow[]);
    return (
      <View key={box.postLabel} style={styles.goods}>
        <GoodsIndexView ref={this.tabs} menus={lines} locationToItem={this.locationToItem} />
        <RowList
          ref={this.list}
          // They change in place, which the list would not see.
          rows={[...lines]}
          keyExtractor={rowKey}
          drawRow={(line, index) => this.renderListBoxItem(box, line, index, lines)}
          onReach={(index) => this.tabs.current?.selectIndex(index)}
          footer={
            <BoxControl
              icon="plus-circle"
              caption="添加商品"
              color={colours.blue}
              onPress={() => this.addOrDelList(box, -1, lines)}
            />
          }
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  goods: { flex: 1 },
  card: { marginTop: 0, marginBottom: 10 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
});
