import { OptionText } from '@/ui/popups/MenuOption';
import { ContractForm } from '../ContractForm';
import { filingRows, noFiling, type FilingFields } from '../filings';
import { departmentSigners, lockedByBody, ourBodyRows, type Body } from '../ourBodies';
import { specialInstructions } from '../plainRows';

interface Authorization extends FilingFields {
  authorizer: string;
  ourMainBody: string;
  customerName: string;
  authorizedPerson: string;
  authorizedPersonIdnum: string;
  buildCompany: string;
  projectName: string;
  projectProvince: string;
  projectCity: string;
  projectArea: string;
  projectAddr: string;
  authorizationStartDate: string;
  authorizationEndDate: string;
  specialInstructions: string;
}

/** The type that authorises somebody whether or not the project is filed. */
const withoutFiling = 18;

/** One of our legal persons lets somebody act for his company. */
export class Certificate extends ContractForm<Authorization> {
  override title = this.params.contractTypeName || '类型错误';
  protected override calls = {
    detail: 'getAuthorizeDetail',
    add: 'addAuthorize',
    update: 'updateAuthorize',
  };
  override bodySource = departmentSigners;

  override form = this.contract(
    {
      authorizer: '',
      ourMainBody: '',
      customerName: '',
      authorizedPerson: '',
      authorizedPersonIdnum: '',
      buildCompany: '',
      projectName: '',
      projectProvince: '',
      projectCity: '',
      projectArea: '',
      projectAddr: '',
      authorizationStartDate: '',
      authorizationEndDate: '',
      ...noFiling,
      specialInstructions: '',
    },
    ({ authorizationStartDate }) => [
      {
        ...ourBodyRows(this, 'authorizer', { title: '授权人' })[0],
        // One person may sign for several companies.
        draw: ({ itemName, category }: Body, isCurrent: boolean) => (
          <OptionText text={`${itemName ?? ''}（${category ?? ''}）`} isCurrent={isCurrent} />
        ),
      },
      {
        kind: 'text',
        title: '公司主体',
        field: 'ourMainBody',
        hint: '自动带出',
        missing: '请选择公司主体',
        locked: lockedByBody(this, 'ourMainBody', '请选择授权人'),
      },
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      { kind: 'text', title: '被授权人/公司', field: 'authorizedPerson' },
      {
        kind: 'text',
        title: '身份证号/信用代码',
        field: 'authorizedPersonIdnum',
        missing: '请输入被授权人身份证号/统一社会信用代码',
      },
      { kind: 'text', title: '建设单位', field: 'buildCompany' },
      { kind: 'text', title: '工程名称', field: 'projectName' },
      {
        kind: 'region',
        title: '项目地址',
        field: ['projectProvince', 'projectCity', 'projectArea'],
        hint: '选择省市区',
        missing: '请选择省市区',
      },
      { kind: 'text', title: '项目详细地址', field: 'projectAddr' },
      {
        kind: 'period',
        title: '授权期限',
        field: ['authorizationStartDate', 'authorizationEndDate'],
        order: false,
        missing: authorizationStartDate ? '请选择授权截止日期' : '请选择授权开始日期',
      },
      ...filingRows(this, { required: Number(this.params.contractTypeId) !== withoutFiling }),
      specialInstructions,
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
