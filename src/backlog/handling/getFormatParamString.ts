import { isDataValid } from '@/base/isDataValid';
import type { BacklogProduct } from './handling';

const nothing = '暂无信息';

/** Attributes of a product in one line, without gaps for those that it lacks. The thicknesses of its panels are factors. */
export function getFormatParamString(
  product: BacklogProduct | null | undefined,
  first: keyof BacklogProduct,
  keys: (keyof BacklogProduct)[],
) {
  if (!product || !Object.keys(product).length) return nothing;
  const textOf = (key: keyof BacklogProduct) => (isDataValid(product[key]) ? String(product[key]) : '');
  let line = textOf(first);
  for (const key of keys) {
    const isFactor = key === 'qianbanhou' || key === 'houbanhou';
    if (!isFactor && !textOf(key)) continue;
    line += (line && (isFactor ? '*' : '—')) + textOf(key);
  }
  return line || (first === 'menkuang' ? textOf('qita') || nothing : '');
}
