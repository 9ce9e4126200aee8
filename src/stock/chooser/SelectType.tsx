import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { NavBar } from '@/ui/NavBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import type {
  ChosenRows,
  SelectionCallback,
  StockTypeClass,
  StockTypeSelection,
  TypeChooser,
} from '../types';
import { fallbackTypes } from './fallbackTypes';
import { SelectTypeSubpage, type SubpageProps } from './SelectTypeSubpage';

interface SelectTypeProps extends Pick<
  SubpageProps,
  'defaultHandleBy' | 'handleUrl' | 'fromDiaoboPage' | 'store'
> {
  /** Gets what is confirmed, unless the opening names somebody else. */
  onSelected?: SelectionCallback;
  onClose?(): void;
  /** The way back out of the chooser; it only closes without one. */
  goback?(): void;
  renderTabBar?(pager: Pager): ReactNode;
}

interface Opening extends Pick<
  SubpageProps,
  'selectedData' | 'tempObjData' | 'searchUrls' | 'isFromCenterOpen'
> {
  list: StockTypeClass[];
  callback?: SelectionCallback | null;
}

const firstKind = (list: StockTypeClass[] = [], place?: number | '') =>
  list[Number(place || 0)]?.follow?.[0]?.typename ?? '';

/**
 * Lets the user choose the kind of business that goods are booked under. It lies over the whole screen that draws it,
 * which must not draw it in something that scrolls:
 *
 *     <SelectType ref={this.chooser} onSelected={this.doSelType} goback={this.back} />
 */
export class SelectType
  extends Holder<SelectTypeProps, { opening?: Opening; title: string }>
  implements TypeChooser
{
  override state: { opening?: Opening; title: string } = { title: '' };
  /** Each opening has pages of its own. */
  private openings = 0;
  private readonly pages = new Map<number, SelectTypeSubpage | null>();

  protected override opened() {
    const pressed = () => {
      if (!this.isOpen()) return false;
      this.leave();
      return true;
    };
    this.endsWith(this.link.onBack(pressed, Infinity));
  }

  showType(
    given?: StockTypeClass[],
    selectedData: StockTypeSelection = {},
    searchUrls?: Urls,
    callback?: SelectionCallback | null,
    tempObjData: ChosenRows = {},
    isFromCenterOpen?: string | boolean,
    emptyMeansNone?: boolean,
  ) {
    const list = given?.length || emptyMeansNone ? (given ?? []) : fallbackTypes;
    this.openings += 1;
    this.setState({
      opening: { list, selectedData, searchUrls, callback, tempObjData, isFromCenterOpen },
      title: selectedData.typeName || firstKind(list, selectedData.classId),
    });
  }

  isOpen = () => Boolean(this.state.opening);

  close = () => this.setState({ opening: undefined }, this.props.onClose);

  /** A page was confirmed. */
  closeType: SelectionCallback = (selection, tempObjData) => {
    const callback = this.state.opening?.callback ?? this.props.onSelected;
    this.close();
    callback?.(selection, tempObjData);
  };

  changeType = (title: string) => this.setState({ title });

  protected changTab = (page: number) => {
    // A page that nobody has looked at yet begins with its first kind.
    this.changeType(this.pages.get(page)?.getTypeNmae() ?? firstKind(this.state.opening?.list, page));
  };

  private leave = () => (this.props.goback ?? this.close)();

  protected renderPage(page: SubpageProps, ref: (page: SelectTypeSubpage | null) => void): ReactNode {
    return <SelectTypeSubpage {...page} ref={ref} />;
  }

  protected renderContentData({ list, callback: _, ...opening }: Opening) {
    const { defaultHandleBy, handleUrl, fromDiaoboPage, store, renderTabBar } = this.props;
    const pages = list.map((typeData, classId) => ({
      title: typeData.classtype,
      render: () =>
        this.renderPage(
          {
            defaultHandleBy,
            handleUrl,
            fromDiaoboPage,
            store,
            typeData,
            classId,
            ...opening,
            onSelectedChanged: this.changeType,
            onSelectedConfirm: this.closeType,
          },
          (page) => void this.pages.set(classId, page),
        ),
    }));
    return (
      <TabPages
        key={this.openings}
        pages={pages}
        initialPage={Number(opening.selectedData?.classId || 0)}
        onChangeTab={this.changTab}
        renderTabBar={renderTabBar}
        locked
        lazy
      />
    );
  }

  override render() {
    const { opening, title } = this.state;
    if (!opening) return null;
    return (
      <View style={styles.panel}>
        <NavBar
          title={title}
          titleIcon={<IconFont name="paixushang" size={Size(14)} color={colours.ink} style={styles.arrow} />}
          backgroundColor={colours.white}
          leftIconName="return"
          onLeftButtonPress={this.leave}
        />
        {opening.list.length > 0 && this.renderContentData(opening)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: colours.tint },
  arrow: { marginLeft: 4 },
});
