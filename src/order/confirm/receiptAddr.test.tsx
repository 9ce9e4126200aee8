import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';

const save = () => press('保存');

test('a receipt address is added, changed and deleted', async () => {
  await startApp({ as: 'u2', at: 'receiptAddr', params: { urls: await orderUrls('u2') } });
  await tap('新增收货地址');
  await type('街道名称(乡镇)', '西溪街道');
  await save();
  await see('请选择所在地区');
  await tap('所在地区');
  for (const region of ['江苏省', '南京市', '玄武区']) await tap(region);
  await see('江苏省-南京市-玄武区');
  await type('姓名', '赵六');
  await type('电话', '1370000000');
  await type('详细地址', '中山路 1 号');
  await save();
  await see('请输入11位手机号码!');
  await type('电话', '13700000000');
  await save();
  await see('操作成功');
  await see('赵六');
  const fields = {
    telphone: '13700000000',
    linkman: '赵六',
    province: '江苏省',
    city: '南京市',
    county: '玄武区',
    street: '西溪街道',
    detail: '中山路 1 号',
  };
  expect(await sentTo('address_save')).toEqual([{ data: fields }]);

  const edit = async () => {
    const [button] = await screen.findAllByLabelText('编辑');
    await act(async () => void fireEvent.click(button!));
    await see('编辑收货地址');
  };
  await edit();
  await type('姓名', '赵七');
  await save();
  await see('赵七');
  expect(await sentTo('address_update')).toEqual([{ data: { id: 4, ...fields, linkman: '赵七' } }]);

  await edit();
  backend.faults.answer('address_delete', refuse('地址正在使用'));
  await tap('删除');
  await see('地址正在使用');
  await tap('删除');
  await see('删除成功');
  await seeNot('赵七');
  await waitFor(() => expect(screen.queryByText('编辑收货地址')).toBeNull());
});
