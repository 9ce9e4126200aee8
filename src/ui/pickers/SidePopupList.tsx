import { Component, type ReactNode } from 'react';
import {
  FlatList,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { optionText, type Option } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { glyphOf } from '../icons/glyphs';
import { Touch } from '../press/Touch';
import { BelowBar } from './BelowBar';

interface SidePopupListProps<Entry extends Option> {
  /** Texts, or records that may carry an `icon` and a count `bageNum`. */
  data?: Entry[];
  /** Where a record holds its text. */
  label?: string;
  /** The entries are plain texts; none is highlighted. */
  itemIsNotObj?: boolean;
  onItemClick?(entry: Entry, position: number): void;
  /** As wide as the screen. */
  isFull?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  contentCellStyle?: StyleProp<ViewStyle>;
}

interface SidePopupListState<Entry> {
  isShow: boolean;
  /** Those of the last opening; the component's own until then. */
  entries?: Entry[] | null;
  chosen?: Option | null;
}

/** A short list below the right end of the top bar, opened by reference from a button there. */
export class SidePopupList<Entry extends Option = Record<string, any>> extends Component<
  SidePopupListProps<Entry>,
  SidePopupListState<Entry>
> {
  override state: SidePopupListState<Entry> = { isShow: false };

  /** Opens with these entries and this choice, a record or its text; what is left out stays as it was. */
  show = (entries = this.state.entries, chosen = this.state.chosen) =>
    this.setState({ isShow: true, entries, chosen });

  toggle = (entries?: Entry[] | null, chosen?: Option | null) =>
    this.state.isShow ? this.close() : this.show(entries, chosen);

  close = () => this.setState({ isShow: false });

  private choose(entry: Entry, position: number) {
    if (!isDataValid(optionText(entry, this.props))) return;
    this.close();
    this.props.onItemClick?.(entry, position);
  }

  override render() {
    const { isShow, chosen } = this.state;
    const entries = listOf(this.state.entries ?? this.props.data);
    const { itemIsNotObj, isFull, style, contentStyle, contentCellStyle } = this.props;
    const current = itemIsNotObj ? '' : optionText(chosen, this.props);
    return (
      <BelowBar
        visible={isShow && entries.length > 0}
        onClose={this.close}
        onTapBeside={this.close}
        dim={0.2}
        style={style}
      >
        <Panel style={[isFull && styles.full, contentStyle]}>
          <FlatList
            data={entries}
            initialNumToRender={50}
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item, index }) => (
              <Touch
                style={[styles.row, index < entries.length - 1 && styles.rule, contentCellStyle]}
                onPress={() => this.choose(item, index)}
              >
                <Entry entry={item} text={optionText(item, this.props)} current={current} />
              </Touch>
            )}
          />
        </Panel>
      </BelowBar>
    );
  }
}

const Panel = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.panel, { maxHeight: useWindowDimensions().height / 2 }, style]}>{children}</View>
);

const Entry = ({ entry, text, current }: { entry: Option; text: string; current: string }) => {
  const { icon, bageNum } = typeof entry === 'object' ? entry : {};
  return (
    <>
      {icon && <IconFont name={glyphOf(icon)} color={colours.faint} size={Size(16)} />}
      <Text numberOfLines={1} style={[styles.text, current === text && styles.current]}>
        {text}
      </Text>
      {bageNum > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{bageNum > 99 ? '99+' : bageNum}</Text>
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 4,
    right: 10,
    minWidth: 90,
    maxWidth: '80%',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#e0e0e0',
    borderRadius: 5,
    backgroundColor: colours.white,
  },
  full: { top: 0, right: 0, width: '100%', maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 12 },
  rule: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  text: { flexShrink: 1, color: '#000', fontSize: Size(15) },
  current: { color: colours.blue },
  badge: {
    width: 19,
    height: 19,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colours.red,
  },
  count: { color: colours.white, fontSize: 9 },
});
