/** Under which names the amounts of a `formList` are sent. */
export const listAmounts = { line: 'sumOfMoney', total: 'totalAmount', capital: 'amountCapital' };
