import { failure, success, type Outcome } from '@/base/outcome';
import type { Loadable } from '@/kit/Content';
import { needed } from '@/kit/needed';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { ContractSubmitButton } from '@/ui/marks/ContractSubmitButton';
import { routeOfType } from '../contractRoutes';
import type { ContractMode, ContractParams } from '../records';
import type { ContractApplicationRow } from './contractRow';

export interface AddSaleParams extends Pick<ContractParams, 'urls' | 'refresh'> {
  code?: ContractMode;
  /** Of the application that it opens again. */
  salesDepartment?: string;
  contractTypeId?: number | string;
  contractTypeName?: string;
  itemData?: ContractApplicationRow;
}

interface Applicant {
  jobNum?: string;
  userName?: string;
  phone?: string;
}

interface Department {
  id: number;
  itemName: string;
}

interface ContractType {
  typeid: number | string;
  typename: string;
}

interface Choices {
  applicant?: string;
  salesDepartment: string;
  contractTypeId: number | string;
  contractTypeName: string;
  supplySituation: string;
}

const modes: Record<ContractMode, string> = { add: '添加', quote: '引用', see: '查看', edit: '修改' };
const supplySituations = ['已批量供货', '未批量供货'];
const threePartyOnly = 4;

/** What every application begins with: who applies, for which department, for what. */
export class AddSale extends RowFormScreen<AddSaleParams> {
  private readonly code = this.params.code ?? 'add';
  private readonly isLook = this.code === 'see';
  override title = `${modes[this.code]}合同申请`;
  protected override backend = 'sale' as const;

  private readonly applicant = this.loads<Applicant>(() => needed(this.api.get('user')));
  private readonly departments = this.loads<Department[]>(() => this.api.get('salesDept'));
  private readonly types = this.loads<ContractType[]>(() => this.api.get('contractType'), {
    later: this.code !== 'add',
  });

  override form = this.rowForm<Choices>(
    {
      salesDepartment: this.params.salesDepartment ?? '',
      contractTypeId: this.params.contractTypeId ?? '',
      contractTypeName: this.params.contractTypeName ?? '',
      supplySituation: this.params.itemData?.supplySituation ?? '',
    },
    ({ contractTypeName }) => [
      ...this.applicantRows(),
      orRetry(
        this.departments,
        {
          kind: 'choice',
          title: '申请人所属部门',
          field: 'salesDepartment',
          options: this.departments.data,
          label: 'itemName',
          keeps: 'itemName',
          hint: '请选择所属部门',
          locked: this.isLook || untilLoaded(this.departments),
        },
        () => this.loadAgain(this.departments),
      ),
      this.code === 'add' ? this.typeRow() : { kind: 'show', title: '资料类型', text: contractTypeName },
      {
        kind: 'choice',
        title: '选择供货情况',
        field: 'supplySituation',
        options: supplySituations,
        hint: this.isLook ? '-' : '请选择供货情况',
        locked: this.isLook,
      },
    ],
  );

  private readonly next = this.sends(this.form, {
    reads: true,
    check: ({ contractTypeId }) => !routeOfType(contractTypeId) && '暂无此资料类型',
    send: ({ salesDepartment }) => this.findDepartment(salesDepartment),
    then: (salesDepartmentId, choices) => {
      const { urls, itemData, refresh } = this.params;
      const { route, type } = routeOfType(choices.contractTypeId)!;
      this.openModule(route, {
        ...choices,
        code: this.code,
        salesDepartmentId,
        type,
        itemData,
        urls,
        refresh,
        chooserKey: this.link.key,
      } satisfies ContractParams);
    },
  });

  /** A row with a value looks the same when it fails once more, so that is told. */
  private async loadAgain(list: Loadable) {
    await this.busy.during(list.reload());
    if (list.errorText) this.tell(list.errorText);
  }

  private applicantRows(): Row<Choices>[] {
    const { jobNum, userName, phone } = this.applicant.data ?? {};
    const missing = untilLoaded(this.applicant) || '员工信息不完整';
    if (this.applicant.phase === 'failed') {
      const retry = () => this.loadAgain(this.applicant);
      return [
        {
          kind: 'pick',
          title: '申请人',
          field: 'applicant',
          hint: '加载失败，点击重试',
          missing,
          pick: retry,
        },
      ];
    }
    return [
      { kind: 'show', title: '申请人员工编号', text: jobNum },
      { kind: 'show', title: '申请人姓名', text: userName },
      { kind: 'show', title: '申请人联系电话', text: phone },
      { kind: 'own', missing: !(jobNum && userName && phone) && missing, render: () => null },
    ];
  }

  private typeRow(): Row<Choices> {
    const row: Row<Choices> = {
      kind: 'choice',
      title: '选择资料类型',
      field: 'contractTypeName',
      options: this.types.data,
      label: 'typename',
      keeps: 'typename',
      hint: '请选择资料类型',
      locked: untilLoaded(this.types),
      follows: (_, { typeid }: ContractType) => {
        if (Number(typeid) === threePartyOnly) this.tell('仅限三方业务');
        return { contractTypeId: typeid };
      },
    };
    return orRetry(this.types, row, () => this.loadAgain(this.types));
  }

  /** Its contracting bodies are listed under its id, which an application doesn't hold. */
  private async findDepartment(name: string): Promise<Outcome<number>> {
    const { departments, isLook } = this;
    if (isLook) return success(0);
    if (!departments.data) await departments.reload();
    if (departments.phase === 'failed') return failure(departments.errorText);
    return success(departments.data?.find(({ itemName }) => itemName === name)?.id ?? 0);
  }

  protected override renderFooter() {
    return <ContractSubmitButton buttonText="下一步" onPress={() => void this.next()} />;
  }
}
