import { labels } from '@/base/labels';
import { failure, pending, success, type Outcome } from '@/base/outcome';
import type { HomeMainData, MenuItem, TodoCount, Urls } from '@/base/records';
import { getAsyncStorage, setRecord, tabKey } from '@/base/storage/store';
import { isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { Api, tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { WorkflowTools } from '@/workflow';
import { homeTab } from './labels';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user, and by type of his business messages: the endpoint table of the module that they lead to. */
    scrollMsgUrls: Record<string, Urls>;
  }
}

export interface SalesNotice {
  title: string;
  typeId?: number | string;
  /** The module that it leads to. */
  module: MenuItem;
}

export interface BusinessMessage {
  type?: string;
  otherid?: number | string;
  title?: string | null;
  state?: number | string;
  intro?: string;
  createtime?: string;
}

export interface BusinessMessages {
  list: BusinessMessage[];
  urls: Record<string, Urls>;
  /** How many messages of the project cooperation are new. */
  unread: number | string;
}

export interface Leaflet {
  imgList?: string[];
  typeName?: string;
  name?: string;
  createTime?: string;
}

export interface Leaflets {
  list: Leaflet[];
  module?: MenuItem;
}

/** None of these is for guests. */
const forUser = <T>(ask: () => Promise<Outcome<T>>) =>
  pending<T>(async () => (isTokenLogin(await readMainToken()) ? ask() : failure('请登录')));

/** What the home asks for beside its main data, whose addresses it uses. */
export const homeRequests = (api: Api, home: () => HomeMainData) => {
  const moduleOf = (code: string) => listOf(home().function).find(({ label }) => label === code);

  return {
    /** Unread notices. */
    getTipNum: (current: number) =>
      forUser(async () => {
        const phone = await getAsyncStorage('phone');
        if (!phone) return success(current);
        return api.get<number>(home().unreadurl ?? '', { phone }, { token: 'none' });
      }),

    /** What waits in the fund management. */
    getFundTipNum: () =>
      forUser(async () => {
        const reply = await api.get<{ count?: number }>(home().zjgl_unreadurl ?? '', {}, tokenInQuery);
        return reply.ok ? success(reply.data?.count ?? 0) : reply;
      }),

    /** What waits in the approval processes. */
    getWorkFlowTodoNum: () =>
      pending<TodoCount[]>(async () => {
        const login = await WorkflowTools.getWorkflowToken();
        if (!login.ok) return login;
        const todos = await new Api('workflow').get<TodoCount[] | null>(login.data.urls.needToDoCount);
        return todos.ok ? success(listOf(todos.data)) : todos;
      }),

    getSalesNoticeTips: () =>
      forUser<SalesNotice | undefined>(async () => {
        const module = moduleOf('salesNotice');
        const address = module?.urls?.noticeList ?? '';
        const page = { page: 1, pageSize: 1 };
        const reply = await api.get<{ list?: SalesNotice[] }>(address, page, tokenInQuery);
        if (!reply.ok) return reply;
        const notice = reply.data?.list?.[0];
        return success(module && notice && { ...notice, module });
      }),

    /** The scrolling business messages. */
    getYWFB: () =>
      forUser<BusinessMessages>(async () => {
        const reply = await api.get<Partial<BusinessMessages>>(
          home().home_scroll_url ?? '',
          {},
          tokenInQuery,
        );
        if (!reply.ok) return reply;
        const { list, urls, unread } = reply.data ?? {};
        await setRecord(await tabKey('scrollMsgUrls'), urls ?? {});
        return success({ list: listOf(list), urls: urls ?? {}, unread: unread ?? 0 });
      }),

    getMicroLeafletBanner: () =>
      forUser<Leaflets>(async () => {
        const module = moduleOf('microLeaflet');
        if (!module) return failure('');
        const phone = await getAsyncStorage('phone');
        const options = { token: 'none', query: { phone } } as const;
        const reply = await api.post<{ list?: Leaflet[] }>(
          home().getMicroleafletBanner ?? '',
          { page: 1, pageSize: 5 },
          options,
        );
        if (!reply.ok) return reply;
        return success({
          list: listOf(reply.data?.list),
          module: { ...labels[homeTab]?.microLeaflet, ...module },
        });
      }),
  };
};
