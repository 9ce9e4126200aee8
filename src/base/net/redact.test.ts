import { redact } from './redact';

const secret = 's3cret';
const inJson = (value: unknown) => JSON.stringify(value);

test.each([
  ['a path', `https://a.cn/order/token/${secret}/page/1`, 'https://a.cn/order/token/***/page/1'],
  [
    'a path behind an address that is named like one',
    `https://a.cn/getOrderToken/token/${secret}`,
    'https://a.cn/getOrderToken/token/***',
  ],
  ['a query', `https://a.cn/x?access_token=${secret}/+==&page=1`, 'https://a.cn/x?access_token=***&page=1'],
  [
    'an address inside an address',
    `https://a.cn/x?url=${encodeURIComponent(`https://b.cn/?token=${secret}&id=1`)}&page=1`,
    'https://a.cn/x?url=https%3A%2F%2Fb.cn%2F%3Ftoken%3D***&page=1',
  ],
  [
    'a posted record, with all signs that a password may hold',
    inJson({ data: { phone: '138', newpwd: `"/&\\ ${secret}`, yzm: 8888 }, page: 1 }),
    '{"data":{"phone":"138","newpwd":"***","yzm":"***"},"page":1}',
  ],
  [
    'JSON inside JSON',
    inJson({ form: inJson({ password: `a"${secret}`, id: 1 }) }),
    inJson({ form: inJson({ password: '***', id: 1 }) }),
  ],
  [
    'a reply behind a warning of the server',
    `<b>Warning</b>{"data":{"token":"${secret}","uid":"5"}}`,
    '<b>Warning</b>{"data":{"token":"***","uid":"5"}}',
  ],
  ['a text that was cut off', `{"pwd":"${secret}`, '{"pwd":"***"'],
  ['the Base64 of a user-centre call', inJson({ data: btoa(inJson({ pwd: secret })) }), '{"data":"***"}'],
  [
    'an identity card, in JSON and in an address',
    `{"idCardNo":"33072219900307123x"} https://a.cn/x?q=%22330722199003071238%22&cardNo=330722199003071238`,
    '{"idCardNo":"***"} https://a.cn/x?q=%22***%22&cardNo=***',
  ],
  ['the code of a WeChat login', inJson({ code: `${secret}0a1b2c3d4e5f6g7h8i9j` }), '{"code":"***"}'],
])('blanks the secret in %s', (_, text, expected) => expect(redact(text)).toBe(expected));

test('leaves what helps to find a failure', () => {
  const text = inJson({
    code: '-2',
    barcode: '123456789012345678901234',
    door: '330722199013071238',
    tokenInfo: { name: '周敏' },
  });
  expect(redact(text)).toBe(text);
});

test('takes no time for a posted picture', () => {
  const start = Date.now();
  redact(inJson({ image: 'a'.repeat(1_000_000) }));
  expect(Date.now() - start).toBeLessThan(1000);
});
