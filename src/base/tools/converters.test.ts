import { Tools } from '@/ui/Tools';

test.each([
  [101, '壹佰零壹'],
  [1001, '壹仟零壹'],
  [1010, '壹仟壹拾'],
  [10100, '壹万壹佰'],
  [100000, '壹拾万'],
  [100000001, '壹亿零壹'],
  [1000200000000, '壹万零贰亿'],
  ['0012.50', '壹拾贰点伍零'],
  [0.5, '零点伍'],
  [-3, '负叁'],
  ['0.00', '零'],
  ['12元', ''],
])('%p in capitals is %s', (number, text) => expect(Tools.convertToBigNumber(number)).toBe(text));

test.each([
  [0, '零元整'],
  ['12.00', '壹拾贰元整'],
  [12.5, '壹拾贰点伍元'],
  [300, '叁佰元整'],
])('%p as money is %s', (number, text) => expect(Tools.convertToBigNumber(number, true)).toBe(text));

test('small numbers in headings', () => {
  expect([2, 10, 12, 20, 31].map(Tools.NumberToChinese)).toEqual(['二', '十', '十二', '二十', '三十一']);
});

test('keys change at every depth, values and the original stay', () => {
  const record = { price_method: 'a_b', rows: [{ dept_id: 1, product_md5: null }], none: undefined };
  const camel = { priceMethod: 'a_b', rows: [{ deptId: 1, productMd5: null }], none: undefined };
  expect(Tools.underlineToHump(record)).toEqual(camel);
  expect(Tools.humpToUnderline(camel)).toEqual(record);
  expect(Tools.underlineToHump('price_method')).toBe('priceMethod');
  expect(record.rows[0]).toHaveProperty('dept_id');
});

test('a whole address and a bare province name give the same province', () => {
  const addresses = ['广东省佛山市南海区', '广东', '广西壮族自治区', '内蒙古呼和浩特市', '', null];
  expect(addresses.map(Tools.getProvinceByStr)).toEqual([
    ...['广东省', '广东省', '广西壮族自治区', '内蒙古自治区', '', ''],
  ]);
});

test('escaped markup comes back, once', () => {
  expect(Tools.escape2Html('&lt;p title=&quot;a&#039;s&quot;&gt;1 &amp;lt; 2&lt;/p&gt;')).toBe(
    `<p title="a's">1 &lt; 2</p>`,
  );
});

test('a page shows its title as text and its content as markup', () => {
  const page = new DOMParser().parseFromString(
    Tools.setWebHtml('<p>正文</p>', '<b>门</b>', '2024-03-05 14:07:09'),
    'text/html',
  );
  expect(page.querySelector('h1')!.textContent).toBe('<b>门</b>');
  expect(page.querySelector('time')!.textContent).toBe('2024-03-05 14:07');
  expect(page.querySelector('p')!.textContent).toBe('正文');
});
