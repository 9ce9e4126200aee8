import { sum } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import { ContractForm, promiseFollows } from '../ContractForm';
import { crmPictures, type CrmFields } from '../crmPictures';
import { goodsRows, goodsUnits } from '../goodsRows';
import { ourBodyRows } from '../ourBodies';
import { optionalText, specialInstructions } from '../plainRows';
import { bankRows, noBank, type BankFields } from './bankRows';
import { treatedGoods, treatedRows, type TreatedGoods } from './salesGoods';
import { noSite, siteRows, type SiteFields } from '../siteRows';

/** What is paid when, in percent of the price. */
const noShares = {
  advanceCharge: '',
  enterProportion: '',
  installationAcceptance: '',
  settlementFund: '',
  qualityDeposit: '',
};

type Shares = typeof noShares;

interface Supply extends SiteFields, Shares, BankFields, CrmFields {
  partyA: string;
  ourMainBody: string;
  customerName: string;
  contractSupplyForms: TreatedGoods[];
  timeLimit: string;
  contactAddressPartyA: string;
  contactPhonePartyA: string;
  specialInstructions: string;
}

const share = (title: string, field: keyof Shares): Row<Shares> => ({
  kind: 'number',
  title,
  field,
  decimals: 4,
  unit: '%',
  missing: `请输入正确的${title}`,
});

/** A contract to deliver doors and to put them in. The promise about its project follows. */
export class SupplyInstall extends ContractForm<Supply> {
  protected override calls = { detail: 'getSupplyDetail', add: 'addSupply', update: 'updateSupply' };

  override form = this.contract(
    {
      partyA: '',
      ourMainBody: '',
      customerName: '',
      ...noSite,
      contractSupplyForms: [{ ...treatedGoods, unit: '樘' }],
      timeLimit: '',
      ...noShares,
      contactAddressPartyA: '',
      contactPhonePartyA: '',
      ...noBank,
      specialInstructions: '',
      crmChangeImageList: [],
    },
    () => [
      { kind: 'text', title: '发包方', field: 'partyA' },
      ourBodyRows(this)[0],
      { kind: 'text', title: '上账客户名称', field: 'customerName' },
      ...siteRows(this, { isNeeded: true }),
      ...goodsRows(this, {
        field: 'contractSupplyForms',
        line: treatedGoods,
        units: goodsUnits,
        rows: () => treatedRows('规格（mm）'),
      }),
      { kind: 'text', title: '工期', field: 'timeLimit' },
      share('预付款', 'advanceCharge'),
      share('进场款', 'enterProportion'),
      share('安装验收款', 'installationAcceptance'),
      share('结算款', 'settlementFund'),
      share('质保金', 'qualityDeposit'),
      optionalText('发包方联系地址', 'contactAddressPartyA'),
      optionalText('发包方联系电话', 'contactPhonePartyA', 'phone-pad'),
      ...bankRows,
      specialInstructions,
      ...crmPictures(),
    ],
  );

  protected override submit = this.sendsContract(this.form, {
    check: (values) =>
      sum(Object.keys(noShares).map((field) => values[field as keyof Shares])) !== 100 &&
      '预付款、进场款、安装验收款、结算款、质保金的比例之和应为100%',
    done: promiseFollows,
    next: (contractNo, sent) => this.replace('projectPromise', this.promiseParams(2, contractNo, sent)),
  });
}
