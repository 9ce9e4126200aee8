import { pending, success } from '@/base/outcome';
import { refuse } from '../../../backend/service';
import { backend, requests } from '../../../tests/backend';
import { orderUrls } from '../../../tests/orderSystem';
import { SpecialOrderConfig } from './SpecialOrderConfig';

test('all values come at once, and a pick asks for no others', async () => {
  const said: string[] = [];
  const config = new SpecialOrderConfig(
    {
      configMode: 2,
      doorType: 'M9',
      baseText: '永康基地',
      params: { urls: await orderUrls('u2'), defaultData: { guige: '2050*1', kaixiang: '右内开' } },
    },
    {
      tell: (text) => void said.push(text),
      tip: async () => {},
      ask: async () => true,
      getPrcie: () => pending(async () => success({ price: 900 })),
    },
  );
  const values = () =>
    requests.flatMap(({ url }) => decodeURIComponent(url).split('product_queryConfigAttri')[1] ?? []);

  await config.getLeftData();
  await config.chooseItem(config.find('menshan')!.data[1], config.find('menshan')!);
  expect(values()).toEqual([
    '/page/1/pageSize/20/token/order-u2.1/configMode/2/base/永康基地/doorType/M9?classID=271',
  ]);
  expect(await config.getSettledPrice()).toMatchObject({ data: 900 });
  expect(config.getSelData()).toMatchObject({ menshan: '子母门', guige: '2050*1', kaixiang: '右内开' });

  backend.faults.answer('product_queryConfigAttri', refuse('服务器繁忙'));
  await config.chooseItem(undefined, config.find('suoju')!);
  expect(said).toEqual(['服务器繁忙']);
  expect(config.checkConfirm()).toBe(false);
  await config.chooseItem(undefined, config.find('suoju')!);
  expect(config.checkConfirm()).toBe(true);

  await config.searchFromServer('人脸', config.find('suoju')!);
  expect(config.getSelData().suoju).toBe('人脸识别锁');
});
