import { Text, View } from 'react-native';
import { endWith, isIOS } from '@/base/constStr';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { copyName, joinPath } from '@/base/files/localPath';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import { settings } from '@/base/settings';
import { doDownload } from '@/base/tools/files';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Screen } from '@/ui/screen/Screen';
import { WebPage } from '@/ui/web/WebPage';
import { pageStart } from '../web/pageStart';
import { PdfReader } from './PdfReader';

export interface PdfParams {
  /** The address of the file. */
  filePath?: string;
  /** The title, and the name of a download. */
  fileName?: string;
  /** A download is only told, not opened. */
  downFinishNotOpen?: boolean;
}

const office = ['.xls', '.xlsx', '.doc', '.docx', '.txt', '.wps'];

/** Shows a file of a server and downloads it. */
export class PdfView extends Screen<PdfParams, { errInfo: string }> {
  override state = { errInfo: '' };
  override title = this.params.fileName ?? '';
  private readonly filePath = this.params.filePath ?? '';

  private failed = () => this.setState({ errInfo: '文件读取失败！' });

  private download = async () => {
    const { filePath } = this;
    const { fileName, downFinishNotOpen } = this.params;
    if (!isDataValid(filePath)) return this.tell('文件URL错误,无法下载');
    const path = joinPath(getDownloadPath(), copyName(filePath, fileName));
    const file = await this.busy.during(doDownload(filePath, path), '');
    if (!file.ok) this.tell(file.text);
    else if (downFinishNotOpen) this.tell('下载成功！');
    else PluginList.openFile(file.data);
  };

  private renderOffice() {
    const { filePath } = this;
    return (
      <WebPage
        source={{ uri: isIOS ? filePath : withQuery(settings.officeViewerUrl, { src: filePath }) }}
        {...pageStart}
      />
    );
  }

  private renderFile() {
    const { filePath } = this;
    const { errInfo } = this.state;
    if (!errInfo && endWith(filePath, '.pdf')) return <PdfReader url={filePath} onFailure={this.failed} />;
    if (!errInfo && office.some((ending) => endWith(filePath, ending))) return this.renderOffice();
    return (
      <View style={basestyle.contentcontainer}>
        <Text style={basestyle.errToastText}>{errInfo || '不支持该格式的预览'}</Text>
      </View>
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderFile()}
        <CusBottomButton text="下载PDF" onPress={this.download} />
      </>
    );
  }
}
