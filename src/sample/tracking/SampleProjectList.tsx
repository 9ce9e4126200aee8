import { createRef } from 'react';
import { tokenInQuery } from '@/kit/Api';
import type { NavBarProps } from '@/ui/NavBar';
import { ListScreen } from '@/ui/screen/ListScreen';
import { tracking } from '../calls';
import {
  expireIn,
  keepTracking,
  type SampleDropDownData,
  type SampleFilter,
  type SampleProjectRow,
  type SampleRow,
} from './sample';
import { SampleCard } from './SampleCard';
import { everySample, SampleFilterModal } from './SampleFilterModal';

interface SampleProjectParams {
  rowData: SampleProjectRow;
  dropDownData?: SampleDropDownData;
  trackStatus?: string;
  /** Something about the project has changed. */
  callback?(): void;
}

/** The samples that went to one project. */
export class SampleProjectList extends ListScreen<SampleRow, SampleProjectParams> {
  override title = this.params.rowData.project_name ?? '';
  protected override backend = tracking;
  private readonly filterModal = createRef<SampleFilterModal>();
  private readonly options = this.loads<SampleDropDownData | null>(() => this.api.get('getDropDown'), {
    later: true,
    isEmpty: (options) => !Object.keys(options ?? {}).length,
  });

  list = this.paged<SampleFilter>({
    size: 20,
    query: { ...everySample, trackStatus: this.params.trackStatus || keepTracking },
    load: ({ trackStatus, expire, ...query }) =>
      this.api.get(
        'getSample',
        {
          ...query,
          projectName: this.params.rowData.project_name,
          trackStatus,
          expire: expireIn({ trackStatus, expire }),
        },
        tokenInQuery,
      ),
  });

  protected override opened() {
    const { dropDownData } = this.params;
    if (dropDownData?.orderAgencyList?.length) this.options.set(dropDownData);
    else void this.loadOptions();
  }

  private loadOptions = async () => {
    await this.options.reload();
    if (this.options.errorText) this.tell(`获取筛选数据失败：${this.options.errorText}`);
  };

  protected override navBar(): NavBarProps {
    if (this.list.phase !== 'ready' && this.list.phase !== 'empty') return {};
    return { rightIconName: 'chemistry', onRightButtonPress: this.openFilter };
  }

  private openFilter = async () => {
    if (this.options.phase !== 'ready') await this.busy.until(this.loadOptions(), '');
    if (this.options.phase === 'ready') this.filterModal.current?.onShow(this.list.query);
    else if (this.options.phase === 'empty') this.tell('暂无筛选数据');
  };

  private openSample = (rowData: SampleRow) =>
    this.push('sampleDetail', {
      rowData,
      callback: () => {
        void this.refreshData();
        this.params.callback?.();
      },
    });

  override renderRow = (sample: SampleRow) => (
    <SampleCard sample={sample} onPress={() => this.openSample(sample)} />
  );

  protected override listLook() {
    return { contentContainerStyle: { paddingTop: 10 } };
  }

  protected override renderFooter() {
    return (
      <SampleFilterModal
        ref={this.filterModal}
        data={this.options.data}
        callback={(filter) => void this.list.search(filter)}
      />
    );
  }
}
