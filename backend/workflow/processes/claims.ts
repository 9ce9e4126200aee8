/*
 * Defines the process by which staff claim money that has come in. `funds` is a fixed list, and
 * whether a fund is free is not stored with it but worked out from the claims in force. That check
 * is used twice: the lookup leaves claimed funds out, and `refuses` turns down a form that names
 * one. When a claim names a fund, `figuresOf` supplies payer, date, amount and account from the
 * fund.
 */
import type { Call } from '../../call.ts';
import { pageOf } from '../../service.ts';
import { block, field, options, required } from '../fields.ts';
import type { Filled, Process } from '../Process.ts';
import { samplesAlong, straightWay } from '../straightWay.ts';
import { accounts, customers, dayOf, kindField, paymentTypes, wrongTransfer, yesNo } from './transfer.ts';

const path = 'api/fileTransferNew';

const natures = options('公司户资金', '门店收款', '现金');
/**
 * Taken by position, so company money must remain the first of the natures.
 */
const companyFund = natures[0]!;

/** What came into the company's accounts, to be claimed by who it is for. */
const funds = Array.from({ length: 45 }, (_, index) => {
  // Both follow from the index, so the list is the same on every start. Index 2 gives the serial
  // GH202612003 and 18600 + 2 * 730 = 20060.
  const [payer, amount] = [customers[index % 4]!, 18600 + index * 730];
  const serial = `GH2026${String(12001 + index)}`;
  return { id: serial, text: `${serial} ${payer} ${amount}元`, payer, amount, date: dayOf(index) };
});

const dictionaries: Record<string, unknown> = {
  wfPaymentType: paymentTypes,
  extraChangeReason: options('认领主体错误', '金额错误', '项目错误'),
};

const fieldsAt = (base: string) => {
  const lookups = `${base}/${path}`;
  // Two fields share this address. The lookup tells them apart by `showColumn`, so each needs an
  // entry under its own column in `dictionaries`; a column without one gets an empty list.
  const dictionary = { fieldExternalValue: `${base}/api/common/businessDict` };
  // Spread into the fields of a change, which an ordinary claim leaves empty. `refuses` reads one
  // of them, `extraIsChangeApply`, to tell a change from a first claim.
  const unseen = { showOrHide: 1 };
  return [
    kindField(61, '现金'),
    ...block('资金信息', [
      field('资金性质', 'wfFundNature', 'radio', { fieldOptionalValue: natures, ...required }),
      field('资金流水号', 'wfFundSerialNumber', 'select', { fieldExternalValue: `${lookups}/funds` }),
      field('付款单位', 'wfPayer', 'text', required),
      field('打款日期', 'wfPayDate', 'date', required),
      field('收款金额', 'wfCollectionAmount', 'float', required),
      field('收款账户', 'wfCollectionAccount', 'select', {
        fieldExternalValue: `${lookups}/accounts`,
        ...required,
      }),
    ]),
    ...block('业务信息', [
      field('款项类型', 'wfPaymentType', 'radio', dictionary),
      field('是否已开票', 'wfIsInvoiceAlready', 'radio', { fieldOptionalValue: yesNo }),
      field('项目序号', 'wfProjectNo', 'select', { fieldExternalValue: `${base}/api/fileTransfer/projects` }),
      field('项目名称', 'wfProjectName', 'text'),
      field('备注', 'wfRemark', 'text'),
    ]),
    ...block('变更', [
      field('原单号', 'extraOriginalBillNo', 'text', unseen),
      field('是否变更', 'extraIsChangeApply', 'text', unseen),
      field('变更原因', 'extraChangeReason', 'select', { ...unseen, ...dictionary }),
    ]),
  ];
};

/**
 * The field is null when the money is not from a company account, and may be absent; both give
 * undefined.
 */
const serialOf = ({ wfFundSerialNumber }: Filled) => (wfFundSerialNumber as { id?: string } | null)?.id;

/**
 * A claim without a serial never counts as claimed. Without the `Boolean` test, two cash claims
 * would both have undefined as serial and the second would be taken for a repeat.
 */
const isClaimed = (serial: string | undefined, claims: Filled[]) =>
  Boolean(serial) && claims.some((form) => serialOf(form) === serial);

/** A company payment brings its own figures. */
function figuresOf(form: Filled) {
  // With no serial, or one that is not in the list, this returns undefined and so supplies no
  // figures. The account set below is one of the first three, which the lookup offers for every
  // nature but 现金.
  const fund = funds.find(({ id }) => id === serialOf(form));
  return (
    fund && {
      wfPayer: fund.payer,
      wfPayDate: fund.date,
      wfCollectionAmount: fund.amount,
      wfCollectionAccount: accounts[0],
    }
  );
}

function formOf(index: number): Filled {
  // Every third sample, from index 0, names a fund and so takes it out of the lookup if the claim
  // is in force. Indexes 4, 9 and 14 are changes as well, and 9 is both. The `!` below holds
  // because there are 16 samples and 45 funds.
  const isCompanyFund = index % 3 === 0;
  const fund = funds[index]!;
  return {
    transType: { id: 61, text: '现金' },
    wfFundNature: isCompanyFund ? companyFund : natures[1],
    wfFundSerialNumber: isCompanyFund ? { id: fund.id, text: fund.text } : null,
    wfPayer: customers[index % 4],
    wfPayDate: dayOf(index),
    wfCollectionAmount: 3600 + index * 310,
    wfCollectionAccount: accounts[2],
    wfRemark: '门款',
    ...(index % 5 === 4 && {
      extraOriginalBillNo: `RL2026121200${index}`,
      extraIsChangeApply: '1',
      extraChangeReason: { id: '2', text: '金额错误' },
    }),
  };
}

/** Payments and who claims them. A claim that was passed can be changed by a new one. */
export const claims: Process = {
  templateId: 61,
  code: 'RL',
  listPath: `${path}/pageListApp`,
  completes: figuresOf,
  design(base, world) {
    const steps = straightWay(world, 61, [{ nodeName: '财务审核' }]);
    const samples = samplesAlong(world, steps, { count: 16, formOf: (_, index) => formOf(index) });
    return { fields: fieldsAt(base), steps, samples };
  },
  // Only a change names a payment that somebody claims already.
  refuses: (form, others) =>
    !form.extraIsChangeApply && isClaimed(serialOf(form), others) && '该款项已被认领',
  // Who decides on one says where that comes from.
  wrong: (call, body) => !body.subformData && wrongTransfer(call, body),
  answers: (_, inForce) => ({
    [`${path}/funds`]: (call: Call) => {
      // Asked anew on each call, so a fund disappears from the list as soon as a claim on it is in
      // force and comes back when none is.
      const others = inForce();
      return pageOf(
        funds.filter(({ id, text }) => text.includes(call.value('searchKey')) && !isClaimed(id, others)),
        call,
      );
    },
    // Each nature has accounts of its own.
    [`${path}/accounts`]: ({ value }: Call) =>
      value('accountNature') === '现金' ? accounts.slice(3) : accounts.slice(0, 3),
    'api/common/businessDict': ({ value }: Call) => ({ list: dictionaries[value('showColumn')] ?? [] }),
  }),
};
