import { screen, waitFor } from '@testing-library/react';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';
import type { ArchiveKind } from './archives';

const names = { carInfo: '车辆', roadLine: '路线' };

const open = async (pageLabel: ArchiveKind) =>
  startApp({
    as: 'u1',
    at: 'ArchivesInfoList',
    params: { searchUrls: await stockUrls(), pageLabel, pageTitle: names[pageLabel] },
  });

const pagesOf = (endpoint: string) =>
  callsTo(endpoint).map(({ url }) => {
    const { page, pageSize, keyword } = Object.fromEntries(new URL(url).searchParams);
    return [page, pageSize, keyword].join(' ').trim();
  });

test('after a deletion everything that was loaded comes in one request, and scrolling goes on behind it', async () => {
  await open('carInfo');
  await see('浙G12345');
  await scrollToEnd();
  await see('浙G12365');
  await scrollToEnd();
  await see('浙G12385');
  await tap('删除');
  await tap('确定');
  await see('操作成功');
  await waitFor(() => expect(pagesOf('getVehicleArchive')).toHaveLength(4));
  await scrollToEnd();
  await waitFor(() => expect(pagesOf('getVehicleArchive')).toHaveLength(5));
  expect(pagesOf('getVehicleArchive')).toEqual(['1 20', '2 20', '3 20', '1 60', '4 20']);
});

test('a record is deleted once the user says so; a refusal leaves it', async () => {
  await open('roadLine');
  await see('永康—温州');
  backend.faults.answer('deleteRouteArchive', refuse('该路线正在使用'));
  await tap('删除');
  await tap('确定');
  await see('该路线正在使用');
  await tap('删除');
  await see('是否确定删除该条记录？');
  await tap('确定');
  await see('操作成功');
  await seeNot('永康—温州');
});

test('a stop leaves a route without touching the others', async () => {
  await open('roadLine');
  await see('永康—义乌—宁波');
  await tap('编辑', 1);
  const inputs = async () =>
    (await screen.findAllByRole<HTMLInputElement>('textbox')).map(({ value }) => value);
  await see('编辑路线');
  expect((await inputs()).slice(-3)).toEqual(['永康', '义乌', '宁波']);
  await tapLabel('添加');
  await type('请输入终点/途经点3', ' 舟山 ');
  await tapLabel('删除', 0);
  expect((await inputs()).slice(-3)).toEqual(['永康', '义乌', ' 舟山 ']);
  await tap('提交');
  await see('编辑成功');
  await see('永康—义乌—舟山');
  expect((await bodiesTo('saveRouteArchive'))[0].data).toMatchObject({ planRoute: '永康—义乌—舟山' });
});

test('new vehicles follow one another, and where they come from is offered again', async () => {
  await setRecord('CarSourceArchivesInfoHistory_u1' as 'CarSourceArchivesInfoHistory', ['外协A', '自有']);
  await open('carInfo');
  await see('浙G12345');
  backend.faults.answer('getVehicleType', refuse('服务器繁忙'));
  await tapLabel('添加');
  await tap('加载失败，点击重试');
  await tap('客户自提');
  await type('输入车辆来源', '协a');
  await tap('外协A');
  await type('请输入车牌信息', '12345');
  await type('请输入车型', '6.8米');
  await tap('提交');
  await see('输入的车牌号格式不正确');
  await type('请输入车牌信息', '无');
  await type('输入车辆来源', '新源');
  await tap('提交');
  await see('添加成功');
  expect((await bodiesTo('saveVehicleArchive'))[0].data).toEqual({
    vehicleType: '客户自提',
    vehicleSource: '新源',
    vehicleInformation: '无',
    vehicleModel: '6.8米',
  });
  expect(await getRecord(await ownKey('CarSourceArchivesInfoHistory'))).toEqual(['新源', '外协A', '自有']);
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入车型').value).toBe('');
});
