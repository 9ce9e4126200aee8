/*
 * Asks for the sale of a list of doors to a buyer, with a third party beside him, and sends it.
 * The project rows fill name and address, which can still be changed by hand, and the goods rows
 * work out the amounts of each line and of the list. On sending, the third party is entered as the
 * customer.
 */
import { accessoryRow } from '../accessoryRow';
import { commonCalls, ContractForm } from '../ContractForm';
import { goodsRows, type Goods } from '../goodsRows';
import { transportModes, yesNo } from '../options';
import { companiesAs, ourBodyRows } from '../ourBodies';
import { noProject, projectRows, type ProjectFields } from '../projectRows';
import { specialInstructions } from '../plainRows';
import { listAmounts } from './listAmounts';
import { noParties, thirdPartyRows, type Parties } from './partyRows';

/**
 * What a line of doors has beyond common goods. Each of these needs a starting value in line and a
 * text row in the form.
 */
interface RatedGoods extends Goods {
  fireRating: string;
  antiTheftLevel: string;
  specifications: string;
}

interface Sale extends ProjectFields, Parties {
  projectAddress: string;
  formList: RatedGoods[];
  includeTaxes: string;
  includeHardware: string;
  deliveryLocation: string;
  transportWay: string;
  specialInstructions: string;
  /**
   * The projectReport fields have no rows. They are held so that a stored contract keeps them, and
   * choosing another project empties them instead of sending the filing of the former one.
   */
  projectReportId: string;
  projectReportName: string;
  projectReportNum: string;
  projectReportAddress: string;
}

/**
 * Both the first line of a new list and the pattern for added ones, so it must not be changed in
 * place. The unit is already 樘.
 */
const line: RatedGoods = {
  productType: '',
  fireRating: '',
  antiTheftLevel: '',
  specifications: '',
  unit: '樘',
  quantity: '',
  unitPrice: '',
};

/** Doors for a buyer who purchases centrally, with a private person as the customer. */
export class ProductSaleCollective extends ContractForm<Sale> {
  protected override calls = commonCalls;
  override bodySource = companiesAs('partyA');

  /**
   * The rows come from a function because projectRows reads this.form, which isn't set yet while
   * this call is being evaluated.
   */
  override form = this.contract(
    {
      ...noProject,
      ...noParties,
      projectAddress: '',
      formList: [line],
      includeTaxes: '',
      includeHardware: '',
      deliveryLocation: '',
      transportWay: '',
      specialInstructions: '',
      projectReportId: '',
      projectReportName: '',
      projectReportNum: '',
      projectReportAddress: '',
    },
    () => {
      // The signing place is taken out by itself to give it its own message for when it is
      // missing.
      const [supplier, place] = ourBodyRows(this, 'partyA', { title: '供方' });
      return [
        ...projectRows(this),
        supplier,
        { ...place, missing: '请输入签署地点' },
        { kind: 'text', title: '需方', field: 'partyB', missing: '请选择需方' },
        ...thirdPartyRows,
        { kind: 'text', title: '工程名称', field: 'projectName' },
        { kind: 'text', title: '工程地址', field: 'projectAddress' },
        ...goodsRows(this, {
          field: 'formList',
          line,
          title: '产品信息及价格',
          rows: () => [
            { kind: 'text', title: '防火等级', field: 'fireRating' },
            { kind: 'text', title: '防盗等级', field: 'antiTheftLevel' },
            { kind: 'text', title: '规格', field: 'specifications' },
          ],
          amounts: listAmounts,
        }),
        {
          kind: 'choice',
          title: '合同单价是否包含税金',
          field: 'includeTaxes',
          options: yesNo,
          chips: true,
        },
        accessoryRow(this, 'includeHardware', '单价包含的五金'),
        { kind: 'text', title: '供方交货地点', field: 'deliveryLocation' },
        {
          kind: 'choice',
          title: '运输方式',
          field: 'transportWay',
          options: transportModes,
          missing: '请输选择运输方式',
        },
        specialInstructions,
      ];
    },
  );

  protected override submit = this.sendsContract(this.form, {
    // The form has no customer field, so the name is copied from partyC at the moment of sending:
    // 沈立新 as 丙方 goes out as customerName too.
    body: (sale) => ({ ...sale, customerName: sale.partyC }),
  });
}
