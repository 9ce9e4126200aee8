import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import type { DoorTypeEntry, OrderParams, ReBack } from '../../records';
import { DoorTypeScreen, type DoorTypeScreenParams } from '../DoorTypeScreen';
import { FavoriteListPage } from './FavoriteListPage';

export interface FavoriteListParams extends DoorTypeScreenParams, OrderParams {
  /** "favorite"; anything else shows the recycle bin. */
  code?: string;
  reBack?: ReBack;
  /** Told of every favourite that left the recycle bin. */
  callback?(): void;
}

/** The favourites of the order system by door type, or their recycle bin. */
export class FavoriteListScreen extends DoorTypeScreen<FavoriteListParams> {
  private readonly place = this.params.code === 'favorite' ? 'favorite' : 'recycle';
  override title = this.place === 'favorite' ? '收藏订单' : '回收站';
  protected override needsBase = false;
  /** How many favourites came back from the recycle bin. */
  private restored = 0;

  private openRecycleBin = () => {
    const callback = () => {
      this.restored += 1;
      this.redraw();
    };
    this.push('favoriteList', { code: 'recycle', callback });
  };

  protected override renderNavBar() {
    const { phase, current, baseOf } = this.doorTypes;
    const hasBin = this.place === 'favorite' && phase === 'ready';
    return (
      <NavBarSelBase
        goback={this.back}
        title={this.title}
        baseData={current?.companys}
        label="basecompany"
        selBase={current && baseOf(current)}
        onSelect={(base) => this.chooseBase(base)}
        rightText={hasBin ? '回收站' : undefined}
        onRightPress={this.openRecycleBin}
      />
    );
  }

  protected override renderTabBar(pager: Pager) {
    return <CusScrollableTabBar {...pager} />;
  }

  protected override renderPage(type: DoorTypeEntry, base: string) {
    return this.renderPart(FavoriteListPage, {
      type,
      base,
      turn: `${base} ${this.restored}`,
      place: this.place,
      callback: this.params.callback,
    });
  }
}
