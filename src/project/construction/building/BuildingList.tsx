import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { ProjectItems } from '../ProjectItems';
import type { BuildingRow } from './building';
import type { ScanTabEntry } from './OneFloorCz';

interface BuildingPage {
  list?: BuildingRow[];
  count?: number;
  /** What the screens of a building need: their endpoint table, and the tabs to scan on. */
  urlList?: Urls | null;
  title?: ScanTabEntry[] | null;
}

/** The buildings on which doors are fitted. */
export class BuildingList extends ProjectItems<BuildingRow, BuildingPage> {
  override title = this.params.title || '楼栋施工';

  protected textsOf = ({ building }: BuildingRow) => ({ title: building });

  protected openRow(floorData: BuildingRow) {
    const { pjId, pjName } = this.params;
    const { urlList, title } = this.list.reply ?? {};
    this.push('oneFloorCz', { urls: urlList ?? {}, scantitle: listOf(title), floorData, pjId, pjName });
  }
}
