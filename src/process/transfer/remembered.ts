import { StoredList } from '@/kit/StoredList';
import type { WorkflowNode } from '@/workflow/parts';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: the next step that he chose last. */
    transFileNext: WorkflowNode | null;
    /** By user: who has paid before. */
    transFileFmPlayer: string[];
  }
}

export const rememberedPayers = () =>
  new StoredList<string>('transFileFmPlayer', { idOf: (payer) => payer, appends: true });
