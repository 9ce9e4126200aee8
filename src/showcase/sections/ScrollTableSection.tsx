/*
 * Runs ScrollTable through its variants: grouped headings with a fixed column, a table inside a
 * scrolling page, merged cells, editing and no data. The rows in state belong to the first table
 * alone: loading more appends to them, and the button at the foot puts back the first twelve. The
 * other tables work on constants.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Toast } from '@/ui/Toast';
import { IconFont } from '@/ui/IconFont';
import { ScrollTable, type TableColumn } from '@/ui/table/ScrollTable';
import { TabPages } from '@/ui/tabs/TabPages';
import { Example, Press } from '../Example';

/**
 * Every fourth row, from the first on, gets the long dealer name, so short and tall rows mix;
 * every third counts as 已发货. Doors run from 3 to 14, frames from 2 to 13 and money from 1200 to
 * 14400, which gives the totals 102, 90 and 93600 in fixedData. Change these formulas and those
 * totals together.
 */
const orders = Array.from({ length: 12 }, (_, index) => ({
  order: `DD2024${index + 1}`,
  dealer: index % 4 ? '永康门业' : '金华市婺城区永康门业专卖店（二店）',
  door: 3 + index,
  frame: 2 + index,
  money: 1200 * (index + 1),
  state: index % 3 ? '生产中' : '已发货',
}));

/**
 * A function, so that each table gets column objects of its own and shares none with the others.
 */
const grouped = (): TableColumn[] => [
  { headerName: '订单号', field: 'order' },
  { headerName: '客户', field: 'dealer' },
  {
    headerName: '数量',
    children: [
      { headerName: '门扇', field: 'door' },
      { headerName: '门框', field: 'frame' },
    ],
  },
  { headerName: '金额', field: 'money' },
  { headerName: '状态', field: 'state', canOperate: true },
];

/** As in a form: the page scrolls, the table only sideways. */
const pages = [
  {
    title: '明细',
    // The copies get a new order text made from the door count, 补3 and 补4, and leave the shared
    // orders as they are.
    render: () => (
      <ScrollTable
        header={grouped()}
        data={orders.slice(0, 2).map((row) => ({ ...row, order: `补${row.door}` }))}
        scrollEnabled={false}
        hideOrientation
        onPress={(row) => Toast.show(`${row.order}`)}
      />
    ),
  },
  { title: '说明', render: () => <Text>按订单号汇总</Text> },
];

/**
 * Three shapes for the merged column: a group of three rows, a plain row without subitem, and a
 * group of one. The subitems repeat the train, since mergecolumn names that field.
 */
const trains = [
  {
    train: 'K-101',
    subitem: [
      { train: 'K-101', from: '总部', amount: 12 },
      { train: 'K-101', from: '金华', amount: 7 },
      { train: 'K-101', from: '义乌', amount: 3 },
    ],
  },
  { train: 'K-102', from: '总部', amount: 5 },
  { train: 'K-103', subitem: [{ train: 'K-103', from: '杭州', amount: 9 }] },
];

export default function ScrollTableSection() {
  const [rows, setRows] = useState(orders);
  const edited = { name: '门扇', price: '1200', isEdit: true };
  // The count of 24 is the twelve orders plus one more load of twelve. That load arrives after 800
  // ms and appends to the rows of the render that asked for it, so two requests from the same
  // render give 24 rows and not 36.
  return (
    <>
      <Example title="分组表头 固定列 高亮">
        <View style={{ height: 300 }}>
          <ScrollTable
            header={grouped()}
            fixedHeader={{ headerName: '订单号', field: 'order' }}
            data={rows}
            count={24}
            headlight
            hightLabel={['state']}
            hightPress={(row) => Toast.show(row.state)}
            fixedData={[{ order: '合计', door: 102, frame: 90, money: 93600 }]}
            fixedDataStyle={{ backgroundColor: '#FFFAF1' }}
            loadMore={() => setTimeout(() => setRows([...rows, ...orders]), 800)}
          />
        </View>
      </Example>
      <Example title="scrollEnabled={false}">
        <View style={{ height: 200 }}>
          <TabPages pages={pages} />
        </View>
      </Example>
      <Example title="白色表头 合并列">
        <ScrollTable
          header={[
            { headerName: '车次', field: 'train' },
            { headerName: '源部门', field: 'from' },
            { headerName: '总数', field: 'amount' },
          ]}
          data={trains}
          mergecolumn="train"
          headBgColor={colours.white}
          hideOrientation
          onPress={(row) => Toast.show(`${row.from}`)}
        />
      </Example>
      <Example title="编辑 操作列">
        <ScrollTable
          header={[
            { headerName: '品名', field: 'name' },
            { headerName: '结算价', field: 'price', editInput: true, keyboardType: 'numeric' },
            { headerName: '操作', field: 'selfOperate' },
          ]}
          data={[edited, { name: '门框', price: '300', color: '#FFF3F3' }]}
          hasOperatBox
          renderOperat={() => <IconFont name="delete" onPress={() => Toast.show(edited.price)} />}
          hideOrientation
        />
      </Example>
      <Example title="没有数据">
        <View style={{ height: 200 }}>
          <ScrollTable header={grouped()} onRefresh={() => Toast.show('刷新')} hideOrientation />
        </View>
      </Example>
      <Press text="重置" onPress={() => setRows(orders)} />
    </>
  );
}
