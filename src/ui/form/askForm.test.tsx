import { screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { failure, success } from '@/base/outcome';
import { addScreens, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { shorten } from '../../../tests/shorten';
import { Screen } from '../screen/Screen';

declare module '@/base/nav/routes' {
  interface Routes {
    appeals: {};
    people: { take(name: string): void };
  }
}

interface Appeal {
  reason: string;
  judge: string;
}

const send = jest.fn();
const answered = jest.fn();
const hint = '填写申诉原因';
const reason = async () => (await screen.findByPlaceholderText<HTMLInputElement>(hint)).value;

class People extends Screen<{ take(name: string): void }> {
  private choose = () => {
    this.params.take('孙丽');
    this.back();
  };

  protected override renderContent() {
    return <Text onPress={this.choose}>孙丽</Text>;
  }
}

class Appeals extends Screen {
  private appeal = async (of: string) => {
    let judge = '';
    const answer = await this.askForm<Appeal>({
      title: '申诉',
      start: { reason: '', judge },
      rows: (values) => [
        { kind: 'text', field: 'reason', hint, multiline: true },
        {
          kind: 'own',
          missing: !(judge ||= values.judge) && '请选择审核人',
          render: () => (
            <Text onPress={() => this.push('people', { take: (name) => void (judge = name) })}>审核人</Text>
          ),
        },
      ],
      of,
      ok: '提交',
      wait: '申诉中',
      send: (values) => send(of, values.reason),
      done: '申诉成功',
    });
    answered(answer?.reason);
  };

  protected override renderContent() {
    return ['A', 'B'].map((of) => (
      <Text key={of} onPress={() => this.appeal(of)}>
        {of}
      </Text>
    ));
  }
}
addScreens({ appeals: Appeals, people: People });

test('it stays until it is sent, and gives back what was typed for the same thing alone', async () => {
  await startApp({ at: 'appeals' });
  await tap('A');
  await tap('提交');
  await see(hint);
  await type(hint, ' 数量有误 ');
  await tap('提交');
  await see('请选择审核人');

  // Another screen is in front of it for a while.
  await tap('审核人');
  await tap('孙丽');
  expect(await reason()).toBe('数量有误');
  send.mockResolvedValueOnce(failure('状态已变更'));
  await tap('提交');
  await see('状态已变更');
  await tapLabel('关闭');
  await waitFor(() => expect(answered).toHaveBeenLastCalledWith(undefined));
  await seeNot('申诉');

  await tap('B');
  expect(await reason()).toBe('');
  await pressBack();
  await seeNot('申诉');
  await tap('A');
  expect(await reason()).toBe('数量有误');
  await tap('审核人');
  await tap('孙丽');
  send.mockResolvedValueOnce(success(null));
  await tap('提交');
  await see('申诉成功');
  expect(answered).toHaveBeenLastCalledWith('数量有误');
  expect(send.mock.calls).toEqual([
    ['A', '数量有误'],
    ['A', '数量有误'],
  ]);
  await seeNot('申诉');

  await tap('A');
  expect(await reason()).toBe('');
});

test('what hangs covers the buttons of the dialog, but offers a way out after a while', async () => {
  const restore = shorten(20_000, 300);
  await startApp({ at: 'appeals' });
  await tap('B');
  await type(hint, '数量有误');
  await tap('审核人');
  await tap('孙丽');
  send.mockReturnValueOnce(new Promise(() => {}));
  await tap('提交');
  await see('申诉中');
  expect(screen.getAllByText('取消')).toHaveLength(1);
  await waitFor(() => expect(screen.getAllByText('取消')).toHaveLength(2));
  await tap('取消');
  await see(/网络中断/);
  await seeNot('申诉中');
  expect(answered).toHaveBeenLastCalledWith(undefined);
  restore();
});
