import type { OptionSource } from '@/ui/form/rows';

declare module '@/base/events' {
  interface AppEvents {
    /** A group of people was made or changed. */
    microLeafletGroupChange: void;
  }
}

/** The groups as options. Another `turn` brings them anew. */
export const groupSource = (turn: number): OptionSource => ({
  url: 'getLeafletGroupList',
  params: { turn },
  load: (api, { page, pageSize, searchKey }) => api.get('getLeafletGroupList', { page, pageSize, searchKey }),
});
