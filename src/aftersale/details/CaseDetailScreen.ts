import { Format } from '@/base/constStr';
import { getSuffix } from '@/base/files/localPath';
import { PluginList } from '@/base/native/PluginList';
import { Screen } from '@/ui/screen/Screen';

/** Addresses of a file service end in an id and no name. */
const suffixOf = (url: string) => (/^[a-z0-9]{1,5}$/i.test(getSuffix(url)) ? getSuffix(url) : 'mp4');

/** Everything that is known of a case. Nothing can be changed, but its videos can be taken along. */
export abstract class CaseDetailScreen<Params extends object> extends Screen<Params> {
  override title = '详情';

  protected downLoadVideo = (address?: string | null) => {
    const url = address?.trim();
    if (!url) return;
    const name = `video_${Format(new Date(), 'yyyyMMdd_hhmmss')}.${suffixOf(url)}`;
    return this.run({
      reads: true,
      wait: '下载中',
      send: () => this.api.download(url, name, undefined, { token: 'none' }),
      then: async (path) => {
        await this.inform(`下载成功，您可以到'${path}'目录中查看!`);
        // Nobody can look into the folder of a browser.
        PluginList.openFile(path);
      },
    });
  };
}
