import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { decoded, getFileNameByPath } from '@/base/files/localPath';
import { pending, success } from '@/base/outcome';
import { getCurrentMonthFirst, getCurrentWeekFirst, getLastMonthEndDay } from '@/base/tools/days';
import { storeFile } from '@/base/tools/uploads';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import type { Page } from '@/kit/PagedList';
import { FileChooser } from '@/ui/media/FileChooser';
import { ListScreen } from '@/ui/screen/ListScreen';
import { LeafletPreviewModal } from '../editor/LeafletPreviewModal';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { isCode, type Code, type LeafletParams, type MicroLeafletRecord } from '../kit/records';
import { SearchView, type RadioFilter } from '../kit/SearchView';
import { LeafletRow } from './LeafletRow';
import { listToken, listUrls, offerOf, type MarkFilter, type OperationName, type PageType } from './pages';

declare module '@/base/events' {
  interface AppEvents {
    /** What is new about a leaflet; nothing where only the service knows. */
    microLeafletChange: Partial<MicroLeafletRecord>;
  }
}

export interface LeafletPageParams extends LeafletParams {
  pageType: PageType;
  /** Told how many leaflets there are in all. */
  changeCount?(count: number): void;
}

interface LeafletQuery {
  searchKey: string;
  type?: Code;
  mark?: MarkFilter;
  date?: RadioFilter;
}

interface LeafletReply {
  list?: MicroLeafletRecord[];
  total?: number;
}

const all = { label: '全部' };

const dates = [
  { title: '本周', value: 'thisWeek' },
  { title: '本月', value: 'thisMonth' },
  { title: '本月之前', value: 'beforeMonth' },
];

const daysOf = (date?: string) =>
  date === 'thisWeek'
    ? { startDay: getCurrentWeekFirst(true), endDay: null }
    : date === 'thisMonth'
      ? { startDay: getCurrentMonthFirst(true), endDay: null }
      : date && { startDay: null, endDay: getLastMonthEndDay(true) };

/** One list of leaflets, with what its user may do there. */
export class LeafletPage extends ListScreen<MicroLeafletRecord, LeafletPageParams> {
  protected override backend = 'microLeaflet' as const;
  private readonly offer = offerOf(this.params.pageType, this.params.roleAuth ?? {});
  private readonly options = this.loads(() => MicroLeafletCache.getDropDown(this.endpoints?.dropDown ?? ''));

  private readonly preview = createRef<LeafletPreviewModal>();

  list = this.paged<LeafletQuery, LeafletReply | null>({
    size: 20,
    query: { searchKey: '' },
    load: (query) => pending(() => this.loadPage(query)),
  });

  private async loadPage({ page, pagesize, searchKey, type, mark, date }: Page & LeafletQuery) {
    const { pageType, changeCount } = this.params;
    const reply = await this.api.post<LeafletReply | null>(
      listUrls[pageType],
      {
        page,
        pageSize: pagesize,
        searchKey,
        ...(mark && { [mark.label]: mark.value }),
        type,
        isSelf: pageType === 'myMake' ? 1 : null,
        ...daysOf(date?.value),
      },
      listToken,
    );
    const isWhole = !searchKey && !type && !mark && !date;
    if (reply.ok && isWhole) changeCount?.(Number(reply.data?.total ?? 0));
    return reply;
  }

  protected override opened() {
    this.listen('microLeafletChange', this.takeChange);
  }

  private takeChange = ({ id, ...change }: Partial<MicroLeafletRecord>) => {
    // Who is no longer followed leaves the list of those that are.
    if (id === undefined || ('care' in change && this.params.pageType === 'myFocus')) {
      return void this.refreshData();
    }
    this.list.update((rows) => rows.map((row) => (isCode(row.id, id) ? { ...row, ...change } : row)));
  };

  /** The search for a text stays. */
  resetFilter = () => this.list.filter({ type: undefined, mark: undefined, date: undefined });

  private changed = () => emitEvent('microLeafletChange', {});

  /** Its watermark names the user. */
  private withReader = (leaflet: MicroLeafletRecord) => {
    const { phone, userName } = this.params.userInfo ?? {};
    return { ...leaflet, phone, userName };
  };

  private shared =
    ({ id }: MicroLeafletRecord) =>
    () =>
      emitEvent('microLeafletChange', { id, share: '1' });

