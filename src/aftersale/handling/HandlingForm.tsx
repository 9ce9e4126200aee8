import { isDataValid } from '@/base/isDataValid';
import type { Outcome, Pending } from '@/base/outcome';
import { daysFrom } from '@/base/tools/days';
import type { Uploadable } from '@/base/tools/uploads';
import type { Content } from '@/kit/Content';
import type { Row } from '@/ui/form/rows';
import { mediaAddress, mediaName, type MediaItem, type MediaRecord } from '@/ui/media/mediaItem';
import { AfterSaleForm } from '../AfterSaleForm';
import { storeAttachment } from '../evidence/storeAttachment';
import { totalOf } from '../numbers';
import type { HandlingParams } from '../params';
import { getAccidentLevel } from '../problems/accidentLevel';
import { doors } from '../service';
import {
  formatDefaultLabel,
  newest,
  noHandling,
  shareTotals,
  withEarlierShares,
  type Handling,
  type Share,
} from './handling';
import { costsOf, repairCosts, sentCosts } from './repairCosts';
import type { StepLoadReply } from './StepLoadReply';
import { blockTitles, handlingSteps, stepStates, type BlockName } from './steps';

export interface LoadedStep {
  step: StepLoadReply;
}

export type BlockRows = Partial<Record<BlockName, Row<Handling>[]>>;

/** Which lists of the service belong to a way of handling. */
const waysWithLists: Record<string, 2 | 4 | 5> = {
  生产部门维修: 5,
  委托销售部门处理: 2,
  委托其他基地维修部门处理: 4,
};

const period = ['start_date', 'end_date'] as const;
const money = { kind: 'number', decimals: 2, maxLength: 10, unit: '元', required: false } as const;

/**
 * A step of handling a batch case. The step at which the case stands names the blocks that the user fills in. Both
 * forms have those of this one; they differ in their addresses and in what must be filled in.
 */
export abstract class HandlingForm<
  Params extends Omit<HandlingParams, 'doortype'>,
