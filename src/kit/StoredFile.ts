import { Latest } from '@/base/outcome';
import type { LocalFiles, RemoteFile } from './LocalFiles';
import { Model } from './Model';

/** A file on a server, and whether its copy lies on this phone. */
export class StoredFile extends Model {
  /** Of the copy, once there is one. */
  path?: string;
  isLoading = false;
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
    this.set({ isLoading: true });
    const copy = await this.downloads.run(this.copies.fetch(this.file));
    this.set({ isLoading: false, path: copy.ok ? copy.data : undefined });
    return copy;
  }

  override dispose() {
    this.downloads.abort();
    super.dispose();
  }

  private set(change: Pick<Partial<StoredFile>, 'path' | 'isLoading'>) {
    Object.assign(this, change);
    this.changed();
  }
}
