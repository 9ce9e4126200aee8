/*
 * Renders parts of the UI with null in place of a list, a record, an entry or a field, and waits
 * for a text that can only be found if the screen survived. The first table covers parts that draw
 * at once, the second those that show their entries only after a tap, and the last test those
 * opened through a ref. All of them stand in a `LayerHost`.
 */
import { render, screen, act } from '@testing-library/react';
import { createElement, createRef, type ComponentType } from 'react';
import { Text } from 'react-native';
import { tap } from '../../tests/app';
import { MyListView } from './list/MyListView';
import { NameBadge } from './marks/NameBadge';
import { AttachmentPicker } from './media/AttachmentPicker';
import { FilePickerList } from './media/FilePickerList';
import { FileTiles } from './media/FileTiles';
import { ImageViewer } from './media/ImageViewer';
import { MediaSwiper } from './media/MediaSwiper';
import { MyFlatList } from './MyFlatList';
import { LayerHost } from './overlay/LayerHost';
import { ChipSelectList } from './pickers/ChipSelectList';
import { FloorMenuPicker } from './pickers/FloorMenuPicker';
import { MutilTreeSelect } from './pickers/MutilTreeSelect';
import { SidePopupList } from './pickers/SidePopupList';
import { DropSearchBar } from './popups/DropSearchBar';
import { MenuTriggerView } from './popups/MenuTriggerView';
import { PopupSelect } from './popups/PopupSelect';
import { AttrDetailTable, ProAttrTable, ProductAttr } from './ProductAttrViews';
import { OrderRowView } from './orders/OrderRowView';
import { PersonRow } from './rows/PersonRow';
import { ScrollViewPager } from './ScrollViewPager';
import { ScrollTable } from './table/ScrollTable';
import { TabPages } from './tabs/TabPages';
import { Timeline } from './Timeline';

/**
 * One column is enough for the tables: its name shows up in the heading even when there are no
 * rows or the row is null.
 */
const header = [{ headerName: '花色', field: 'huase' }];
/**
 * Stands in for whatever function a part asks for: a row renderer, a handler or a child. Where it
 * serves as a renderer, its text proves that a row was drawn, as in the case with `data: [1]` and
 * null counts.
 */
const draw = () => '行';
/**
 * The text to look for where a part has nothing of its own to show for null.
 */
const beside = '后面的内容';

// Servers send null for what they leave out. It is empty, and no reason to lose the screen.
test.each<[string, ComponentType<any>, object, string]>([
  ['rows', MyFlatList, { data: null, renderRow: draw }, '暂无数据'],
  ['counts', MyFlatList, { data: [1], dataSize: null, count: null, renderRow: draw }, '行'],
  ['rows', MyListView, { dataSource: null, renderRow: draw }, '暂无数据'],
  ['header', ScrollTable, { header: null }, '暂无数据'],
  ['rows', ScrollTable, { header, data: null, fixedData: null, hideHeaderFileds: null }, '花色'],
  ['row', ScrollTable, { header, data: [null, { huase: null, subitem: null }] }, '花色'],
  ['columns', ProductAttr, { header: null }, beside],
  ['record', ProductAttr, { header, rowData: null }, '花色：'],
  ['record', ProAttrTable, { header, rowData: null }, '无'],
  ['record', AttrDetailTable, { header, rowData: null }, '花色'],
  ['chips', ChipSelectList, { data: null, title: '状态' }, '状态'],
  ['chip', ChipSelectList, { data: [null, { name: null }], title: '状态' }, '状态'],
  ['tree', MutilTreeSelect, { data: null, defaultSelArray: null, title: '部门' }, '部门'],
  ['node', FloorMenuPicker, { data: [null, { dname: '一部' }], visiable: true }, '一部'],
  ['states', DropSearchBar, { dropDownData: null, onSelect: draw }, beside],
  ['line', OrderRowView, { data: null }, '序号'],
  ['tab', TabPages, { pages: [null, '详情'].map((title) => ({ title, render: draw })) }, '详情'],
  ['name', NameBadge, { name: null }, beside],
  ['person', PersonRow, { name: null, onPress: draw }, beside],
  ['steps', Timeline, { steps: null, children: draw }, beside],
  ['pages', ScrollViewPager, { pageDatas: null, renderPage: draw }, beside],
  ['pictures', MediaSwiper, { data: null }, beside],
  ['picture', AttachmentPicker, { imageArray: [null, { uri: null }] }, beside],
  ['file', FilePickerList, { fileArr: [null, { fileName: '合同.pdf' }] }, '合同.pdf'],
  ['files', FileTiles, { files: null }, beside],
])('null for the %s of %p', async (_, Part, props, text) => {
  // The marker is drawn after the part in the same tree. An error thrown during rendering that
  // nothing catches unmounts the whole tree, so the marker would vanish together with the part.
  render(
    <LayerHost>
      {createElement(Part, props)}
      <Text>{beside}</Text>
    </LayerHost>,
  );
  // Looks for all matches, since a text may stand on the screen more than once and a query for a
  // single one would then fail. It also waits, for parts that draw their content later.
  await screen.findAllByText(text);
});

// An array with null beside a real entry has to show the real one; null for the whole array has to
// show the notice for an empty list.
test.each<[ComponentType<any>, object, string]>([
  [MenuTriggerView, { data: null }, '暂无数据'],
  [MenuTriggerView, { data: [null, '自提'] }, '自提'],
  [PopupSelect, { data: null, placeholder: '来源' }, '暂无数据'],
  [PopupSelect, { data: [null, { name: '自提' }], placeholder: '来源' }, '自提'],
])('%p opens over %p', async (Part, props, text) => {
  // The child is what gets tapped. `PopupSelect` has the same word as its placeholder.
  render(<LayerHost>{createElement(Part, props, <Text>来源</Text>)}</LayerHost>);
  await tap('来源');
  await screen.findAllByText(text);
});

test('what is opened by reference opens over null', async () => {
  // These two have no prop here that opens them, so the test needs their instances to call `show`
  // and `open`.
  const menu = createRef<SidePopupList>();
  const viewer = createRef<ImageViewer>();
  render(
    <LayerHost>
      <SidePopupList ref={menu} />
      <ImageViewer ref={viewer} />
    </LayerHost>,
  );
  // The calls come from outside React's own events, so `act` is needed to have their state updates
  // applied before the test goes on. For the menu it is enough that nothing throws.
  act(() => menu.current!.show(null));
  act(() => viewer.current!.open(null));
  // The viewer, in contrast, has to say that it has no usable address.
  await screen.findByText('图片地址错误');
});
