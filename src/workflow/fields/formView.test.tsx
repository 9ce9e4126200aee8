import { act, fireEvent, render, screen } from '@testing-library/react';
import { Component } from 'react';
import { Text } from 'react-native';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { see, seeNot, tap, type } from '../../../tests/app';
import type { BoxRow } from '../records';
import { FormItemType, type FormItem } from './FormItem';
import { WorkFlowFormView } from './WorkFlowFormView';

type Field = Partial<FormItem>;
const field = (title: string, settings: Field = {}): Field => ({ postLabel: title, title, ...settings });

interface FormProps {
  blocks: Field[][];
  values?: Record<string, any>;
}

let form: Record<string, any>;
const given = jest.fn();

/** A form that keeps its values and builds its items anew at every redraw, as those of the processes do. */
class Form extends Component<FormProps, Record<string, any>> {
  override state: Record<string, any> = { ...this.props.values };

  private item = (one: Field): FormItem => {
    const key = one.postLabel!;
    const content = this.state[key];
    const keep = (value: unknown) =>
      this.setState((values) => ({ [key]: value, count: (values.count ?? 0) + 1 }));
    return {
      type: FormItemType.line,
      showOrHide: 0,
      content,
      value: content?.text,
      onChangeText: keep,
      onclick: keep,
      onSelect: keep,
      onPress: keep,
      ...one,
    };
  };

  override render() {
    form = this.state;
    return (
      <LayerHost>
        <WorkFlowFormView onGive={given} data={this.props.blocks.map((block) => block.map(this.item))} />
      </LayerHost>
    );
  }
}

test('draws what is meant for the user, in its blocks', () => {
  const hidden = { checkIsHidden: () => true };
  render(
    <Form
      blocks={[
        [
          field('甲', { blockTitle: '第一块' }),
          field('乙', { showOrHide: 1 }),
          field('丙', { showOrHide: 4 }),
        ],
        [field('丁', { ...hidden, blockTitle: '第二块' })],
        [field('戊', { renderView: ({ title }) => <Text>自定义{title}</Text> }), field('己', { type: 10 })],
      ]}
    />,
  );
  const texts = ['甲', '乙', '丙', '丁', '戊', '己', '第一块', '第二块', '自定义戊'];
  expect(texts.filter((text) => screen.queryByText(text))).toEqual(['甲', '丙', '第一块', '自定义戊']);
});

test('a field that goes while the user is in it is left all the same', async () => {
  const hooks = { onFocus: jest.fn(), onBlur: jest.fn() };
  const blocks = (isHidden: boolean) => [
    [field('甲', { edit: true, ...hooks, checkIsHidden: () => isHidden }), field('乙')],
  ];
  const { rerender } = render(<Form blocks={blocks(false)} />);
  act(() => screen.getByRole('textbox').focus());
  rerender(<Form blocks={blocks(true)} />);
  expect(screen.queryByRole('textbox')).toBeNull();
  expect(hooks.onFocus).toHaveBeenCalledTimes(1);
  expect(hooks.onBlur).toHaveBeenCalledTimes(1);
});

test('a field that was not drawn again still calls the newest hook', async () => {
  const seen: unknown[] = [];
  class Counting extends Component<{}, { typed: string }> {
    override state = { typed: '' };
    override render() {
      const { typed } = this.state;
      const item = { type: FormItemType.line, showOrHide: 0 };
      const blocks: FormItem[][] = [
        [
          {
            ...item,
            title: '名称',
            edit: true,
            content: typed,
            onChangeText: (next: string) => this.setState({ typed: next }),
          },
          { ...item, title: '日期', onPress: () => seen.push(typed) },
        ],
      ];
      return <WorkFlowFormView data={blocks} />;
    }
  }
  render(<Counting />);
  await type('输入名称', '木门');
  await tap('选择日期');
  expect(seen).toEqual(['木门']);
});

