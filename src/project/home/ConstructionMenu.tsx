import type { ProjectMenuEntry, ProjectMenuParams } from '../kit/menu';
import { ProjectMenu, type ProjectMenuItem } from '../kit/ProjectMenu';

export interface ConstructionMenuParams extends ProjectMenuParams<ProjectMenuEntry[]> {
  /** Names the way to the codes that were scanned without a network. */
  rightNavTitle?: string;
}

/** What is done on the site of a project. */
export class ConstructionMenu extends ProjectMenu<ConstructionMenuParams> {
  override title = this.params.title || '施工管理';

  protected override paramsOf(item: ProjectMenuItem) {
    return { ...super.paramsOf(item), fromPage: 'sgGuanliIndex' };
  }

  private goScanOffline = () => {
    const { pjId, pjName } = this.params;
    this.push('offineScanCode', { pjId, pjName, fromPage: 'projectList' });
  };

  protected override navBar() {
    return { rightButtonTitle: this.params.rightNavTitle, onRightButtonPress: this.goScanOffline };
  }

  /** To look up a code belongs to no building, so it stands apart. */
  protected override renderMenu(items: ProjectMenuItem[]) {
    const lookup = items.findIndex(({ pageName }) => pageName === 'barcodeQuery');
    if (lookup < 1) return super.renderMenu(items);
    return (
      <>
        {super.renderMenu(items.slice(0, lookup))}
        {super.renderMenu(items.slice(lookup))}
      </>
    );
  }
}
