import type { Urls } from '@/base/records';
import type { BuildingRow } from '../building/building';
import { ProjectItems } from '../ProjectItems';

interface ProgressPage {
  list?: BuildingRow[];
  count?: number;
  /** The endpoint table of the charts. */
  urlList?: Urls | null;
}

/** The buildings whose progress the user can look at. */
export class ProgressList extends ProjectItems<BuildingRow, ProgressPage> {
  override title = this.params.title || '安装进度清单';
  protected override get onFirstFailure() {
    return 'keep' as const;
  }

  protected textsOf = ({ building }: BuildingRow) => ({ title: building });

  protected openRow(floorItem: BuildingRow) {
    const { pjId, pjName } = this.params;
    this.push('ProgressListDetail', { pjId, pjName, urls: this.list.reply?.urlList ?? {}, floorItem });
  }
}
