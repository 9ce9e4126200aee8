import type { ReactNode } from 'react';
import { success } from '@/base/outcome';
import { gestureComponent } from '../gestureComponent';
import { Screen } from './Screen';

const SortableTiles = gestureComponent('SortableTiles');

/** A screen on which the user puts the tiles of a menu in an order of his own. It counts once he saves it. */
export abstract class SortScreen<Tile, Params extends object = {}> extends Screen<Params> {
  override title = '模块顺序设置';
  /** The tiles as they are sorted now. */
  protected tiles: Tile[] = [];

  protected abstract idOf(tile: Tile): string;
  protected abstract renderTile(tile: Tile): ReactNode;
  protected abstract save(tiles: Tile[]): Promise<unknown>;

  private submit = () =>
    this.run({
      wait: '',
      reads: true,
      send: async () => success(await this.save(this.tiles)),
      done: '保存成功',
      then: () => this.back(),
    });

  protected override navBar() {
    return { rightButtonTitle: '保存', onRightButtonPress: () => void this.submit() };
  }

  protected override renderContent() {
    return (
      <SortableTiles<Tile>
        tiles={this.tiles}
        idOf={(tile) => this.idOf(tile)}
        renderTile={(tile) => this.renderTile(tile)}
        onSorted={(tiles) => {
          this.tiles = tiles;
          this.redraw();
        }}
      />
    );
  }
}
