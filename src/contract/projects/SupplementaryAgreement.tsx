/*
 * Asks for an agreement that adds goods to a main contract or adjusts its list, and sends it with
 * the clause that says so. The total of the list feeds the taxes, the resulting price and the
 * clause, all worked out anew from the current values. The clause is worded from a dictionary of
 * the service or, failing that, from words of our own. Shown and sent clause come from the same
 * method, so they can't differ.
 */
import { convertToBigNumber } from '@/base/tools/chineseNumbers';
import { decimal, money } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import { commonCalls, ContractForm } from '../ContractForm';
import { goodsRows, totalOf, type Goods } from '../goodsRows';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { optionalText } from '../plainRows';
import { Clause } from './Clause';
import { mainContractRow } from './mainContractRow';
import { adds, adjusts, clauseOf, resultsOf, type Supplement } from './supplement';

interface ListedGoods extends Goods {
  specifications: string;
}

/**
 * Optional because the user never enters them: show rows derive them from the total.
 */
interface TaxFields {
  noTaxAmount?: string;
  noTaxAmountCapital?: string;
  taxAmount?: string;
  taxAmountCapital?: string;
}

interface Agreement extends IdCardFields, Supplement, TaxFields {
  mainContractNo: string;
  mainContractName: string;
  projectName: string;
  projectProvince: string;
  projectCity: string;
  projectArea: string;
  partyA: string;
  ourMainBody: string;
  partyB: string;
  idCardPartyB: string;
  customerName: string;
  addOrAfterUpdate: string;
  formList: ListedGoods[];
  contractContent?: string;
  specialRemark: string;
  /**
   * Comes with a stored agreement and is taken out again before sending.
   */
  createTime?: string;
}

const line: ListedGoods = { productType: '', specifications: '', unit: '樘', quantity: '', unitPrice: '' };

/**
 * The word sent beside the chosen way. A value that is neither of the two gives an empty text
 * where this is looked up.
 */
const afterwards: Record<string, string> = { [adds]: '新增', [adjusts]: '调整后' };

/** The taxes that a total includes, and what is left without them. */
function taxesOf(total: string) {
  // The tax is what remains after the rounded net amount, so the two add up to the total to the
  // cent: 100.00 / 1.13 gives 88.50, which leaves 11.50.
  const noTaxAmount = money(decimal(total).div('1.13'));
  return { noTaxAmount, taxAmount: money(decimal(total).minus(noTaxAmount)) };
}

/** An amount, and below it the same in capitals. */
const amountRows = (title: string, field: 'noTaxAmount' | 'taxAmount', amount: string): Row<TaxFields>[] => [
  { kind: 'show', title, field, text: amount },
  { kind: 'show', title: `${title}大写`, field: `${field}Capital`, text: convertToBigNumber(amount) },
];

/** Adds goods to the list of a main contract, or adjusts it. */
export class SupplementaryAgreement extends ContractForm<Agreement> {
  protected override calls = commonCalls;
  /**
   * Lines of a changed agreement go back under the ids they were stored with, such as 71.
   */
  protected override keepsLineIds = true;
  /**
   * Decides whether partyB and his identity card are asked for, or a customer name instead.
   */
  private readonly isPerson = this.params.type === 'person';
  /**
   * Has to stand above lists, which reads it as soon as the object is created.
   */
  private readonly clauses = this.dictionary('BC_CONTENT');
  // No clause goes out in other words than those of the service, unless they can't be had.
  protected override lists = [this.clauses];

