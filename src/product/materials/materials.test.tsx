import { screen } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';

const extraInfo = [
  { id: 1, name: '海报' },
  { id: 2, name: '画册' },
];

async function open(as?: string) {
  const urls = backend.world.urls('/platform/products');
  await startApp({
    as,
    at: 'publicityList',
    params: { urls, rowData: { classname: '宣传资料', extraInfo } },
  });
  await see('云境系列画册');
}

test('a changed material keeps its files, and a refused save what was typed', async () => {
  await open('u1');
  // The first may not be changed by everybody.
  await tap('编辑', 0);
  expect(nav.current()).toBe('publicityList');
  await tap('编辑', 1);
  await see('编辑资料');
  await type('请输入资料名称', '');
  await press('提交');
  await see('请将资料名称补充完整!');
  await type('请输入资料名称', '云境画册 2027');
  backend.faults.answer('/addOrUpdatePublicize', refuse('系统繁忙'));
  await press('提交');
  await see('系统繁忙');
  await press('提交');
  await see('云境画册 2027');
  await seeNot('编辑资料');
  const [, { data }] = await bodiesTo('/addOrUpdatePublicize');
  expect(data).toMatchObject({ id: 2, classid: '2', state: '', title: '云境画册 2027' });
  expect(data.piclist).toHaveLength(1);
  expect(data.attachment_list.map(({ name }: { name: string }) => name)).toContain('产品检测报告.pdf');
  expect(callsTo('/upload')).toEqual([]);
});

test('a deleted material is gone, a refused one stays', async () => {
  await open('u1');
  const remove = async () => {
    await tap('删除', 1);
    await tap('确定');
  };
  backend.faults.answer('/delPublicize', refuse('服务器繁忙'));
  await remove();
  await see('服务器繁忙');
  await see('云境系列画册');
  await remove();
  await see('删除成功');
  await seeNot('云境系列画册');
});

test('a guest reads, and adds nothing', async () => {
  await open();
  expect(screen.queryByLabelText('新增资料')).toBeNull();
  await tap('云境系列画册');
  await see(/周敏 \| 创建于/);
  await see('附件');
});
