import { areasOf, pathsOf } from './areas';

test.each([
  [
    'a province for all below it, whatever was chosen first',
    ['浙江省-金华市', '浙江省-金华市-永康市', '浙江省'],
    [{ province: '浙江省', city: '', area: '' }],
  ],
  [
    'whole cities before a district of a third one',
    ['浙江省-宁波市-鄞州区', '浙江省-金华市', '浙江省-金华市-永康市', '广东省-中山市'],
    [
      { province: '浙江省', city: '金华市', area: '' },
      { province: '广东省', city: '中山市', area: '' },
      { province: '浙江省', city: '宁波市', area: '鄞州区' },
    ],
  ],
])('what is chosen becomes %s', (_, paths, areas) => {
  expect(areasOf(paths)).toEqual(areas);
  expect(areasOf(pathsOf(areas))).toEqual(areas);
});
