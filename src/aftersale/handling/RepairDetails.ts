import type { Row } from '@/ui/form/rows';
import { getSelFaultTypes, type QualityProblemDetail } from '../problems/problemDetail';
import { ProblemDetails, type DetailsHost } from '../problems/ProblemDetails';
import { repairChecks } from './repairChecks';
import { costsOf, repairCosts, sentCosts } from './repairCosts';

interface RepairHost extends DetailsHost {
  /** Each problem is asked for what its repair cost. */
  withCosts: boolean;
  /** Nothing has to be filled in. */
  asksNothing(): boolean;
}

/** The quality problems of a case, with what was done about each. */
export class RepairDetails extends ProblemDetails {
  protected override readonly title = '质量问题处理明细';

  constructor(protected override readonly host: RepairHost) {
    super(host);
  }

  protected override checks() {
    const { asksNothing, businessType, withCosts } = this.host;
    return asksNothing() ? [] : repairChecks(businessType(), withCosts);
  }

  protected override get hasFreeOrders() {
    return this.host.asksNothing() || super.hasFreeOrders;
  }

  protected override rowsOf(detail: QualityProblemDetail, position: number): Row<QualityProblemDetail>[] {
    return [
      this.problemRow(detail, position),
      this.orderRow(detail, position),
      this.categoryRow(position),
      this.keyProductRow(detail, position),
      { kind: 'number', ...this.at('对应问题维修数量', position), field: 'apply_amount', maxLength: 8 },
      {
        kind: 'text',
        ...this.at('处理具体措施', position),
        hint: '请输入处理具体措施..',
        field: 'description',
        multiline: true,
      },
      ...this.costRows(detail, position),
    ];
  }

  private costRows(detail: QualityProblemDetail, position: number): Row<QualityProblemDetail>[] {
    const shown = this.host.withCosts;
    return [
      { kind: 'heading', title: '维修费用', shown },
      ...repairCosts.map(([title, field]): Row<QualityProblemDetail> => ({
        kind: 'number',
        ...this.at(title, position),
        field,
        decimals: 2,
        maxLength: 10,
        unit: '元',
        shown,
      })),
      { kind: 'show', title: '费用合计（元）', text: costsOf(detail), shown },
      {
        kind: 'text',
        title: '费用备注',
        field: 'fee_remark',
        multiline: true,
        required: false,
        shown,
      },
    ];
  }
}

/** The problems as they are sent, with their costs. */
export const sentRepairs = (details: QualityProblemDetail[]) =>
  details.flatMap((detail) =>
    getSelFaultTypes([detail]).map((sent) => ({
      ...sent,
      ...sentCosts(detail),
      fee_remark: detail.fee_remark ?? '',
    })),
  );
