import Big from 'big.js';
import { isNumber } from './checks';

const capitals = '零壹贰叁肆伍陆柒捌玖';
const places = ['', '拾', '佰', '仟'];

/** Up to four digits. Zeros are written only in front of a last digit that stands alone: 1001, but not 1010. */
function writeGroup(group: string) {
  const written = [...group].map((digit, i) =>
    digit === '0' ? '' : capitals[Number(digit)] + places[group.length - 1 - i]!,
  );
  if (/\d0[1-9]$/.test(group)) written.splice(-1, 0, '零');
  return written.join('');
}

function writeWhole(whole: string) {
  const groups = whole.match(/\d{1,4}(?=(\d{4})*$)/g) ?? [];
  return groups
    .map((group, i) => {
      const place = groups.length - 1 - i;
      const unit = place % 2 ? (Number(group) ? '万' : '') : place ? '亿' : '';
      return writeGroup(group) + unit;
    })
    .join('');
}

/** An amount in capital numerals, as contracts write it. The digits behind the point are those of the text given. */
export function convertToBigNumber(number: number | string | null | undefined, asMoney = false): string {
  if (!isNumber(number)) return '';
  if (Number(number) === 0) return asMoney ? '零元整' : '零';
  const text = typeof number === 'number' ? new Big(number).toFixed() : number!;
  const [whole = '', fraction] = text.replace('-', '').split('.');
  const written =
    (text.startsWith('-') ? '负' : '') +
    (writeWhole(whole.replace(/^0+/, '')) || '零') +
    (fraction ? `点${fraction.replace(/\d/g, (digit) => capitals[Number(digit)]!)}` : '');
  if (!asMoney) return written;
  if (written.endsWith('点零零')) return `${written.slice(0, -3)}元整`;
  return written + (fraction ? '元' : '元整');
}

const numerals = '零一二三四五六七八九';

/** A whole number below 100, for headings. */
export function NumberToChinese(number: number | string) {
  const [tens, ones] = [Math.floor(Number(number) / 10), Number(number) % 10];
  if (!tens) return numerals[ones]!;
  return (tens > 1 ? numerals[tens] : '') + '十' + (ones ? numerals[ones] : '');
}
