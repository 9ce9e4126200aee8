import { Component, createRef, Fragment, type ReactNode, type RefObject } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { spendTap } from '@/base/taps';
import { filterOptions, type Option } from '@/kit/options';
import { colours } from '@/ui/colours';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { text } from '@/ui/text';
import type { BoxRow, WorkflowUrls } from '../records';
import { addressIn } from '../urls';
import { BoxCard, cardStyles } from './BoxCard';
import { optionsOf } from './choices/optionsOf';
import { Star } from './FieldRow';
import { formFields, type FieldTable } from './formFields';
import { FormItemType, type DrawnItem, type FormItem } from './FormItem';
import { isHidden, itemInRow } from './hiding';
import { fillRows, isDrawn, rowKey } from './listBox';
import { LiveField } from './LiveField';

export interface WorkFlowFormViewProps {
  /** The blocks of the form. */
  data?: FormItem[][];
  urls?: WorkflowUrls;
  /** The user fills in a field. */
  onGive?(): void;
  /** What draws each item type, for a form whose numbers mean something else. */
  fields?: FieldTable;
  style?: StyleProp<ViewStyle>;
  /** The card of a block. */
  blockStyle?: StyleProp<ViewStyle>;
  /** In place of the card around a list box. */
  listBoxBlockStyle?: StyleProp<ViewStyle>;
  /** The card of each row of a list box. */
  listBoxStyle?: StyleProp<ViewStyle>;
}

/** Fields that tell their value when they are pressed. */
const choosesByPress = new Set<number>([FormItemType.grid, FormItemType.multiChips]);

const keyOf = ({ postLabel, title }: FormItem) => postLabel ?? title;

/**
 * Draws the items of a form. The screen keeps their values, also the rows of the list boxes: these are its own
 * records, which change in place here.
 */
export class WorkFlowFormView<
  Props extends WorkFlowFormViewProps = WorkFlowFormViewProps,
