/*
 * Builds the form rows that ask how a contract deals with taxes, and the empty values such a form
 * starts with. Each call works the rows out anew from the current values: the business relation
 * decides which questions are shown, and an answer can open a further question or a complaint.
 * When an earlier answer changes, its row's follows empties the later ones, so that no answer to a
 * hidden question stays behind. A complaint is a text under wrong; false there stands for no
 * complaint.
 */
import type { Row } from '@/ui/form/rows';
import { yesNo } from '../options';
import { Notice } from './Notice';

const relations = ['两方业务', '三方业务'];
/**
 * Taken by position: the order in relations decides which text means two parties and which three.
 */
const [twoParty, threeParty] = relations;

const chips = { kind: 'choice', chips: true } as const;
const relation = { ...chips, title: '业务关系', field: 'businessRelation', options: relations } as const;

const notCollected = '请落实税金收取事项，【未收取不可提交】合同需求！';

/** Whose prices have to include the taxes. */
export interface TaxedFields {
  isIncludeTaxes?: string;
}

export const taxedPriceRow = ({ isIncludeTaxes }: TaxedFields, shown = true): Row<TaxedFields> => ({
  ...chips,
  title: '合同单价是否包含税金',
  field: 'isIncludeTaxes',
  options: yesNo,
  shown,
  missing: '请选择单价是否包含税金',
  wrong: isIncludeTaxes !== '是' && '无法提交合同，请核实 单价是否包含税金',
});

export interface TaxFields extends TaxedFields {
  businessRelation: string;
  isCollectTaxes?: string;
}

export const noTaxes = { businessRelation: '', isIncludeTaxes: '', isCollectTaxes: '' };

/**
 * The business relation and, between two parties, the taxes: the price includes them, or they are collected. Where they
 * may stay open, nobody checks them.
 */
export const taxRows = (
  { businessRelation, isIncludeTaxes, isCollectTaxes }: TaxFields,
  required = true,
): Row<TaxFields>[] => {
  const isTwoParty = businessRelation === twoParty;
  const isApart = isTwoParty && isIncludeTaxes === '否';
  // Two parties, price without taxes ("否"), taxes not collected ("否"): isDue is true, so the row
  // complains and the notice appears below it. With required = false the same answers give false,
  // and neither shows.
  const isDue = required && isApart && isCollectTaxes === '否';
  return [
    {
      ...relation,
      required,
      follows: () => ({ isIncludeTaxes: '', isCollectTaxes: '' }),
    },
    {
      ...chips,
      title: '合同单价是否包含税金',
      field: 'isIncludeTaxes',
      options: yesNo,
      required,
      shown: isTwoParty,
      // Whether taxes are collected is only asked after "否" here, so a new answer drops the old
      // one.
      follows: () => ({ isCollectTaxes: '' }),
    },
    {
      ...chips,
      title: '税金是否收取',
      field: 'isCollectTaxes',
      options: yesNo,
      required,
      shown: isApart,
      missing: notCollected,
      wrong: isDue && notCollected,
    },
    { kind: 'own', shown: isDue, render: () => <Notice text={notCollected} /> },
  ];
};

export interface PersonTaxFields extends TaxedFields {
  businessRelation: string;
  isRequireInvoicing?: string;
  thirdPartyName?: string;
}

export const noPersonTaxes = { ...noTaxes, isRequireInvoicing: '', thirdPartyName: '' };

/** The same for a private person: he gets no invoice, or a third party buys at a price with taxes. */
export const personTaxRows = (values: PersonTaxFields): Row<PersonTaxFields>[] => [
  {
    ...relation,
    // Both branches are emptied, because the third party's name and price belong to one relation
    // and the invoice to the other.
    follows: () => ({ isIncludeTaxes: '', isRequireInvoicing: '', thirdPartyName: '' }),
  },
  taxedPriceRow(values, values.businessRelation === threeParty),
  {
    kind: 'text',
    title: '第三方单位名称',
    field: 'thirdPartyName',
    shown: values.businessRelation === threeParty,
  },
  {
    ...chips,
    title: '本业务是否需要开具发票',
    field: 'isRequireInvoicing',
    options: yesNo,
    shown: values.businessRelation === twoParty,
    wrong: values.isRequireInvoicing !== '否' && '合同范本选择有误\n请重新选择 本业务是否需要开具发票 选项',
  },
];
