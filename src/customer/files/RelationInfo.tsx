import { isDataValid } from '@/base/isDataValid';
import { tokenInBody } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { orderInQuery } from '../calls';
import { fileSaved } from '../fileSaved';
import { withOptions } from '../kit/withOptions';
import type { Id, NamedOption, RelationRecord } from '../records';
import type { FileSectionParams } from '../sections/generations';

interface RelationReply {
  purpose_list?: NamedOption[];
  list?: RelationRecord[];
}

interface Visit {
  visitTime: string;
  visitWay: Id;
  visitUser: string;
  /** Missing until one is typed. */
  remark?: string;
  isStored?: true;
}

const blank: Visit = { visitTime: '', visitWay: '', visitUser: '' };

/** A remark alone says nothing of a visit. */
const isFilledIn = ({ visitTime, visitWay, visitUser }: Visit) =>
  [visitTime, visitWay, String(visitUser).trim()].some(isDataValid);

/** The visits that a customer had. They are saved as a whole. */
export class RelationInfo extends RowFormScreen<FileSectionParams> {
  override title = '关系维护信息';
  protected override backend = orderInQuery;

  protected override entry = this.loads(() =>
    withOptions(
      this.api.get<RelationReply | null>('relationDetailUrl', { id: this.customerId }),
      'purpose_list',
    ),
  );

  override form = this.rowForm<{ visits: Visit[] }>({ visits: [blank] }, ({ visits }) => [
    {
      kind: 'lines',
      title: this.title,
      field: 'visits',
      line: blank,
      heading: (number) => (number > 1 ? `${this.title}${number}` : ''),
      add: '添加拜访记录',
      notYet: !visits.every(isFilledIn) && '请录入有效信息后再添加！',
      filled: visits.every(isFilledIn),
      missing: '请录入有效的信息后再操作！',
      rows: () => [
        {
          kind: 'date',
          title: '拜访时间:',
          field: 'visitTime',
          hint: '选填',
          earliest: new Date(2010, 0, 1),
          required: false,
        },
        {
          kind: 'choice',
          title: '目的:',
          note: '（选填）',
          field: 'visitWay',
          options: this.entry.data?.purpose_list,
          label: 'name',
          keeps: 'id',
          chips: true,
          required: false,
        },
        {
          kind: 'text',
          title: '拜访人员:',
          field: 'visitUser',
          hint: '选填',
          maxLength: 30,
          required: false,
        },
        { kind: 'text', title: '备注:', field: 'remark', hint: '选填', maxLength: 100, required: false },
      ],
    },
  ]);

  private get customerId() {
    return this.params.defaultData?.id ?? '';
  }

  private get stored() {
    return listOf(this.entry.data?.list);
  }

  protected override opened() {
    if (!this.stored.length) return;
    this.form.restore({
      visits: this.stored.map(({ visitTime, visitWay, visitUser, remark }) => ({
        visitTime: visitTime ?? '',
        visitWay: visitWay ?? '',
        visitUser: visitUser ?? '',
        remark: remark ?? '',
        isStored: true,
      })),
    });
  }

  private submit = this.sends(this.form, {
    ask: ({ visits }) =>
      visits.filter(({ isStored }) => isStored).length < this.stored.length
        ? '您删除了拜访记录,是否确认提交?'
        : undefined,
    wait: '正在提交…',
    send: ({ visits }) =>
      this.api.post(
        'addRelationUrl',
        visits.map(({ visitTime, visitWay, visitUser, remark }) => ({
          customerId: this.customerId,
          // A purpose that was taken back has no value at all.
          visitWay: visitWay ?? '',
          visitTime,
          visitUser,
          remark,
        })),
        tokenInBody,
      ),
    then: () => {
      fileSaved(this.params);
      this.back();
    },
    unanswered: () => fileSaved(this.params),
  });

  protected override renderFooter() {
    return <CusBottomButton onClick={this.submit} />;
  }
}
