import { ProjectMenu, type ProjectMenuItem } from '../kit/ProjectMenu';

/** What is on its way to a project. */
export class LogisticsMenu extends ProjectMenu {
  override title = '物流管理';

  protected override shows = () => true;

  protected override paramsOf(item: ProjectMenuItem) {
    const { label, url, check_auth } = item.entry;
    return {
      ...super.paramsOf(item),
      urls: url ?? {},
      ...(label === 'diaoboList' && { check_auth: check_auth || 0 }),
    };
  }
}
