import { isDataValid } from '../isDataValid';
import { tell } from '../tell';
import { underlineToHump } from './keyCase';

/** Shows what is missing in the settlement price of an order line and answers true; a complete one answers nothing. */
export function validateSeltmentPrice(
  priceRecord: object,
  componentMustBePositive = false,
): true | undefined {
  const price = underlineToHump<Record<string, unknown>>(priceRecord);
  const bySquare = price.priceMethod === '按平计价';
  const required: [field: string, problem: string, asked?: boolean][] = [
    ['priceMethod', '请选择计价方式'],
    ['squarePrice', '请输入平方单价', bySquare],
    ['accessoryPrice', '请输入增配加价', bySquare],
    ['salesPrice', '成品销售价必填'],
    ['componentPrice', componentMustBePositive ? '请输入有效的组件销售价' : '组件销售价必填'],
    ['isIncludeTax', '销售单价是否含税？'],
    ['isFreight', '销售单价是否含运费/居间/安装？'],
    ['isAccessories', '销售单价是否含配件?'],
  ];
  const isMissing = (field: string) =>
    field === 'componentPrice' && componentMustBePositive
      ? !(Number(price[field]) > 0)
      : !isDataValid(price[field]);
  const problem = required.find(([field, , asked = true]) => asked && isMissing(field))?.[1];
  if (!problem) return undefined;
  tell(problem);
  return true;
}
