import { dayBefore } from '../../../backend/clock';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, loseReplyTo } from '../../../tests/backend';
import { inGroups } from '../kit/CallButton';

const opinion = '请输入意见或建议…';
const hint = '搜索业务经理名称 ...';
const asked = '有未提交的内容，确定离开吗？';
const newest = `${dayBefore(4)} 14:30`;

const urls = () => backend.world.urls('/visits');

/** The dealer's list. Four of its visits are open, and the last of these has an opinion already. */
const openList = async () => {
  await startApp({ as: 'u2', at: 'visit', params: { urls: urls() } });
  await see(newest);
};

const boxes = () => screen.getAllByPlaceholderText<HTMLTextAreaElement>(opinion);
const typed = () => boxes().map(({ value }) => value);

/** Rates one of the open visits on the screen. The finished ones have stars as well, which take no taps. */
const rate = (visit: number, stars: number, text?: string) =>
  act(async () => {
    const free = screen.getAllByLabelText(`${stars}星`).filter((star) => !star.hasAttribute('disabled'));
    fireEvent.click(free.at(visit)!);
    if (text) fireEvent.change(boxes().at(visit)!, { target: { value: text } });
  });

/** The ids, stars and opinions of what was sent, by the call. */
const sent = async () =>
  (await bodiesTo('/addSuggest')).map((visits) =>
    visits.map(({ recordId, starLevel, feedbackCustomer }: Record<string, unknown>) =>
      [recordId, starLevel, feedbackCustomer].join(' '),
    ),
  );

test('ratings outlast a search and the sending of another visit, and go out together', async () => {
  await openList();
  const stored = typed()[3]!;
  expect(stored).not.toBe('');
  await rate(0, 4, '很好');
  await rate(1, 5, '交期太长');
  await tap('确认提交');
  await see('请选择客户满意度');
  await rate(2, 3);
  await tap('确认提交');
  await see('请填写意见/建议');
  await rate(2, 3, '一般');

  await type(hint, '刘芳');
  await tapLabel('搜索');
  await seeNot(newest);
  await type(hint, '');
  await see(newest);
  expect(typed()).toEqual(['很好', '交期太长', '一般', stored]);

  await tap(`${dayBefore(9)} 14:30`);
  await see('拜访目的');
  await see('( 0 星 )');
  await rate(-1, 5);
  await see('( 5 星 )');
  await tap('确认提交');
  await see('提交成功');
  await waitFor(() => expect(screen.getAllByText('确认提交')).toHaveLength(1));
  await pressBack();
  await seeNot('拜访目的');
  expect(typed()).toEqual(['很好', '交期太长', '一般']);

  await tap('确认提交');
  await waitFor(() => expect(screen.queryByPlaceholderText(opinion)).toBeNull());
  expect(await sent()).toEqual([[`v35 5 ${stored}`], ['v40 4 很好', 'v38 5 交期太长', 'v37 2.5 一般']]);
  const [[first]] = await bodiesTo('/addSuggest');
  expect(first).toMatchObject({ visitPurpose: expect.any(String), finished: '未完成' });
  expect(first).not.toHaveProperty('userInfo');

  await tap('确认提交');
  expect(await sent()).toHaveLength(2);
  await pressBack();
  await seeNot('拜访记录');
});

test('what was typed in the list goes on in the detail, and is asked about where it would be lost', async () => {
  await openList();
  await rate(0, 4, '很好');
  await tap(newest);
  await see('( 4 星 )');
  await act(async () => void fireEvent.change(boxes().at(-1)!, { target: { value: '很好，谢谢' } }));
  await pressBack();
  await seeNot('拜访目的');
  expect(typed()[0]).toBe('很好，谢谢');
  await pressBack();
  await see(asked);
});

describe('a visit of a message on the home', () => {
  const open = async (recordId: string) => {
    await startApp({ as: 'u2', at: 'visitDetail', params: { recordId, urls: urls() } });
    await see('拜访目的');
  };

  test('is refused without losing anything, then sent', async () => {
    await open('v40');
    await rate(0, 4, '很好');
    backend.faults.answer('/addSuggest', refuse('服务器繁忙'));
    await tap('确认提交');
    await see('提交失败:服务器繁忙');
    expect(typed()).toEqual(['很好']);
    await pressBack();
    await see(asked);
    await tap('取消');
    await tap('确认提交');
    await see('提交成功');
    await seeNot('确认提交');
    await see('很好');
    await pressBack();
    await seeNot('拜访目的');
  });

  test('shows that it was taken, although the answer got lost', async () => {
    await open('v40');
    await rate(0, 4, '很好');
    loseReplyTo('/addSuggest');
    await tap('确认提交');
    await see(/网络中断/);
    await seeNot('确认提交');
    await pressBack();
    await seeNot('拜访目的');
  });

  test('can only be read once it is finished', async () => {
    await open('v39');
    expect(screen.queryByText('确认提交')).toBeNull();
    expect(screen.queryByPlaceholderText(opinion)).toBeNull();
  });
});

test.each([
  ['138 00000001', '138 0000 0001'],
  ['0571-88001234', '0571-88001234'],
  ['110', '110'],
  [undefined, ''],
  [null, ''],
  [13800000001, '138 0000 0001'],
])('the number %p reads %p', (phone, shown) => expect(inGroups(phone)).toBe(shown));
