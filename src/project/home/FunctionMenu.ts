import type { ProjectMenuEntry, ProjectMenuParams } from '../kit/menu';
import { ProjectMenu, type ProjectMenuItem } from '../kit/ProjectMenu';

export interface FunctionMenuParams extends ProjectMenuParams {
  /** The address of the menu. */
  funcUrl: string;
}

/** Everything that the user may do in a project. */
export class FunctionMenu extends ProjectMenu<FunctionMenuParams> {
  override title = '项目功能';
  protected override entry = this.loads(() =>
    this.api.get<ProjectMenuEntry[]>(this.params.funcUrl, { projectid: this.params.pjId }),
  );

  protected override menu = () => this.entry.data;

  protected override paramsOf(item: ProjectMenuItem) {
    return { ...super.paramsOf(item), rightNavTitle: '离线扫码' };
  }
}
