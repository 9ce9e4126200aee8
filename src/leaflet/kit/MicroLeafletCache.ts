import { pending, success, type Pending } from '@/base/outcome';
import { getRecord, ownKey, removeStorage, setRecord } from '@/base/storage/store';
import { Api } from '@/kit/Api';
import { isCode, type Code, type MicroLeafletDropDown } from './records';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    MicroLeafletDropDownData: MicroLeafletDropDown;
  }
}

const states = ['待审核', '审核通过', '审核不通过', '已过期', '已取消'];

/** The option lists of the leaflets. They stay from one opening of the menu to the next. */
export const MicroLeafletCache = {
  getDropDown: (url: string): Pending<MicroLeafletDropDown> =>
    pending(async () => {
      const place = await ownKey('MicroLeafletDropDownData');
      const kept = await getRecord(place);
      if (kept) return success(kept);
      const reply = await new Api('microLeaflet').get<MicroLeafletDropDown>(url);
      if (reply.ok && reply.data) await setRecord(place, reply.data);
      return reply;
    }),

  clearDropDown: async () => removeStorage(await ownKey('MicroLeafletDropDownData')),

  getStatusText: (state: Code | undefined) => states.find((_, code) => isCode(state, code)) ?? '',

  formatDateStr: (start?: string, end?: string) => `${start ?? ''}${end ? `~${end}` : ''}`,
};
