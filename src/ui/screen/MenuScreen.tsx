import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { goPageByLogin } from '@/base/nav/loginGuard';
import type { OwnOrder } from '@/kit/OwnOrder';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { EntryTile } from '../menu/EntryTile';
import type { MenuEntry } from '../menu/MenuEntry';
import { TilePages } from '../menu/TilePages';
import { Screen } from './Screen';

/**
 * The menu of a module, as tiles in pages:
 *
 *     export class StockMenu extends MenuScreen {
 *       override title = '仓储管理';
 *       override entries = (): MenuEntry[] => [
 *         { id: 'stock', title: '库存', icon: 'kucunbaobiao', pageName: 'stockList' },
 *       ];
 *     }
 */
export abstract class MenuScreen<
  Entry extends MenuEntry = MenuEntry,
  Params extends object = {},
  State = {},
> extends Screen<Params, State> {
  /** With it the user may sort the menu, on a `MenuSortScreen`. */
  protected readonly order?: OwnOrder;

  /** What this user may open. */
  protected abstract entries: () => Entry[];

  /** How much waits behind an entry. */
  protected countOf(_entry: Entry) {
    return 0;
  }

  /** What the screen behind an entry is given. */
  protected paramsOf({ title, params }: Entry): object {
    return { urls: this.endpoints, pageTitle: title, ...params };
  }

  /** Opens what is tapped. Who is not logged in does that first. */
  protected openEntry(entry: Entry) {
    if (entry.pageName) goPageByLogin({ name: entry.pageName, param: this.paramsOf(entry) });
  }

  /** Opens the `MenuSortScreen` of that route. */
  protected sortOn(route: string) {
    const defaultMenus = this.entries();
    this.openModule(route, {
      defaultMenus,
      modelMenus: (this.order?.sort(defaultMenus) ?? defaultMenus).map(({ id }) => id),
      callback: (ids: string[]) => this.order?.store(ids),
    });
  }

  protected renderMenu(entries: Entry[]): ReactNode {
    return (
      <View style={styles.menu}>
        <TilePages
          items={entries}
          renderTile={(entry) => (
            <EntryTile entry={entry} count={this.countOf(entry)} onPress={() => this.openEntry(entry)} />
          )}
        />
      </View>
    );
  }

  protected override renderContent(): ReactNode {
    const entries = this.order ? this.order.sort(this.entries()) : this.entries();
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding0}>
        {entries && this.renderMenu(entries)}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ menu: { backgroundColor: colours.white } });
