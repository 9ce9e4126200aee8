/*
 * Renders menus, modals and selects, mostly inside a `LayerHost`, and works them as a user would:
 * with taps, typing and the back key. Tests that load options put their answers in line with
 * `answer` before they draw, so the order of the pages has to match the order in which the menu
 * will ask. Afterwards they read `requests` to see what was really sent. Results are checked by
 * the texts on the screen and by the calls of mocked callbacks.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Component, type ReactNode } from 'react';
import { Text } from 'react-native';
import { onBackKey } from '@/base/platform/backKey';
import { setStorage } from '@/base/storage/store';
import { takeTap } from '@/base/taps';
import { pressBack, see, seeNot, tap, type } from '../../../tests/app';
import { backend, replyWith, requests } from '../../../tests/backend';
import { LayerHost } from '../overlay/LayerHost';
import { OverlayModal } from '../overlay/OverlayModal';
import { DropDownTrigger } from './DropDownTrigger';
import { MenuTriggerView, type MenuTriggerViewProps } from './MenuTriggerView';
import { PopupSelect, type PopupSelectProps } from './PopupSelect';

// A page without layout has no end to scroll to.
jest.mock('../MyFlatList', () => ({
  // The button "到底" stands for reaching the end of the list. It is there only while `dataSize` is
  // below `count`, so a test can also take its absence as proof that everything has been loaded.
  // `dataSize` decides this, not the length of `data`.
  MyFlatList: ({ data, dataSize, count, renderRow, loadMore, toastText }: any) => (
    <>
      {data.map((row: unknown, index: number) => (
        <div key={index}>{renderRow(row, index, index)}</div>
      ))}
      {dataSize < count && <button onClick={loadMore}>到底</button>}
      {dataSize === 0 && toastText}
    </>
  ),
}));

const draw = (children: ReactNode) => render(<LayerHost>{children}</LayerHost>);

describe('MenuTriggerView with options of its own', () => {
  const sources = ['自有车辆', '外调车辆', '客户自提'];
  // `props` comes after `data`, so a test can replace the three sources. A rerender through the
  // same wrapper keeps the menu mounted with its state.
  const menu = (props: MenuTriggerViewProps) => (
    <LayerHost>
      <MenuTriggerView data={sources} {...props}>
        <Text>来源</Text>
      </MenuTriggerView>
    </LayerHost>
  );

  test('a pick closes the menu and reports the option with its value', async () => {
    const onSelect = jest.fn();
    const states = [
      { value: 2, label: '待审核' },
      { value: 3, label: '已通过' },
    ];
    // The current value has no label, so the menu can find its option only by comparing `value`: 3
    // marks "已通过".
    render(menu({ data: states, label: 'label', valueLabel: 'value', currentValue: { value: 3 }, onSelect }));
    await tap('来源');
    expect(getComputedStyle(await see('已通过')).color).toBe('rgb(88, 160, 255)');
    expect(getComputedStyle(await see('待审核')).color).not.toBe('rgb(88, 160, 255)');
    await tap('待审核');
    // One call with two arguments: the whole option, and the 2 found under `valueLabel`.
    expect(onSelect.mock.calls).toEqual([[states[0], 2]]);
    await seeNot('已通过');
  });

  test('typing narrows the list, and closing it may bring everything back', async () => {
    render(menu({ showSearchBox: true, closeClearFilter: true }));
    await tap('来源');
    await type('搜索关键字 ...', '车辆');
    await seeNot('客户自提');
    await pressBack();
    // "自有车辆" passed the filter, so it disappears only because the menu has closed. "客户自提" was
    // hidden already and would prove nothing.
    await seeNot('自有车辆');
    await tap('来源');
    await see('客户自提');
  });

  test('initFirst chooses the first option once', () => {
    const onSelect = jest.fn();
    const { rerender } = render(menu({ initFirst: true, onSelect }));
    // New data must not lead to a second choice, which would be reported as "甲".
    rerender(menu({ initFirst: true, onSelect, data: ['甲', '乙'] }));
    expect(onSelect.mock.calls).toEqual([['自有车辆']]);
  });
});

describe('MenuTriggerView with options of the server', () => {
  const url = 'https://demo.test/demo/options';
  // `from` is included and `to` is not, both counted from zero, while the names count from one:
  // `page(20, 40)` gives "客户21" to "客户40". `total` is what the server claims to have, whatever the
  // page holds.
  const page = (from: number, to: number, total = 41) =>
    replyWith({
      subitem: Array.from({ length: to - from }, (_, index) => ({ name: `客户${from + index + 1}` })),
      count: total,
    });
  const answer = (...pages: Response[]) => pages.forEach((one) => backend.faults.answer('/options', one));
  // Query values are texts, so a page number has to be compared as '1', not as 1.
  const asked = () => requests.map((request) => Object.fromEntries(new URL(request.url).searchParams));
  const menuOf = (props: MenuTriggerViewProps = {}) => (
    <MenuTriggerView
      url={url}
      retDataKey={{ list: 'subitem', total: 'count' }}
      defaultHeadData={[{ name: '全部' }]}
      requestParams={{ type: 'sale' }}
      {...props}
    >
      <Text>客户</Text>
    </MenuTriggerView>
  );
  const menu = menuOf();

  // This token must turn up as `token` in the query of the requests.
  beforeEach(() => setStorage('token', 'main'));

  test('brings every page, although a row of the screen stands above them', async () => {
    answer(page(0, 20), page(20, 40), page(40, 41));
    draw(menu);
    await tap('客户');
    await see('全部');
    await tap('到底');
    await see('客户40');
    // The head row "全部" must not count as loaded. If it did, 1 + 40 would already reach the total
    // of 41, "到底" would be gone and the last page never fetched.
    await tap('到底');
    await see('客户41');
    expect(screen.queryByText('到底')).toBeNull();
    const common = { token: 'main', pageSize: '20', pagesize: '20', searchKey: '', type: 'sale' };
    expect(asked()).toEqual([1, 2, 3].map((number) => ({ ...common, page: String(number) })));
  });

  test('asks for a search at the search mark, and for everything when the box is emptied', async () => {
    // The second answer holds "客户7" alone, with a total of 1.
    answer(page(0, 20), page(6, 7, 1), page(0, 20));
    draw(menu);
    await tap('客户');
    await see('客户1');
    await type('搜索关键字 ...', '客户7');
    // Typing alone sends nothing to the server; the request goes out with the click on the search
    // mark.
    expect(requests).toHaveLength(1);
    fireEvent.click(screen.getByLabelText('搜索'));
    await seeNot('客户1');
    // Emptying the box needs no click on the mark: this alone causes the third request, with an
    // empty `searchKey`.
    await type('搜索关键字 ...', '');
    await see('客户1');
    expect(asked().map(({ page, searchKey }) => [page, searchKey])).toEqual([
      ['1', ''],
      ['1', '客户7'],
      ['1', ''],
    ]);
  });

  test('looks through a bare list by itself', async () => {
    // The answer is an array without `subitem` or `count`. The menu then filters what it has, and
    // the number of requests stays at 1.
    answer(replyWith([{ name: '张三' }, { name: '李四' }]));
    draw(menu);
    await tap('客户');
    await see('张三');
    await type('搜索关键字 ...', '李');
    await seeNot('张三');
    expect(requests).toHaveLength(1);
  });

  test('looks through all pages of a service that knows no search, and goes on after a failure', async () => {
    // "客户40" is on the second page and must appear before "到底" is tapped, so the search itself has
    // to fetch further. The 503 lies between the second and third pages: "客户41" can appear only if
    // the menu goes on asking after it.
    answer(page(0, 20), page(20, 40), new Response('', { status: 503 }), page(40, 41));
    draw(menuOf({ localFilter: true }));
    await tap('客户');
    await see('客户1');
    await type('搜索关键字 ...', '客户4');
    await see('客户40');
    await tap('到底');
    await see('客户41');
  });

  test('tells why there are no options, and tries again at every opening', async () => {
    // A function, because the body of a `Response` can be read only once: each failure needs an
    // object of its own.
    const busy = () => new Response('', { status: 503 });
    answer(busy(), busy(), page(0, 20));
    draw(menu);
    await tap('客户');
    await see('服务器繁忙，请稍后再试');
    // The head row is left out as well, so the reason doesn't stand beside an option that could be
    // picked.
    expect(screen.queryByText('全部')).toBeNull();
    await pressBack();
    await tap('客户');
    await see('客户1');
  });
});

test('the back key closes the topmost layer alone', async () => {
  const screenBack = jest.fn(() => true);
  // Registered before the layers are drawn, it plays the screen beneath them. It must not be
  // reached while a layer is open.
  const stop = onBackKey(screenBack);
  const closeModal = jest.fn();
  draw(
    <OverlayModal visible onClose={closeModal}>
      <DropDownTrigger menuList={[{ name: '一层' }]}>
        <Text>楼层</Text>
      </DropDownTrigger>
    </OverlayModal>,
  );
  await tap('楼层');
  await see('一层');
  await pressBack();
  await seeNot('一层');
  expect(closeModal).not.toHaveBeenCalled();
  // The menu is gone, so this press reaches the modal. The mocked `closeModal` leaves `visible` as
  // it is, and the modal still counts as the topmost layer.
  await pressBack();
  expect(closeModal).toHaveBeenCalledTimes(1);
  expect(screenBack).not.toHaveBeenCalled();
  // Takes the handler away again, or it would still be listening in the tests that follow.
  stop();
});

test.each([
  ['is drawn beforehand', true],
  ['comes when it opens', false],
])('the second half of a double tap does not close the layer that %s, a tap beside it does', (_, before) => {
  const onClose = jest.fn();
  // The first half of the double tap, made before the layer is visible.
  takeTap({ clientX: 50, clientY: 50 });
  const { rerender } = render(before ? <OverlayModal visible={false} onClose={onClose} /> : <></>);
  rerender(<OverlayModal visible onClose={onClose} />);
  const backdrop = screen.getByRole('dialog').querySelector('[tabindex]')!;
  // No time is let pass between the taps, so the place decides: 2 points from the first tap is its
  // second half, 150 points away is a tap of its own.
  fireEvent.click(backdrop, { clientX: 52, clientY: 50 });
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.click(backdrop, { clientX: 200, clientY: 50 });
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a trigger without items opens nothing', async () => {
  const onEmptyDataPress = jest.fn();
  draw(
    <DropDownTrigger menuList={[]} onEmptyDataPress={onEmptyDataPress}>
      <Text>楼层</Text>
    </DropDownTrigger>,
  );
  await tap('楼层');
  await waitFor(() => expect(onEmptyDataPress).toHaveBeenCalledTimes(1));
  expect(screen.queryByLabelText('关闭')).toBeNull();
});

describe('PopupSelect', () => {
  // Keeps the choice as a form would, since `PopupSelect` shows what it is given. `selDataArr` and
  // `onSelect` stand after the spread props, so a test can set only the choice to begin with,
  // which is read once.
  class Field extends Component<PopupSelectProps, { chosen: string[] }> {
    override state = { chosen: (this.props.selDataArr ?? []) as string[] };
    override render() {
      return (
        <PopupSelect
          data={[{ text: 'A' }, { text: 'B' }, { text: 'C' }]}
          label="text"
          multiCheck
          placeholder="请选择"
          {...this.props}
          selDataArr={this.state.chosen}
          onSelect={(chosen) => this.setState({ chosen })}
        />
      );
    }
  }

  test.each<[string, PopupSelectProps, string[]]>([
    ['nothing chosen', {}, ['请选择']],
    ['one line with a number', { selDataArr: ['A', 'B'] }, ['A,B', '2']],
    ['everything', { selDataArr: ['A', 'B', 'C'], allTitle: '全部' }, ['全部', '3']],
    ['running text', { selDataArr: ['A', 'B'], multiline: true, mutilSplitLable: '；' }, ['A；B']],
    ['a single choice', { multiCheck: false, currentValue: { text: 'C' } }, ['C']],
  ])('shows %s', (_, props, texts) => {
    const { container } = draw(<Field {...props} />);
    // Compares the text of the whole container, so a closed list must add none. "A,B" and its
    // number 2 are read together as "A,B2"; running text has no number.
    expect(container.textContent).toBe(texts.join(''));
  });

  test('ticks and unticks while the list stays open', async () => {
    draw(<Field selDataArr={['A']} multiline />);
    await tap('A');
    await tap('C');
    await see('A,C');
    await tap('A');
    // While the field read "A,C", only the row was exactly "C". With "A" unticked the field reads
    // "C" too, which makes two.
    await waitFor(() => expect(screen.getAllByText('C')).toHaveLength(2));
    // Ticks what is missing; with everything ticked, the same button clears the choice. The field
    // then follows the list's order, although "C" was chosen earlier.
    await tap('全选');
    await see('A,B,C');
    await tap('全选');
    await see('请选择');
  });

  test('"全选" leaves alone what a search hides', async () => {
    // The items are plain texts here, despite the `label` that `Field` sets. "A" is chosen and
    // then hidden by the search for "B", so "全选" may add and remove only "B1" and "B2".
    draw(<Field selDataArr={['A']} data={['A', 'B1', 'B2']} localFilter multiline />);
    await tap('A');
    await type('搜索关键字 ...', 'B');
    await tap('全选');
    await see('A,B1,B2');
    await tap('全选');
    await see('A');
  });

  test('"全部" at the head of the list ticks every item', async () => {
    draw(<Field hasAllLabel multiline />);
    await tap('请选择');
    await tap('全部');
    // The row "全部" stands for the items and doesn't become part of the choice itself.
    await see('A,B,C');
  });
});
