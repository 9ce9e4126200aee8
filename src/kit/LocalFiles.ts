import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import type { LocalEntry } from '@/base/files/entry';
import { copyName, joinPath } from '@/base/files/localPath';
import type { TransferOptions } from '@/base/files/transfer';
import { pending, success, type Pending } from '@/base/outcome';
import type { FileRef } from '@/base/records';
import { doDownload } from '@/base/tools/files';

/** A file on a server. Its id, or else its address, tells it from others of the same name. */
export type RemoteFile = Partial<FileRef>;

/** Servers send an empty text for what they leave out. */
const addressOf = ({ downloadUrl, url }: RemoteFile) => downloadUrl || url || '';

/** Those under way, by path: a second download would replace a file that somebody already uses. */
const fetches = new Map<string, { copy: Pending<string>; wantedBy: number }>();

/**
 * The copies that a module keeps of the server's files, in a folder of its own below the download folder.
 *
 *     const files = new LocalFiles('工作流');
 *     const copy = await files.fetch(attachment);
 *     if (copy.ok) PluginList.openFile(copy.data);
 */
export class LocalFiles {
  constructor(private readonly folder = '') {}

  /** Where the copy of a file lies, or will lie. */
  pathOf(file: RemoteFile) {
    const address = addressOf(file);
    const name = copyName(address, file.originalFilename, file.fileId || address);
    return joinPath(getDownloadPath(), this.folder, name);
  }

  /** The copy, when there is one. */
  find = (file: RemoteFile): Promise<LocalEntry | undefined> => disk.info(this.pathOf(file));

  /** The path of the copy, which is brought from the server first when it is missing. */
  fetch = (file: RemoteFile, { signal: outer, ...options }: TransferOptions = {}) =>
    pending<string>((own) => {
      const signal = outer ?? own;
      const path = this.pathOf(file);
      const running = fetches.get(path) ?? { copy: this.bring(file, path, options), wantedBy: 0 };
      const forget = () => fetches.get(path) === running && fetches.delete(path);
      fetches.set(path, running);
      running.wantedBy += 1;
      signal.addEventListener('abort', () => {
        running.wantedBy -= 1;
        if (!running.wantedBy && forget()) running.copy.abort();
      });
      return running.copy.finally(forget);
    });

  private bring = (file: RemoteFile, path: string, options?: TransferOptions) =>
    pending<string>(async (signal) => {
      const copy = await this.find(file);
      return copy ? success(copy.path) : doDownload(addressOf(file), path, { signal, ...options });
    });
}
