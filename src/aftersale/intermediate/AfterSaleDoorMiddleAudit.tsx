import { isDataValid } from '@/base/isDataValid';
import { daysFrom } from '@/base/tools/days';
import { needed } from '@/kit/needed';
import type { Row } from '@/ui/form/rows';
import { optionalRows } from '../AfterSaleForm';
import { afterSalesManager, productionService, type Role } from './caseProgress';
import { DoorMiddleForm, type DoorMiddleFormParams, type ProductClass } from './DoorMiddleForm';
import { lossFields, totalFee } from './losses';
import type { AfterSaleDoorMiddleCaseRow, AppendInfo, Losses, Manager } from './records';

export interface DoorMiddleAuditParams extends DoorMiddleFormParams {
  rowData: AfterSaleDoorMiddleCaseRow;
  /** As whom the user reviews the case. */
  showState: Role;
}

/** What can be chosen at a step, and what was entered there before. Any list may be missing. */
interface PreCheckReply {
  oldCheckData?: (Partial<Review> & AppendInfo) | null;
  result?: string[] | null;
  handlingMethod?: string[] | null;
  nextCheckUserList?: Manager[] | null;
  /** Where the department that declared the case handles it itself. */
  nextCheckUserList1?: Manager[] | null;
  entrustedDept?: string[] | null;
}

interface Review extends ProductClass, Losses {
  checkResult?: string;
  checkRemark?: string;
  nextCheckUser?: Manager;
  handlingMethod?: string;
  entrustDept?: string;
  handlingMethod3?: string;
  productModel?: string;
  applyCount?: string;
  applyUnit?: string;
  qualityProblem?: string;
  footnote?: string;
  askHandlingMethod?: string;
  startDate?: string;
  endDate?: string;
  feeDept?: string;
}

const entrustedToApplicant = '委托立项部门处理';
const refusals = ['不同意', '不通过'];
const period = ['startDate', 'endDate'] as const;

/** What the production service found, under the names that it is sent with. It begins with what was declared. */
const found: [sentAs: keyof AppendInfo, field: keyof Review & keyof AfterSaleDoorMiddleCaseRow][] = [
  ['productCategoryBig1', 'productCategoryBig'],
  ['productCategorySmall1', 'productCategorySmall'],
  ['productModel1', 'productModel'],
  ['applyCount1', 'applyCount'],
  ['applyUnit1', 'applyUnit'],
  ['qualityProblem1', 'qualityProblem'],
  ['askHandlingMethod', 'askHandlingMethod'],
  ['footnote1', 'footnote'],
  ['travelLoss3', 'travelLoss'],
  ['materialLoss3', 'materialLoss'],
  ['artificialLoss3', 'artificialLoss'],
  ['freightLoss3', 'freightLoss'],
  ['otherLoss3', 'otherLoss'],
];

/** A review of the step at which a case stands. Two of the roles record more than their opinion. */
export class AfterSaleDoorMiddleAudit extends DoorMiddleForm<DoorMiddleAuditParams> {
  override title = this.params.rowData.stepCheckName || '审核';
  private readonly step = this.loads<PreCheckReply>(() => {
    const { applyId, stepId } = this.params.rowData;
    return needed(this.api.get('preCheck', { applyId, stepId }));
  });
  protected override entry = this.step;

  override form = this.rowForm<Review>(
    Object.fromEntries(found.map(([, field]) => [field, String(this.params.rowData[field] ?? '')])),
    (review) => this.rowsFor(review),
  );

  protected override opened() {
    const old = this.step.data?.oldCheckData;
    if (!old) return;
    const stored = found.filter(([sentAs]) => isDataValid(old[sentAs]));
    const { checkResult = '', checkRemark, nextCheckUser, handlingMethod, entrustDept } = old;
    const { handlingMethod3, startDate, endDate, feeDept } = old;
    this.form.fill({
      // What was refused has been corrected since, and is judged anew.
      ...(!refusals.includes(checkResult) && { checkResult, checkRemark, nextCheckUser }),
      handlingMethod,
      entrustDept,
      handlingMethod3,
      startDate,
      endDate,
      feeDept,
      ...Object.fromEntries(stored.map(([sentAs, field]) => [field, old[sentAs]])),
    });
  }

  protected override navBar() {
    const { rowData } = this.params;
    return {
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.push('AfterSaleDoorMiddleDetail', { rowData }),
    };
  }

