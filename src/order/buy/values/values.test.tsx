import { waitFor } from '@testing-library/react';
import { see, seeNot, startApp, tap, tapLabel, type } from '../../../../tests/app';
import { requests } from '../../../../tests/backend';
import { orderUrls } from '../../../../tests/orderSystem';

const address = async (name: string, classID: number) =>
  `${(await orderUrls('u2'))[name]}/appver/v1/configMode/1/doorType/M7?classID=${classID}`;

/** The texts that first pages were asked for with. */
const searches = () =>
  requests
    .map(({ url }) => new URL(url).searchParams)
    .filter((query) => query.has('classID') && query.get('page') === '1')
    .map((query) => query.get('searchString'));

test('a pattern is searched and chosen from the pictures', async () => {
  const callback = jest.fn();
  const picUrl = await address('product_getConfigAttri', 182);
  const selData = { attri_name: '云境' };
  await startApp({ as: 'u2', at: 'huaseDetail', params: { picUrl, title: '花色', selData, callback } });
  await see('花色(长按查看大图)');
  const isChosen = async (name: string) => Boolean((await see(name)).closest('[aria-selected="true"]'));
  expect([await isChosen('云境'), await isChosen('福满堂')]).toEqual([true, false]);
  await type('请输入花色名称', '雕花&1');
  await tapLabel('搜索');
  await see('暂无数据');
  await type('请输入花色名称', '');
  await tap('福满堂');
  await seeNot('花色(长按查看大图)');
  expect(searches()).toEqual(['', '雕花&1', '']);
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ attri_name: '福满堂' }), 2);
});

test.each([
  [
    'one value by a tap',
    0,
    { attri_name: '猫眼' },
    async () => {},
    expect.objectContaining({ attri_name: '门铃' }),
  ],
  [
    'several with what was picked before',
    1,
    [{ attri_name: '旧配件', inValid: true }, { attri_name: '猫眼' }],
    () => tap('确认'),
    [
      { attri_name: '旧配件', inValid: true },
      { attri_name: '猫眼' },
      expect.objectContaining({ attri_name: '门铃' }),
    ],
  ],
])('an attribute gives back %s', async (_, multil_check, selData, finish, choice) => {
  const callback = jest.fn();
  const data = { class_id: '187', class_name: '配件', order_column_name: 'peijian', multil_check, selData };
  const url = await address('product_getConfigAttri', 187);
  await startApp({ as: 'u2', at: 'moreProperty', params: { data, url, searchText: '门', callback } });
  await see('闭门器');
  expect(searches()).toEqual(['门']);
  await tap('门铃');
  await finish();
  await waitFor(() => expect(callback).toHaveBeenCalledWith(choice));
  await seeNot('闭门器');
});
