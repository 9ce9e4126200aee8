/*
 * Shows the product card and the table of prices by area with full, partial and empty data.
 * Nothing here has state.
 */
import { AreaPriceTable, getHeader, ProductCard } from '@/stock/parts';
import { Example } from '../Example';

const door = {
  manufacturingSector: '防盗门一厂',
  suit: '红檀木纹',
  openTo: '左内开',
  specification: '2050×960',
};
/**
 * The prices rise by 15 from one region to the next: 610, 625 and 640.
 */
const prices = ['浙江', '江苏', '上海'].map((region, index) => ({ region, price: 610 + 15 * index }));

export default function StockSection() {
  // One pair of column lists serves all three cards; slice copies, so the shorter headers leave
  // the full one untouched.
  const { header, headerAll } = getHeader('proInfo');
  // The second table has a column js that its rowData lacks, which is the case of a region without
  // a price.
  return (
    <>
      <Example title="ProductCard: a door with a figure, one that a tap anywhere opens, and none">
        <ProductCard product={door} figure="数量:3" header={header} headerAll={headerAll} />
        <ProductCard foldsByTap product={door} header={header.slice(0, 3)} headerAll={headerAll} />
        <ProductCard product={{}} header={header.slice(0, 2)} headerAll={headerAll} />
      </Example>
      <Example title="AreaPriceTable: with its title, of a table's row, without prices">
        <AreaPriceTable data={prices} style={{ margin: 10 }} />
        <AreaPriceTable
          hideTitle
          header={[
            { headerName: '浙江', field: 'zj' },
            { headerName: '江苏', field: 'js' },
          ]}
          rowData={{ zj: 610 }}
          style={{ margin: 10 }}
        />
        <AreaPriceTable data={[]} style={{ margin: 10 }} />
      </Example>
    </>
  );
}