  private rowsFor(review: Review): Row<Review>[] {
    const { result, nextCheckUserList, nextCheckUserList1 } = this.step.data ?? {};
    const { checkResult = '', handlingMethod } = review;
    const isRefused = refusals.includes(checkResult);
    const reviewers = handlingMethod === entrustedToApplicant ? nextCheckUserList1 : nextCheckUserList;
    return [
      {
        kind: 'choice',
        title: '审核结果',
        field: 'checkResult',
        options: result?.length ? result : ['同意', '不同意'],
        chips: true,
      },
      // Who refuses a case has only to say why.
      ...(isRefused ? optionalRows(this.roleRows(review)) : this.roleRows(review)),
      {
        kind: 'choice',
        title: '下一步审核人',
        field: 'nextCheckUser',
        options: reviewers,
        label: 'userName',
        required: !isRefused,
        shown: Boolean(reviewers?.length),
      },
      {
        kind: 'text',
        title: '审核备注',
        field: 'checkRemark',
        multiline: true,
        hint: isRefused ? '请输入审核备注..' : '(选填) 请输入审核备注..',
        required: isRefused,
      },
    ];
  }

  private roleRows(review: Review): Row<Review>[] {
    switch (this.params.showState) {
      case afterSalesManager:
        return this.managerRows(review);
      case productionService:
        return this.repairRows(review);
      default:
        return [];
    }
  }

  private managerRows({ handlingMethod }: Review): Row<Review>[] {
    const { handlingMethod: methods, entrustedDept } = this.step.data ?? {};
    return [
      {
        kind: 'choice',
        title: '售后处理方式',
        field: 'handlingMethod',
        options: methods,
        follows: () => ({ nextCheckUser: undefined }),
      },
      {
        kind: 'choice',
        title: '被委托部门',
        field: 'entrustDept',
        options: entrustedDept,
        shown: handlingMethod?.startsWith('委托') ?? false,
      },
    ];
  }

  private repairRows(review: Review): Row<Review>[] {
    const { startDate, endDate } = review;
    const money = { kind: 'number', decimals: 2, unit: '元', required: false } as const;
    return [
      {
        kind: 'choice',
        title: '实际处理方式',
        field: 'handlingMethod3',
        options: this.step.data?.handlingMethod,
      },
      ...this.classRows(review),
      { kind: 'text', title: '产品型号及规格', field: 'productModel' },
      { kind: 'number', title: '数量', field: 'applyCount', decimals: 2 },
      { kind: 'text', title: '申报数量单位', field: 'applyUnit' },
      {
        kind: 'choice',
        title: '质量问题分类',
        field: 'qualityProblem',
        options: this.getFilterList('质量问题分类'),
      },
      {
        kind: 'choice',
        title: '期望处理方式',
        field: 'askHandlingMethod',
        options: this.getFilterList('需求售后处理方式'),
        required: false,
      },
      { kind: 'text', title: '质量问题维修措施', field: 'footnote', multiline: true },
      {
        kind: 'pick',
        title: '处理开始日期',
        field: 'startDate',
        required: false,
        pick: () => this.editDate('startDate'),
      },
      {
        kind: 'pick',
        title: '处理结束日期',
        field: 'endDate',
        required: false,
        pick: () => this.editDate('endDate'),
      },
      { kind: 'show', title: '事故处理周期(天)', text: daysFrom(startDate, endDate) },
      ...lossFields.map(([title, field]): Row<Review> => ({ ...money, title, field })),
      { kind: 'show', title: '费用合计', text: totalFee(review) },
      {
        kind: 'choice',
        title: '费用承担部门',
        field: 'feeDept',
        options: this.getFilterList('售后处理部门'),
      },
    ];
  }

  private editDate = (day: (typeof period)[number]) => this.pickRepairDay(this.form, day, period);

  protected override doSumbit = this.sends(this.form, {
    wait: '提交中…',
    send: (review) => {
      const { applyId, stepId } = this.params.rowData;
      const { checkResult = '', checkRemark = '', nextCheckUser = {} } = review;
      const appendInfo = this.appendInfo(review);
      const checkForm = { checkResult, checkRemark, nextCheckUser, appendInfo };
      return this.api.post('check', { applyId, stepId, checkForm });
    },
    then: this.saved,
  });

  private appendInfo(review: Review): AppendInfo | undefined {
    const { handlingMethod = '', entrustDept = '', handlingMethod3 = '' } = review;
    const { startDate = '', endDate = '', feeDept = '' } = review;
    switch (this.params.showState) {
      case afterSalesManager:
        return { handlingMethod, entrustDept };
      case productionService:
        return {
          handlingMethod3,
          ...Object.fromEntries(found.map(([sentAs, field]) => [sentAs, review[field] ?? ''])),
          startDate,
          endDate,
          feeDept,
          circle: String(daysFrom(startDate, endDate) ?? ''),
          actualLoss3: totalFee(review),
        };
      default:
        return undefined;
    }
  }
}
