import { setStorage } from '@/base/storage/store';
import { pageAddress, type WebPageParams } from './pageAddress';

const own = 'http://localhost/demo/h5/list';
const foreign = 'http://localhost.example.com/list';

const queryOf = async (params: WebPageParams) => {
  const { utdid, ...query } = Object.fromEntries(new URL(await pageAddress(params)).searchParams);
  return query;
};

test.each<[string, WebPageParams, object]>([
  ['gets the login', { url: own }, { token: 'main' }],
  ['gets the token of its backend instead', { url: own, token: 'project' }, { token: 'project' }],
  [
    'gets what the opener adds',
    { url: own, urlOtherParam: { top: 5, id: '门 1' } },
    { token: 'main', top: '5', id: '门 1' },
  ],
  ['of another host gets no token at all', { url: foreign, token: 'a', urlOtherParam: { token: 'b' } }, {}],
  ['that only looks like the maker’s gets none either', { url: 'http://localhost@example.com/' }, {}],
])('a page %s', async (_, params, expected) => {
  await setStorage('token', 'main');
  expect(await queryOf(params)).toEqual({ from: 'app', top: '0', ...expected });
});

test('a guest has no token to give, and an empty page no address', async () => {
  await setStorage('token', 'guest');
  expect(await queryOf({ url: own })).toEqual({ from: 'app', top: '0' });
  expect(await pageAddress({ url: '' })).toBe('');
});