  /**
   * The last argument empties the main contract's name when a half-written agreement is taken up
   * again, while other fields such as the customer keep their text. Choosing a way also stores the
   * results reached under the former one, before the new way takes effect.
   */
  override form = this.contract(
    {
      mainContractNo: '',
      mainContractName: '',
      projectName: '',
      projectProvince: '',
      projectCity: '',
      projectArea: '',
      partyA: '',
      ourMainBody: '',
      partyB: '',
      idCardPartyB: '',
      customerName: '',
      addOrUpdate: '',
      addOrAfterUpdate: '',
      formList: [line],
      mainContractAmount: '',
      specialRemark: '',
    },
    (agreement) => [
      mainContractRow(this, 'queryMainContract'),
      { kind: 'text', title: '主合同名称', field: 'mainContractName' },
      optionalText('工程名称', 'projectName'),
      {
        kind: 'region',
        title: '工程地址',
        field: ['projectProvince', 'projectCity', 'projectArea'],
        hint: '选择省市区',
        required: false,
      },
      optionalText('甲方', 'partyA'),
      ourBodyRows(this, 'ourMainBody', { required: false })[0],
      ...(this.isPerson
        ? [
            { kind: 'text', title: '乙方 (需方)', field: 'partyB' } as const,
            ...idCardRows(this, 'idCardPartyB'),
          ]
        : [{ kind: 'text', title: '上账客户名称', field: 'customerName' } as const]),
      {
        kind: 'choice',
        title: '对主合同清单',
        field: 'addOrUpdate',
        options: [adds, adjusts],
        chips: true,
        required: false,
        // The result of the other way stays as it was.
        follows: (chosen) => ({
          addOrAfterUpdate: afterwards[chosen] ?? '',
          ...resultsOf(agreement, totalOf(agreement.formList)),
        }),
      },
      ...goodsRows(this, {
        field: 'formList',
        line,
        units: ['樘', '㎡', '扇', '个', '件', '套'],
        rows: () => [{ kind: 'text', title: '规格（mm）', field: 'specifications', hint: '请输入规格' }],
        amounts: { line: 'sumOfMoney', total: 'totalAmount', capital: 'totalAmountCapital' },
        words: { unitPrice: { title: '单价（元）', hint: '请输入含税单价' }, amount: '金额（元）' },
      }),
      ...this.resultRows(agreement),
      { ...optionalText('特殊备注', 'specialRemark'), multiline: true },
    ],
    { mainContractName: '' },
  );

  protected override submit = this.sendsContract(this.form, {
    // The clause is worked out at this moment and not kept in the form, so it matches the list as
    // it is sent. For a company the spread of false adds nothing, and the typed customerName
    // stays.
    body: ({ createTime, ...agreement }) => ({
      ...agreement,
      contractContent: this.clauseIn(agreement),
      // A private person is his own customer.
      ...(this.isPerson && { customerName: agreement.partyB }),
    }),
    done: '提交成功',
  });

  /** Who looks at an agreement reads what was agreed to, whatever the dictionary says by now. */
  private clauseIn(agreement: Agreement) {
    // A stored agreement without a clause gives an empty text, which hides the clause's row.
    return this.readOnly
      ? (agreement.contractContent ?? '')
      : clauseOf(agreement, totalOf(agreement.formList), this.clauses.data);
  }

  /** The taxes in the total, then what the list does to the price of the main contract. */
  private resultRows(agreement: Agreement): Row<Agreement>[] {
    const { addOrUpdate, formList } = agreement;
    const total = totalOf(formList);
    const { noTaxAmount, taxAmount } = taxesOf(total);
    // One result follows the list and the other keeps its stored value. With 1000 and an added
    // list of 130.00 the sum is 1130.00. After a change to adjusting and a list of 100.00,
    // updateResultAmount is 100.00 and addResultAmount still 1130.00.
    const { addResultAmount, updateResultAmount } = resultsOf(agreement, total);
    const [isAdded, isAdjusted] = [addOrUpdate === adds, addOrUpdate === adjusts];
    const clause = this.clauseIn(agreement);
    return [
      ...amountRows('不含税金额', 'noTaxAmount', noTaxAmount),
      ...amountRows('税额', 'taxAmount', taxAmount),
      {
        kind: 'number',
        title: '主合同价款',
        field: 'mainContractAmount',
        decimals: 2,
        unit: '元',
        shown: isAdded,
      },
      { kind: 'show', title: '总价', field: 'addResultAmount', text: addResultAmount, shown: isAdded },
      {
        kind: 'show',
        title: '调整后的清单总价',
        field: 'updateResultAmount',
        text: updateResultAmount,
        shown: isAdjusted,
      },
      { kind: 'own', shown: Boolean(clause), render: () => <Clause words={clause} /> },
    ];
  }
}
