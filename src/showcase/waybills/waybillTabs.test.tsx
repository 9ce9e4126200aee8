import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import * as questions from '@/ui/overlay/questions';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap, tapLabel, tapTwice, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { urls } from './urls';

const onTheWay = '运输中';
const signed = '已签收';

const open = async () => {
  await startApp({ as: 'u1', at: 'waybillTabs', params: { urls } });
  await see('YD20240301');
  await see('YD20240305');
};

/** What the pages have asked for since the last look: the tab, the page, and what it was narrowed to. */
function newCalls() {
  const calls = callsTo('/showcase/waybills').slice(seen);
  seen += calls.length;
  return calls.map(({ url }) => {
    const parts = decodeURIComponent(url).split('/showcase/waybills/')[1]!.split('/');
    const value = (name: string) => (parts.includes(name) ? parts[parts.indexOf(name) + 1] : '');
    return [value('state'), value('page'), value('searchKey'), value('startDate'), value('endDate')]
      .join(' ')
      .trim();
  });
}
let seen = 0;
beforeEach(() => (seen = 0));

const hint = '输入搜索条件';

test('the bar searches all pages, and an emptied box or "取消" brings all rows back', async () => {
  await open();
  expect(newCalls()).toEqual([`${onTheWay} 1`, `${signed} 1`]);
  await tapLabel('搜索');
  await tap('搜索');
  await see('请输入搜索条件');
  await type(hint, '武义县');
  await scrollToEnd(0);
  await see('YD20240312');
  expect(newCalls()).toEqual([`${onTheWay} 2`]);

  await tapTwice('搜索');
  await seeNot('YD20240301');
  expect(newCalls()).toEqual([`${onTheWay} 1 武义县`, `${signed} 1 武义县`]);
  await type(hint, '武');
  await scrollToEnd(0);
  expect(newCalls()).toEqual([]);
  await type(hint, '');
  await see('YD20240301');
  expect(newCalls()).toEqual([`${onTheWay} 1`, `${signed} 1`]);

  await type(hint, '义乌市');
  await tap('搜索');
  await seeNot('YD20240301');
  newCalls();
  await tap('取消');
  await see('运单状态');
  await see('YD20240301');
  expect(newCalls()).toEqual([`${onTheWay} 1`, `${signed} 1`]);
  await tapLabel('搜索');
  await type(hint, '义');
  await tap('取消');
  expect(newCalls()).toEqual([]);
});

test('of two searches the later one counts, whichever is answered last', async () => {
  await open();
  await tapLabel('搜索');
  const release = backend.faults.hold('/waybills');
  await type(hint, '武义县');
  await tap('搜索');
  await type(hint, 'YD20240303');
  await tap('搜索');
  await see('YD20240303');
  release();
  await act(() => new Promise((done) => setTimeout(done, 50)));
  expect(screen.queryByText('YD20240302')).toBeNull();
});

test('a page that fails can be tried again, and the other one stays', async () => {
  backend.faults.answer(
    `/waybills/page/1/pagesize/10/state/${encodeURIComponent(signed)}`,
    refuse('服务器繁忙'),
  );
  await startApp({ as: 'u1', at: 'waybillTabs', params: { urls } });
  await see('YD20240301');
  await see('服务器繁忙');
  newCalls();
  await tap('点击刷新');
  await see('YD20240305');
  expect(newCalls()).toEqual([`${signed} 1`]);
});

describe('a period', () => {
  const pick = (date?: string) =>
    jest.spyOn(questions, 'askDate').mockReturnValueOnce({ answer: Promise.resolve(date), close: () => {} });
  const change = (end: RegExp) => tapLabel(end, 0);

  test('narrows its own page, and shows while the rows come', async () => {
    await open();
    newCalls();
    const release = backend.faults.hold('/waybills');
    pick('2024-03-02');
    await change(/^起始时间/);
    await see('2024-03-02');
    await see('查询中…');
    release();
    await seeNot('YD20240301');
    await see('YD20240303');
    expect(newCalls()).toEqual([`${onTheWay} 1  2024-03-02`]);
  });

  test('never ends before it begins, and the same date asks for nothing', async () => {
    await open();
    pick('2024-03-10');
    await change(/^终止时间/);
    await see('2024-03-10');
    await waitFor(() => expect(newCalls()).toContain(`${onTheWay} 1   2024-03-10`));
    pick('2024-03-11');
    await change(/^起始时间/);
    await see('起始时间必须小于截止时间');
    pick('2024-03-10');
    await change(/^终止时间/);
    pick(undefined);
    await change(/^终止时间/);
    expect(newCalls()).toEqual([]);
    pick('2024-03-10');
    await change(/^起始时间/);
    await waitFor(() => expect(newCalls()).toEqual([`${onTheWay} 1  2024-03-10 2024-03-10`]));
  });

  test('a double tap opens one picker', async () => {
    await open();
    const [start] = screen.getAllByText('起始时间');
    for (let tapped = 0; tapped < 2; tapped += 1) {
      await act(async () => void fireEvent.click(start!, { clientX: 100, clientY: 100 }));
    }
    expect(await screen.findAllByText('确定')).toHaveLength(1);
  });
});
