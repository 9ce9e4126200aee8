import { act, render, screen } from '@testing-library/react';
import { createRef, useState, type ComponentProps } from 'react';
import { see, seeNot, tap } from '../../../tests/app';
import { ChipSelectList } from './ChipSelectList';
import { FloorMenuPicker, type FloorNode } from './FloorMenuPicker';
import { SidePopupList } from './SidePopupList';

describe('ChipSelectList', () => {
  const modes = [
    { id: 7, name: '门市' },
    { id: 8, name: '工程' },
  ];
  const chosen = () => screen.queryAllByRole('radio', { checked: true }).map((chip) => chip.textContent);

  test.each<[string, ComponentProps<typeof ChipSelectList>, string[]]>([
    ['an id, as a text', { data: modes, selectValue: '8' }, ['工程']],
    ['a text', { data: modes, selectValue: '门市' }, ['门市']],
    ['a record', { data: modes, selectValue: { id: 7, name: '工程' } }, ['门市']],
    ['a record with a foreign id', { data: modes, selectValue: { id: 9, name: '工程' } }, ['工程']],
    ['a plain value', { data: [1, 2, 3], selectValue: '2' }, ['2']],
    ['nothing, among records without an id', { data: [{ name: '甲' }], selectValue: '' }, []],
  ])('marks the chip of %s', (_, props, texts) => {
    render(<ChipSelectList {...props} />);
    expect(chosen()).toEqual(texts);
  });

  test('reports the first chip until there is a choice, and ids as they are', async () => {
    const reports = jest.fn();
    const Form = () => {
      const [mode, setMode] = useState<number>();
      const choose = (...report: unknown[]) => (reports(...report), setMode(report[2] as number));
      return <ChipSelectList data={modes} selectValue={mode} initFirst onclick={choose} />;
    };
    render(<Form />);
    expect(chosen()).toEqual(['门市']);
    await tap('工程');
    expect(reports.mock.calls).toEqual([
      [modes[0], '门市', 7],
      [modes[1], '工程', 8],
    ]);
  });
});

describe('FloorMenuPicker', () => {
  const tree = [
    { cityname: '广东省', code: 1, subitem: [{ cityname: '广州市' }, { cityname: '深圳市', code: 2 }] },
    { cityname: '福建省', subitem: [{ cityname: '福州市' }] },
    { cityname: '台湾省' },
  ];
  const keys = { label: 'cityname', childLabel: 'subitem' };

  function place(props: object = {}, Picker = FloorMenuPicker) {
    const picker = createRef<FloorMenuPicker>();
    const onChoice = jest.fn();
    render(<Picker ref={picker} data={tree} {...keys} {...props} />);
    return { onChoice, picker, toogle: () => act(async () => picker.current!.toogle(onChoice)) };
  }

  test('opens along first nodes, reports a leaf with its path, and opens there again', async () => {
    const { onChoice, toogle, picker } = place();
    await toogle();
    await tap('福建省');
    await see('福州市');
    await tap('广东省');
    expect(onChoice).not.toHaveBeenCalled();
    await tap('深圳市');
    const selData = { cityname: '广东省', code: 1, subitem: { cityname: '深圳市', code: 2 } };
    expect(onChoice).toHaveBeenCalledWith({
      selArray: [
        { cityname: '广东省', code: 1, index: 0 },
        { cityname: '深圳市', code: 2, index: 1 },
      ],
      selData,
      selObj: tree[0]!.subitem![1],
    });
    await seeNot('福建省');
    await toogle();
    expect(picker.current!.state.selArray.map(({ index }) => index)).toEqual([0, 1]);
    await toogle();
    await seeNot('福建省');
  });

  test.each<[string, object, FloorNode | undefined, number[]]>([
    ['no path', {}, undefined, [0, 0]],
    ['no path and `noFirstSel`', { noFirstSel: true }, undefined, [-1]],
    ['a path that is gone', {}, { cityname: '海南省', subitem: { cityname: '广州市' } }, [-1]],
    ['a path that ends early', { noFirstSel: true }, { cityname: '福建省' }, [1, -1]],
  ])('with %s', (_, props, path, positions) => {
    const { picker } = place(props);
    expect(picker.current!.getMenus(tree, path).selArray.map(({ index }) => index)).toEqual(positions);
  });

  test('a picker of its own kind says what a leaf is', async () => {
    class Provinces extends FloorMenuPicker {
      protected override isLeaf() {
        return true;
      }
    }
    const { onChoice, toogle } = place({ noFirstSel: true }, Provinces);
    await toogle();
    await tap('广东省');
    expect(onChoice).toHaveBeenCalledWith(expect.objectContaining({ selObj: tree[0] }));
  });
});

test('SidePopupList keeps what an opening leaves out, and caps its badges', async () => {
  const list = createRef<SidePopupList>();
  const onItemClick = jest.fn();
  render(<SidePopupList ref={list} onItemClick={onItemClick} />);
  const bases = [{ name: '东部', bageNum: 120 }, { name: '西部', bageNum: 0 }, { bageNum: 5 }];
  const does = (step: (list: SidePopupList) => void) => act(async () => step(list.current!));

  await does((it) => it.toggle(bases, '西部'));
  await see('99+');
  expect(screen.queryByText('0')).toBeNull();
  await does((it) => it.toggle());
  await seeNot('西部');
  await does((it) => it.show());
  const colorOf = async (text: string) => getComputedStyle(await see(text)).color;
  expect([await colorOf('西部'), await colorOf('东部')]).toEqual(['rgb(88, 160, 255)', 'rgb(0, 0, 0)']);
  await tap('5');
  expect(onItemClick).not.toHaveBeenCalled();
  await tap('东部');
  expect(onItemClick).toHaveBeenCalledWith(bases[0], 0);
  await does((it) => it.show([]));
  await seeNot('西部');
});
