import { screen } from '@testing-library/react';
import { Linking } from 'react-native';
import { refuse } from '../../../backend/service';
import { pressBack, scrollToEnd, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';

const urls = {
  tokenurl: 'http://localhost/demo/order/token',
  deliveryInfo: 'http://localhost/demo/shipping/deliveryInfo',
};

const open = async () => {
  await startApp({ as: 'u1', at: 'WaybillList', params: { urls } });
  await see('FH2027010100');
};

const answer = (call: string, data: unknown) => backend.faults.answer(call, replyWith(data));

test('waybills come page by page, up to the last one', async () => {
  await open();
  for (const next of ['FH2027010110', 'FH2027010120']) {
    await scrollToEnd();
    await see(next);
  }
  await scrollToEnd();
  expect(callsTo('/deliveryInfo')).toHaveLength(3);
});

test('a waybill shows its receivers, one or several', async () => {
  await open();
  await tap('FH2027010100');
  await see('浙江省杭州市余杭区');
  expect(screen.queryByText('李秀英')).toBeNull();
  await tap('更多');
  await see('李秀英');
  await tap('收起');
  await seeNot('李秀英');
  await pressBack();

  backend.faults.answer('/getdetail', refuse('服务器繁忙'));
  await tap('FH2027010101');
  await see('服务器繁忙');
  answer('/getdetail', { address: { linkman: '王小明' }, list: null });
  await tap('点击刷新');
  await see('王小明');
  expect(screen.queryByText('更多')).toBeNull();
});

test('its logistics show the vehicle, whose driver can be called', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await open();
  answer('/getdeliverystatus', { trunk: { plate_number: '浙G00001', telphone: '13800000051' } });
  await tap('物流状态');
  await see('浙G00001');
  await tap('联系司机');
  expect(openURL).toHaveBeenCalledWith('tel:13800000051');
});
