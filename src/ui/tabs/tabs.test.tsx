/*
 * Renders the bars and `TabPages` into a browser-like DOM and checks what a user would see or set
 * off: where the underline stands, which taps reach `goToPage`, and which pages are drawn and
 * reported. The bars are tested alone with a given `containerWidth` or a mock, and `TabPages` with
 * its own state.
 */
import { render, screen } from '@testing-library/react';
import { Animated, Text } from 'react-native';
import { see, tap } from '../../../tests/app';
import { CusDefaultTabBar } from './CusDefaultTabBar';
import { DefaultTabBar } from './DefaultTabBar';
import { SegmentedTabBar } from './SegmentedTabBar';
import { TabPages } from './TabPages';

const tabs = ['待处理', '已处理', '已完成'];

// Three tabs on a width of 300 have their stops at 0, 100 and 200. Page 1.5 lies halfway between
// the last two, hence 150.
test.each([
  [1, '100px'],
  [1.5, '150px'],
])('at page %p the underline stands %p from the left', (position, left) => {
  const scrollValue = new Animated.Value(position);
  const { container } = render(
    <DefaultTabBar tabs={tabs} activeTab={1} scrollValue={scrollValue} containerWidth={300} />,
  );
  expect(container.querySelector<HTMLElement>('[style*="translateX"]')!.style).toMatchObject({
    width: '100px',
    transform: `translateX(${left})`,
  });
});

// Without a `scrollValue` the underline takes the stop of `activeTab` itself: 2 times 100.
test('without pages that move the underline stands below the active tab', () => {
  const { container } = render(<CusDefaultTabBar tabs={tabs} activeTab={2} containerWidth={300} />);
  expect(container.querySelector<HTMLElement>('[style*="translateX"]')!.style.transform).toBe(
    'translateX(200px)',
  );
});

test('a tap changes the page under one bar, and not under the other', async () => {
  const goToPage = jest.fn();
  render(<DefaultTabBar tabs={tabs} activeTab={0} goToPage={goToPage} />);
  await tap('已完成');
  // Has to come before the second bar is rendered, as both share this mock. `DefaultTabBar` takes
  // `goToPage` out of its props, so its cells are plain views.
  expect(goToPage).not.toHaveBeenCalled();
  render(<CusDefaultTabBar tabs={tabs} activeTab={0} goToPage={goToPage} />);
  await tap('已完成');
  expect(goToPage).toHaveBeenCalledWith(2);
});

test('segments take texts and records, and an active tab given as text', async () => {
  const goToPage = jest.fn();
  const records = [{ name: '里程' }, { name: '费用' }];
  render(<SegmentedTabBar tabs={records} label="name" activeTab="1" goToPage={goToPage} />);
  // The text '1' selects the second record, whose title then has the blue of the active segment
  // while the other stays white.
  expect(getComputedStyle(await see('费用')).color).toBe('rgb(88, 160, 255)');
  expect(getComputedStyle(await see('里程')).color).toBe('rgb(255, 255, 255)');
  await tap('里程');
  expect(goToPage).toHaveBeenCalledWith(0, records[0]);
});

test('a single page has no bar, unless the screen draws one', async () => {
  const pages = [{ title: '公司简介', render: () => <Text>成立于1998年</Text> }];
  const { rerender } = render(<TabPages pages={pages} />);
  await see('成立于1998年');
  expect(screen.queryByText('公司简介')).toBeNull();
  // Drawing again with a `renderTabBar` replaces the usual bar, which draws nothing for fewer than
  // two pages.
  rerender(<TabPages pages={pages} renderTabBar={(pager) => <CusDefaultTabBar {...pager} />} />);
  await see('公司简介');
});

test('pages are told of once, and a lazy one is made when it is looked at', async () => {
  const onChangeTab = jest.fn();
  const pages = tabs.map((title) => ({ title, render: () => <Text>{`${title}的内容`}</Text> }));
  render(<TabPages pages={pages} lazy onChangeTab={onChangeTab} />);
  await see('待处理的内容');
  expect(screen.queryByText('已完成的内容')).toBeNull();
  await tap('已完成');
  await see('已完成的内容');
  // Compares the whole list of calls, so both a report of the first page and a second one of page
  // 2 would fail.
  expect(onChangeTab.mock.calls).toEqual([[2]]);
});
