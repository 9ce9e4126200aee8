import { StoredList } from '@/kit/StoredList';
import type { WorkflowNode } from '@/workflow/parts';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The next step that was chosen last. */
    transFileNext: WorkflowNode | null;
    /** Who has paid before. */
    transFileFmPlayer: string[];
  }
}

export const rememberedPayers = () =>
  new StoredList<string>('transFileFmPlayer', { idOf: (payer) => payer, appends: true });
