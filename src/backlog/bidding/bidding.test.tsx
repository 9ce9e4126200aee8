import { fireEvent, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { backend, bodiesTo, loseReplyTo } from '../../../tests/backend';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';

// The page of a product has a web page in it, which needs a real browser.
jest.mock('@/ui/web/Article', () => ({ Article: () => null }));

const open = () =>
  startApp({
    as: 'u2',
    at: 'jiyaBidMain',
    params: { urls: { newUrl: 'http://localhost/demo/biddings/entry' } },
  });

test('one question leads to all that is due, and the last one is asked for by itself', async () => {
  await open();
  await see(/等3个产品即将派单/);
  await tap('去确认');
  await see('派单确认');
  await tap('确认');
  await see('确认派单成功');
  await seeNot(/52 号/);
  await tap('取消');
  await see('确认取消本次竞标？');
  await tap('是');
  await see('取消成功');
  await seeNot(/50 号/);
  await pressBack();
  await see(/^您报价的4樘单价300元的.* 48 号产品即将派单，是否确认？$/);
  await tap('确定');
  await seeNot(/即将派单/);
  const answers = await bodiesTo('/biddings/confirmRecords');
  expect(answers.map(({ state }) => state)).toEqual([3, 4, 3]);
});

test('a refused answer is told, and the same is asked again', async () => {
  await open();
  await tap('去确认');
  backend.faults.answer('/biddings/confirmRecords', refuse('系统繁忙'));
  await tap('确认');
  await see('系统繁忙');
  await see(/52 号/);
  for (const number of [52, 50]) {
    await tap('确认');
    await seeNot(new RegExp(`${number} 号`));
  }
  await pressBack();
  await tap('取消竞标');
  await see('确认取消本次竞标？');
  await tap('否');
  await type('请输入关键词搜索', '木门');
  await tapLabel('搜索');
  backend.faults.answer('/biddings/confirmRecords', refuse('派单已取消'));
  await tap('取消竞标');
  await tap('是');
  await see('派单已取消');
  await type('请输入关键词搜索', '防火门');
  await tapLabel('搜索');
  await see(/48 号产品即将派单/);
});

test('who goes back from the question is asked again with the next rows, and not before', async () => {
  await open();
  await tap('去确认');
  await pressBack();
  await tap('黑胡桃木门 2 号');
  await pressBack();
  await seeNot(/即将派单/);
  await type('请输入关键词搜索', '防火门');
  await tapLabel('搜索');
  await see(/等3个产品即将派单/);
});

test('a bid whose reply gets lost is there all the same, and is not placed twice', async () => {
  await open();
  await tap('去确认');
  for (const number of [52, 50, 48]) {
    await tap('确认');
    await seeNot(new RegExp(`${number} 号`));
  }
  await tap('黑胡桃木门 2 号');
  await tap('报名');
  await tap(/^收货地址：.*文一西路/);
  await see('新增收货地址');
  await pressBack();
  await seeNot('新增收货地址');
  await tap('确定');
  await see('最低竞标价格为110');
  await seeNot('最低竞标价格为110');
  // The press of the button is what leaves the field: nobody bids a price that he has not seen.
  fireEvent.blur(screen.getByDisplayValue('100'));
  await screen.findByDisplayValue('110');
  await tap('确定');
  await see('最低竞标价格为110');
  await tapLabel('加');
  loseReplyTo('/biddings/joinOrUpdate');
  await tap('确定');
  await see('修改');
  await seeNot('数量（樘）');
  const aNumber = expect.any(Number);
  expect(await bodiesTo('/biddings/joinOrUpdate')).toMatchObject([{ number: aNumber, unitPrice: aNumber }]);
  await see('3条');

  loseReplyTo('/biddings/cancelBid');
  await tap('取消');
  await tap('确定');
  await see('报名');
  await see('2条');
});
