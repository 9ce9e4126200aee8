import type { ReactNode } from 'react';
import { LoadingViews } from '@/ui/LoadingViews';
import { glyphOf, type GlyphName } from '@/ui/icons/glyphs';
import type { MenuEntry } from '@/ui/menu/MenuEntry';
import { MenuListScreen } from '@/ui/screen/MenuListScreen';
import { ProjectLabels, type ProjectMenuEntry, type ProjectMenuParams } from './menu';

export interface ProjectMenuItem extends MenuEntry {
  entry: ProjectMenuEntry;
}

const icons: Record<string, GlyphName> = {
  installerInfo: 'gongren',
  progressWhList: '-fengtougongxu',
  loudongSgList: 'building',
  ChanZhiList: 'scene-checklist',
  ProgressList: 'jindu',
  applyMoneyList: 'qingkuantixing',
  visaManage: 'guanli',
  barcodeQuery: 'scan',
  nodeprogress: 'zizhuxiadan1',
  IDIndex: 'az',
};

/** A menu of a project, with the entries that the server names. */
export abstract class ProjectMenu<
  Params extends ProjectMenuParams<unknown> = ProjectMenuParams<ProjectMenuEntry[]>,
> extends MenuListScreen<ProjectMenuItem, Params> {
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  /** Anything but a list is a menu without entries. */
  protected menu(): unknown {
    return this.params.submenus;
  }

  protected shows({ label = '' }: ProjectMenuEntry) {
    return ProjectLabels.includes(label);
  }

  protected override entries = () => {
    const menu = this.menu();
    const entries: ProjectMenuEntry[] = Array.isArray(menu) ? menu : [];
    return entries
      .filter((entry) => this.shows(entry))
      .map((entry, index) => ({
        id: `${entry.label}${index}`,
        title: entry.menuname ?? '',
        icon: glyphOf(entry.icon, icons[entry.label ?? ''] ?? 'zijinguanli'),
        pageName: entry.label,
        entry,
      }));
  };

  protected override renderMenu(items: ProjectMenuItem[]): ReactNode {
    return items.length ? super.renderMenu(items) : LoadingViews.noDataContent();
  }

  protected override paramsOf({ entry }: ProjectMenuItem): object {
    const { pjId, pjName, pjXh } = this.params;
    const { menuname: title, urls, url, submenus } = entry;
    return { pjId, pjName, pjXh, title, urls: urls ?? url ?? {}, submenus: submenus ?? entry };
  }
}
