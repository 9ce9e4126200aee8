import { StyleSheet } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { LoadingViews } from '@/ui/LoadingViews';
import { Touch } from '@/ui/press/Touch';
import { OpenPages } from '@/ui/screen/OpenPages';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { bottomInset } from '@/ui/WindowInsets';
import { askToSave } from '../offline/askToSave';
import { OfflineCodeCache, type OfflineCode } from '../offline/OfflineCodeCache';
import { BatchScanTab } from './BatchScanTab';
import type { BuildingParams, BuildingRow } from './building';
import { SingleScanTab } from './SingleScanTab';

const [single, batch] = ['single', 'batch'];

export interface ScanTabEntry {
  /** "single" looks up door by door, "batch" collects them first. */
  titleLabel?: string;
  titleName?: string;
}

export interface OneFloorCzParams extends Omit<BuildingParams, 'floor'> {
  scantitle: ScanTabEntry[];
  floorData: BuildingRow;
}

/** The doors of one building: what has been done at them is entered by their barcodes, or by hand. */
export class OneFloorCz extends Screen<OneFloorCzParams> {
  override title = this.params.floorData.building;
  protected override backTitle = this.params.pjName;
  private readonly batches = new OpenPages<BatchScanTab>();
  private readonly tabs = this.params.scantitle.filter(({ titleLabel = '' }) =>
    [batch, single].includes(titleLabel),
  );
  private goToTab?: Pager['goToPage'];

  private get building(): BuildingParams {
    const { urls, floorData: floor, pjId, pjName } = this.params;
    return { urls, floor, pjId, pjName };
  }

  private get floor() {
    return { pjId: this.params.pjId, building: this.params.floorData.building };
  }

  /** Without a network nothing could be entered for them yet. */
  private get unsent() {
    return [...this.batches].flatMap(({ codes }) => codes.unsent);
  }

  protected override backPressed() {
    if (!this.unsent.length) return false;
    const save = () =>
      this.run({
        check: () => [...this.batches].map(({ codes }) => codes.problem).find(Boolean),
        reads: true,
        send: () => OfflineCodeCache.insertData(this.unsent, this.floor),
      });
    void askToSave(this.ask, save).then((leaves) => {
      if (!leaves) return;
      for (const { codes } of this.batches) codes.clear();
      this.back();
    });
    return true;
  }

  private import = async (codes: OfflineCode[]) => {
    const [tab] = this.batches;
    if (!tab) return this.tell('该楼栋没有批量扫码，无法导入');
    const isKept = await tab.codes.add(codes.map(({ code }) => code));
    this.goToTab?.(this.tabs.findIndex(({ titleLabel }) => titleLabel === batch));
    // Else they would lie nowhere any more.
    if (!isKept) return this.tell('导入成功');
    const text = '导入成功，是否删除离线保存条码？';
    if (await this.ask({ title: '导入成功', text, ok: '删除', cancel: '不删除' })) {
      void this.run({ reads: true, send: () => OfflineCodeCache.deleteData(codes), done: '删除成功' });
    }
  };

  private goOffline = () =>
    this.push('offineScanCode', { ...this.building, fromPage: 'oneFloorCz', callback: this.import });

  protected override navBar() {
    return { rightButtonTitle: '离线扫码', onRightButtonPress: this.goOffline };
  }

  private renderTab({ titleLabel }: ScanTabEntry) {
    return titleLabel === batch
      ? this.renderPart(BatchScanTab, this.building, this.batches.keep)
      : this.renderPart(SingleScanTab, this.building);
  }

  private renderTabBar = (pager: Pager) => {
    this.goToTab = pager.goToPage;
    return <CusDefaultTabBar {...pager} />;
  };

  protected override renderContent() {
    return (
      <>
        {this.tabs.length ? (
          <TabPages
            pages={this.tabs.map((tab) => ({
              title: tab.titleName ?? '',
              render: () => this.renderTab(tab),
            }))}
            renderTabBar={this.renderTabBar}
          />
        ) : (
          LoadingViews.noDataContent()
        )}
        {isDataValid(this.params.urls.addProgress) && (
          <Touch
            aria-label="手动添加进度"
            onPress={() => this.push('addProgress', this.building)}
            style={[styles.byHand, { bottom: 72 + bottomInset(), backgroundColor: AppColor }]}
          >
            <IconFont name="edit" size={22} color={colours.white} />
          </Touch>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  byHand: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
  },
});
