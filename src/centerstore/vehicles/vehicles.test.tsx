import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import type { Urls } from '@/base/records';
import { getRecord, ownKey } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, scrollToEnd, see, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import type { CarRegistAddParams } from './CenterStorageCarRegistAdd';
import type { VehicleRecord } from './vehicleRecords';

const urlsOf = (service = '/centerstore'): Urls => backend.world.urls(service);

const submit = () => press('提交');

const openRegister = () =>
  startApp({ as: 'u4', at: 'CenterStorageCarRegist', params: { urls: urlsOf(), office_id: '201' } });

/** The first vehicle: the other tabs have their records beside it. */
const tapVehicle = (button: string) => act(async () => void fireEvent.click(screen.getAllByText(button)[0]!));

const openForm = (params: Partial<CarRegistAddParams>) => {
  const urls = urlsOf();
  const pageUrls = { saveUrl: urls.savevehiclemileage };
  return startApp({
    as: 'u4',
    at: 'CenterStorageCarRegistAdd',
    params: { urls, pageLabel: 'carKMs', navTitle: '车辆公里登记', pageUrls, ...params },
  });
};

test('after an edit all that was loaded comes again in one request, and scrolling goes on behind it', async () => {
  await openRegister();
  await screen.findAllByText('浙G60100');
  await scrollToEnd(0);
  await screen.findAllByText('浙G60120');
  await tapVehicle('编辑');
  await submit();
  await see('提交成功');
  await waitFor(async () => expect(await bodiesTo('getvehiclearchive')).toHaveLength(3));
  await scrollToEnd(0);
  await screen.findAllByText('浙G60140');
  const asked = (await bodiesTo('getvehiclearchive')).map(({ page, pageSize }) => [page, pageSize]);
  expect(asked).toEqual([
    [1, 20],
    [2, 20],
    [1, 40],
    [3, 20],
  ]);
});

test('a record is deleted once the user says so, and a later page that is missing is asked for again', async () => {
  await openRegister();
  await screen.findAllByText('浙G60100');
  backend.faults.answer('getvehiclearchive', refuse('服务器繁忙'));
  await scrollToEnd(0);
  await see('加载失败，点击重试');
  expect(screen.queryByText('服务器繁忙')).toBeNull();
  backend.faults.answer('deletevehiclearchive', refuse('车辆正在使用'));
  await tapVehicle('删除');
  await tap('确定');
  await see('操作失败车辆正在使用');
  await tapVehicle('删除');
  await tap('确定');
  await see('操作成功');
  await waitFor(() => expect(screen.getAllByText(/^浙G60/)[0]!.textContent).toBe('浙G60101'));
  expect((await bodiesTo('getvehiclearchive')).at(-1)).toEqual({ page: 1, pageSize: 20, keyword: null });
});

test('another outlet takes the vehicle, the driver and the route along', async () => {
  await openForm({});
  await tap('驾驶员');
  await see('请先选择网点');
  await submit();
  await see('网点不能为空！');
  await tap('网点');
  await tap('宁波办事处');
  await tap('驾驶员');
  await see('请先选择车牌号');
  await tap('车牌号');
  await tap('浙G60101');
  await tap('驾驶员');
  await tap('李建国');
  await tap('配送路线');
  await tap('宁波西部乡镇线');
  expect(callsTo('getdriverlist').at(-1)!.url).toMatch(/deptId=102&licensePlate=%E6%B5%99G60101/);

  await tap('网点');
  await tap('温州办事处');
  for (const gone of ['浙G60101', '李建国', '宁波西部乡镇线']) expect(screen.queryByText(gone)).toBeNull();
  await submit();
  await see('车牌号不能为空！');
  await tap('车牌号');
  await tap('浙G60102');
  await submit();
  await see('车次不能为空！');
});

test('a trip that began at 0 kilometres can be edited, and each of its lines is asked for', async () => {
  const refreshCallback = jest.fn();
  const rowData = {
    id: 'centerTrips1',
    deptId: '101',
    deptName: '杭州办事处',
    lastUpdateDate: '2026-12-31',
    licensePlate: '浙G60100',
    tripNumber: '1',
    vehicleDriver: '王海',
    routeId: 'r1',
    routeName: '城区线',
    departureTime: '2026-12-31 07:30:00',
    arrivalTime: '2026-12-31 17:45:00',
    departureMileage: 0,
    arrivalMileage: '160.5',
    ticketList: [{ parkName: '瓶窑镇', ticketNumber: 2 }],
  } as unknown as VehicleRecord;
  await openForm({ rowData, refreshCallback });
  await tap('添加托运园区');
  await type('输入托运园区/乡镇', '良渚');
  await submit();
  await see('第2项票数不能为空！');
  await type('输入票数', '0');
  await submit();
  await see('提交成功');
  const [{ data }] = await bodiesTo('savevehiclemileage');
  const ticketList = [
    { parkName: '瓶窑镇', ticketNumber: 2 },
    { parkName: '良渚', ticketNumber: '0' },
  ];
  expect(data).toEqual({ ...rowData, ticketList });
  expect(refreshCallback).toHaveBeenCalledWith(expect.objectContaining({ ticketList }));
});

test('the trains of the stock get their new vehicle back, which belongs to no outlet', async () => {
  const { getvehicledropdown } = urlsOf();
  const refreshCallback = jest.fn();
  backend.faults.answer('getvehicledropdown', refuse('服务器繁忙'));
  await openForm({
    pageLabel: 'carInfo',
    navTitle: '新增车辆信息',
    refreshCallback,
    pageUrls: { saveUrl: urlsOf('/stock').saveVehicleArchive },
    urls: { getvehicledropdown },
  } as Partial<CarRegistAddParams>);
  await see('服务器繁忙');
  await submit();
  await see('车辆类型不能为空！');
  await tap('加载失败，点击重试');
  await tap('自提车');
  await type('请输入车辆来源', ' 顺达 ');
  await submit();
  await see('车牌信息不能为空！');
  await type('请输入车牌信息', '浙G1234');
  await submit();
  await see('输入的车牌号格式不正确');
  expect(callsTo('saveVehicleArchive')).toEqual([]);
  await type('请输入车牌信息', '无');
  await submit();
  await see('提交成功');
  const [{ data }] = await bodiesTo('saveVehicleArchive');
  expect(data).toEqual({
    vehicleType: '自提车',
    vehicleSource: '顺达',
    vehicleInformation: '无',
    lastUpdateDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  });
  expect(refreshCallback.mock.calls[0][0]).toMatchObject({ vehicleInformation: '无' });
  expect(await getRecord(await ownKey('InputSelectHistoryvehicleSource'))).toEqual(['顺达']);
});
