import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, type ComponentProps } from 'react';
import { see, seeNot, tap } from '../../../tests/app';
import { MutilTreeSelect, TreeSelectTools } from './MutilTreeSelect';
import { OrganisationTree } from './OrganisationTree';

const departments = () => [
  {
    deptId: 1,
    deptName: '总部',
    children: [
      {
        deptId: 2,
        deptName: '华东',
        isOpen: true,
        children: [
          { deptId: 3, deptName: '杭州' },
          { deptId: 4, deptName: '上海' },
        ],
      },
      { deptId: 5, deptName: '华北' },
    ],
    isOpen: true,
  },
  { deptId: 6, deptName: '基地' },
];
const regions = () => [
  {
    name: '甲省',
    children: [
      { name: '一市', children: [{ name: '东区' }] },
      { name: '二市', children: [{ name: '南区' }, { name: '北区' }] },
    ],
  },
  { name: '乙省' },
];

function place(props: Partial<ComponentProps<typeof MutilTreeSelect>> = {}) {
  const tree = createRef<MutilTreeSelect>();
  const onChangeSelect = jest.fn();
  render(<MutilTreeSelect ref={tree} data={departments()} onChangeSelect={onChangeSelect} {...props} />);
  return { tree, onChangeSelect, chosen: () => [...tree.current!.getSelData().keys()].join() };
}

const mark = (name: string) => screen.getByLabelText(`选择${name}`);
const tick = (text: string) => act(async () => void fireEvent.click(mark(text)));

describe('several choices', () => {
  test('a node brings all below it; a leaf taken out leaves those above partly chosen', async () => {
    const { chosen, onChangeSelect } = place();
    await tick('总部');
    expect(chosen()).toBe('1,2,3,4,5');
    await tap('杭州');
    expect(chosen()).toBe('4,5');
    expect(['总部', '华东', '上海'].map((text) => mark(text).getAttribute('aria-checked'))).toEqual([
      'mixed',
      'mixed',
      'true',
    ]);
    await tap('杭州');
    expect(chosen()).toBe('4,5,3,2,1');
    expect(onChangeSelect).toHaveBeenCalledTimes(3);
  });

  test('records know their parent and the node at the top', async () => {
    const { tree } = place({ defaultSelArray: [{ deptId: 3 }, 99] });
    expect([...tree.current!.getSelData()]).toEqual([
      [
        '3',
        expect.objectContaining({ deptName: '杭州', pName: '华东', firstDeptId: 1, firstDeptName: '总部' }),
      ],
      ['99', {}],
    ]);
  });
});

test('a single choice stays alone', async () => {
  const { chosen } = place({ isSingle: true, defaultSelArray: ['2'], showClear: true });
  expect(chosen()).toBe('2');
  await tick('总部');
  expect(chosen()).toBe('1');
  await tap('上海');
  await tap('上海');
  expect(chosen()).toBe('');
  await tick('基地');
  await tap('清空所选');
  expect(chosen()).toBe('');
});

test('in columns a node opens down to what is chosen, and a mark chooses and opens', async () => {
  const onCurrentSelect = jest.fn();
  const { chosen } = place({
    data: regions(),
    label: 'idName',
    nameLabel: 'name',
    showType: 'horizontal',
    defaultSelArray: ['甲省-二市-北区'],
    onCurrentSelect,
  });
  await tap('甲省');
  await see('北区');
  expect(chosen()).toBe('甲省-二市-北区');
  expect(onCurrentSelect.mock.lastCall[0].map((node: { name: string }) => node.name)).toEqual([
    '甲省',
    '二市',
  ]);
  await tick('一市');
  await seeNot('北区');
  expect(chosen()).toBe('甲省-二市-北区,甲省-一市,甲省-一市-东区');
});

test('a choice is built anew from stored ids', () => {
  const tree = regions();
  const { tempIdData, tempObj } = TreeSelectTools.formatInitData(tree, 'idName', 'name');
  const selection = new Map();
  TreeSelectTools.setAll(tempIdData['甲省-二市']!, 'idName', tempObj, selection);
  expect([...selection.keys()]).toEqual(['甲省-二市-南区', '甲省-二市-北区']);
});

test('OrganisationTree shows people before departments, and starts anew with new data', async () => {
  const data = () => [
    {
      id: 1,
      deptName: '总部',
      users: [{ userName: '王经理' }],
      children: [{ id: 2, deptName: '华东', users: [{ userName: '李文' }] }],
    },
  ];
  const { rerender } = render(<OrganisationTree data={data()} label="id" />);
  await tap('华东');
  expect(screen.getAllByText(/王经理|华东|李文/).map((text) => text.textContent)).toEqual([
    '王经理',
    '华东',
    '李文',
  ]);
  rerender(<OrganisationTree data={data()} label="id" />);
  await see('王经理');
  await seeNot('李文');
});
