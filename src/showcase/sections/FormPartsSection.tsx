/*
 * Shows the parts of the workflow form one by one, outside a form, with fixed data instead of
 * state. Two modals are mounted at the end and opened through module-level refs. Wherever a part
 * reports something, tell shows the raw value as a toast, so one can see what a caller would
 * receive.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { colours } from '@/ui/colours';
import { Toast } from '@/ui/Toast';
import {
  CusAddButton,
  CusBottomButton,
  FileListView,
  GridView,
  ImageView,
  ItemView,
  OrderNoInputModal,
  QualityProblemPicker,
  SelectView,
} from '@/workflow/parts';
import { Example, Press } from '../Example';

/**
 * Long enough to try wrapping and shortening: it fills an address row and is also the front part
 * of a file name.
 */
const long = '浙江省金华市永康市经济开发区九龙北路1号永康门业专卖店（二店）一楼东侧展厅';
/**
 * Three cases: a short name, a very long one, and an entry without fileSize. ImageView and
 * FileListView both draw this same array.
 */
const files = [
  { fileId: 'door', originalFilename: '防盗门样品.jpg', fileSize: 81598 },
  { fileId: 'report', originalFilename: `${long}产品检测报告.pdf`, fileSize: 1815980 },
  { fileId: 'missing', originalFilename: '已失效.docx' },
];
/**
 * Uses name and subitem, and onShow is called without key names, unlike the form that passes
 * children and text. The entry 其他 has one child with no properties, the case of a branch whose
 * child has no label.
 */
const problems = [
  {
    name: '门扇',
    subitem: [{ name: '变形' }, { name: '色差', subitem: [{ name: '正面' }, { name: '背面' }] }],
  },
  { name: '锁具', subitem: [{ name: '无法开启' }] },
  { name: '其他', subitem: [{}] },
];
/**
 * Covers the three states of checked: '1', '-1' and absent. The marks are strings, not numbers.
 * GridView gets this array both as its data and as its content, so questions and answers come from
 * the same objects.
 */
const checks = [
  { id: 1, text: '外观是否完好', checked: '1' },
  { id: 2, text: '门锁开关是否顺畅，钥匙是否齐全', checked: '-1' },
  { id: 3, text: '密封条是否齐全' },
];

/**
 * Both refs are made once at module level; made inside the function they would be new objects at
 * every redraw.
 */
const picker = createRef<QualityProblemPicker>();
const orders = createRef<OrderNoInputModal>();
/**
 * Serialises even plain strings, so tell('确认') shows the word in quotation marks, and objects
 * appear with all their JSON properties.
 */
const tell = (value: unknown) => Toast.show(JSON.stringify(value));

/** What the form kit lends to other screens. */
export default function FormPartsSection() {
  // Several parts are drawn twice with one setting changed, such as SelectView with and without
  // disabled. The same content thus stands next to itself, and a difference in look comes from
  // that setting.
  return (
    <View style={{ minHeight: 700 }}>
      <Example title="QualityProblemPicker, OrderNoInputModal">
        <Press
          text="onShow"
          onPress={() => picker.current?.onShow(problems, null, ({ selData }) => tell(selData))}
        />
        <Press text="open" onPress={() => orders.current?.open(null, tell)} />
      </Example>
      <Example title="ItemView, SelectView, GridView">
        <View style={{ paddingHorizontal: 12, backgroundColor: colours.white }}>
          <ItemView title="申请人" content={{ text: '周敏' }} disabled />
          <ItemView title="申请部门" disabled />
          <ItemView
            title="是否符合公司统一规定的付款条件与信用额度"
            content="符合标准"
            valueColor="#08CFD1"
            disabled
          />
          <ItemView title="收货地址" content={long} disabled />
          <ItemView title="质量问题" content={{ text: '门体', children: { text: '变形' } }} onPress={tell} />
          <SelectView title="审核意见" data={['同意', '不同意']} content="不同意" notRequired />
          <SelectView title="审核意见" data={['同意', '不同意']} content="不同意" disabled notRequired />
          <GridView title="安装检查" data={checks} content={checks} disabled notRequired />
        </View>
      </Example>
      <Example title="ImageView">
        <View style={{ paddingHorizontal: 12, backgroundColor: colours.white }}>
          <ImageView title="合同附件" content="已隐藏" showContent={0} />
          <ImageView title="合同附件" content={[]} disabled />
          <ImageView title="合同附件" content={files} disabled />
        </View>
      </Example>
      <Example title="FileListView">
        <View style={{ paddingHorizontal: 12, backgroundColor: colours.white }}>
          <FileListView title="装箱单" content={files} canDownload callback={tell} fileType="all" />
          <FileListView content={files} canDownload showFrom="detail" />
        </View>
      </Example>
      <Example title="CusBottomButton">
        <CusBottomButton onClick={() => tell('确认')} />
        <CusBottomButton text="保存" disabled onClick={() => tell('保存')} />
      </Example>
      <Example title="CusAddButton">
        <CusAddButton onClick={() => tell('添加')} />
      </Example>
      <QualityProblemPicker ref={picker} />
      <OrderNoInputModal ref={orders} />
    </View>
  );
}
