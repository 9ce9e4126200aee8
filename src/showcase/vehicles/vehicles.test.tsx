import { cleanup, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pickPhotos } from '../../../tests/album';
import { press, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { urls } from '../waybills/urls';
import type { Vehicle } from './vehicle';

jest.mock('expo-image-picker');

const vehicle: Vehicle = {
  plate: '浙G12345',
  model: '平板车',
  load: '5',
  size: '4.2米',
  own: true,
  bought: '2027-01-01',
  owner: { approver_name: '周敏' },
  driver: { name: '王师傅1', phone: '13900001000' },
  province: '浙江省',
  city: '金华市',
  county: '永康市',
  towns: ['永康市'],
  trips: [{ from: '2027-03-01 08:00:00', doors: '12' }],
  photos: ['http://localhost/door.jpg'],
};

const open = (changes?: Partial<Vehicle>, isDetail = false) =>
  startApp({
    as: 'u1',
    at: 'vehicleForm',
    params: { urls, vehicle: changes && { ...vehicle, ...changes }, isDetail },
  });

const submit = () => press('提交');

test('a vehicle is filled in from top to bottom, and sent without what is hidden', async () => {
  await open();
  await submit();
  await see('请输入车牌号');
  await type('请输入车牌号', ' 浙G1234 ');
  // The first model counts until another one is chosen.
  await tap('平板车');
  await type('请输入载重', '5.');
  await tap('车厢');
  await tap('6.8米');
  await type('请输入或选择车厢', '7.6米');
  await tapLabel('自有车辆');
  await see('租用期限');

  await tap('驾驶员');
  await see('请先选择负责人');
  await tap('负责人');
  await tap('周敏');
  await tap('驾驶员');
  await type('搜索驾驶员', '师傅27');
  await tapLabel('搜索');
  await tap('刘师傅27');
  await see('13900001026');

  await tap('停放地区');
  for (const region of ['浙江省', '金华市', '永康市']) await tap(region);
  await tap('配送区域');
  for (const town of ['义乌市', '武义县']) await tap(town);
  await pressBack();
  await see('义乌市、武义县');

  await submit();
  await see('请选择租用期限');
  for (const end of ['开始日期', '截止日期']) {
    await tapLabel(end);
    await tap('确定');
  }
  await tap('发车时间');
  await tap('确定');
  await submit();
  await see('请输入班次1的门数');
  await type('请输入门数', '0');
  await pickPhotos('1.jpg');
  await submit();
  await see('车牌号格式不正确');
  await type('请输入车牌号', ' 浙G12345 ');
  await submit();
  await see('门数不能小于1');
  await type('请输入门数', '12');
  await submit();
  await see('提交成功');

  const [{ data }] = await bodiesTo('/saveVehicle');
  const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
  expect(data).toEqual({
    plate: '浙G12345',
    model: '平板车',
    load: '5',
    size: '7.6米',
    own: false,
    hiredFrom: day,
    hiredUntil: day,
    owner: { approver_name: '周敏' },
    driver: { name: '刘师傅27', phone: '13900001026' },
    province: '浙江省',
    city: '金华市',
    county: '永康市',
    towns: ['义乌市', '武义县'],
    trips: [{ from: expect.stringMatching(/ \d\d:\d\d:\d\d$/), doors: '12' }],
    photos: [expect.stringMatching(/^http.*fileId=/)],
  });
});

test('a refused form keeps everything, and sends only those photos again that did not arrive', async () => {
  await open({});
  await pickPhotos('1.jpg', '2.jpg');
  await type('请输入载重', '7.5');
  backend.faults.answer('/file/upload', refuse('文件过大'));
  await submit();
  await see('文件过大');
  expect(callsTo('/saveVehicle')).toEqual([]);
  backend.faults.answer('/saveVehicle', refuse('服务器繁忙'));
  await submit();
  await see('服务器繁忙');
  expect(screen.getByDisplayValue('7.5')).toBeTruthy();
  await submit();
  await see('提交成功');
  expect(callsTo('/file/upload')).toHaveLength(3);
  const { photos, load, model } = (await bodiesTo('/saveVehicle')).at(-1).data;
  expect([load, photos[0], new Set(photos).size]).toEqual(['7.5', vehicle.photos[0], 3]);
  // What was stored, and not the first one.
  expect(model).toBe('平板车');
});

test('lines come and go, each with its own values', async () => {
  await open({});
  await tapLabel('添加');
  await tapLabel('添加');
  await see('班次3');
  await type('请输入门数', '3');
  await tapLabel('删除', 0);
  await seeNot('班次3');
  expect(screen.getAllByPlaceholderText<HTMLInputElement>('请输入门数').map(({ value }) => value)).toEqual([
    '12',
    '3',
  ]);
  await submit();
  await see('请选择发车时间');
});

test('a form to look at shows the same rows, and nothing can be changed', async () => {
  await open({ own: false, hiredFrom: '2027-01-01', hiredUntil: '2027-12-31', remark: '每周一保养' }, true);
  for (const text of ['5吨', '2027-01-01 至 2027-12-31', '浙江省-金华市-永康市', '王师傅1', '每周一保养']) {
    await see(text);
  }
  expect(screen.queryByText('购买日期')).toBeNull();
  expect(document.querySelectorAll('input, textarea, [role=radio], [role=switch]')).toHaveLength(0);
  for (const label of ['添加', '删除', '添加图片']) expect(screen.queryByLabelText(label)).toBeNull();
  await tap('修改');
  await type('请输入载重', '6');
  await submit();
  expect((await bodiesTo('/saveVehicle'))[0].data.load).toBe('6');
});

test('a tree that failed to load comes with the next tap', async () => {
  backend.faults.answer('/depts', refuse('服务器繁忙'));
  await open({ dept: '3' });
  await see('加载失败，点击重试');
  await tap('所属部门');
  await see('杭州经营部');
  await tap('生产基地');
  await submit();
  expect((await bodiesTo('/saveVehicle'))[0].data.dept).toBe('4');
});

test('a draft comes back to the user who left it, and not to the next one', async () => {
  const begin = (as: string) => startApp({ as, at: 'vehicleForm', params: { urls, keepsDraft: true } });
  await begin('u1');
  await type('请输入载重', '9');
  // Nothing is lost, so nobody is asked.
  await pressBack();
  await waitFor(() => expect(screen.queryByPlaceholderText('请输入载重')).toBeNull());
  cleanup();
  await begin('u2');
  await type('请输入载重', '2');
  cleanup();
  await begin('u1');
  await waitFor(() => expect(screen.getByDisplayValue('9')).toBeTruthy());
});
