import { OpenPages } from '@/ui/screen/OpenPages';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { BuildingParams } from '../building/building';
import { askToSave } from './askToSave';
import type { OfflineCode } from './OfflineCodeCache';
import { OfflineCodeTab } from './OfflineCodeTab';

export interface OfflineStoreParams extends Partial<BuildingParams> {
  /** "oneFloorCz" where a building opens it, which takes codes over by `callback`. */
  fromPage?: string;
  callback?(codes: OfflineCode[]): void;
}

/** Takes barcodes where there is no network. Behind a building it hands them over. */
export class OfflineStore extends Screen<OfflineStoreParams> {
  override title = '离线扫码';
  protected override backTitle = this.params.floor?.building;
  private readonly tabs = new OpenPages<OfflineCodeTab>();

  private save = async () => {
    for (const tab of this.tabs) if (!(await tab.doSave())) return false;
    return true;
  };

  private get hasUnsaved() {
    return [...this.tabs].some(({ codes }) => codes.list.length);
  }

  protected override backPressed() {
    if (!this.hasUnsaved) return false;
    void this.settle().then((leaves) => leaves && this.back());
    return true;
  }

  /** What is neither saved nor taken back to is dropped. */
  private async settle() {
    if (!(await askToSave(this.ask, this.save))) return false;
    for (const { codes } of this.tabs) codes.clear();
    return true;
  }

  private doImport = async (codes: OfflineCode[]) => {
    if (this.hasUnsaved && !(await this.settle())) return;
    this.back();
    this.params.callback?.(codes);
  };

  protected override renderContent() {
    const { floor, fromPage, pjId = '' } = this.params;
    if (fromPage !== 'oneFloorCz' || !floor) return this.renderPart(OfflineCodeTab, {}, this.tabs.keep);
    const { building } = floor;
    const onImport = this.doImport;
    return (
      <TabPages
        pages={[
          {
            title: building,
            render: () =>
              this.renderPart(OfflineCodeTab, { floor: { pjId, building }, onImport }, this.tabs.keep),
          },
          {
            title: '无项目信息',
            render: () => this.renderPart(OfflineCodeTab, { onImport }, this.tabs.keep),
          },
        ]}
      />
    );
  }
}
