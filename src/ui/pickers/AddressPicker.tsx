/*
 * Lets the user walk down a tree of regions in a bottom sheet and hands the chosen names to a
 * callback. Mounting starts the fetch unless `proData` is given; `show` then fills `titles` and
 * opens the sheet, and `load` supplies a tree if there is none yet. What is drawn follows from the
 * tree, `titles` and `level`: each tap goes through `choose`, which either moves one level down or
 * ends in `finish`. The built-in `RegionData` steps in when the fetch brings no regions.
 */
import { Component, createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success } from '@/base/outcome';
import { getRecord } from '@/base/storage/store';
import { openApi } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { optionText } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { LoadingViews } from '../LoadingViews';
import { Touch } from '../press/Touch';
import { RegionData } from './regions/RegionData';
import { levels, regionsAlong, regionsBelow, type Region } from './regions/regionTree';
import { Sheet, SheetButton, SheetHeader } from './Sheet';

/** Names by level. */
export type Address = { [Level in (typeof levels)[number]]?: string | null };

/** Takes the chosen names, an empty text for each level that was not chosen. */
export type OnAddress = (province: string, city: string, area: string, town: string) => void;

interface AddressPickerProps {
  /** How many levels are offered: 4 reach down to the town. */
  menulength?: 1 | 2 | 3 | 4;
  /** The regions to offer, in place of the server's. */
  proData?: Region[] | typeof RegionData;
  /** Where an opening without an address of its own begins. */
  defaultValue?: Address;
  /** Called where an opening names no callback. */
  onSelected?: OnAddress;
  /**
   * Offers "重置", which closes the sheet and reports four empty names.
   */
  showReset?: boolean;
  /** Offers "确定", which takes the levels that are chosen so far. */
  showOKbtn?: boolean;
  /** The list does not scroll to the current region by itself. */
  noScroll?: boolean;
}

/**
 * After `show`, `titles` has one entry per level, empty where nothing is chosen, and `level` is an
 * index into both `titles` and `lists`. `tree` holds only what `load` brought; an array in
 * `proData` takes precedence over it.
 */
interface AddressPickerState {
  visible: boolean;
  tree?: Region[];
  titles: string[];
  level: number;
}

/**
 * Choosing this ends the choice at its level, even if the tree has regions below it.
 */
const all = '全部';
/**
 * Both the row style and the scroll offset use this, so rows of another height would make the list
 * stop at the wrong place.
 */
const rowHeight = 40;

/** By their address. On a slow network a whole country is fetched once, not by every screen. */
const known = new Map<string, Region[]>();

/** The server's regions, where the main configuration names an address for them. */
const fetchRegions = () =>
  pending<Region[]>(async () => {
    const address = (await getRecord('maincfg'))?.addrSelectInfo;
    // The failure is not shown to the user: `load` takes it as a reason to use the built-in
    // regions.
    if (!address) return failure('');
    const kept = known.get(address);
    if (kept) return success(kept);
    const reply = await openApi.get<Region[]>(address);
    // An empty or failed reply is not kept, so the next picker that mounts asks again.
    if (reply.ok && Array.isArray(reply.data) && reply.data.length) known.set(address, reply.data);
    return reply;
  });

/** Chooses an address level by level. A screen draws one and opens it by reference. */
export class AddressPicker extends Component<AddressPickerProps, AddressPickerState> {
  override state: AddressPickerState = { visible: false, titles: [], level: 0 };
  /**
   * Stays undefined when `proData` is given. If that is not an array, `load` finds no outcome and
   * goes on to `RegionData`.
   */
  private fetched?: ReturnType<typeof fetchRegions>;
  private readonly tabs = createRef<ScrollView>();
  private readonly list = createRef<ScrollView>();
  private scrolling?: ReturnType<typeof setTimeout>;
  /**
   * Set anew by each `show`, so a callback from an earlier opening is not called for a later one.
   */
  private onSelected?: OnAddress | null;

  override componentDidMount() {
    if (!this.props.proData) this.fetched = fetchRegions();
  }

  override componentDidUpdate(_: AddressPickerProps, before: AddressPickerState) {
    // A changed prop alone leaves the state object the same, and then the list must not jump away
    // from where the user scrolled it.
    if (before === this.state || !this.state.visible || this.props.noScroll) return;
    clearTimeout(this.scrolling);
    this.scrolling = setTimeout(() => {
      // With no current region `findIndex` gives -1, which becomes the first row.
      const current = Math.max(0, this.lists[this.state.level]!.findIndex(this.isCurrent));
      // Row 5 scrolls to 40 * 3 = 120, which keeps two rows in view above it.
      this.list.current?.scrollTo({ y: rowHeight * (current > 2 ? current - 2 : current), animated: true });
    }, 100);
  }

  override componentWillUnmount() {
    this.fetched?.abort();
    clearTimeout(this.scrolling);
  }

  /**
   * `value` replaces `defaultValue` as a whole; the two are not merged level by level. Without a
   * tree the level is 0 for now, and `load` corrects it.
   */
  show = (onSelected?: OnAddress | null, value?: Address | null) => {
    const address = value ?? this.props.defaultValue ?? {};
    const titles = levels.map((level) => (isDataValid(address[level]) ? String(address[level]) : ''));
    this.onSelected = onSelected ?? this.props.onSelected;
    this.setState({ visible: true, titles, level: this.deepestLevel(this.tree, titles) });
    if (!this.tree) void this.load();
  };

