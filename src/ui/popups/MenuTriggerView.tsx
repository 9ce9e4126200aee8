import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Values } from '@/base/net/address';
import { Latest, type Pending } from '@/base/outcome';
import { openApi } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { filterOptions, isCurrent, optionText, optionValue, type Option } from '@/kit/options';
import { PagedList } from '@/kit/PagedList';
import { pagesOf } from '../list/pagesOf';
import { LoadingOverlay } from '../LoadingOverlay';
import { LoadingViews } from '../LoadingViews';
import { MyFlatList } from '../MyFlatList';
import { PopupTrigger } from '../overlay/PopupTrigger';
import { MenuOption, optionHeight, OptionText, TickOption } from './MenuOption';
import { PopupSearchBox, searchBoxHeight } from './PopupSearchBox';
import { requestOptions, type OptionRequest } from './requestOptions';

export interface MenuTriggerViewProps extends OptionRequest {
  /** Fixed options. */
  data?: Option[] | null;
  /** Where the options come from otherwise, page by page. */
  url?: string;
  /** How a screen calls its own backend. Without it, `OptionRequest` says how the options are asked for. */
  request?(url: string, fields: Values): Pending<any>;
  /** Others than before bring other options, and end a search. */
  requestParams?: Values;
  pageSize?: number;
  searchKeyName?: string;
  /** Where a reply holds its options and their total. */
  retDataKey?: { list?: string; total?: string };
  /** Serves the search of fixed options; the text is appended to it. */
  searchUrl?: string;
  /** Whether a search looks through the pages here. If left out, a reply that holds all options decides. */
  localFilter?: boolean;
  /** The screen's own way to look through the options. */
  changeFilterKey?(text: string, options: any[]): Option[] | null | undefined;
  /** Stand above the server's options, such as "全部". */
  defaultHeadData?: Option[];
  label?: string;
  /** Where a record holds its value, if that is not its text. */
  valueLabel?: string;
  /** The choice; a list of them with `multiCheck`. */
  currentValue?: Option | Option[] | null;
  /** Several can be chosen, in a menu that stays open. `onSelect` gets all of them. */
  multiCheck?: boolean;
  /** Puts "全选" above them, which means those that are loaded. */
  hasCheckAll?: boolean;
  isCurrentSel?(option: any): boolean;
  /** Chooses the first option by itself where nothing is chosen yet; once each time that this is switched on. */
  initFirst?: boolean;
  onSelect?(option: any, value?: any): void;
  onPress?(): void;
  /** Called after the menu has opened or closed. */
  onOpen?(): void;
  onClose?(): void;
  disabled?: boolean;
  /** A tap on a disabled trigger, to say why. */
  onDisabledPress?(): void;
  activeOpacity?: number;
  /** Unless said otherwise, where the options come from a server. */
  showSearchBox?: boolean;
  placeholderSearch?: string;
  placeholder?: string;
  /** Closing the menu ends a search. */
  closeClearFilter?: boolean;
  minHeight?: number;
  maxHeight?: number;
  /** Look and width of the menu. It opens right beside the trigger; a left offset moves it from there. */
  ContextMenuStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  listContainStyle?: StyleProp<ViewStyle>;
  /** Stands still above the options, such as the captions of their columns. A function gets those that are loaded. */
  listHeader?: ReactNode | ((loaded: any[]) => ReactNode);
  /** Stands beside them, as high as they are. */
  listAside?: ReactNode;
  renderOptionRow?(option: any, index: number, isCurrent: boolean): ReactNode;
  /** Draws the whole menu. */
  renderOptions?(): ReactNode;
  /** Said when there are no options. */
  toastText?: string;
  toastViewStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What one load of the server's options asks for. Its later pages ask for the same. */
interface Search {
  url: string;
  params?: Values;
  text: string;
}

interface MenuState {
  /** The text of the search box. */
  filterKey: string;
  /** What a search among the loaded options found. */
  found?: Option[];
  /** The user waits for a search, not for a list that he pulled down. */
  loadingWait?: boolean;
}

const sameValue = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/** Makes anything open a menu of options, and reports the one that is chosen. The screen keeps the choice. */
export class MenuTriggerView<Props extends MenuTriggerViewProps = MenuTriggerViewProps> extends Component<
  Props,
  MenuState
> {
  override state: MenuState = { filterKey: '' };

  /** What `getData` asks the server with. An extension may point it elsewhere; without it `data` is shown. */
  protected url = this.props.url;
  protected requestParams = this.props.requestParams;

  private readonly trigger = createRef<PopupTrigger>();
  private readonly answers = new Latest();
  /** The server sent all of its options at once, so there is no need to ask it for some of them. */
  private holdsAll = false;
  private choseFirst = false;

  protected readonly remote = new PagedList<Option, Search>({
    size: this.props.pageSize ?? 20,
    query: { url: '', text: '' },
    load: ({ page, pagesize, url, text, params }) =>
      (this.props.request ?? requestOptions)(
        url,
        { page, pageSize: pagesize, pagesize, [this.props.searchKeyName ?? 'searchKey']: text, ...params },
        this.props,
      ),
    rows: (reply) => {
      this.holdsAll = Array.isArray(reply) && !this.props.searchUrl;
      return Array.isArray(reply) ? reply : reply[this.props.retDataKey?.list ?? 'list'];
    },
    // A total of 0 beside options is a total that the server left out.
    total: (reply) => reply[this.props.retDataKey?.total ?? 'total'] || reply.count || undefined,
  });

  openMenu = () => void this.trigger.current?.open();
  close = () => this.trigger.current?.close();

  override componentDidMount() {
    this.remote.subscribe(() => {
      this.chooseFirst();
      if (this.searchesOn && !this.remote.busy && !this.remote.errorText) {
        this.searchLoaded(this.state.filterKey);
      }
      this.forceUpdate();
    });
    if (this.props.url && !this.props.disabled) void this.getData();
    else this.chooseFirst();
  }

  override componentDidUpdate(before: Props) {
    const { url, disabled, requestParams, data, initFirst } = this.props;
    if (initFirst && !before.initFirst) {
      this.choseFirst = false;
      this.chooseFirst();
    }
    if (url && !disabled) {
      if (url === before.url && !before.disabled && sameValue(requestParams, before.requestParams)) return;
      this.url = url;
      this.requestParams = requestParams;
      this.setState({ filterKey: '' });
      void this.getData('');
    } else if ((before.url && !url) || !sameValue(data, before.data)) {
      this.url = undefined;
      this.setState({ filterKey: '', found: undefined });
      this.chooseFirst();
    }
  }

  override componentWillUnmount() {
    this.remote.dispose();
    this.answers.abort();
  }

  /** The options that the menu shows. */
  get listData(): Option[] {
    return this.state.found ?? this.options;
  }

  get dataSize() {
    return this.listData.length;
  }

  /** How many there are in all. */
  get count() {
    // Rows that the screen put on top are no rows of the server's.
    const isOpenEnded = this.url && (!this.state.found || this.searchesOn);
    const missing = isOpenEnded ? this.remote.count - this.remote.dataSize : 0;
    return this.dataSize + Math.max(missing, 0);
  }

  get page() {
    return this.remote.page;
  }

  /** Said when there are no options. */
  protected get emptyText(): string | undefined {
    return this.props.toastText ?? this.remote.errorText;
  }

  private get options(): Option[] {
    const { data, defaultHeadData = [] } = this.props;
    if (!this.url) return listOf(data);
    return this.remote.page ? [...defaultHeadData, ...this.remote.rows] : [];
  }

  private get keys() {
    return { label: this.props.label, selectLabel: this.props.valueLabel };
  }

  private get asksServer() {
    return Boolean(this.url) && !(this.props.localFilter ?? this.holdsAll);
  }

  /** Loads the first page of the options that match `text`. */
  protected getData(text = this.state.filterKey) {
    this.setState({ found: undefined, loadingWait: true });
    return this.remote.search({ url: this.url ?? '', params: this.requestParams, text: text.trim() });
  }

  /** The user changed the text of the search box. */
  protected changeFilterKey(text: string) {
    if (!this.asksServer) this.doSearch(text);
    // An emptied box brings the whole list back; anything else waits for the search mark.
    else if (!text.trim() && this.remote.query.text) void this.getData('');
  }

  /** The user tapped the search mark. */
  protected doSearch(text: string) {
    const { searchUrl } = this.props;
    if (this.asksServer) void this.getData(text);
    else if (searchUrl && text.trim()) void this.searchFixed(searchUrl, text);
    else this.searchLoaded(text);
  }

  /** The menu was closed after a search, and starts anew the next time. */
  protected endSearch() {
    this.doSearch('');
  }

  /** Shows these options until the next search; without any the whole list again. */
  protected showFound(found?: Option[]) {
    this.answers.abort();
    this.setState({ found });
  }

  private searchLoaded(text: string) {
    if (!text.trim()) return this.showFound();
    const own = this.props.changeFilterKey?.(text, this.options);
    this.showFound(own?.length ? own : filterOptions(this.options, text, this.keys));
    if (this.url) void this.remote.more();
  }

  /** A search among the server's options goes on with every page that comes. */
  private get searchesOn() {
    const { found, filterKey } = this.state;
    return Boolean(this.url && found && filterKey.trim()) && !this.props.searchUrl;
  }

  private refresh = async () => {
    const text = this.state.filterKey;
    const loading = this.getData(this.asksServer ? text : '');
    this.setState({ loadingWait: false });
    await loading;
    if (!this.asksServer) this.searchLoaded(text);
  };

  private async searchFixed(searchUrl: string, text: string) {
    const address = searchUrl + encodeURIComponent(text.trim());
    const reply = await this.answers.run(openApi.get(address));
    if (reply.ok) this.showFound(listOf(reply.data));
  }

  private chooseFirst() {
    const { initFirst, currentValue, onSelect } = this.props;
    const [first] = this.options;
    if (!initFirst || this.choseFirst || first === undefined || isDataValid(currentValue)) return;
    this.choseFirst = true;
    onSelect?.(first);
  }

  private typed = (filterKey: string) => {
    this.setState({ filterKey });
    this.changeFilterKey(filterKey);
  };

  private pressed = () => {
    if (this.remote.phase === 'failed') void this.getData();
    this.props.onPress?.();
  };

  private closed = () => {
    const { closeClearFilter, onClose } = this.props;
    if (closeClearFilter) {
      this.setState({ filterKey: '' });
      if (this.state.found || this.remote.query.text) this.endSearch();
    }
    onClose?.();
  };

  private renderCheckAll() {
    const chosen = [this.props.currentValue ?? []].flat();
    const isIn = (options: Option[]) => (option: Option) =>
      options.some((other) => isCurrent(option, other, this.keys));
    const missing = this.listData.filter((option) => !isIn(chosen)(option));
    const isOn = this.dataSize > 0 && !missing.length;
    const others = chosen.filter((option) => !isIn(this.listData)(option));
    return (
      <TickOption
        text="全选"
        isOn={isOn}
        onPress={() => this.props.onSelect?.(isOn ? others : [...chosen, ...missing])}
      />
    );
  }

  private renderTick(option: Option, index: number) {
    const chosen = [this.props.currentValue ?? []].flat();
    const others = chosen.filter((other) => !isCurrent(option, other, this.keys));
    const isOn = others.length < chosen.length;
    return (
      <TickOption
        text={optionText(option, this.keys)}
        isOn={isOn}
        onPress={() => this.props.onSelect?.(isOn ? others : [...chosen, option])}
      >
        {this.props.renderOptionRow?.(option, index, isOn)}
      </TickOption>
    );
  }

  private renderOption = (option: Option, _: unknown, index: number) => {
    const { currentValue, multiCheck, isCurrentSel, renderOptionRow, onSelect, itemStyle } = this.props;
    if (multiCheck) return this.renderTick(option, index);
    const current = isCurrentSel?.(option) || isCurrent(option, currentValue as Option, this.keys);
    return (
      <MenuOption style={itemStyle} onSelect={() => onSelect?.(option, optionValue(option, this.keys))}>
        {renderOptionRow?.(option, index, current) ?? (
          <OptionText
            text={optionText(option, this.keys)}
            isCurrent={current}
            numberOfLines={this.props.numberOfLines}
            style={this.props.itemTextStyle}
          />
        )}
      </MenuOption>
    );
  };

  private renderList() {
    const { data, minHeight = 100, maxHeight = 0.4 * screenHeight } = this.props;
    const fromServer = Boolean(this.url);
    const { dataSize, count } = this;
    // Nothing found so far is no answer yet.
    const isSearching = this.searchesOn && !dataSize && this.remote.busy;
    if (isSearching || (fromServer && this.remote.phase === 'loading')) {
      return LoadingViews.loadingContent({ minHeight });
    }
    const { found, filterKey } = this.state;
    return (
      <MyFlatList
        // What a search finds is shown from its top.
        key={found ? filterKey : this.remote.query.text}
        data={this.listData}
        {...pagesOf(this.remote)}
        dataSize={dataSize}
        count={count}
        renderRow={this.renderOption}
        onRefresh={() => void this.refresh()}
        refreshing={!this.state.loadingWait && this.remote.refreshing}
        showRefresh={fromServer}
        toastText={this.emptyText}
        hideToast={!fromServer && Boolean(data?.length)}
        // Never lower than one option.
        toastViewStyle={[
          { minHeight: Math.max(minHeight, 44), maxHeight: Math.max(maxHeight, 44) },
          this.props.toastViewStyle,
        ]}
        style={[{ maxHeight }, this.props.listContainStyle]}
      />
    );
  }

  private renderBody() {
    const { listAside } = this.props;
    if (!listAside) return this.renderList();
    return (
      <View style={styles.columns}>
        <View style={styles.column}>{this.renderList()}</View>
        <View style={styles.column}>{listAside}</View>
      </View>
    );
  }

  private renderMenu = () => {
    const { renderOptions, url, showSearchBox, placeholderSearch, placeholder, minHeight = 100 } = this.props;
    const { listHeader } = this.props;
    if (renderOptions) return renderOptions();
    const { filterKey } = this.state;
    return (
      <View style={[styles.menu, { minHeight }]}>
        {(showSearchBox ?? url) && (
          <PopupSearchBox
            value={filterKey}
            placeholder={placeholderSearch ?? placeholder}
            onChangeText={this.typed}
            onSearch={() => this.doSearch(filterKey)}
          />
        )}
        {typeof listHeader === 'function' ? listHeader(this.listData) : listHeader}
        {this.props.hasCheckAll && this.renderCheckAll()}
        {this.renderBody()}
        <LoadingOverlay loading={this.state.loadingWait && this.remote.refreshing} text="" />
      </View>
    );
  };

  /** How high the menu may become: a short one finds room below its trigger more often. */
  private get height() {
    const { url, showSearchBox, renderOptions, minHeight = 100, maxHeight = 0.4 * screenHeight } = this.props;
    if (url || renderOptions) return maxHeight;
    // Of the whole list: a search must not move the menu to the other side.
    const list = Math.min(maxHeight, optionHeight * this.options.length);
    return Math.max(minHeight, list + (showSearchBox ? searchBoxHeight : 0));
  }

  override render() {
    const { disabled, onDisabledPress, activeOpacity, style, ContextMenuStyle, onOpen } = this.props;
    return (
      <PopupTrigger
        ref={this.trigger}
        disabled={disabled}
        onDisabledPress={onDisabledPress}
        activeOpacity={activeOpacity}
        style={style}
        popupStyle={ContextMenuStyle}
        popupHeight={this.height}
        renderPopup={this.renderMenu}
        onPress={this.pressed}
        onOpen={onOpen}
        onClose={this.closed}
      >
        {this.props.children}
      </PopupTrigger>
    );
  }
}

const styles = StyleSheet.create({
  menu: { flexShrink: 1 },
  columns: { flexDirection: 'row', flexShrink: 1 },
  column: { flex: 1 },
});