describe('a list box', () => {
  const heard = jest.fn();
  const box = (rows: BoxRow[], settings: Field = {}) => (
    <Form
      blocks={[
        [
          field('goods', {
            type: FormItemType.listBox,
            fieldType: 'listBox',
            blockTitle: '产品',
            content: rows,
            eventBlur: heard,
            listFiled: [
              {
                ...field('数量', { edit: true, initValue: '1', onBoxChange: heard }),
                type: 1,
                showOrHide: 0,
              },
              { ...field('日期', { onPressListBox: heard }), type: 1, showOrHide: 0 },
              { ...field('加急'), type: FormItemType.switch, showOrHide: 0 },
              { ...field('颜色', { data: ['红', '蓝'] }), type: FormItemType.multiChips, showOrHide: 0 },
            ],
            ...settings,
          }),
        ],
      ]}
    />
  );
  beforeEach(() => heard.mockReset());

  test('writes into the rows of the form, and hands each hook its row', async () => {
    const rows: BoxRow[] = [{ 日期: '2024-03-01' }];
    render(box(rows));
    expect(rows).toEqual([{ 日期: '2024-03-01', 数量: '1' }]);
    await type('输入数量', '12');
    expect(heard).toHaveBeenLastCalledWith('12', rows[0], rows, expect.objectContaining({ title: '数量' }));
    await type('输入数量', '');
    expect(rows[0]!.数量).toBe('');
    await tap('2024-03-01');
    expect(heard.mock.lastCall!.slice(1, 4)).toEqual([rows[0], rows, '2024-03-01']);
    await tap('蓝');
    expect(rows[0]!.颜色).toEqual(['蓝']);
  });

  test('adds rows at the end, and a row that goes takes its own state with it', async () => {
    const rows: BoxRow[] = [{}];
    render(box(rows));
    await tap('添加产品');
    await tap('添加产品');
    expect(rows).toHaveLength(3);
    expect(heard).toHaveBeenLastCalledWith('', {}, rows, expect.anything());
    expect(screen.getAllByText('删除')).toHaveLength(2);

    const switches = () => screen.getAllByRole<HTMLInputElement>('switch').map(({ checked }) => checked);
    fireEvent.click(screen.getAllByRole('switch')[1]!);
    expect(switches()).toEqual([false, true, false]);
    given.mockReset();
    fireEvent.click(screen.getAllByText('删除')[0]!);
    expect(given).toHaveBeenCalled();
    expect(switches()).toEqual([false, false]);
    expect(screen.queryByText('产品3')).toBeNull();
  });

  test('that is disabled keeps its rows', () => {
    render(box([{}, {}], { disabled: 1 }));
    expect(screen.queryByText(/删除|添加/)).toBeNull();
  });
});

