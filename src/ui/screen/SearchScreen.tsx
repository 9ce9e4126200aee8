import { Keyboard } from 'react-native';
import type { NavBarProps } from '../NavBar';
import { NavSearchBar } from '../NavSearchBar';
import type { PagedScreen } from './PagedScreen';
import { Screen } from './Screen';

type Page = PagedScreen<any, any, any>;

/**
 * A screen whose bar turns into a search box. The search is for all lists that are drawn with `searched` as their
 * reference, such as the pages below its tabs:
 *
 *     render: () => this.renderPart(TransferList, { kind }, this.searched)
 */
export abstract class SearchScreen<Params extends object = {}, State = {}> extends Screen<Params, State> {
  protected readonly pages = new Set<Page>();
  private isSearching = false;
  private typed = '';
  /** What the pages were searched for. */
  private searchKey = '';

  protected readonly searched = (page: Page | null) => {
    if (!page) return;
    this.pages.add(page);
    // It may have been opened while the others show what was found.
    if (this.searchKey) page.search(this.searchKey);
    return () => void this.pages.delete(page);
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

  private cancel = () => {
    this.type('');
    this.turnBar(false);
  };

  protected override navBar(): NavBarProps {
    return { rightIconName: 'search', onRightButtonPress: () => this.turnBar(true) };
  }

  protected override renderNavBar() {
    if (!this.isSearching) return super.renderNavBar();
    return (
      <NavSearchBar
        goback={this.leave}
        onChangeText={this.type}
        doSearch={this.searchTyped}
        doCancel={this.cancel}
      />
    );
  }
}
