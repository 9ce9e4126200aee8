import { Linking } from 'react-native';
import { isIOS } from '@/base/constStr';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { PluginList } from '@/base/native/PluginList';
import { withPath } from '@/base/net/address';
import { turnBack } from '@/base/platform/turnBack';
import type { Urls } from '@/base/records';
import { getProjectSysToken } from '@/base/tools/tokens';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { ProjectMenuParams } from '../../kit/menu';
import { OutputValueTab } from './OutputValueTab';

export interface ChanZhiListParams extends Omit<ProjectMenuParams, 'urls'> {
  urls?: {
    listurl?: string;
    exportUrl?: string;
    /** The endpoint table of the request for the finished work. */
    finishUrl?: Urls;
  };
}

const tabs = [
  { type: 1, name: '合同内' },
  { type: 2, name: '合同外' },
] as const;

/** What the fitted doors of a project are worth, and the way to ask for that money. */
export class ChanZhiList extends Screen<ChanZhiListParams> {
  override title = this.params.title || '安装完成产值清单';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private shownTab: (typeof tabs)[number] = tabs[0];

  private export = async () => {
    const { type, name } = this.shownTab;
    const { pjId: projectid, pjName = '', urls } = this.params;
    const values = { projectid, type };
    if (isIOS) {
      const text = 'IOS仅支持在线查看，不支持下载，是否查看?';
      if (!(await this.ask({ text, ok: '查看' }))) return;
      const token = await getProjectSysToken();
      return Linking.openURL(withPath(urls!.exportUrl!, { token, ...values, terminal: 'ios' }));
    }
    return this.run({
      reads: true,
      wait: '下载中..',
      send: () => this.api.download('exportUrl', `${pjName}${name}${this.title}.xls`, values),
      then: async (path) => {
        await this.inform(`导出成功，您可以到"${getDownloadPath()}"目录中查看!`);
        // Nobody can look into the folder of a browser.
        PluginList.openFile(path);
      },
    });
  };

  protected override navBar() {
    return this.params.urls?.exportUrl ? { rightButtonTitle: '导出', onRightButtonPress: this.export } : {};
  }

  private requestMoney = async () => {
    const { pjId, pjName, urls } = this.params;
    const rowData = { request_name: '安装完毕款', request_type: 3 };
    await turnBack();
    this.push('doApplyMoney', { pjId, pjName, urls: urls?.finishUrl, rowData });
  };

  protected override renderContent() {
    const { pjId, urls } = this.params;
    return (
      <>
        <TabPages
          locked
          pages={tabs.map(({ type, name }) => ({
            title: name + this.title,
            render: () => this.renderPart(OutputValueTab, { pjId, type }),
          }))}
          onChangeTab={(index) => (this.shownTab = tabs[index]!)}
        />
        {urls?.finishUrl && <CusBottomButton text="安装完成请款" onPress={this.requestMoney} />}
      </>
    );
  }
}
