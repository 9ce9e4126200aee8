import { Component, createRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { filterOptions, optionText, type Option } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { MyListComponent } from '../list/MyListComponent';
import { Tick } from '../marks/Tick';
import { MyFlatList } from '../MyFlatList';
import { OverlayModal } from '../overlay/OverlayModal';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { PopupSearchBox } from './PopupSearchBox';

interface CheckListModalProps {
  /** The field of an entry that is shown, and by which entries are known. */
  label?: string;
  /** An entry that holds "Y" there takes a text of the user's own. */
  canInputLabel?: string;
  placeholder?: string;
}

interface CheckListState<Entry> {
  isVisible: boolean;
  /** Several can be ticked; else a tap chooses. */
  isCheck: boolean;
  /** Those that were picked at first lead. */
  options: Entry[];
  /** Picks that are not among the options. */
  lapsed: Entry[];
  /** The picks by key, in the order of picking. */
  sel: string[];
  /** What the user added, by key. */
  texts: Record<string, string>;
  searchText: string;
}

const rowHeight = 40;
const listHeight = Math.round(0.6 * screenHeight);
const fitting = Math.floor(listHeight / rowHeight);

/** A list in the middle of the screen to choose from: one entry, or several with a text to each. */
export class CheckListModal<Entry extends Option> extends Component<
  CheckListModalProps,
  CheckListState<Entry>
> {
  override state: CheckListState<Entry> = {
    isVisible: false,
    isCheck: false,
    options: [],
    lapsed: [],
    sel: [],
    texts: {},
    searchText: '',
  };
  private readonly list = createRef<MyListComponent<Entry>>();
  private callback: (result: any) => void = () => {};
  private returnStr = false;

  /**
   * With a list of picks several can be ticked and `callback` gets the new list; with the key of one it gets the
   * entry that is tapped. `returnStr`: picks and results are keys in place of entries.
   */
  show(options: Entry[], picks: Entry[], callback: (picks: Entry[]) => void, returnStr?: false): void;
  show(options: Entry[], picks: string[], callback: (keys: string[]) => void, returnStr: true): void;
  show(options: Entry[], pick: string, callback: (entry: Entry) => void, returnStr?: false): void;
  show(options: Entry[], pick: string, callback: (key: string) => void, returnStr: true): void;
  show(
    options: Entry[],
    picks: (Entry | string)[] | string,
    callback: (result: any) => void,
    returnStr = false,
  ) {
    this.callback = callback;
    this.returnStr = returnStr;
    const isCheck = Array.isArray(picks);
    const picked = isCheck ? (picks as Entry[]) : [];
    const sel = isCheck ? picked.map(this.keyOf) : [picks];
    const isPicked = (option: Entry) => isCheck && sel.includes(this.keyOf(option));
    const inOrder = sel.flatMap((key) =>
      options.filter((option) => isPicked(option) && this.keyOf(option) === key),
    );
    this.setState({
      isVisible: true,
      isCheck,
      options: [...inOrder, ...options.filter((option) => !isPicked(option))],
      lapsed: picked.filter((pick) => !options.some((option) => this.keyOf(option) === this.keyOf(pick))),
      sel,
      texts: Object.fromEntries(picked.map((pick) => [this.keyOf(pick), Object(pick).inputText ?? ''])),
      searchText: '',
    });
  }

  close = () => this.setState({ isVisible: false });

  private keyOf = (entry: Entry) => optionText(entry, { label: this.props.label });

  private finish = (result: unknown) => {
    this.close();
    this.callback(result);
  };

  private confirm = () => {
    const { sel, options, lapsed, texts } = this.state;
    if (this.returnStr) return this.finish(sel);
    const entries = [...lapsed, ...options];
    this.finish(
      sel.map((key) => {
        const entry = entries.find((each) => this.keyOf(each) === key)!;
        return typeof entry === 'object' && texts[key] ? { ...entry, inputText: texts[key] } : entry;
      }),
    );
  };

  private clear = () => this.setState({ sel: [], lapsed: [], texts: {} });

  private choose = (entry: Entry) => {
    const key = this.keyOf(entry);
    if (!this.state.isCheck) return this.finish(this.returnStr ? key : entry);
    this.setState(({ sel, lapsed }) => ({
      sel: sel.includes(key) ? sel.filter((other) => other !== key) : [...sel, key],
      // Once it is gone nobody can pick it again.
      lapsed: lapsed.filter((other) => this.keyOf(other) !== key),
    }));
  };

  /** The list has been laid out: a pick further down comes into sight, unless the keyboard left what was searched for. */
  private showPick = () => {
    const { isCheck, options, searchText, sel } = this.state;
    if (searchText) return;
    const place = options.findIndex((option) => this.keyOf(option) === sel[0]);
    if (!isCheck && place >= fitting) this.list.current?.scrollTo({ y: rowHeight * (place - 2) });
  };

  private renderRow = (entry: Entry) => {
    const { isCheck, sel, lapsed, texts } = this.state;
    const key = this.keyOf(entry);
    const isPicked = sel.includes(key);
    const isLapsed = lapsed.includes(entry);
    const color = isLapsed ? colours.red : isPicked ? colours.blue : colours.ink;
    const takesText = String(Object(entry)[this.props.canInputLabel ?? '']).toUpperCase() === 'Y';
    return (
      <View style={styles.row}>
        <Touch
          role={isCheck ? 'checkbox' : 'button'}
          aria-checked={isPicked}
          onPress={() => this.choose(entry)}
          style={styles.line}
        >
          {isCheck && <Tick isOn={isPicked} size={16} color={color} emptyColor={color} />}
          <Text numberOfLines={2} style={[styles.text, { color }]}>
            {key}
          </Text>
          {!isCheck && isPicked && <IconFont name="gou" size={16} color={color} />}
        </Touch>
        {isCheck && takesText && (
          <TextInput
            multiline
            maxLength={50}
            editable={!isLapsed}
            value={texts[key] ?? ''}
            onChangeText={(text) => this.setState({ texts: { ...this.state.texts, [key]: text } })}
            placeholder="请输入其他信息"
            placeholderTextColor={colours.hint}
            style={styles.input}
          />
        )}
      </View>
    );
  };

  private renderButton = (text: string, onPress: () => void) => (
    <Touch onPress={onPress} style={styles.button}>
      <Text style={styles.buttonText}>{text}</Text>
    </Touch>
  );

  override render() {
    const { label, placeholder } = this.props;
    const { isVisible, isCheck, options, lapsed, sel, searchText } = this.state;
    return (
      <OverlayModal visible={isVisible} onClose={this.close} style={styles.layer}>
        <View style={styles.box}>
          <PopupSearchBox
            value={searchText}
            placeholder={placeholder}
            onChangeText={(text) => this.setState({ searchText: text })}
            onSearch={() => {}}
          />
          <View style={styles.list} onLayout={this.showPick}>
            <MyFlatList
              ref={this.list}
              data={[...lapsed, ...filterOptions(options, searchText, { label })]}
              keyExtractor={this.keyOf}
              renderRow={this.renderRow}
              hideToast
            />
          </View>
          {isCheck && (
            <View style={styles.buttons}>
              {sel.length > 0 && this.renderButton('清除', this.clear)}
              {this.renderButton('确定', this.confirm)}
            </View>
          )}
        </View>
      </OverlayModal>
    );
  }
}

const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  // While the keyboard is open the list gives way, not what stands above and below it.
  box: {
    width: 0.8 * screenWidth,
    maxHeight: '80%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
  list: { flexShrink: 1, height: listHeight },
  row: { borderBottomWidth: hairline, borderColor: colours.rule },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: rowHeight - hairline,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  text: { flex: 1, fontSize: Size(13), lineHeight: Size(16) },
  input: {
    ...text.input,
    minHeight: 36,
    marginLeft: 36,
    marginRight: 12,
    marginBottom: 8,
    padding: 6,
    borderRadius: 4,
    backgroundColor: colours.tint,
    textAlignVertical: 'top',
  },
  buttons: { flexDirection: 'row', borderTopWidth: hairline, borderColor: colours.rule },
  button: { flex: 1, height: 45, alignItems: 'center', justifyContent: 'center' },
  buttonText: { ...text.body, color: colours.link },
});
