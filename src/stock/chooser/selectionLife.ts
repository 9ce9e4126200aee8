import { isDataValid } from '@/base/isDataValid';
import type { StockTypeSelection } from '../types';
import { isScrapping, withCounterpart } from './selectionRules';

/** What becomes of a selection when it is confirmed, when goods were booked under it, and when it serves others. */

function without(selection: StockTypeSelection, ...fields: (string[] | false)[]): StockTypeSelection {
  const held = fields.flatMap((some) => some || []).filter((field) => isDataValid(selection[field]));
  return { ...selection, ...Object.fromEntries(held.map((field) => [field, ''])) };
}

/** The selection without what belongs to rows that are hidden or empty by now: nobody sees it, and nobody would miss it. */
export function settled(selection: StockTypeSelection) {
  const { customer_name, customer_type, oper_type, vehicle, planNumber } = selection;
  return without(
    selection,
    !isDataValid(customer_name) && ['customer_id', 'customer_type', 'customer_tel', 'dept_id'],
    String(customer_type) === '3' && ['dept_id'],
    !isScrapping(oper_type) && ['handle_income'],
    !isDataValid(vehicle) && ['driver', 'car_number'],
    !isDataValid(planNumber) && ['urgency'],
  );
}

/** The selection for goods that follow others of the same booking: what was owed or came in is booked with the first. */
export const withoutAmounts = (selection: StockTypeSelection) =>
  without(selection, ['owe_fee', 'handle_income']);

/**
 * The selection for the next booking. A vehicle that was entered for its trip is done with it. Where the goods were `sent`
 * under an earlier selection, what is another one by now was chosen for the next goods, and stays.
 */
export function booked(selection: StockTypeSelection, sent = selection): StockTypeSelection {
  const isAsSent = (...fields: string[]) =>
    fields.every((field) => (selection[field] || '') === (sent[field] || ''));
  const { car_number_add } = selection;
  const isTripOver =
    isDataValid(car_number_add) && car_number_add !== '否' && isAsSent('vehicle', 'car_number');
  return {
    ...without(selection, isAsSent('owe_fee') && ['owe_fee'], isAsSent('handle_income') && ['handle_income']),
    ...(isTripOver && { car_number_add: '否', vehicle: '', car_number: '', driver: '' }),
  };
}

/** The last choice for other goods. They may know whom they are for, and who handles them. */
export function forOthers(last: StockTypeSelection, known: StockTypeSelection): StockTypeSelection {
  const { customer_name, customer_id, ...others } = known;
  const named =
    customer_name === undefined
      ? last
      : withCounterpart(last, { customer_name, customer_id, customer_type: 1 });
  const { planNumber, incomeExpendCustomer } = named;
  // A plan says itself whom its goods are for in the end.
  return { ...named, ...others, ...(isDataValid(planNumber) && { incomeExpendCustomer }) };
}

/** Lays over a confirmed selection what its opener knows of the same plan, or of goods without one. */
export function asOpened(selection: StockTypeSelection, opener: StockTypeSelection = {}): StockTypeSelection {
  if ((selection.planNumber || '') !== (opener.planNumber || '')) return selection;
  const { urgency = selection.urgency } = opener;
  const incomeExpendCustomer = selection.incomeExpendCustomer || opener.incomeExpendCustomer;
  return { ...selection, urgency, incomeExpendCustomer };
}
