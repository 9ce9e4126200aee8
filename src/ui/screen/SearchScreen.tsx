import { Keyboard, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '../basestyle';
import type { NavBarProps } from '../NavBar';
import { NavSearchBar } from '../NavSearchBar';
import { RowSearchBox } from '../rows/RowSearchBox';
import { OpenPages } from './OpenPages';
import type { PagedScreen, SearchBox } from './PagedScreen';
import { Screen } from './Screen';

type Page = PagedScreen<any, any, any>;

/**
 * A screen whose bar turns into a search box, or that has a `searchBox` above its pages. The search is for all lists
 * that are drawn with `searched` as their reference, such as the pages below its tabs:
 *
 *     render: () => this.renderPart(TransferList, { kind }, this.searched)
 */
export abstract class SearchScreen<Params extends object = {}, State = {}> extends Screen<Params, State> {
  /** Stands above the pages, and the bar stays as it is. */
  protected readonly searchBox?: SearchBox;
  protected readonly pages = new OpenPages<Page>();
  private isSearching = false;
  private typed = '';
  /** What the pages were searched for. */
  private searchKey = '';

  protected readonly searched = (page: Page | null) => {
    // It may have been opened while the others show what was found.
    if (this.searchKey) page?.search(this.searchKey);
    return this.pages.keep(page);
  };

  private search(searchKey: string) {
    this.searchKey = searchKey;
    for (const page of this.pages) page.search(searchKey);
  }

  private type = (text: string) => {
    this.typed = text.trim();
    if (!this.typed) this.search('');
  };

  private searchTyped = () => {
    if (!this.typed) return this.tell('请输入搜索条件');
    Keyboard.dismiss();
    this.search(this.typed);
  };

  private turnBar(isSearching: boolean) {
    this.isSearching = isSearching;
    this.redraw();
  }

  protected endSearch = () => {
    this.type('');
    this.turnBar(false);
  };

  protected override navBar(): NavBarProps {
    return this.searchBox ? {} : { rightIconName: 'search', onRightButtonPress: () => this.turnBar(true) };
  }

  private renderSearchBox({ placeholder, onFocus, style }: SearchBox) {
    // Without its entry the screen has no pages to search.
    if (this.entry && this.entry.phase !== 'ready') return null;
    return (
      <View style={{ backgroundColor: AppColor }}>
        <RowSearchBox
          placeholder={placeholder}
          onFocus={onFocus}
          doSearch={({ key }) => this.search(key)}
          style={[basestyle.pageSearch, style]}
        />
      </View>
    );
  }

  protected override renderNavBar() {
    if (this.searchBox) {
      return (
        <>
          {super.renderNavBar()}
          {this.renderSearchBox(this.searchBox)}
        </>
      );
    }
    if (!this.isSearching) return super.renderNavBar();
    return (
      <NavSearchBar
        goback={this.leave}
        onChangeText={this.type}
        doSearch={this.searchTyped}
        doCancel={this.endSearch}
      />
    );
  }
}
