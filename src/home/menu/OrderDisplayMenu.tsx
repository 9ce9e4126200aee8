import { emitEvent } from '@/base/events';
import type { MenuItem } from '@/base/records';
import { readHome } from '@/base/tools/homeModules';
import { SortScreen } from '@/ui/screen/SortScreen';
import { orderedModules, readOrder, storeOrder } from './moduleOrder';
import { ModuleTile } from './ModuleTile';

/** The user sorts the modules of the home. */
export class OrderDisplayMenu extends SortScreen<MenuItem, { pageLabel: string }> {
  private outside = true;

  protected override async opened() {
    const { pageLabel } = this.params;
    const home = await readHome(pageLabel);
    this.outside = !home?.isInnerUser;
    this.tiles = home ? await orderedModules(pageLabel, home) : [];
    this.redraw();
  }

  protected override idOf({ label }: MenuItem) {
    return label;
  }

  protected override renderTile(module: MenuItem) {
    return <ModuleTile module={module} outside={this.outside} />;
  }

  protected override async save(modules: MenuItem[]) {
    const { pageLabel } = this.params;
    const codes = modules.map(({ label }) => label);
    // Modules that the user does not have at present keep their order behind the others.
    const others = (await readOrder(pageLabel)).filter((code) => !codes.includes(code));
    await storeOrder(pageLabel, [...codes, ...others]);
    emitEvent('SortMenuChange');
  }
}
