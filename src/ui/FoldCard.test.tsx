import { act, fireEvent, render, screen } from '@testing-library/react';
import { scrollToEnd, see, seeNot } from '../../tests/app';
import { FoldCard } from './FoldCard';
import { MyFlatList } from './MyFlatList';
import { ProductAttr } from './ProductAttrViews';

const doors = Array.from({ length: 60 }, (_, index) => ({ suit: `云境${index}`, remark: `备注${index}` }));
const short = [{ title: '花色', label: 'suit' }];
const all = [...short, { title: '备注', label: 'remark' }];

test('a card that was unfolded and scrolled away comes back unfolded, and no other with it', async () => {
  render(
    <MyFlatList
      data={doors}
      renderRow={(door) => (
        <FoldCard>{(isOpen) => <ProductAttr header={isOpen ? all : short} rowData={door} />}</FoldCard>
      )}
    />,
  );
  await see('云境1');
  expect(screen.queryByText('备注1')).toBeNull();
  fireEvent.click(screen.getAllByText('更多')[1]!);
  await see('备注1');
  await scrollToEnd();
  await see('云境59');
  await seeNot('备注1');
  await act(async () => void fireEvent.scroll(screen.getByRole('list'), { target: { scrollTop: 0 } }));
  await see('备注1');
  expect(screen.getAllByText(/^备注\d/)).toHaveLength(1);
});

test('a row that takes the place of an unfolded one is folded', async () => {
  const list = (rows: object[]) => (
    <MyFlatList
      data={rows}
      renderRow={(door) => (
        <FoldCard>{(isOpen) => <ProductAttr header={isOpen ? all : short} rowData={door} />}</FoldCard>
      )}
    />
  );
  const rows = doors.slice(0, 3).map((door, id) => ({ ...door, id }));
  const { rerender } = render(list(rows));
  await see('云境0');
  fireEvent.click(screen.getAllByText('更多')[0]!);
  await see('备注0');
  rerender(list(rows.slice(1)));
  await seeNot('云境0');
  expect(screen.queryByText('备注1')).toBeNull();
});