> extends AfterSaleForm<Params> {
  protected override backend = doors;
  protected abstract override readonly entry: Content<LoadedStep>;
  /** Sends the step. */
  protected abstract postStep(body: object): Pending<unknown>;
  /** What is sent for a block that is empty. */
  protected abstract readonly nothing: null | '';

  protected readonly row = this.params.rowData;
  protected readonly step = handlingSteps.find(({ content }) => content === this.row.aduit_label);
  override title = this.step?.title ?? `不支持的审核流程${this.row.aduit_label ?? ''}`;

  override form = this.rowForm<Handling>(noHandling, (handling) => {
    const rows = this.blockRows(handling);
    return this.requiring((this.step?.blocks ?? []).map((name) => rows[name] ?? []).flat());
  });

  protected get reply(): StepLoadReply {
    return this.entry.data?.step ?? {};
  }

  protected get isRefused() {
    return this.form.values.result === '不同意';
  }

  /** The steps at which production and sales share the cost go on with what was entered before. */
  private get goesOnWithShares() {
    const { productionShare, salesShare } = stepStates;
    return this.step?.state === productionShare || this.step?.state === salesShare;
  }

  protected override opened() {
    const begun = {
      estimated_loss: String(this.row.estimated_loss ?? ''),
      ...formatDefaultLabel(this.reply),
    };
    this.form.fill(this.goesOnWithShares ? withEarlierShares(begun) : begun);
  }

  /** Rows of which some need not be filled in at this step, or after this result. */
  protected abstract requiring(rows: Row<Handling>[]): Row<Handling>[];

  protected blockRows(handling: Handling): BlockRows {
    return { ...this.decisionRows(handling), ...this.repairRows(handling), ...this.shareRows(handling) };
  }

  private decisionRows({ chuli_way = '', wayOfHandlers = '', result }: Handling): BlockRows {
    const { reply } = this;
    const ownDepts = waysWithLists[chuli_way];
    const ownHandlers = waysWithLists[wayOfHandlers];
    const handlers = ownHandlers ? reply[`next_check_user_${ownHandlers}`] : reply.next_check_user;
    return {
      result: [
        {
          kind: 'choice',
          title: blockTitles.result,
          field: 'result',
          options: reply.resultList,
          chips: true,
        },
      ],
      chuli_way: [
        {
          kind: 'choice',
          title: blockTitles.chuli_way,
          field: 'chuli_way',
          options: reply.chuliWayList,
          missing: '请选择生产处理方式!',
          follows: (way) => ({
            other_chuli: '',
            next_check_user: undefined,
            entrust_dept: '',
            ...(way && way in waysWithLists && { wayOfHandlers: way }),
          }),
        },
      ],
      other_chuli: [
        {
          kind: 'text',
          title: blockTitles.other_chuli,
          field: 'other_chuli',
          shown: chuli_way.startsWith('其他'),
        },
      ],
      entrust_dept: [
        {
          kind: 'choice',
          title: blockTitles.entrust_dept,
          field: 'entrust_dept',
          options: ownDepts && ownDepts !== 5 ? reply[`entrust_dept_list_${ownDepts}`] : [],
          shown: chuli_way.startsWith('委托'),
        },
      ],
      baseid: [
        {
          kind: 'choice',
          title: blockTitles.baseid,
          field: 'receiveBase',
          options: reply.base_info,
          label: 'basename',
          follows: () => ({ cc_user_2_1: undefined, cc_user_2_2: undefined, cc_user_2_3: undefined }),
        },
      ],
      responsibility_link: [
        {
          kind: 'choice',
          title: blockTitles.responsibility_link,
          field: 'responsibility_link',
          options: reply.responsibilityLinkList,
          follows: () => ({ responsibility_link_dept: '' }),
        },
      ],
      responsibility_link_dept: [
        {
          kind: 'text',
          title: blockTitles.responsibility_link_dept,
          field: 'responsibility_link_dept',
          required: false,
        },
      ],
      next_check_user: [
        {
          kind: 'choice',
          title: blockTitles.next_check_user,
          field: 'next_check_user',
          options: handlers,
          label: 'username',
        },
      ],
      remark: [
        {
          kind: 'text',
          title: blockTitles.remark,
          field: 'remark',
          multiline: true,
          hint: '请输入详细原因说明..',
          required: result === '不同意',
        },
      ],
    };
  }

  private repairRows(handling: Handling): BlockRows {
    const { start_date, end_date, estimated_loss } = handling;
    const day = (field: (typeof period)[number]): Row<Handling> => ({
      kind: 'pick',
      title: blockTitles[field],
      field,
      pick: () => this.pickRepairDay(this.form, field, period),
    });
    return {
      actual_fix_num: [
        {
          kind: 'number',
          title: blockTitles.actual_fix_num,
          field: 'actual_fix_num',
          maxLength: 8,
          unit: '樘',
        },
      ],
      start_date: [day('start_date')],
      end_date: [day('end_date')],
      processing_cycle: [
        { kind: 'show', title: blockTitles.processing_cycle, text: daysFrom(start_date, end_date) },
      ],
      estimated_loss: [{ ...money, title: blockTitles.estimated_loss, field: 'estimated_loss' }],
      estimated_loss_name: [
        {
          kind: 'show',
          title: blockTitles.estimated_loss_name,
          text: getAccidentLevel(estimated_loss, this.row.business_type),
        },
      ],
      maintenance_costs: [
        { kind: 'heading', title: blockTitles.maintenance_costs },
        ...repairCosts.map(([title, field]): Row<Handling> => ({ ...money, title, field })),
        { kind: 'show', title: '费用合计', text: costsOf(handling) },
      ],
      scene_attachment: [
        {
          kind: 'files',
          title: `${blockTitles.scene_attachment}（必填）`,
          field: 'scene_attachment',
          max: 5,
          missing: '请上传现场验收附件!',
          store: this.postFile,
          picker: {
            fileType: 'all',
            returnType: 'obj',
            label: 'url',
            fileNameLable: 'name',
            hideAddText: true,
          },
        },
      ],
    };
  }

  private shareRows({ total_produce_fee, total_sell_fee }: Handling): BlockRows {
    const share = (field: Share): Row<Handling>[] => [
      {
        ...money,
        title: blockTitles[field],
        field,
        follows: (entered) => ({ [shareTotals[field]]: totalOf([entered, this.earlier(field)]) }),
      },
    ];
    return {
      produce_fee: share('produce_fee'),
      total_produce_fee: [
        { kind: 'show', title: blockTitles.total_produce_fee, text: total_produce_fee || '0' },
      ],
      sell_fee: share('sell_fee'),
      total_sell_fee: [{ kind: 'show', title: blockTitles.total_sell_fee, text: total_sell_fee || '0' }],
    };
  }

  private earlier = (share: Share) =>
    this.goesOnWithShares ? newest(this.reply.oldCheckInfo ?? {})[share] : undefined;

  private postFile = async (file: Uploadable): Promise<Outcome<MediaItem>> => {
    const picked = file as MediaRecord;
    const keys = { label: 'url', fileNameLable: 'name' };
    const sent = await storeAttachment(this.params.urls.upload, mediaAddress(picked, keys));
    return sent.ok ? { ...sent, data: { url: sent.data, name: mediaName(picked, keys) } } : sent;
  };

  /** What is sent for the blocks that are more than a value. */
  protected blockValues(handling: Handling): Partial<Record<BlockName, object>> {
    const { start_date, end_date, total_produce_fee, total_sell_fee } = handling;
    return {
      processing_cycle: { processing_cycle: daysFrom(start_date, end_date) ?? this.nothing },
      estimated_loss_name: {
        estimated_loss_name: getAccidentLevel(handling.estimated_loss, this.row.business_type),
      },
      maintenance_costs: { maintenance_costs: sentCosts(handling) },
      total_produce_fee: { total_produce_fee: total_produce_fee || '0' },
      total_sell_fee: { total_sell_fee: total_sell_fee || '0' },
    };
  }

  protected getPostData(handling: Handling): object {
    const values = this.blockValues(handling);
    const value = (name: BlockName) => {
      const plain = handling[name as keyof Handling];
      return { [name]: isDataValid(plain) ? plain : this.nothing };
    };
    const names = (this.step?.blocks ?? []).filter((name) => name in this.blockRows(handling));
    return Object.assign({}, ...names.map((name) => values[name] ?? value(name)));
  }

  protected submit = this.sends(this.form, {
    wait: '提交中…',
    send: (handling) => {
      this.busy.show('提交中…');
      const { apply_id, step_id } = this.row;
      return this.postStep({ apply_id, step_id, ...this.getPostData(handling) });
    },
    then: this.saved,
  });

  protected override doSumbit: () => unknown = this.submit;

  protected override renderFooter() {
    return this.step && super.renderFooter();
  }
}
