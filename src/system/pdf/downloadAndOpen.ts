import { getDownloadPath } from '@/base/files/downloadFolder';
import { copyName, joinPath } from '@/base/files/localPath';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { doDownload } from '@/base/tools/files';
import type { Holder } from '@/ui/Holder';

interface Download {
  address?: string;
  /** Without an extension it gets that of the address; without a name, the whole name there. */
  name?: string;
  /** The file is only told of, not opened. */
  staysClosed?: boolean;
}

/** Brings a file into the download folder and opens it, under the overlay of the screen that asks. */
export async function downloadAndOpen(
  { busy, tell }: Pick<Holder, 'busy' | 'tell'>,
  { address = '', name, staysClosed }: Download,
) {
  if (!isDataValid(address)) return tell('文件URL错误,无法下载');
  const path = joinPath(getDownloadPath(), copyName(address, name));
  const file = await busy.bring(doDownload(address, path, { onProgress: busy.progress }), '');
  if (!file.ok) tell(file.text);
  else if (staysClosed) tell('下载成功！');
  else PluginList.openFile(file.data);
}
