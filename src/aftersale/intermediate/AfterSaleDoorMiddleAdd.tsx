import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import { checkPrice } from '@/base/tools/checks';
import { today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import { loadInTurn } from '@/kit/loadInTurn';
import { typedNumber } from '@/ui/form/numbers';
import type { Row } from '@/ui/form/rows';
import { evidenceOf, noEvidence, type Evidence } from '../evidence/evidence';
import { DoorMiddleForm, type DoorMiddleFormParams, type ProductClass } from './DoorMiddleForm';
import { lossFields, totalFee } from './losses';
import { RemoteChoiceRow } from './RemoteChoiceRow';
import {
  complaintTypes,
  foundInHouse,
  tracedBack,
  type AfterSaleDoorMiddleCaseRow,
  type Applicant,
  type Losses,
  type Manager,
} from './records';

export interface DoorMiddleAddParams extends DoorMiddleFormParams {
  /** Who declares a new case. */
  tokenInfo?: Applicant | null;
  /** The case to change. */
  rowData?: AfterSaleDoorMiddleCaseRow;
  isEdit?: boolean;
}

interface Declaration extends Evidence, Losses, ProductClass {
  applyDate: string;
  afterSalesDept?: string;
  complaintType?: string;
  productModel?: string;
  applyCount?: string;
  applyUnit?: string;
  qualityProblem?: string;
  footnote?: string;
  estimatedLoss?: string;
  askHandlingMethod?: string;
  isRepaired?: string;
  projectName?: string;
  doorProjectNum?: string;
  doorComplaint?: string;
  doorRepairedDate?: string;
  nextCheckUser?: Manager;
  copyUserL?: Manager;
  copyUserOptL?: Manager;
}

/** What an edit begins with. */
const storedFields = [
  ...(['afterSalesDept', 'complaintType', 'productCategoryBig', 'productCategorySmall'] as const),
  ...(['productModel', 'applyCount', 'applyUnit', 'qualityProblem', 'footnote'] as const),
  ...(['estimatedLoss', 'askHandlingMethod', 'isRepaired'] as const),
  ...(['projectName', 'doorProjectNum', 'doorComplaint', 'doorRepairedDate'] as const),
  ...lossFields.map(([, field]) => field),
];

interface Managers {
  approvers: Manager[];
  copied: Manager[];
}

/** Of `deptManagers`: who can approve a case, and who can get a copy. */
type ManagerFlag = 0 | 1;

const typedAmount = (text: string, before: string) => typedNumber(text, before, { decimals: 2 });

/** Declares a fault of something that the factory makes for itself, or changes what was declared. */
export class AfterSaleDoorMiddleAdd extends DoorMiddleForm<DoorMiddleAddParams> {
  private readonly row = this.params.isEdit ? this.params.rowData : undefined;
  private readonly managers = this.loads<Managers>(() =>
    loadInTurn<Managers>({ approvers: () => this.findManagers(0), copied: () => this.findCopied() }),
  );
  protected override entry = this.managers;

  private readonly evidence = this.evidenceSection(
    evidenceOf.intermediate,
    () => this.params.urls.postImgUrl,
  );

  override form = this.rowForm<Declaration>(
    { ...noEvidence, ...this.storedValues(), applyDate: today() },
    (declaration) => [
      ...this.applicantRows(declaration),
      ...this.productRows(declaration),
      ...this.evidence.rows(),
      ...this.repairRows(declaration),
      ...this.managerRows(declaration),
    ],
  );

  /** The managers that a search finds, or else the first hundred. */
  private findManagers(flag: ManagerFlag, keyword?: string) {
    const narrowed = keyword ? { keyword } : { page: 1, pageSize: 100 };
    return this.api.get<Manager[] | null>('deptManagers', { flag, ...narrowed });
  }

  /** The first hundred, and those who got a copy of the case so far. */
  private findCopied() {
    return pending<Manager[]>(async () => {
      const first = await this.findManagers(1);
      if (!first.ok) return first;
      const managers = listOf(first.data);
      for (const name of this.copiedNames) {
        if (managers.some(({ userName }) => userName === name)) continue;
        const found = await this.findManagers(1, name);
        if (!found.ok) return found;
        managers.push(...listOf(found.data).filter(({ userName }) => userName === name));
      }
      return success(managers);
    });
  }

  private get copiedNames() {
    const { copyUser, copyUserOpt } = this.row ?? {};
    return [copyUser, copyUserOpt].filter(isDataValid) as string[];
  }

  private storedValues(): Partial<Declaration> {
    const { row } = this;
    if (!row) return {};
    return {
      ...Object.fromEntries(
        storedFields.filter((field) => isDataValid(row[field])).map((field) => [field, String(row[field])]),
      ),
      zl_image: listOf(row.images),
      videoUri: row.videos ?? '',
    };
  }

  /** Of those who got a copy the case keeps only the names. */
  protected override opened() {
    const named = (name?: string) => this.managers.data?.copied.find(({ userName }) => userName === name);
    const { copyUser, copyUserOpt } = this.row ?? {};
    this.form.fill({ copyUserL: named(copyUser), copyUserOptL: named(copyUserOpt) });
    const gone = this.copiedNames.filter((name) => !named(name));
    if (gone.length) void this.inform(`未找到抄送部门主管${gone.join('、')}，请重新选择`);
  }

  private applicantRows({ applyDate }: Declaration): Row<Declaration>[] {
    const { applyDeptName, applyUserName, applyUserPhone, applyId } = this.row ?? {};
    const { deptName, userName, phone } = this.params.tokenInfo ?? {};
    return [
      { kind: 'show', title: '项目编号', text: applyId, shown: Boolean(applyId) },
      { kind: 'show', title: '申请日期', text: applyDate },
      { kind: 'show', title: '立项部门', text: applyDeptName ?? deptName },
      { kind: 'show', title: '申请人', text: applyUserName ?? userName },
      { kind: 'show', title: '联系方式', text: applyUserPhone ?? phone },
      {
        kind: 'choice',
        title: '实际损失部门',
        field: 'afterSalesDept',
        options: this.getFilterList('售后处理部门'),
      },
      { kind: 'choice', title: '投诉类别', field: 'complaintType', options: complaintTypes, chips: true },
    ];
  }

  private productRows(declaration: Declaration): Row<Declaration>[] {
    return [
      { kind: 'heading', title: '投诉产品信息' },
      ...this.classRows(declaration),
      { kind: 'text', title: '产品型号及规格', field: 'productModel' },
      this.amountRow('数量', 'applyCount', declaration),
      { kind: 'text', title: '申报数量单位', field: 'applyUnit' },
      {
        kind: 'choice',
        title: '质量问题分类',
        field: 'qualityProblem',
        options: this.getFilterList('质量问题分类'),
      },
      { kind: 'text', title: '质量问题明细描述', field: 'footnote', multiline: true },
    ];
  }

  /** Older cases hold amounts such as "3套", which stay until somebody changes them. */
  private amountRow(
    title: string,
    field: 'applyCount' | 'estimatedLoss' | keyof Losses,
    { [field]: value }: Declaration,
    shown?: boolean,
  ): Row<Declaration> {
    const isStored = value === String(this.row?.[field] ?? '');
    return {
      kind: 'text',
      title,
      field,
      keyboard: 'numeric',
      typed: typedAmount,
      wrong: !isStored && !checkPrice(value) && `输入的${title}不符合规范！`,
      shown,
    };
  }

  /** A door that went out with the fault may have been repaired already. */
  private repairRows(declaration: Declaration): Row<Declaration>[] {
    const { complaintType, isRepaired } = declaration;
    const isTraced = complaintType === tracedBack;
    const wasRepaired = isTraced && isRepaired !== '否';
    const asksForHandling = complaintType === foundInHouse || (isTraced && isRepaired === '否');
    return [
      {
        kind: 'choice',
        title: '是否已维修处理',
        field: 'isRepaired',
        options: ['是', '否'],
        chips: true,
        shown: isTraced,
      },
      this.amountRow('预估损失', 'estimatedLoss', declaration, asksForHandling),
      {
        kind: 'choice',
        title: '期望处理方式',
        field: 'askHandlingMethod',
        options: this.getFilterList('需求售后处理方式'),
        shown: asksForHandling,
      },
      { kind: 'text', title: '售后客户/项目名称', field: 'projectName', shown: wasRepaired },
      { kind: 'text', title: '门产品立项编号', field: 'doorProjectNum', shown: wasRepaired },
      { kind: 'text', title: '门产品投诉质量问题', field: 'doorComplaint', shown: wasRepaired },
      { kind: 'date', title: '门产品售后维修完成时间', field: 'doorRepairedDate', shown: wasRepaired },
      ...lossFields.map(([title, field]) => this.amountRow(title, field, declaration, wasRepaired)),
      { kind: 'show', title: '费用合计', text: totalFee(declaration), shown: wasRepaired },
    ];
  }

  private managerRows({ nextCheckUser, copyUserL, copyUserOptL }: Declaration): Row<Declaration>[] {
    const { approvers, copied } = this.managers.data ?? {};
    return [
      { kind: 'heading', title: '审批' },
      this.managerRow('审批主管', 'nextCheckUser', 0, approvers, nextCheckUser),
      this.managerRow('抄送部门主管1', 'copyUserL', 1, copied, copyUserL),
      this.managerRow('抄送部门主管2', 'copyUserOptL', 1, copied, copyUserOptL),
    ];
  }

  private managerRow(
    title: string,
    field: 'nextCheckUser' | 'copyUserL' | 'copyUserOptL',
    flag: ManagerFlag,
    managers: Manager[] | undefined,
    chosen: Manager | undefined,
  ): Row<Declaration> {
    const required = field !== 'copyUserOptL';
    return {
      kind: 'own',
      field,
      missing: required && !chosen && `请选择${title}`,
      render: () => (
        <RemoteChoiceRow
          title={title}
          required={required}
          data={managers}
          label="userName"
          currentValue={chosen}
          onSelect={(manager: Manager) => this.form.set({ [field]: manager })}
          onEmpty={!required && Boolean(chosen) && (() => this.form.set({ [field]: undefined }))}
          showSearchBox
          searchUrl="deptManagers"
          searchKeyName="keyword"
          request={(_, { keyword }) => this.findManagers(flag, String(keyword))}
        />
      ),
    };
  }

  protected override doSumbit = this.sends(this.form, {
    wait: '正在提交…',
    upload: this.evidence.postVideo,
    send: (declaration) => {
      this.busy.show('正在提交…');
      return this.api.post(this.row ? 'updateApply' : 'addApply', this.doSumbitOther(declaration));
    },
    done: this.row ? '修改成功!' : '申报成功!',
    then: this.saved,
  });

  private doSumbitOther({ zl_image, videoUri, videoWidth, videoHeight, ...declaration }: Declaration) {
    const isTraced = declaration.complaintType === tracedBack;
    return {
      ...declaration,
      applyId: this.row?.applyId,
      // The service wants it with every case.
      askHandlingMethod: this.form.values.askHandlingMethod,
      images: zl_image,
      videos: videoUri,
      copyUserOptL: declaration.copyUserOptL ?? {},
      ...(isTraced && declaration.isRepaired !== '否' && { totalLoss: totalFee(declaration) }),
    };
  }
}