  closeModal = () => this.setState({ visible: false });

  private async load() {
    const outcome = await this.fetched;
    const fetched = listOf<Region>(outcome?.ok && outcome.data);
    const tree = fetched.length ? fetched : await RegionData.load();
    // The titles are read when the tree arrives, not when loading began, because the picker may
    // have been opened with another address in between.
    this.setState(({ titles }) => ({ tree, level: this.deepestLevel(tree, titles) }));
  }

  /**
   * Undefined means that the regions are still on their way, and `render` shows the loading
   * indicator for it.
   */
  private get tree() {
    const { proData } = this.props;
    return Array.isArray(proData) ? proData : this.state.tree;
  }

  /** What each level offers along the chosen names. */
  private get lists() {
    return regionsAlong(this.tree ?? [], this.state.titles);
  }

  private get menulength() {
    return this.props.menulength ?? 3;
  }

  /** The last offered level that the names lead to. */
  private deepestLevel(tree: Region[] = [], titles: string[]) {
    // Cutting to `menulength` first keeps a deeper name from opening a level that is not offered.
    // With three levels, "甲省" and "一市" lead to the areas, level 2; an unknown province leads to
    // level 0.
    const offered = regionsAlong(tree, titles).slice(0, this.menulength);
    return Math.max(
      0,
      offered.findLastIndex((list) => list.length),
    );
  }

  private isCurrent = (region: Region) => optionText(region) === this.state.titles[this.state.level];

  private choose(region: Region) {
    const { titles, level } = this.state;
    const name = optionText(region);
    // Names above the level stay and those below are dropped, since they belonged to the former
    // choice. At level 1, taking "空市" in "甲省, 一市, 东区" gives "甲省, 空市" and two empty texts.
    const chosen = levels.map((_, i) => (i < level ? titles[i]! : i === level ? name : ''));
    const next = level + 1;
    // The choice ends at the last offered level, at "全部", or where the region has nothing below
    // it.
    if (next >= this.menulength || name === all || !regionsBelow(region, next).length) this.finish(chosen);
    else this.setState({ titles: chosen, level: next });
  }

  /**
   * The defaults turn a short list into four texts, which is how "重置" can pass an empty one.
   */
  private finish([province = '', city = '', area = '', town = '']: string[]) {
    this.closeModal();
    this.onSelected?.(province, city, area, town);
  }

  override render() {
    const { visible, titles } = this.state;
    const { showReset, showOKbtn } = this.props;
    const offered = Boolean(this.tree);
    return (
      <Sheet visible={visible} onClose={this.closeModal} share={0.6}>
        <SheetHeader
          themed
          title="地址选择"
          icon={<IconFont name="paixushang" size={20} color={colours.white} />}
          left={offered && showReset && <SheetButton themed text="重置" onPress={() => this.finish([])} />}
          right={
            offered && showOKbtn && <SheetButton themed text="确定" onPress={() => this.finish(titles)} />
          }
        />
        {offered ? this.renderChoice() : LoadingViews.loadingIndicator()}
      </Sheet>
    );
  }

  /**
   * A tab changes only `level`, so looking back at a higher level loses no names until another
   * region is tapped. The list is keyed by the names above it, so another parent gets a fresh list
   * instead of the old scroll position.
   */
  private renderChoice() {
    const { titles, level } = this.state;
    return (
      <>
        <View style={styles.tabs}>
          <ScrollView
            ref={this.tabs}
            horizontal
            showsHorizontalScrollIndicator={false}
            onContentSizeChange={() => this.tabs.current?.scrollToEnd()}
          >
            {levels.slice(0, this.menulength).map((key, i) => (
              <Tab
                key={key}
                text={this.tabText(i)}
                current={i === level}
                onPress={() => this.setState({ level: i })}
              />
            ))}
          </ScrollView>
        </View>
        <ScrollView ref={this.list} key={titles.slice(0, level).join()}>
          {this.lists[level]!.map((region, i) => (
            <Touch key={i} style={styles.row} onPress={() => this.choose(region)}>
              <Text numberOfLines={1} style={[styles.text, this.isCurrent(region) && styles.current]}>
                {optionText(region)}
              </Text>
            </Touch>
          ))}
        </ScrollView>
      </>
    );
  }

  private tabText(level: number) {
    const { titles } = this.state;
    const title = titles[level]!;
    const above = titles[level - 1];
    // Nothing lies below "all of them".
    if (above === all) return '';
    // With three or four levels a name of seven characters is cut to six and dots; with one or two
    // it stays whole.
    if (title) return title.length > 6 && this.menulength > 2 ? `${title.slice(0, 6)}...` : title;
    // Only the first level, or one whose parent is chosen, asks for a choice.
    return level === 0 || above ? '请选择' : '';
  }
}

/**
 * An empty text draws no tab, so a level that cannot be chosen yet cannot be pressed either.
 */
const Tab = ({ text, current, onPress }: { text: string; current: boolean; onPress(): void }) =>
  text ? (
    <Touch style={styles.tab} onPress={onPress}>
      <Text style={[styles.text, current && styles.current]}>{text}</Text>
    </Touch>
  ) : null;

const styles = StyleSheet.create({
  tabs: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  tab: { height: 44, justifyContent: 'center', paddingHorizontal: 12 },
  row: { height: rowHeight, justifyContent: 'center', paddingHorizontal: 12 },
  text: { color: '#000', fontSize: Size(16) },
  current: { color: '#ff5400' },
});
