import { StoredList } from '@/kit/StoredList';
import { colours } from '@/ui/colours';
import { orRetry } from '@/ui/form/orRetry';
import { BoxTitle } from '@/ui/form/RowFace';
import type { Row } from '@/ui/form/rows';
import { ASSingleBox } from '@/ui/rows/ASSingleBox';
import { commonCalls, ContractForm } from '../ContractForm';
import { noBodies } from '../ourBodies';
import type { DraftKey } from '../records';

/** In the order in which other contracts count them. */
const types = ['非集采直接工程', '三方业务 (含税)', '挂靠业务'];
const [direct, threeParty, affiliated] = types;

const modes = ['客户资源开发  挂靠', '自有资源开发  客户挂靠', '自有资源开发  自营'];

const projectSide = {
  developmentMode: '',
  buildCompany: '',
  contractingCompany: '',
  projectContactName: '',
  projectContactTitle: '',
  projectContactInformation: '',
  projectOther: '',
  projectContractNo: '',
};

const customerSide = {
  customerName: '',
  customerLegalPerson: '',
  customerRelationship: '',
  customerContactName: '',
  customerContactTitle: '',
  customerContactInformation: '',
  customerOther: '',
  customerContractNo: '',
};

const blank = {
  partners: '',
  projectName: '',
  projectProvince: '',
  projectCity: '',
  projectCounty: '',
  projectAddress: '',
  authorizerSign: '',
  ...projectSide,
  ...customerSide,
};

type Sides = Partial<typeof projectSide & typeof customerSide>;
type PromiseRecord = { dataType: string } & Omit<typeof blank, keyof Sides> & Sides;

/** The contract that the promise completes, with its number. */
interface Brought extends Partial<Record<keyof typeof blank, string>> {
  contractNo?: string;
  dataType?: number;
  partyA?: string;
  projectArea?: string;
}

const broughtBy = ({ contractNo, partyA, dataType = 0, projectArea, ...brought }: Brought) => ({
  ...blank,
  dataType: types[dataType] ?? direct!,
  partners: partyA ?? '',
  projectName: brought.projectName ?? '',
  projectProvince: brought.projectProvince ?? '',
  projectCity: brought.projectCity ?? '',
  projectCounty: brought.projectCounty || projectArea || '',
  projectAddress: brought.projectAddress ?? '',
  projectContractNo: contractNo ?? '',
  customerName: brought.customerName ?? '',
  customerContactName: brought.customerContactName ?? '',
});

const inputs = (shown: boolean, titles: { [Field in keyof Sides]: string }): Row<PromiseRecord>[] =>
  Object.entries(titles).map(([field, title]) => {
    const keyboard = title === '联系方式' ? 'phone-pad' : 'default';
    return { kind: 'text', title, field, keyboard, required: false, shown } as Row<PromiseRecord>;
  });

const partner: Row<PromiseRecord> = {
  kind: 'text',
  title: '合作方(甲方公司名称)',
  field: 'partners',
  hint: '请输入合作方',
  missing: '请输入合作方 (甲方公司名称)',
};

/** What the sales side promises about a project once its contract is sent. */
export class ProjectPromise extends ContractForm<PromiseRecord> {
  protected override calls = commonCalls;
  override bodySource = noBodies;
  private readonly signers = this.loads<string[]>(() => this.api.get('authorizerList'));

  override form = this.contract(broughtBy(this.params.bringData ?? {}), (values) => {
    const hasProject = values.dataType !== threeParty;
    const hasCustomer = [threeParty, affiliated].includes(values.dataType);
    return [
      this.typeRow(values.dataType),
      { kind: 'heading', title: '工程项目信息' },
      { kind: 'text', title: '项目名称', field: 'projectName', required: false },
      {
        kind: 'region',
        title: '项目地址',
        field: ['projectProvince', 'projectCity', 'projectCounty'],
        hint: '选择省市区',
        required: false,
        follows: ({ projectProvince }) => (projectProvince ? {} : { projectAddress: '' }),
      },
      { kind: 'text', field: 'projectAddress', hint: '输入详细地址(请勿与省市区重复)', required: false },
      {
        kind: 'choice',
        title: '开发方式',
        field: 'developmentMode',
        options: modes,
        chips: true,
        required: false,
        shown: hasProject,
      },
      ...inputs(hasProject, {
        buildCompany: '建设单位',
        contractingCompany: '总承包单位',
        projectContactName: '联系人姓名',
        projectContactTitle: '联系人职务',
        projectContactInformation: '联系方式',
        projectOther: '其他 (如有)',
        projectContractNo: '待签约合同编号',
      }),
      { kind: 'heading', title: '客户信息', shown: hasCustomer },
      ...inputs(hasCustomer, {
        customerName: '公司名称/个人姓名',
        customerLegalPerson: '法定代表人姓名',
        customerRelationship: '业务关系描述',
        customerContactName: '联系人姓名',
        customerContactTitle: '联系人职务',
        customerContactInformation: '联系方式',
        customerOther: '其他 (如有)',
        customerContractNo: '待签约合同编号',
      }),
      ...(this.readOnly && !values.partners ? [] : [partner]),
      orRetry(this.signers, {
        kind: 'choice',
        title: '授权人签字',
        field: 'authorizerSign',
        options: this.signers.data,
        chips: true,
      }),
    ];
  });

  /** Each promise that follows a contract waits by itself until it is sent. */
  private readonly waiting = this.uses(
    new StoredList<string>('openPromises', { idOf: (contractNo) => contractNo, newestFirst: true }),
  );
  private contractNo?: string;

  protected override async draftKey(): Promise<DraftKey> {
    await this.waiting.ready;
    const { bringData } = this.params;
    this.contractNo = bringData ? (bringData as Brought).contractNo : this.waiting.items[0];
    if (!this.contractNo) return super.draftKey();
    await this.waiting.remember(this.contractNo);
    // A name in the secure storage takes no other characters.
    return `saleParadigm21-${this.contractNo.replace(/[^\w-]/g, '_')}`;
  }

  private finish = async () => {
    if (this.contractNo) {
      await this.draft?.end();
      await this.waiting.forget(this.contractNo);
    }
    this.backTo('saleParadigmIndex');
  };

  protected override submit = this.sendsContract(this.form, { next: this.finish });

  /** Another type begins the promise anew, so the user is asked before it takes anything from him. */
  private typeRow(dataType: string): Row<PromiseRecord> {
    const row = {
      kind: 'choice',
      title: '合同类型',
      field: 'dataType',
      options: types,
      chips: true,
    } as const;
    if (this.readOnly) return row;
    return {
      kind: 'own',
      field: 'dataType',
      render: () => (
        <ASSingleBox
          title={<BoxTitle row={row} />}
          data={types}
          inactiveTextColor={colours.label}
          selectValue={dataType}
          onclick={(type) => void this.changeType(String(type))}
        />
      ),
    };
  }

  private async changeType(dataType: string) {
    const { values } = this.form;
    if (dataType === values.dataType) return;
    const isFilled = Object.keys(blank).some((field) => values[field as keyof typeof blank]);
    if (isFilled && !(await this.ask('更换合同类型会清空已填写的内容，确定更换？'))) return;
    this.form.set({ dataType, ...blank });
  }
}
