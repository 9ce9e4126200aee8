import { EntryTile } from '../menu/EntryTile';
import type { MenuEntry } from '../menu/MenuEntry';
import { SortScreen } from './SortScreen';

interface MenuSortParams {
  defaultMenus: MenuEntry[];
  /** The ids in their present order. */
  modelMenus: string[];
  callback(ids: string[]): Promise<void>;
}

/** The user sorts the tiles of a `MenuScreen`. */
export class MenuSortScreen extends SortScreen<MenuEntry, MenuSortParams> {
  protected override tiles = this.params.modelMenus.flatMap(
    (wanted) => this.params.defaultMenus.find(({ id }) => id === wanted) ?? [],
  );

  protected override idOf = ({ id }: MenuEntry) => id;
  protected override renderTile = (entry: MenuEntry) => <EntryTile entry={entry} />;
  protected override save = (entries: MenuEntry[]) => this.params.callback(entries.map(({ id }) => id));
}
