import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef, useState } from 'react';
import { Text, TextInput } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { nav } from '@/base/nav/nav';
import { urls } from '@/showcase/waybills/urls';
import { Screen } from '@/ui/screen/Screen';
import { NumberStepper } from '@/ui/NumberStepper';
import { TabPages } from '@/ui/tabs/TabPages';
import { refuse } from '../../backend/service';
import { addScreens, pressBack, see, seeNot, startApp, tap, tapLabel } from '../../tests/app';
import { backend, callsTo } from '../../tests/backend';
import { codesIn, ScanInput, ScanQueue, TypedPrice, useCodeGuard, type ScanOutcome } from '.';

/** A hardware scanner: its keys go to whatever has the focus. */
function scan(text: string) {
  for (const character of text) {
    const field = document.activeElement as HTMLTextAreaElement;
    if (field.value === undefined) continue;
    act(() => void fireEvent.change(field, { target: { value: field.value + character } }));
  }
}

const moment = (milliseconds = 20) => act(() => new Promise((done) => setTimeout(done, milliseconds)));

test.each([
  ['M1230001', ['M1230001']],
  ['M1230001\r\nM1230002\n\n  \nM1230001\n', ['M1230001', 'M1230002', 'M1230001']],
  ['Ｍ１２３０００１　', ['M1230001 ']],
  ['\n', []],
])('the codes in %j', (text, codes) => expect(codesIn(text)).toEqual(codes));

describe('a scanning screen', () => {
  /** The list, the newest scan on top. */
  const rows = () =>
    screen.getAllByText(/^[MXF][\d-]+$/).map((code) => code.parentElement!.parentElement!.textContent);

  const open = async () => {
    await startApp({ at: 'doorScan', params: { urls } });
    await see('扫码录入');
  };

  test('takes codes as fast as they come, and each gets its own answer, however late', async () => {
    const said = jest.spyOn(PluginList, 'speak').mockImplementation();
    await open();
    const release = backend.faults.hold('/door');
    scan('M1230001\nX5550001\nM1230001\nM12\nM-123001\n');
    await see(/查询中 2/);
    expect(rows()).toEqual([
      'M-123001格式错误',
      'M12位数错误',
      'M1230001查询中…',
      'X5550001匹配失败',
      'M1230001查询中…',
    ]);
    release();
    await see(/查询中 0/);
    expect(rows().slice(2)).toEqual([
      'M1230001已经录入过',
      'X5550001匹配失败',
      'M1230001单开门 M123匹配成功',
    ]);
    expect(said.mock.calls.flat().sort()).toEqual(['匹配失败', '已经录入过', '条码位数错误', '条码格式错误']);
    scan('M1230002\n');
    await see(/已录入 2/);
    expect(callsTo('/door/')).toHaveLength(2);
  });

  test('a refused lookup can be tried again', async () => {
    await open();
    backend.faults.answer('/door', refuse('服务器繁忙'));
    scan('M1230001\n');
    await see('查询失败！服务器繁忙');
    await tap('重试');
    await see(/已录入 1/);
    expect(rows()).toEqual(['M1230001单开门 M123匹配成功']);
  });

  test('a code is taken in or out as it was meant when it was scanned', async () => {
    await open();
    const release = backend.faults.hold('/door');
    scan('M1230001\n');
    await tapLabel('录入');
    await moment();
    scan('M1230001\n');
    release();
    await see('已移除');
    await see(/已录入 0/);
    expect(rows()).toEqual(['M1230001已移除', 'M1230001单开门 M123匹配成功']);
  });
});

test('what was scanned is looked up to its end, but a screen that was left stays silent', async () => {
  await startApp();
  const answers: ((outcome: ScanOutcome) => void)[] = [];
  const look = jest.fn(() => new Promise<ScanOutcome>((done) => answers.push(done)));
  const queue = new ScanQueue({ look });
  queue.take('M1230001\nM1230001');
  await moment();
  queue.dispose();
  answers[0]!({ fate: 'notStored', msg: '磁盘已满' });
  await moment();
  expect(look).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('类别更新失败磁盘已满')).toBeNull();
});

describe('a field beside a scanner', () => {
  const codes: string[] = [];

  /** It takes no letters where it is one for amounts. */
  function Field({ isAmount }: { isAmount?: boolean }) {
    const [value, setValue] = useState('12');
    const guard = useCodeGuard({
      value,
      restore: setValue,
      onCode: (code) => codes.push(code),
      takes: isAmount ? (text) => /^[\d.]*$/.test(text) : undefined,
    });
    const type = (text: string) => setValue(isAmount ? text.replace(/[^\d.]/g, '') : text);
    return <TextInput aria-label="字段" multiline={!isAmount} value={value} onChangeText={type} {...guard} />;
  }

  test.each([
    ['a note', false, 'M100100001', ['M100100001'], '12'],
    ['a note, typed by hand', false, '1月5日到货', [], '121月5日到货\n'],
    ['an amount', true, 'M10010001', ['M10010001'], '12'],
    ['an amount, typed by hand', true, '.5', [], '12.5'],
    ['an amount, pasted by hand', true, '3456789012', [], '123456789012', 250],
  ])('%s', async (_, isAmount, text, scanned, left, pause = 0) => {
    codes.length = 0;
    render(<Field isAmount={isAmount} />);
    const field = screen.getByLabelText<HTMLInputElement>('字段');
    act(() => field.focus());
    scan(isAmount ? text : `${text}\n`);
    await moment(pause);
    if (isAmount) fireEvent.keyDown(field, { key: 'Enter' });
    await moment();
    expect(codes).toEqual(scanned);
    expect(field.value).toBe(left);
  });

  test('keeps pasted lines that begin with a code', async () => {
    codes.length = 0;
    render(<Field />);
    const field = screen.getByLabelText<HTMLInputElement>('字段');
    const text = 'M2000001001\nM2000001002';
    fireEvent.change(field, { target: { value: text } });
    await moment();
    expect(codes).toEqual([]);
    expect(field.value).toBe(text);
  });
});

