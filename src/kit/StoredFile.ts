import { Latest } from '@/base/outcome';
import type { LocalFiles, RemoteFile } from './LocalFiles';
import { Model } from './Model';
import { percent } from './percent';

/** A file on a server, and whether its copy lies on this phone. */
export class StoredFile extends Model {
  /** Of the copy, once there is one. */
  path?: string;
  isLoading = false;
  /** How much of it is here, where the server says how much there is. */
  progress = '';
  private readonly downloads = new Latest();

  constructor(
    private readonly copies: LocalFiles,
    private readonly file: RemoteFile,
  ) {
    super();
  }

  /** Looks whether there is a copy already. */
  async find() {
    this.set({ path: (await this.copies.find(this.file))?.path });
  }

  /** Brings the copy, where there is none yet. */
  async fetch() {
    this.set({ isLoading: true, progress: '' });
    const onProgress = (part: number) => this.set({ progress: percent(part) });
    const copy = await this.downloads.run(this.copies.fetch(this.file, { onProgress }));
    this.set({ isLoading: false, path: copy.ok ? copy.data : undefined });
    return copy;
  }

  /** The user doesn't wait for the copy. */
  stop = () => {
    this.downloads.abort();
    this.set({ isLoading: false });
  };

  override dispose() {
    this.downloads.abort();
    super.dispose();
  }

  private set(change: Pick<Partial<StoredFile>, 'path' | 'isLoading' | 'progress'>) {
    Object.assign(this, change);
    this.changed();
  }
}