> extends Component<Props> {
  protected readonly datePicker = createRef<DatePickerModal>();
  /** Where the items stand. */
  private readonly places = new Map<string, RefObject<View | null>>();

  override componentDidMount() {
    this.fillListBoxes();
  }

  override componentDidUpdate() {
    this.fillListBoxes();
  }

  private placeOf(item: FormItem, row?: BoxRow) {
    const key = `${row ? rowKey(row) : ''} ${keyOf(item)}`;
    const place = this.places.get(key) ?? createRef<View>();
    this.places.set(key, place);
    return place;
  }

  /** The view of an item; in a list box that of a row. */
  viewOf(item: FormItem, row?: BoxRow) {
    return this.placeOf(item, row).current;
  }

  private get blocks(): FormItem[][] {
    const { data } = this.props;
    return Array.isArray(data) ? data.filter((block) => Array.isArray(block) && block.length) : [];
  }

  private fillListBoxes() {
    const boxes = this.blocks.flat().filter(({ type }) => type === FormItemType.listBox);
    if (boxes.map(fillRows).some(Boolean)) this.forceUpdate();
  }

  /** The options that match a text of the user's. */
  changeFilterKey(options: Option[], key: string, labelName = 'text') {
    return filterOptions(options, key, { label: labelName });
  }

  /** What the view knows and a field of this type needs. */
  private surroundings(item: FormItem): Partial<DrawnItem> {
    switch (item.type) {
      case FormItemType.select:
        return {
          searchUrl: item.url || addressIn(this.props.urls, item.fieldLabel),
          changeFilterKey: (key: string) => this.changeFilterKey(optionsOf(item), key, item.labelName),
        };
      case FormItemType.orders:
      case FormItemType.tree:
        return { url: item.url || addressIn(this.props.urls, item.fieldLabel) };
      case FormItemType.dateRange:
        return { datePicker: this.datePicker };
      default:
        return {};
    }
  }

  /** One item; in a list box with its row. */
  renderField(item: FormItem, row?: BoxRow, rows?: BoxRow[]): ReactNode {
    if (item.type === FormItemType.listBox && !item.renderView) return this.renderListBox(item);
    const field = (this.props.fields ?? formFields)[item.type];
    return (
      <View key={keyOf(item)} ref={this.placeOf(item, row)} collapsable={false}>
        {item.renderView
          ? item.renderView(item, row, rows)
          : field && (
              <LiveField
                field={field}
                item={{ ...item, ...this.surroundings(item) }}
                onGive={this.props.onGive}
              />
            )}
      </View>
    );
  }

  /** The user typed into a field of a row. */
  onChangeListBoxSingle(row: BoxRow, value: unknown, item: FormItem, rows: BoxRow[]) {
    row[item.postLabel ?? ''] = value;
    item.onBoxChange?.(value, row, rows, item);
    this.forceUpdate();
  }

  /** The user chose something in a field of a row. */
  selectListBoxSingle(row: BoxRow, value: unknown, item: FormItem, rows: BoxRow[]) {
    row[item.postLabel ?? ''] = value;
    item.eventBlur?.(value, row, rows, item);
    this.forceUpdate();
  }

  onBlurListBoxSingle(row: BoxRow, item: FormItem, rows: BoxRow[]) {
    item.eventBlur?.(row[item.postLabel ?? ''], row, rows, item);
  }

  onPressListBox(row: BoxRow, item: FormItem, rows: BoxRow[], given?: unknown) {
    item.onPressListBox?.(item, row, rows, row[item.postLabel ?? ''], given);
  }

  /** The items of a list box with the values and hooks of one row. */
  protected itemsOfRow({ listFiled = [] }: FormItem, row: BoxRow, rows: BoxRow[]): FormItem[] {
    const hook = (item: FormItem) => {
      const choose = (value: unknown) => this.selectListBoxSingle(row, value, item, rows);
      const press = (given?: unknown) => this.onPressListBox(row, item, rows, given);
      Object.assign(item, {
        onChangeText: (value: unknown) => this.onChangeListBoxSingle(row, value, item, rows),
        onclick: choose,
        onSelect: choose,
        onPress: choosesByPress.has(item.type) ? choose : press,
        onBlur: () => this.onBlurListBoxSingle(row, item, rows),
      });
    };
    return listFiled.filter(isDrawn).flatMap((column) => itemInRow(column, row, rows, hook) ?? []);
  }

  /** Adds a row at the end for index 0, else takes that one away: the first row stays. */
  addOrDelList(item: FormItem, index: number, rows: BoxRow[]) {
    // What stands below moves under the finger.
    spendTap();
    if (index === 0) rows.push({});
    else {
      rows.splice(index, 1);
      this.props.onGive?.();
    }
    item.eventBlur?.('', {}, rows, item);
    this.forceUpdate();
  }

  private renderRow(box: FormItem, row: BoxRow, index: number, rows: BoxRow[]) {
    const title = box.blockTitle || box.title || '';
    const items = this.itemsOfRow(box, row, rows);
    const startsGroup = ({ blockTitle = '' }: FormItem, at: number) =>
      Boolean(blockTitle) && blockTitle !== items[at - 1]?.blockTitle;
    return (
      <BoxCard
        key={rowKey(row)}
        title={title}
        index={index}
        disabled={box.disabled}
        onDelete={box.disabled || index === 0 ? undefined : () => this.addOrDelList(box, index, rows)}
        onAdd={box.disabled || index < rows.length - 1 ? undefined : () => this.addOrDelList(box, 0, rows)}
        style={this.props.listBoxStyle}
      >
        {items.map((item, at) => (
          <Fragment key={keyOf(item)}>
            {startsGroup(item, at) && <Text style={[text.heading, styles.group]}>{item.blockTitle}</Text>}
            {this.renderField(at === items.length - 1 ? { ...item, hasBottomLine: false } : item, row, rows)}
          </Fragment>
        ))}
      </BoxCard>
    );
  }

  /** A group of items that the user fills in once a row. */
  renderListBox(item: FormItem): ReactNode {
    const rows: BoxRow[] = Array.isArray(item.content) ? item.content : (item.content = [{}]);
    return (
      <Fragment key={keyOf(item)}>
        {rows.map((row, index) => this.renderRow(item, row, index, rows))}
      </Fragment>
    );
  }

  private renderBlock = (block: FormItem[], index: number) => {
    const items = block.filter((item) => !isHidden(item) && isDrawn(item));
    const [first] = block;
    if (!items.length || !first) return null;
    const { blockStyle, listBoxBlockStyle } = this.props;
    const isListBox = first.fieldType === 'listBox';
    return (
      <View key={index} style={isListBox ? listBoxBlockStyle : [cardStyles.card, blockStyle]}>
        {!isListBox && first.blockTitle ? (
          <Text style={[text.heading, styles.title]}>
            {first.blockTitle}
            {!first.notRequired && <Star />}
          </Text>
        ) : null}
        {items.map((item) =>
          this.renderField(item === items.at(-1) ? { ...item, hasBottomLine: false } : item),
        )}
      </View>
    );
  };

  override render() {
    return (
      <View style={this.props.style}>
        {this.blocks.map(this.renderBlock)}
        <DatePickerModal ref={this.datePicker} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  title: { paddingTop: 12, paddingBottom: 4 },
  group: { paddingTop: 10, color: colours.label },
});