  private toPreView = (leaflet: MicroLeafletRecord) =>
    this.run({
      reads: true,
      send: () => needed(this.api.get<MicroLeafletRecord>('getLeafletDetal', { id: leaflet.id })),
      failed: (text) => `获取详细信息失败！${text}`,
      then: (detail) => {
        emitEvent('microLeafletChange', { id: leaflet.id, readRecord: '1' });
        this.preview.current?.open(this.withReader(detail), 'view', this.shared(leaflet));
      },
    });

  private follow = ({ id, care }: MicroLeafletRecord) => {
    const next = isCode(care, 1) ? 0 : 1;
    return this.run({
      send: () => this.api.post('careLeaflet', { leafletId: id, care: next }),
      then: () => emitEvent('microLeafletChange', { id, care: next }),
    });
  };

  private cancel = ({ id, name }: MicroLeafletRecord) =>
    this.run({
      ask: { text: `确定取消传单“${name}”？`, ok: '是', cancel: '否' },
      wait: '提交中',
      send: () => this.api.post('auditResCancel', { leafletId: id, auditState: '3', remark: '' }),
      done: '取消成功',
      then: () => emitEvent('microLeafletChange', { id, state: '4' }),
    });

  private edit = (rowData: MicroLeafletRecord, isCopy?: true) => {
    const { roleAuth, userInfo } = this.params;
    this.push('MicroLeafletAdd', {
      roleAuth,
      userInfo,
      rowData,
      isCopy,
      callback: this.changed,
    });
  };

  private readonly operate: Record<OperationName, (leaflet: MicroLeafletRecord) => unknown> = {
    follow: this.follow,
    share: (leaflet) => this.preview.current?.share(this.withReader(leaflet), this.shared(leaflet)),
    assign: ({ id }) => this.push('MicroLeafletAppoint', { id, callback: this.changed }),
    edit: (leaflet) => this.edit(leaflet),
    cancel: this.cancel,
    copy: (leaflet) => this.edit(leaflet, true),
  };

  private check = ({ id }: MicroLeafletRecord) =>
    this.push('MicroLeafletCheck', { id, callback: this.changed });

  private attach = ({ id }: MicroLeafletRecord) =>
    FileChooser.Show({ onDone: (path) => void this.doUploadFile(path, id) });

  private doUploadFile = (path: string, id: Code) => {
    const attachmentName = decoded(getFileNameByPath(path));
    return this.run(
      {
        wait: '上传中',
        upload: async (file) => {
          const sent = await storeFile(this.endpoints?.postImgUrl ?? '', path);
          if (!sent.ok) return { ...sent, text: `附件上传失败！${sent.text}` };
          return success({ ...file, attachmentUrl: String(sent.data) });
        },
        send: async (file) => {
          const sent = await this.api.post('updateAttachment', file, { header: { method: 'put' } });
          return sent.ok ? sent : { ...sent, text: `附件更新失败！${sent.text}` };
        },
        done: '上传成功！',
        then: (_, { attachmentUrl }) =>
          emitEvent('microLeafletChange', { id, attachmentName, attachmentUrl }),
      },
      { id, attachmentName, attachmentUrl: '' },
    );
  };

  protected override renderHeader() {
    const { list, options, offer } = this;
    return (
      <SearchView
        list={list}
        filterRadio={{ mark: offer.filterRadio, date: dates }}
        options={[all, ...listOf(options.data?.classTypeData)]}
        field="type"
        keeps="value"
        onMenu={() => void (options.phase === 'failed' && options.reload())}
        label="label"
        placeholder="输入关键字搜索..."
      />
    );
  }

  override renderRow = (leaflet: MicroLeafletRecord) => {
    const { pageType, roleAuth } = this.params;
    return (
      <LeafletRow
        leaflet={leaflet}
        offer={this.offer}
        onPress={() => void this.toPreView(leaflet)}
        onOperate={(operation) => this.operate[operation](leaflet)}
        onCheck={isCode(roleAuth?.checkAuth, 1) ? () => this.check(leaflet) : undefined}
        onAttach={pageType === 'myMake' ? () => this.attach(leaflet) : undefined}
      />
    );
  };

  protected override renderFooter() {
    return <LeafletPreviewModal ref={this.preview} urls={this.endpoints} />;
  }
}
