import { render } from '@testing-library/react';
import { AreaPriceTable } from './AreaPriceTable';

const header = [
  { headerName: '浙江', field: 'zj' },
  { headerName: '江苏', field: 'js' },
];
const heading = '区域调拨价区域调拨价';

test.each([
  ['pairs', { data: [{ region: '浙江', price: 610 }] }, `本月基地总库区域调拨价${heading}浙江610`],
  ['a row with its columns', { header, rowData: { zj: 610 }, hideTitle: true }, `${heading}浙江610江苏`],
  ['no prices', { data: [], title: '' }, heading],
  ['columns without a row', { header }, ''],
  ['nothing', {}, ''],
])('the prices of %s', (_, props, text) =>
  expect(render(<AreaPriceTable {...props} />).container.textContent).toBe(text),
);