test('a code that is scanned into a count is no count', async () => {
  const onCode = jest.fn();
  const onCount = jest.fn();
  function Count() {
    const [count, setCount] = useState(1);
    const restore = (text: string) => setCount(Number(text));
    const guard = useCodeGuard({ value: `${count}`, restore, onCode, takes: (text) => /^\d+$/.test(text) });
    onCount(count);
    return <NumberStepper cishu={count} changedText={setCount} focusprops={guard} />;
  }
  render(<Count />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  act(() => field.focus());
  // The count is selected, so that the first key replaces it.
  fireEvent.change(field, { target: { value: 'M' } });
  scan('1001002');
  fireEvent.keyDown(field, { key: 'Enter' });
  await moment();
  expect(onCode).toHaveBeenCalledWith('M1001002');
  expect(onCount).toHaveBeenLastCalledWith(1);
});

test('a price counts as it stands there, also where it is typed over the decimals of a server', () => {
  function Price() {
    const [price, setPrice] = useState('530.0000');
    return <TypedPrice title="单价" value={price} onType={setPrice} onEnter={jest.fn()} />;
  }
  render(<Price />);
  fireEvent.click(screen.getByLabelText('单价 530.0000'));
  const field = screen.getByLabelText<HTMLInputElement>('单价');
  for (const value of ['.0000', '6.0000', '62.0000', '62.0000元'])
    fireEvent.change(field, { target: { value } });
  expect(field.value).toBe('62.0000');
  fireEvent.blur(field);
  expect(screen.getByText('62.0000')).toBeTruthy();
});

describe('the line', () => {
  const codes: string[] = [];
  const line = createRef<ScanInput>();

  class Tabs extends Screen {
    override title = '入库';
    protected override renderContent() {
      return (
        <TabPages
          pages={[
            {
              title: '扫码',
              render: () => (
                <>
                  <ScanInput ref={line} onEnterPress={(text) => codes.push(text)} />
                  <TextInput placeholder="价格" />
                  <Text onPress={() => void this.ask('确定清除？')}>清除</Text>
                </>
              ),
            },
            { title: '手输', render: () => <TextInput placeholder="数量" /> },
          ]}
        />
      );
    }
  }
  addScreens({ scanTabs: Tabs, scanCover: () => <Text>选择客户</Text> });

  beforeEach(async () => {
    codes.length = 0;
    await startApp({ at: 'scanTabs' as never });
    await see('清除');
    await moment();
  });

  test('gets every key while its page is in front, and none while another one is', async () => {
    scan('M1\nM');
    await tap('手输');
    scan('2\nM3\n');
    await tap('扫码');
    await moment();
    scan('M4\n');
    await act(async () => nav.openModule('scanCover'));
    await see('选择客户');
    scan('M5\n');
    await pressBack();
    await seeNot('选择客户');
    await waitFor(() => expect(line.current!.isFocused()).toBe(true));
    scan('M6\n');
    expect(codes).toEqual(['M1\n', 'M4\n', 'M6\n']);
  });

  test('loses nothing while a dialog comes and goes', async () => {
    scan('M1\nM');
    await tap('清除');
    scan('2\nM3\nM');
    await tap('取消');
    await seeNot('确定清除？');
    await moment();
    scan('4\n');
    expect(codes).toEqual(['M1\n', 'M2\n', 'M3\n', 'M4\n']);
  });

  test('leaves the focus to who types elsewhere, and takes it back when he is done', async () => {
    const price = screen.getByPlaceholderText('价格');
    act(() => price.focus());
    await moment(600);
    expect(document.activeElement).toBe(price);
    act(() => price.blur());
    await moment(600);
    expect(line.current!.isFocused()).toBe(true);
    act(() => line.current!.blur());
    await moment(600);
    expect(line.current!.isFocused()).toBe(false);
  });

  test('a pasted list acts like scanned codes, and what is typed like one once it is wanted', async () => {
    const field = document.activeElement!;
    fireEvent.change(field, { target: { value: 'M1\nM2\nM3' } });
    act(() => line.current!.clear());
    act(() => line.current!.setText('M4'));
    act(() => line.current!.enter());
    act(() => line.current!.enter('M5'));
    act(() => line.current!.enter());
    act(() => line.current!.setText('M5'));
    scan('M6\n');
    expect(codes).toEqual(['M1\nM2\n', 'M4\n', 'M5\n', 'M6\n']);
  });
});
