import { createRef } from 'react';
import { success } from '@/base/outcome';
import { tokenInQuery } from '@/kit/Api';
import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { ProjectMenuParams } from '../../kit/menu';
import { storeAttachment } from '../storeAttachment';
import { PaymentRequestFilter, type RequestFilter } from './PaymentRequestFilter';
import { requestActions, type PaymentRequestRecord } from './request';
import { RequestActionDialog, type ActionDraft } from './RequestActionDialog';
import { RequestCard } from './RequestCard';

/** The address itself stands for the name of a document that was there before. */
const fileNameOf = (file: MediaItem) => (typeof file === 'string' ? file : file.title);

/** How far the payment requests of a project have come, and what brings them further. */
export class MoneyManager extends ListScreen<PaymentRequestRecord, ProjectMenuParams> {
  override title = this.params.title || '请款单管理';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly filter = createRef<PaymentRequestFilter>();
  private readonly dialog = createRef<RequestActionDialog>();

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

  private upload = async (draft: ActionDraft) => {
    if (draft.action !== 'sign') return success(draft);
    const stored = await storeAttachment(this.params.urls?.uploadUrl, draft.files[0]!);
    if (!stored.ok) return stored;
    const files = [stored.data];
    this.dialog.current?.keep(draft, { files });
    return success({ ...draft, files });
  };

  private sendAction = ({ action, id, date, amount, files: [file = ''] }: ActionDraft) => {
    const { endpoint } = requestActions[action];
    if (action === 'notice') {
      return this.api.post(endpoint, { data: { id, notice_ticket_price: amount } }, tokenInQuery);
    }
    const approval = { id, check_date: date, check_price: amount };
    return this.api.post(
      endpoint,
      { ...approval, sign_url: mediaAddress(file), sign_filename: fileNameOf(file) },
      { ...tokenInQuery, query: { projectid: this.params.pjId } },
    );
  };

  private submit = (draft: ActionDraft) =>
    this.run(
      {
        wait: '提交中',
        upload: this.upload,
        send: this.sendAction,
        then: () => {
          this.dialog.current?.forget(draft);
          return this.refreshData();
        },
      },
      draft,
    );

  override renderRow = (request: PaymentRequestRecord) => (
    <RequestCard
      request={request}
      urls={this.params.urls}
      onAction={(action) => this.dialog.current?.show(action, request)}
    />
  );

  protected override listLook = () => ({ style: { marginTop: 10 } });

  protected override renderFooter() {
    return (
      <>
        <PaymentRequestFilter
          ref={this.filter}
          urls={this.params.urls}
          onConfirm={(filter) => void this.list.filter({ ...filter })}
        />
        <RequestActionDialog ref={this.dialog} onSubmit={this.submit} />
      </>
    );
  }
}
