/*
 * Form for a contract in which the company and a partner carry out a project jointly. Typed
 * percentages and prices feed figures that are only shown: the partner's amount, the same in
 * words, and his share of the goods. Payment methods take two shapes: on screen a free text stands
 * beside the choice "其他", while on the server it stands in the list itself. submit turns the first
 * shape into the second and restored turns it back, so a change to one needs the same change to
 * the other.
 */
import { convertToBigNumber } from '@/base/tools/chineseNumbers';
import { isNumber } from '@/base/tools/checks';
import { money, sum, times } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import { ContractForm } from '../ContractForm';
import { noBodies } from '../ourBodies';
import { specialInstructions } from '../plainRows';
import { noSite, siteRows, type SiteFields } from '../siteRows';

/**
 * Marks the free text on screen. The rows, submit and restored all compare with it, and it has to
 * stay in payments, or restored would take it for a typed method.
 */
const other = '其他';
const payments = [
  '现金或银行转账或支票',
  '银行承兑汇票',
  '保理支付',
  'ABS融资支付',
  '信用证支付',
  '商业承兑汇票',
  other,
];

/**
 * The numbers a user types, kept apart so that amountOf, goodsShareOf and figure can be typed by
 * them alone. They are strings, because an input may be empty or half typed; the calculations
 * check with isNumber first and give an empty text until then.
 */
const noFigures = {
  pCTotalPrice: '',
  pCTotalCashPrice: '',
  depositProportion: '',
  proportionOfPartyA: '',
  proportionOfPartyB: '',
  shareProportionPartyB: '',
};

type Figures = typeof noFigures;

interface Joint extends SiteFields, Figures {
  partyB: string;
  customerName: string;
  projectContractName: string;
  projectContractNo: string;
  projectContractConstruction: string;
  projectContractPriceType: string;
  pCPaymentMethodList: string[];
  /** Sent in the place of "其他". */
  otherPayment: string;
  pCCalculationFormula: string;
  /**
   * Worked out by amountOf and not typed, hence optional and absent from the starting values. A
   * cash price of 1000000 and a share of 39.9 percent give 399000.00.
   */
  partyBAmountTemp?: string;
  partyBAmountCapital?: string;
  jpintBusinessAddress: string;
  agentOfPartB: string;
  agentIdOfPartB: string;
  openingBankOfPartyB: string;
  accountNameOfPartyB: string;
  accountNumberOfPartyB: string;
  specialInstructions: string;
}

/** What falls to the partner. */
const amountOf = ({ pCTotalCashPrice: price, shareProportionPartyB: share }: Figures) =>
  isNumber(price) && isNumber(share) ? money(times(price, share, 0.01)) : '';

/** His part of the investment beyond the first 30 percent. */
const goodsShareOf = ({ proportionOfPartyB: share }: Figures) => (isNumber(share) ? sum([share, -30]) : '');

/**
 * Builds a required number row with two decimals. The title also goes into the message for a
 * missing value, so rewording it changes both.
 */
const figure = (title: string, field: keyof Figures, unit: string): Row<Figures> => ({
  kind: 'number',
  title,
  field,
  decimals: 2,
  unit,
  hint: '请输入',
  missing: `请输入正确的${title}`,
});

/** The company and a partner share a project. */
export class JoinContract extends ContractForm<Joint> {
  protected override calls = { detail: 'getJointDetail', add: 'addJoint', update: 'updateJoint' };
  override bodySource = noBodies;