describe('the fields', () => {
  test('a period may end on the day it begins, and not before', async () => {
    const blocks = [[field('期限', { type: FormItemType.dateRange })]];
    const oneDay = { startDate: '2024-03-01', endDate: '2024-03-01' };
    const { rerender } = render(<Form blocks={blocks} values={{ 期限: oneDay }} />);
    fireEvent.click(screen.getByLabelText('开始日期'));
    await tap('确定');
    expect(form).toEqual({ 期限: oneDay, count: 1 });

    const future = { startDate: '2999-01-01' };
    rerender(<Form key="future" blocks={blocks} values={{ 期限: future }} />);
    await tap('截止日期');
    await tap('确定');
    await see('截止日期必须大于开始日期');
    expect(form).toEqual({ 期限: future });
  });

  test('an address keeps what was typed before its region was picked', async () => {
    const press = jest.fn();
    const address = { type: FormItemType.address, onPress: press };
    const { rerender } = render(<Form blocks={[[field('地址', address)]]} />);
    await type('请输入地址详情', '九龙北路1号');
    expect(form.地址).toEqual({ detail: '九龙北路1号' });
    await tap('选择地址');
    expect(press).toHaveBeenCalledWith('九龙北路1号');

    const picked = { province: '浙江省', city: '金华市', county: '永康市', detail: '九龙北路1号' };
    rerender(<Form key="picked" blocks={[[field('地址', address)]]} values={{ 地址: picked }} />);
    await see('浙江省金华市永康市');
    await type('请输入地址详情', '九龙北路2号');
    expect(form.地址).toEqual({ ...picked, detail: '九龙北路2号' });
  });

  test('a search ends with the choice', async () => {
    const data = ['木门', '钢门'].map((text) => ({ text }));
    render(<Form blocks={[[field('产品', { type: FormItemType.select, data })]]} />);
    await tap('选择产品');
    await type('搜索关键字...', '钢');
    await seeNot('木门');
    await tap('钢门');
    await seeNot('选择产品');
    await tap('钢门');
    await see('木门');
  });

  test('a text for "其他" stays with the value and leaves the option alone', async () => {
    const other = { text: '其他', extra: { value: '' } };
    const handling = { type: FormItemType.chips, fieldType: 'radioComb', data: [{ text: '换货' }, other] };
    render(<Form blocks={[[field('处理', handling)]]} />);
    await tap('其他');
    await type('请输入其他处理', '返厂');
    expect(form.处理).toEqual({ text: '其他', extra: { value: '返厂' } });
    expect(other.extra.value).toBe('');
  });

  test('chips choose a preset option once, and the user may change it', async () => {
    const data = [{ text: '纸箱' }, { text: '木架', selected: 1 }];
    render(<Form blocks={[[field('包装', { type: FormItemType.chips, data })]]} />);
    expect(form.包装).toBe(data[1]);
    await tap('纸箱');
    expect(form.包装).toBe(data[0]);
    expect(form.count).toBe(2);
  });

  test('a stored choice stays in sight where there are no options', async () => {
    const packing = field('包装', { type: FormItemType.chips, data: [] });
    render(<Form blocks={[[packing]]} values={{ 包装: { text: '木架' } }} />);
    await see('木架');
  });

  test('several chips stop at their limit', async () => {
    const data = ['华东', '华南', '华北'];
    render(<Form blocks={[[field('区域', { type: FormItemType.multiChips, data, maxSelected: 2 })]]} />);
    for (const name of data) await tap(name);
    await see('最多选择2项');
    expect(form.区域).toEqual(['华东', '华南']);
    await tap('华东');
    expect(form.区域).toEqual(['华南']);
  });

  test('a grid shows stored results and reports all entries', async () => {
    const data = [
      { id: 2, text: '门锁' },
      { id: 3, text: '合页' },
    ];
    const checks = field('检查', { type: FormItemType.grid, data });
    render(<Form blocks={[[checks]]} values={{ 检查: [{ id: '3', checked: '-1' }] }} />);
    fireEvent.click(screen.getAllByText('正常')[1]!);
    expect(form.检查).toEqual([data[0], { id: 3, text: '合页', checked: '1', selected: 1 }]);
  });

  test('several people are chosen as the records that they are', async () => {
    const people = ['李芳', '王明', '王明'].map((username, id) => ({ id, username }));
    const copies = { type: FormItemType.multiSelect, labelName: 'username', data: people };
    render(<Form blocks={[[field('抄送人', copies)]]} />);
    await tap('选择抄送人');
    await tap('王明');
    expect(form.抄送人).toEqual([people[2]]);
    await tap('李芳');
    expect(form.抄送人).toEqual([people[0], people[2]]);
    await see('李芳;王明');
  });

  test('a stored choice stays beside a new one, whether its id is a number or a text', async () => {
    const people = ['李芳', '王明'].map((username, id) => ({ id, username }));
    const copies = { type: FormItemType.multiSelect, labelName: 'username', data: people };
    const stored = [{ id: '1', username: '王明' }];
    render(<Form blocks={[[field('抄送人', copies)]]} values={{ 抄送人: stored }} />);
    await tap('王明');
    await tap('李芳');
    expect(form.抄送人).toEqual(people);
  });

  test('what is disabled can not be changed', async () => {
    const locked = (type: number, settings?: Field) => ({ type, disabled: true, ...settings });
    const why = jest.fn();
    const data = [{ text: '甲' }, { text: '乙' }];
    render(
      <Form
        blocks={[
          [
            field('一', locked(FormItemType.select, { data, disabledToast: why })),
            field('二', locked(FormItemType.multiSelect, { data })),
            field('三', locked(FormItemType.textArea)),
            field('四', locked(FormItemType.dateRange)),
            field('五', locked(FormItemType.address)),
            field('六', locked(FormItemType.inputSelect, { data })),
          ],
        ]}
      />,
    );
    for (const text of ['选择一', '选择二', '开始日期']) await tap(text);
    await seeNot('甲');
    await seeNot('选择日期');
    expect(why).toHaveBeenCalledTimes(1);
    expect(screen.getAllByRole<HTMLInputElement>('textbox').filter(({ readOnly }) => !readOnly)).toEqual([]);
  });
});
