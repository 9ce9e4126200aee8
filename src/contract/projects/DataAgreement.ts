/*
 * Asks for an agreement on work that is listed line by line, and sends it with the amounts worked
 * out from the list. The project number comes from the register and fills the name and address,
 * which stay open to typing. The rows are built from the current values, so the number of days and
 * the message about a missing date follow the period chosen so far. Signing place, customer and
 * both parties are fields of their own here, none copied from another.
 */
import { daysFrom } from '@/base/tools/days';
import { commonCalls, ContractForm } from '../ContractForm';
import { goodsRows, type Goods } from '../goodsRows';
import { ourBodyRows, signingPlaces } from '../ourBodies';
import { registerRow } from '../projectRows';
import { listAmounts } from './listAmounts';

interface Work extends Goods {
  productName: string;
  constructionContent: string;
}

interface WorkAgreement {
  projectNo: string;
  partyA: string;
  idCardNo: string;
  partyB: string;
  customerName: string;
  signAddress: string;
  projectName: string;
  /**
   * Province, city and area have to be among the form's values: choosing another project empties
   * those it finds there, so the region of the former project doesn't stay.
   */
  projectProvince: string;
  projectCity: string;
  projectArea: string;
  projectAddress: string;
  formList: Work[];
  contractDurationStart: string;
  contractDurationEnd: string;
  /**
   * Worked out from the two dates by a show row, which is why the starting values leave it out.
   */
  contractDurationDay?: string;
  partyAAgent: string;
  partyAAgentPhone: string;
  partyBAgent: string;
  partyBAgentPhone: string;
  includeTaxes: string;
}

/**
 * Suggestions more than a closed list: the row that offers them is free, so a product such as 拱形门
 * can be typed as well.
 */
const products = [
  '钢质公区防火门',
  '钢质入户防火门',
  '木质公区防火门',
  '钢木质公区防火门',
  '防盗门',
  '钢质门',
  '电子锁',
  '防火卷帘门',
  '防火窗',
  '装甲门',
  '户内门',
  '卫浴门',
  '玻璃防尖门',
  '不锈钢防火门',
  '套装门',
];

/**
 * An added line starts without a unit and is refused until one is typed. The first line of a new
 * form differs, as it is given 樘 below.
 */
const line: Work = { productName: '', constructionContent: '', unit: '', quantity: '', unitPrice: '' };

/** A private person has a contractor do work for a project, as a list tells it. */
export class DataAgreement extends ContractForm<WorkAgreement> {
  protected override calls = commonCalls;
  override bodySource = signingPlaces;

  override form = this.contract(
    {
      projectNo: '',
      partyA: '',
      idCardNo: '',
      partyB: '',
      customerName: '',
      signAddress: '',
      projectName: '',
      projectProvince: '',
      projectCity: '',
      projectArea: '',
      projectAddress: '',
      formList: [{ ...line, unit: '樘' }],
      contractDurationStart: '',
      contractDurationEnd: '',
      partyAAgent: '',
      partyAAgentPhone: '',
      partyBAgent: '',
      partyBAgentPhone: '',
      includeTaxes: '',
    },
    ({ contractDurationStart: start, contractDurationEnd: end }) => [
      registerRow(this),
      { kind: 'text', title: '定作方（甲方）', field: 'partyA' },
      {
        kind: 'text',
        title: '定作方（甲方）身份证号',
        field: 'idCardNo',
        hint: '请输入身份证号',
        missing: '请输入定作方（甲方）身份证号',
      },
      { kind: 'text', title: '承揽方（乙方）', field: 'partyB' },
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      ourBodyRows(this, 'signAddress', { title: '签署地点', missing: '请输入签署地点' })[0],
      { kind: 'text', title: '工程名称', field: 'projectName' },
      { kind: 'text', title: '工程地址', field: 'projectAddress' },
      {
        kind: 'region',
        title: '工程所在地',
        field: ['projectProvince', 'projectCity', 'projectArea'],
        hint: '选择省市区',
        required: false,
      },
      ...goodsRows(this, {
        field: 'formList',
        line,
        title: '合同清单',
        product: { kind: 'choice', title: '产品名称', field: 'productName', options: products, free: true },
        // The unit is a plain text here, since work may be counted in something like 项. The
        // amounts come from quantity and price: 2 at 0.7 is sent as a sumOfMoney of 1.40.
        rows: () => [
          { kind: 'text', title: '施工内容', field: 'constructionContent' },
          { kind: 'text', title: '单位', field: 'unit' },
        ],
        amounts: listAmounts,
      }),
      {
        kind: 'period',
        title: '合同工期',
        field: ['contractDurationStart', 'contractDurationEnd'],
        order: ['开始日期必须小于处理完成日期', '截止日期必须大于开始日期'],
        missing: start ? '请选择截止日期' : '请选择开始日期',
      },
      { kind: 'show', title: '工期（天）', field: 'contractDurationDay', text: daysFrom(start, end) },
      { kind: 'text', title: '定制方代表名称', field: 'partyAAgent' },
      { kind: 'text', title: '定制方代表电话', field: 'partyAAgentPhone', keyboard: 'phone-pad' },
      { kind: 'text', title: '承揽方代表名称', field: 'partyBAgent' },
      { kind: 'text', title: '承揽方代表电话', field: 'partyBAgentPhone', keyboard: 'phone-pad' },
    ],
  );

  protected override submit = this.sendsContract(this.form);
}
