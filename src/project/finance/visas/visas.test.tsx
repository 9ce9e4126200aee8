import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { visaTypes } from '../../../../backend/project/finance/visas';
import { refuse } from '../../../../backend/service';
import { fillAlbum } from '../../../../tests/album';
import { press, pressBack, see, tap, tapLabel, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';
import { enter } from '../../../../tests/systems';

jest.mock('expo-image-picker');

const open = (urls = {}) => openFinance('visaManage', { submenus: { types: visaTypes }, urls });
const fieldsOf = async (call?: Request) => Object.fromEntries((await call!.clone().formData()) as any);

test('a visa is added, changed, looked at and audited', async () => {
  await open();
  await see('签证、扣款/罚款管理');
  await screen.findAllByText('未审核');
  await tapLabel('添加');
  await press('添加');
  await see('请录入完整信息');
  await tap('签证类别');
  await tap('负签');
  await type('请输入签证事项', " 增加 3 樘 & O'Neil ");
  await type('请输入签证金额（元）', '0');
  await press('添加');
  await see('提交成功');
  await see('请选择签证类别');
  expect(await fieldsOf(callsTo('addurl')[0])).toEqual({
    category: '2',
    matters: "增加 3 樘 & O'Neil",
    money: '0',
    type: '1',
    projectid: '101',
    file: '',
    fileName: '',
    imageUrl: '',
  });

  await pressBack();
  await see("增加 3 樘 & O'Neil");
  await tap('编辑', 0);
  await see('编辑签证');
  await press('确定');
  await waitFor(() => expect(callsTo('updateurl')).toHaveLength(1));
  expect((await fieldsOf(callsTo('updateurl')[0])).id).toBe('47');

  await tap("增加 3 樘 & O'Neil");
  await see('签证详情');
  expect(screen.queryByText('确定')).toBeNull();
  await pressBack();
  await tap('风控审核', 0);
  await tap('不通过');
  await type('请输入审核意见', '超出合同');
  backend.faults.answer('fkcheckurl', refuse('服务器繁忙'));
  await tap('确定');
  await see('服务器繁忙');
  await tap('确定');
  await see('审核成功');
  const answer = { data: { id: 47, audit: '超出合同', state: '2' } };
  expect(await bodiesTo('fkcheckurl')).toEqual([answer, answer]);
});

test('a visa that somebody else has deleted takes no other one along', async () => {
  const visas = () => backend.world.shelf<object[]>('visas', () => []);
  await open();
  await screen.findAllByText('未审核');
  visas().shift();
  await tap('删除', 0);
  await tap('确定');
  await see('该记录不存在或已被删除');
  expect(visas()).toHaveLength(45);
});

test('a new attachment goes out with the address of the one before', async () => {
  const make = 'http://localhost/old.jpg';
  const oldData = { id: 1, matters: '搬运', money: 5, category: 1, make, filename: 'old.jpg' };
  const urls = await enter('project', '/project/visaManage', 'u1');
  await openFinance('addVisa', { urls, type: visaTypes[0], oldData, code: '' });
  await tapLabel('删除');
  await fillAlbum('new.jpg');
  await tapLabel('添加附件');
  await tap('图片');
  await screen.findByLabelText('new.jpg');
  await press('确定');
  await waitFor(() => expect(callsTo('updateurl')).toHaveLength(1));
  expect(await fieldsOf(callsTo('updateurl')[0])).toMatchObject({ fileName: 'new.jpg', imageUrl: make });
});

test('a pale button does nothing, and what has no endpoint has no button', async () => {
  await open({ fkcheckurl: '' });
  const [, pale] = await screen.findAllByText('编辑');
  expect(screen.queryByText('风控审核')).toBeNull();
  await act(async () => void fireEvent.click(pale!));
  expect(screen.queryByText(/^(编辑签证|签证详情)$/)).toBeNull();
});

test('a search is sent as one part of the address, and ends with its text', async () => {
  await open();
  await tapLabel('搜索', 0);
  await see('请输入搜索关键字');
  expect(callsTo('listurl')).toHaveLength(3);
  const typeIn = (text: string) =>
    act(async () => {
      const [box] = screen.getAllByPlaceholderText('请输入搜索关键字');
      fireEvent.change(box!, { target: { value: text } });
    });
  await typeIn('搬运 & 仓储/A');
  await tapLabel('搜索', 0);
  await waitFor(() => expect(callsTo('/search/')).toHaveLength(1));
  expect(callsTo('/search/')[0]!.url).toContain('/search/%E6%90%AC%E8%BF%90%20%26%20%E4%BB%93%E5%82%A8%2FA/');
  await typeIn('');
  await screen.findAllByText('未审核');
  expect(callsTo('listurl')).toHaveLength(5);
});
