import { createRef } from 'react';
import type { Loadable } from '@/kit/Content';
import { orRetry } from '@/ui/form/orRetry';
import type { Row } from '@/ui/form/rows';
import type { FloorNode } from '@/ui/pickers/FloorMenuPicker';
import { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import { AfterSaleForm } from '../AfterSaleForm';
import type { SporadicCaseRow } from '../cases/records';
import { OrderBlock } from '../orders/OrderBlock';
import type { AfterSaleOrderLine } from '../orders/orderLine';
import type { ReviewParams } from '../params';
import { formatDefaultTypes } from '../problems/problemPath';
import { problemRows, type Problems } from '../problems/problemRows';
import { doors } from '../service';
import { reviewSteps } from './steps';

type FinanceReviewer = NonNullable<SporadicCaseRow['salesFinanceCheckData']>;

interface Review extends Problems {
  selectOrderList: AfterSaleOrderLine[];
  handleCheckResult?: string;
  sellingExpenses?: string;
  salesFinanceCheckData?: FinanceReviewer;
  result?: string;
  costBearingMethod?: string;
  checkRemark?: string;
}

const opinions = ['同意', '不同意'];

/** The business manager reviews a sporadic case, then its cost, and the finance of sales has the last word. */
export class AfterSaleReview extends AfterSaleForm<ReviewParams> {
  protected override backend = doors;
  private readonly picker = createRef<QualityProblemPicker>();
  private readonly row = this.params.rowData;
  private readonly step = reviewSteps.find(({ content }) => content === String(this.row.checkAuth));
  override title = this.step?.title ?? '审核';

  private readonly leaders = this.loads<FinanceReviewer[] | null>(() => this.api.get('salesFinanceUsers'), {
    later: true,
  });
  private readonly questions = this.loads<FloorNode[] | null>(() => this.api.get('qualityClass'), {
    later: true,
  });

  override form = this.rowForm<Review>(
    {
      selectOrderList: [],
      sellingExpenses: String(this.row.sellingExpenses ?? ''),
      problems: formatDefaultTypes(this.row.problemAndOrderReview, 'subitem'),
      salesFinanceCheckData: this.row.salesFinanceCheckData ?? undefined,
    },
    (review) => {
      switch (this.step?.state) {
        case 1:
          return this.opinionRows(review);
        case 2:
          return this.costRows();
        case 3:
          return this.financeRows(review);
        default:
          return [];
      }
    },
  );

  protected override opened() {
    if (this.step?.state !== 2) return;
    void this.load(this.leaders);
    void this.load(this.questions);
  }

  private load = async (list: Loadable) => {
    await list.reload();
    this.tell(list.errorText);
  };

  /** A tap asks once more for what has not arrived. */
  private problemTree = async () => {
    if (!this.questions.data) await this.busy.during(this.load(this.questions), '');
    return this.questions.data ?? undefined;
  };

  protected override navBar() {
    const { urls } = this.params;
    return {
      rightButtonTitle: '详情',
      onRightButtonPress: () =>
        urls && this.push('AfterSaleDetailExternal', { rowData: this.row, isShowFee: true }),
    };
  }

  private opinionRows({ selectOrderList, handleCheckResult }: Review): Row<Review>[] {
    return [
      {
        kind: 'own',
        field: 'selectOrderList',
        // Who does not agree need not know the order.
        missing: handleCheckResult !== '不同意' && !selectOrderList.length && '请选择订单',
        render: () => (
          <OrderBlock
            urls={this.params.urls}
            lines={selectOrderList}
            change={(lines) => this.form.set({ selectOrderList: lines })}
          />
        ),
      },
      {
        kind: 'choice',
        title: '业务经理审核意见',
        field: 'handleCheckResult',
        options: opinions,
        chips: true,
      },
    ];
  }

  private costRows(): Row<Review>[] {
    return [
      {
        kind: 'number',
        title: '销售承担费用',
        field: 'sellingExpenses',
        decimals: 2,
        maxLength: 10,
        unit: '元',
      },
      problemRows({
        title: '质量问题复核（可多选）',
        form: () => this.form,
        tree: this.problemTree,
        childKey: 'subitem',
        picker: () => this.picker.current,
      }),
      orRetry<Review>(
        this.leaders,
        {
          kind: 'choice',
          title: '销售财务审核',
          field: 'salesFinanceCheckData',
          options: this.leaders.data,
          label: 'checkUser',
          hint: '请选择销售财务审核人',
        },
        () => this.load(this.leaders),
      ),
    ];
  }

  private financeRows({ result }: Review): Row<Review>[] {
    const isRefused = result === '不同意';
    return [
      { kind: 'choice', title: '审核意见', field: 'result', options: opinions, chips: true },
      {
        kind: 'choice',
        title: '费用承担方式',
        field: 'costBearingMethod',
        options: ['冲抵售后基金', '部门承担费用'],
        chips: true,
        shown: !isRefused,
      },
      {
        kind: 'text',
        title: '备注',
        field: 'checkRemark',
        multiline: true,
        hint: '请输入详细原因说明..',
        missing: '请输入详细原因说明...',
        required: isRefused,
      },
    ];
  }

  private getPostData(review: Review) {
    switch (this.step?.state) {
      case 1:
        return {
          problemAndOrder: [{ order_info: review.selectOrderList }],
          handleCheckResult: review.handleCheckResult,
        };
      case 2:
        return {
          sellingExpenses: review.sellingExpenses,
          problemAndOrderReview: review.problems.map(({ selText }) => selText),
          salesFinanceCheckData: review.salesFinanceCheckData,
        };
      default:
        return {
          result: review.result,
          costBearingMethod: review.costBearingMethod,
          checkRemark: review.checkRemark ?? '',
        };
    }
  }

  protected override doSumbit = this.sends(this.form, {
    wait: '提交中…',
    send: (review) =>
      this.api.post('reviewOut', { applyId: this.params.applyId, ...this.getPostData(review) }),
    // Where the same user has the next step, too, the list looks as it did before.
    done: '操作成功',
    then: this.saved,
  });

  protected override renderFooter() {
    return (
      this.step && (
        <>
          {super.renderFooter()}
          <QualityProblemPicker ref={this.picker} />
        </>
      )
    );
  }
}
