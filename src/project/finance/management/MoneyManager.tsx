import { createRef } from 'react';
import { tokenInQuery } from '@/kit/Api';
import { decimal } from '@/kit/money';
import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { ProjectMenuParams } from '../../kit/menu';
import { storeAttachment } from '../storeAttachment';
import { PaymentRequestFilter, type RequestFilter } from './PaymentRequestFilter';
import { requestActions, type PaymentRequestRecord, type RequestAction } from './request';
import { RequestCard } from './RequestCard';

interface Signature {
  date: string;
  amount: string;
  /** The signed document. */
  files: MediaItem[];
}

/** The address itself stands for the name of a document that was there before. */
const fileNameOf = (file: MediaItem) => (typeof file === 'string' ? file : file.title);

const amountRow = (amount: string) =>
  ({ kind: 'number', field: 'amount', decimals: 2, unit: '元', filled: decimal(amount).gt(0) }) as const;

/** How far the payment requests of a project have come, and what brings them further. */
export class MoneyManager extends ListScreen<PaymentRequestRecord, ProjectMenuParams> {
  override title = this.params.title || '请款单管理';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly filter = createRef<PaymentRequestFilter>();

  list = this.paged<RequestFilter>({
    query: { searchKey: '', status: '', types: '' },
    load: ({ searchKey, status, types, ...page }) =>
      this.api.get(
        'listUrl',
        {
          projectid: this.params.pjId,
          ...page,
          status: status || undefined,
          types: types || undefined,
          searchkey: searchKey || undefined,
        },
        tokenInQuery,
      ),
    onFirstFailure: 'keep',
  });

  protected override navBar() {
    const isNarrowed = Object.values(this.list.query).some(Boolean);
    return {
      rightButtonTitle: isNarrowed ? '已筛选' : '筛选',
      onRightButtonPress: () => this.filter.current?.show(),
    };
  }

  private act = async (action: RequestAction, request: PaymentRequestRecord) => {
    const done = await (action === 'sign' ? this.sign(request) : this.notice(request));
    if (done) await this.refreshData();
  };

  private sign({ id, sign_url }: PaymentRequestRecord) {
    const { title, endpoint } = requestActions.sign;
    return this.askForm<Signature>({
      title,
      start: { date: '', amount: '', files: sign_url ? [sign_url] : [] },
      rows: ({ amount }) => [
        { kind: 'date', title: '审定日期', field: 'date' },
        { ...amountRow(amount), title: '审定金额' },
        {
          kind: 'files',
          title: '附件',
          field: 'files',
          max: 1,
          missing: '请选择要上传的附件',
          picker: { fileNameLable: 'title' },
          store: (file) => storeAttachment(this.params.urls?.uploadUrl, file),
        },
      ],
      of: String(id),
      ok: '提交',
      wait: '提交中',
      send: ({ date, amount, files: [file = ''] }) =>
        this.api.post(
          endpoint,
          {
            id,
            check_date: date,
            check_price: amount,
            sign_url: mediaAddress(file),
            sign_filename: fileNameOf(file),
          },
          { ...tokenInQuery, query: { projectid: this.params.pjId } },
        ),
    });
  }

  private notice({ id, check_date, checked_price }: PaymentRequestRecord) {
    const { title, endpoint } = requestActions.notice;
    return this.askForm({
      title,
      start: { amount: String(checked_price ?? '') },
      rows: ({ amount }) => [{ ...amountRow(amount), title: '发票金额' }],
      of: String(id),
      ok: '提交',
      check: () => !check_date && '请选择发票提交日期',
      wait: '提交中',
      send: ({ amount }) =>
        this.api.post(endpoint, { data: { id, notice_ticket_price: amount } }, tokenInQuery),
    });
  }

  override renderRow = (request: PaymentRequestRecord) => (
    <RequestCard
      request={request}
      urls={this.params.urls}
      onAction={(action) => void this.act(action, request)}
    />
  );

  protected override listLook = () => ({ style: { marginTop: 10 } });

  protected override renderFooter() {
    return (
      <PaymentRequestFilter
        ref={this.filter}
        urls={this.params.urls}
        onConfirm={(filter) => void this.list.filter({ ...filter })}
      />
    );
  }
}
