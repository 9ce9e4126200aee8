/** Told of whatever is missing in the forms of a customer. */
export const missing = '请将资料补充完整!';