  override form = this.contract(
    {
      partyB: '',
      customerName: '',
      ...noSite,
      projectContractName: '',
      projectContractNo: '',
      projectContractConstruction: '',
      projectContractPriceType: '',
      pCPaymentMethodList: [],
      otherPayment: '',
      pCCalculationFormula: '',
      ...noFigures,
      jpintBusinessAddress: '',
      agentOfPartB: '',
      agentIdOfPartB: '',
      openingBankOfPartyB: '',
      accountNameOfPartyB: '',
      accountNumberOfPartyB: '',
      specialInstructions: '',
    },
    (values) => [
      { kind: 'text', title: '联营合作方', field: 'partyB' },
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      ...siteRows(this, { isNeeded: true }),
      { kind: 'text', title: '工程合同名称', field: 'projectContractName' },
      { kind: 'text', title: '工程合同编号', field: 'projectContractNo' },
      {
        kind: 'text',
        title: '工程合同建设单位',
        field: 'projectContractConstruction',
        missing: '请输入工程合同的建设单位名称',
      },
      {
        kind: 'choice',
        title: '工程合同价格类型',
        field: 'projectContractPriceType',
        options: ['现金价格', '非现金价格'],
        chips: true,
      },
      ...this.paymentRows(values),
      { kind: 'text', title: '工程合同现金金额计算公式', field: 'pCCalculationFormula', multiline: true },
      figure('工程合同暂定总价', 'pCTotalPrice', '元'),
      figure('工程合同暂定现金总价', 'pCTotalCashPrice', '元'),
      figure('质保金比例', 'depositProportion', '%'),
      figure('甲方投资比例', 'proportionOfPartyA', '%'),
      figure('乙方投资比例', 'proportionOfPartyB', '%'),
      { kind: 'show', title: '乙方货款比例（%）', text: goodsShareOf(values) },
      figure('乙方投资分成比例', 'shareProportionPartyB', '%'),
      { kind: 'show', title: '乙方金额（元）', field: 'partyBAmountTemp', text: amountOf(values) },
      {
        kind: 'show',
        title: '乙方金额大写',
        field: 'partyBAmountCapital',
        text: convertToBigNumber(amountOf(values)),
      },
      { kind: 'text', title: '联营合作方营业地址', field: 'jpintBusinessAddress' },
      { kind: 'text', title: '乙方业务代表', field: 'agentOfPartB' },
      {
        kind: 'text',
        title: '乙方业务代表身份证号',
        field: 'agentIdOfPartB',
        hint: '请输入身份证号',
        missing: '请输入乙方业务代表身份证号',
      },
      { kind: 'text', title: '乙方收款银行开户行', field: 'openingBankOfPartyB' },
      { kind: 'text', title: '乙方收款账号户名', field: 'accountNameOfPartyB' },
      { kind: 'text', title: '乙方收款账号账户', field: 'accountNumberOfPartyB', keyboard: 'numeric' },
      specialInstructions,
    ],
  );

  /**
   * Puts the typed text in the place of "其他" and takes otherPayment out of the body, so it isn't
   * sent a second time under its own name. The share of goods has no field in the form and is
   * worked out again here: an investment of 60.3 percent sends 30.3.
   */
  protected override submit = this.sendsContract(this.form, {
    body: ({ otherPayment, ...joint }) => ({
      ...joint,
      pCPaymentMethodList: joint.pCPaymentMethodList.map((payment) =>
        payment === other ? otherPayment : payment,
      ),
      paymentOfGoodsB: goodsShareOf(joint),
    }),
  });

  /**
   * The two rows keep each other in step through follows, whose result is merged into the values.
   * The text is required only while "其他" is chosen.
   */
  private paymentRows({ pCPaymentMethodList: chosen }: Joint): Row<Joint>[] {
    const isOther = chosen.includes(other);
    return [
      {
        kind: 'choices',
        title: '支付方式',
        field: 'pCPaymentMethodList',
        options: payments,
        chips: true,
        // Dropping "其他" clears the text. Otherwise a text without its choice would stay behind in
        // the form.
        follows: (now) => (now.includes(other) ? {} : { otherPayment: '' }),
      },
      {
        kind: 'text',
        title: '其他支付方式',
        field: 'otherPayment',
        required: isOther,
        // Typing selects "其他" by itself, unless it is selected already, which would put it in the
        // list twice. Spaces alone don't count. Emptying the text leaves the choice as it is, so
        // the form then asks for a text.
        follows: (typed) => (typed.trim() && !isOther ? { pCPaymentMethodList: [...chosen, other] } : {}),
      },
    ];
  }

  /** A method that is none of the list was typed. */
  protected override restored(joint: Joint) {
    // With "银行承兑汇票" and "以房抵款" stored, the second is in no list: the form shows "银行承兑汇票" and "其他"
    // as chosen and "以房抵款" as the text.
    const stored = joint.pCPaymentMethodList;
    // There is one input for a free text, so of several unknown methods the last one is kept.
    const typed = stored.findLast((payment) => !payments.includes(payment));
    if (!typed) return joint;
    // Each unknown method becomes "其他"; the Set below then folds repeats into one, since a choice
    // may stand in the list only once.
    const known = stored.map((payment) => (payments.includes(payment) ? payment : other));
    return { ...joint, pCPaymentMethodList: [...new Set(known)], otherPayment: typed };
  }
}
