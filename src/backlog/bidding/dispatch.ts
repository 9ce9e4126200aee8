import { emitEvent } from '@/base/events';
import { pending, success } from '@/base/outcome';
import { getAsyncStorage } from '@/base/storage/store';
import type { ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import type { Page } from '@/kit/PagedList';
import { ownBidOn, ways, type BidItem, type BidPage } from './bid';

/** The products that the user bids for. Without his phone number the server would send those of everybody. */
export const ownBids = (api: Api, { page, pagesize: pageSize }: Page, narrowedTo?: object) =>
  pending<BidPage | null>(async () => {
    const phone = await getAsyncStorage('phone');
    return phone ? api.post('getList', { page, pageSize, phone, ...narrowedTo }) : success(null);
  });

/** How many of them the user is asked for at once. */
export const dueSize = 50;

/** Those that are about to be sent to him, if he still wants them. */
export const dueBids = (api: Api, page: Page) => ownBids(api, page, { way: ways.bid, recordStates: [1, 2] });

/** The user says whether he still wants a product that is due for dispatch. */
export const dispatchAnswer = (api: Api, isWanted: boolean): ActionSteps<BidItem, unknown> => ({
  ask: isWanted ? undefined : { title: '提示', text: '确认取消本次竞标？', ok: '是', cancel: '否' },
  wait: isWanted ? '确认中' : '取消中',
  send: async (item) =>
    api.post('confirmRecords', {
      ids: [ownBidOn(item)?.id],
      phone: await getAsyncStorage('phone'),
      state: isWanted ? 3 : 4,
    }),
  done: isWanted ? '确认派单成功' : '取消成功',
  then: () => emitEvent('refJiyaList'),
});
