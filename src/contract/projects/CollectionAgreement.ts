/*
 * Asks for an agreement by which another company collects an amount of a main contract, and sends
 * it. Choosing the main contract fills partyA and partyC, which are locked against typing, while
 * partyB comes from our companies. The rows are built from the current values, so the amount in
 * capitals follows what is typed.
 */
import { convertToBigNumber } from '@/base/tools/chineseNumbers';
import { isNumber } from '@/base/tools/checks';
import { money } from '@/kit/money';
import { commonCalls, ContractForm } from '../ContractForm';
import { companiesAs, ourBodyRows } from '../ourBodies';
import { customerRow } from '../plainRows';
import { mainContractRow, type MainContract } from './mainContractRow';

interface Collection {
  mainContractNo: string;
  mainContractName: string;
  partyA: string;
  customerName: string;
  partyC: string;
  partyB: string;
  signAddress: string;
  collectionAmount: string;
  /**
   * Absent from the starting values because a show row works it out: 100 becomes 100.00 and reads
   * 壹佰点零零, and what isn't a number gives an empty text.
   */
  collectionAmountCapital?: string;
}

/** One of our companies collects the money of a main contract. */
export class CollectionAgreement extends ContractForm<Collection> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyB');

  override form = this.contract(
    {
      mainContractNo: '',
      mainContractName: '',
      partyA: '',
      customerName: '',
      partyC: '',
      partyB: '',
      signAddress: '',
      collectionAmount: '',
    },
    ({ collectionAmount: amount }) => [
      {
        ...mainContractRow(this, 'queryMainContractCollection'),
        // A contract without one of these parties empties its field, so that no party of the
        // contract chosen before stays behind.
        follows: (_: string, { mainPartA, mainPartC }: Partial<MainContract>) => ({
          partyA: mainPartA ?? '',
          partyC: mainPartC ?? '',
        }),
      },
      { kind: 'text', title: '主合同名称', field: 'mainContractName' },
      {
        kind: 'text',
        title: '我方公司主体',
        field: 'partyA',
        hint: '根据主合同编号自动生成甲方',
        locked: true,
      },
      customerRow,
      {
        kind: 'text',
        title: '对方公司主体',
        field: 'partyC',
        hint: '根据主合同编号自动生成丙方',
        locked: true,
      },
      ourBodyRows(this, 'partyB', { title: '第三方收款公司主体', hint: '' })[0],
      {
        kind: 'number',
        title: '代收款金额',
        field: 'collectionAmount',
        decimals: 2,
        hint: '≤主合同金额 (元) 保留两位小数',
        missing: '请输入代收款金额',
      },
      {
        kind: 'show',
        title: '大写金额',
        field: 'collectionAmountCapital',
        text: isNumber(amount) ? convertToBigNumber(money(amount)) : '',
      },
    ],
  );

  /**
   * Class fields are set in the order they stand, so this has to come after form.
   */
  protected override submit = this.sendsContract(this.form);
}
