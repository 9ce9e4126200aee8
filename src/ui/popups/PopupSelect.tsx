import { Component, createRef, type ReactNode } from 'react';
import {
  FlatList,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { filterOptions, isSameOption, optionText, type Option } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { intiRefresh } from '../list/intiRefresh';
import { LoadingOverlay } from '../LoadingOverlay';
import { PopupTrigger } from '../overlay/PopupTrigger';
import { text } from '../text';
import { Toast } from '../Toast';
import { MenuOption, optionHeight, OptionText, TickOption } from './MenuOption';
import { PopupSearchBox, searchBoxHeight } from './PopupSearchBox';

export interface PopupSelectProps {
  data?: Option[] | null;
  /** Where a record holds its text. */
  label?: string;
  /** The choice, where only one is possible. */
  currentValue?: Option | Option[] | null;
  multiCheck?: boolean;
  /** The chosen texts, where several are possible. */
  selDataArr?: Option[] | null;
  mutilSplitLable?: string;
  /** Several choices show as running text instead of one line with their number. */
  multiline?: boolean;
  /** "全部" stands for the texts when every item is chosen. */
  allTitle?: string;
  /** Puts "全部" at the head of the list. */
  hasAllLabel?: boolean;
  onSelect?(chosen: any): void;
  /** Called after the list has opened or closed. */
  onOpen?(): void;
  onClose?(): void;
  /** The user pulled the list down. */
  _onRefresh?(): void;
  /** Stands behind the chosen text. */
  unit?: string;
  placeholder?: string;
  placeholderColor?: string;
  itemColor?: string;
  contentStyle?: StyleProp<TextStyle>;
  /** Look and width of the list. It opens right beside the field; a left offset moves it from there. */
  ContextMenuStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Told when a disabled field is tapped. */
  disablePlaceholder?: string;
  rightIcon?: { name: GlyphName; color?: string; size?: number };
  /** Shows a search box above the list. */
  localFilter?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The children stand in place of the field's own text. */
  showChildren?: boolean;
  children?: ReactNode;
}

interface PopupSelectState {
  /** The options that the list shows. */
  data: Option[];
  searchKey: string;
  loadingWait?: boolean;
  /** Shown in place of the list. */
  errInfo?: string;
}

const all = '全部';
const minHeight = 100;
const maxHeight = 0.4 * screenHeight;

/**
 * A field that shows what is chosen and opens a list to choose from. What is chosen travels as texts; an extension
 * that keeps whole records says so in `toChosen`.
 */
export class PopupSelect<Props extends PopupSelectProps = PopupSelectProps> extends Component<
  Props,
  PopupSelectState
> {
  /** Every option, "全部" included; the search looks through them. */
  protected options = this.setAllLabel(listOf(this.props.data));
  override state: PopupSelectState = { data: this.options, searchKey: '' };
  private readonly trigger = createRef<PopupTrigger>();

  openMenu = () => void this.trigger.current?.open();
  close = () => this.trigger.current?.close();

  override componentDidUpdate(before: Props) {
    const { data } = this.props;
    if (data !== before.data && JSON.stringify(data) !== JSON.stringify(before.data)) {
      this.setDefaultListData(listOf(data));
    }
  }

  protected get keys() {
    return { label: this.props.label };
  }

  /** Whether typing already narrows the list; without it there is no search box. */
  protected get localFilter() {
    return Boolean(this.props.localFilter);
  }

  protected get showSearchBox() {
    return this.localFilter;
  }

  /** New options, in place of all older ones. */
  protected setDefaultListData(data: Option[]) {
    this.options = this.setAllLabel(data);
    this.setState({ data: this.options, loadingWait: false, errInfo: undefined });
    if (this.state.searchKey) this.doLocalFilter();
  }

  protected setAllLabel(data: Option[]): Option[] {
    return this.props.hasAllLabel && !this.isAll(data[0]) ? [all, ...data] : data;
  }

  private isAll(option?: Option) {
    return Boolean(this.props.hasAllLabel) && this.textOf(option) === all;
  }

  protected textOf(option?: Option | null) {
    return optionText(option, this.keys);
  }

  protected getSelDataArr(): Option[] {
    return this.props.selDataArr ?? [];
  }

  /** What a ticked option adds to the chosen list. */
  protected toChosen(option: Option): Option {
    return this.textOf(option);
  }

  protected checkMultiIsSel(option: Option) {
    if (!this.props.multiCheck) return this.textOf(option) === this.currentText;
    return this.getSelDataArr().some((chosen) => isSameOption(chosen, option, this.keys));
  }

  protected isSelAll() {
    const options = this.state.data.filter((option) => !this.isAll(option));
    return options.length > 0 && options.every((option) => this.checkMultiIsSel(option));
  }

  protected changeSelAll(on: boolean) {
    const shown = this.state.data.filter((option) => !this.isAll(option));
    // What a search hides stays as it is.
    const others = this.getSelDataArr().filter(
      (chosen) => !shown.some((option) => isSameOption(chosen, option, this.keys)),
    );
    this.props.onSelect?.([...others, ...(on ? shown.map((option) => this.toChosen(option)) : [])]);
  }

  protected onMutilSelect(option: Option) {
    const chosen = this.getSelDataArr();
    this.props.onSelect?.(
      this.checkMultiIsSel(option)
        ? chosen.filter((other) => !isSameOption(other, option, this.keys))
        : [...chosen, this.toChosen(option)],
    );
  }

  protected changeSearchKey(searchKey: string) {
    this.setState({ searchKey });
    if (this.localFilter) this.doLocalFilter();
  }

  /** The user tapped the search mark. */
  protected doSearch() {
    this.doLocalFilter();
  }

  protected doLocalFilter() {
    this.setState(({ searchKey }) => ({ data: filterOptions(this.options, searchKey, this.keys) }));
  }

  private get currentText() {
    const { currentValue } = this.props;
    return Array.isArray(currentValue) ? '' : this.textOf(currentValue);
  }

  private closed = () => {
    if (this.state.searchKey) this.setState({ searchKey: '', data: this.options });
    this.props.onClose?.();
  };

  private renderField() {
    const {
      multiCheck,
      multiline,
      mutilSplitLable = ',',
      allTitle,
      data,
      contentStyle,
      rightIcon,
    } = this.props;
    const { unit = '', placeholder = '', placeholderColor = '#BCCAD7' } = this.props;
    const chosen = this.getSelDataArr();
    const oneLine = multiCheck && !multiline;
    const everything = oneLine && allTitle === all && chosen.length > 0 && chosen.length === data?.length;
    const joined = multiCheck
      ? chosen.map((option) => this.textOf(option)).join(mutilSplitLable)
      : this.currentText;
    const text = everything ? all : joined;
    return (
      <>
        <Text
          numberOfLines={oneLine ? 1 : undefined}
          style={[styles.text, oneLine && styles.left, !text && { color: placeholderColor }, contentStyle]}
        >
          {text ? text + unit : placeholder}
        </Text>
        {oneLine && chosen.length > 1 && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{chosen.length}</Text>
          </View>
        )}
        {rightIcon && <IconFont {...rightIcon} />}
      </>
    );
  }

  private renderTick(text: string, ticked: boolean, onPress: () => void) {
    return <TickOption text={text} isOn={ticked} color={this.props.itemColor} onPress={onPress} />;
  }

  private renderOption = ({ item: option }: { item: Option }) => {
    const text = this.textOf(option);
    if (this.props.multiCheck) {
      if (this.isAll(option)) return this.renderSelectAll(text);
      return this.renderTick(text, this.checkMultiIsSel(option), () => this.onMutilSelect(option));
    }
    const current = this.checkMultiIsSel(option);
    return (
      <MenuOption onSelect={() => this.props.onSelect?.(option)}>
        <OptionText
          text={text}
          isCurrent={current}
          style={[styles.item, !current && { color: this.props.itemColor ?? '#8F9BB5' }]}
        />
      </MenuOption>
    );
  };

  private renderSelectAll(text: string) {
    const on = this.isSelAll();
    return this.renderTick(text, on, () => this.changeSelAll(!on));
  }

  private renderList = () => {
    const { multiCheck, hasAllLabel, selDataArr, currentValue, _onRefresh } = this.props;
    const { data, searchKey, errInfo, loadingWait } = this.state;
    return (
      <View style={styles.list}>
        {this.showSearchBox && (
          <PopupSearchBox
            value={searchKey}
            onChangeText={(text) => this.changeSearchKey(text)}
            onSearch={() => this.doSearch()}
          />
        )}
        {errInfo ? (
          <Text style={styles.message}>{errInfo}</Text>
        ) : (
          <>
            {multiCheck && !hasAllLabel && data.length > 1 && this.renderSelectAll('全选')}
            <FlatList
              data={data}
              extraData={[selDataArr, currentValue]}
              renderItem={this.renderOption}
              keyExtractor={(_, index) => String(index)}
              initialNumToRender={50}
              refreshControl={_onRefresh && intiRefresh(false, _onRefresh)}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={<Text style={styles.message}>暂无数据</Text>}
              style={styles.options}
            />
          </>
        )}
        <LoadingOverlay loading={loadingWait} text="" />
      </View>
    );
  };

  override render() {
    const { disabled, disablePlaceholder, style, showChildren, children, ContextMenuStyle } = this.props;
    return (
      <PopupTrigger
        ref={this.trigger}
        disabled={disabled}
        onDisabledPress={disablePlaceholder ? () => Toast.show(disablePlaceholder) : undefined}
        style={showChildren ? style : [styles.field, style]}
        popupStyle={[styles.popup, ContextMenuStyle]}
        popupHeight={Math.min(maxHeight, optionHeight * this.options.length) + searchBoxHeight}
        renderPopup={this.renderList}
        onOpen={this.props.onOpen}
        onClose={this.closed}
      >
        {showChildren ? children : this.renderField()}
      </PopupTrigger>
    );
  }
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40 },
  text: { ...text.body, flex: 1, color: '#323C4D', textAlign: 'right' },
  left: { textAlign: 'left' },
  badge: {
    minWidth: Size(18),
    height: Size(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: Size(9),
    backgroundColor: colours.blue,
  },
  badgeText: { color: colours.white, fontSize: Size(10) },
  popup: { width: 0.5 * screenWidth, marginLeft: -30 },
  list: { flexShrink: 1, minHeight },
  options: { maxHeight },
  message: { ...text.label, padding: 16, lineHeight: minHeight - 32, textAlign: 'center' },
  item: { flexShrink: 1, fontSize: Size(13) },
});
