import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { see, seeNot, tap, type } from '../../../../tests/app';
import { backend, replyWith, requests } from '../../../../tests/backend';
import { FormItemType, type FormItem } from '../FormItem';
import { WorkFlowFormView } from '../WorkFlowFormView';

// A page without layout has no end to scroll to.
jest.mock('@/ui/MyFlatList', () => ({
  MyFlatList: ({ data, dataSize, count, renderRow, toastText }: any) => (
    <>
      {data.map((row: unknown, index: number) => (
        <div key={index}>{renderRow(row, index, index)}</div>
      ))}
      {dataSize < count && '还有更多'}
      {dataSize === 0 && toastText}
    </>
  ),
}));

const url = 'https://demo.test/demo/people';
const answer = (...replies: unknown[]) =>
  replies.forEach((data) => backend.faults.answer('/people', replyWith(data)));
const refuse = () =>
  backend.faults.answer('/people', Response.json({ resultcode: -1, resultmsg: '人员服务维护中' }));
const asked = () => requests.map((request) => new URL(request.url).searchParams.get('searchKey'));

let chosen: any;

function Form(settings: Partial<FormItem>) {
  const [content, setContent] = useState<any>();
  chosen = content;
  const item = {
    type: FormItemType.select,
    title: '审核人',
    fieldLabel: 'reviewer',
    showOrHide: 0,
    ...settings,
  };
  return (
    <LayerHost>
      <WorkFlowFormView
        data={[[{ ...item, content, value: content?.text, onSelect: setContent }]]}
        urls={{ reviewer: url }}
      />
    </LayerHost>
  );
}

test('a select asks with every change of the text, and its search has one page', async () => {
  render(<Form data={[{ text: '李芳' }]} />);
  await tap('选择审核人');
  await see('李芳');
  expect(requests).toEqual([]);
  answer({ list: [{ text: '王明' }], total: 30 }, { list: [{ text: '王小明' }], total: 30 });
  await type('搜索关键字...', '王');
  await see('王明');
  await type('搜索关键字...', '王小');
  await tap('王小明');
  expect(asked()).toEqual(['王', '王小']);
  expect(screen.queryByText('还有更多')).toBeNull();
  expect(chosen).toEqual({ text: '王小明' });
});

test('a search that failed does not look like one that found nothing', async () => {
  render(<Form />);
  await tap('选择审核人');
  await see('未查询到相关信息!');
  refuse();
  await type('搜索关键字...', '王');
  await see('人员服务维护中');
});

describe('several people of the service', () => {
  const several = { type: FormItemType.searchMultiSelect, url };

  test('are looked through here, or there at the search mark, and chosen as records', async () => {
    const [li, wang, zhao] = ['李芳', '王明', '赵强'].map((text, id) => ({ id, text }));
    answer([li, wang]);
    render(<Form {...several} />);
    await tap('选择审核人');
    await see('李芳');
    await type(/搜索关键字/, '王');
    await seeNot('李芳');
    await type(/搜索关键字/, '');
    await tap('李芳');
    await type(/搜索关键字/, '赵');
    answer({ list: [zhao] });
    fireEvent.click(screen.getByLabelText('搜索'));
    await tap('赵强');
    expect(chosen).toEqual([li, zhao]);
    expect(asked()).toEqual(['', '赵']);
    fireEvent.click(screen.getByLabelText('关闭'));
    await tap('李芳;赵强');
    await see('王明');
  });

  test('say why there are none', async () => {
    refuse();
    render(<Form {...several} />);
    await tap('选择审核人');
    await see('人员服务维护中');
  });
});
