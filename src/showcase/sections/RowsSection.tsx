/*
 * Puts the row components of forms and orders side by side, in their plain, input, tap, dropdown
 * and locked forms. The texts are constants; three pieces of state hold what is picked: a base,
 * the menu left after a search, and a kind of problem. A pick runs from the row's callback into
 * the state and back into the row as its content.
 */
import { useState } from 'react';
import { ASListRow } from '@/ui/rows/ASListRow';
import { ASSingleBox } from '@/ui/rows/ASSingleBox';
import { AttriItem } from '@/ui/rows/AttriItem';
import { IDListRow } from '@/ui/rows/IDListRow';
import { IDSingleBox } from '@/ui/rows/IDSingleBox';
import { ListRow } from '@/ui/rows/ListRow';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { OrderRowView } from '@/ui/orders/OrderRowView';
import { RowSearchBox } from '@/ui/rows/RowSearchBox';
import { Toast } from '@/ui/Toast';
import { View } from 'react-native';
import { Example } from '../Example';

const bases = ['浙江永康基地', '重庆基地', '河北基地'].map((name) => ({ name }));
const order = {
  orderNum: 'DD20240305001',
  order_date: '2024-03-05',
  order_count: 12,
  outstoreDate: '2024-03-20',
};
/**
 * Has the same keys as order, with labels for values, so one OrderRowView can draw the heading and
 * the rows alike.
 */
const heading = { orderNum: '订单号', order_date: '下单日期', order_count: '数量', outstoreDate: '出货日期' };

export default function RowsSection() {
  // Shared by two dropdowns, the one in the ListRow example and the one in the IDListRow example:
  // a pick in either shows in both.
  const [base, setBase] = useState('');
  // Feeds the first dropdown alone; the second takes the full bases and is not narrowed by the
  // search.
  const [options, setOptions] = useState(bases);
  const [kind, setKind] = useState('零星问题');
  // Filters the constant bases and not the current options, so a shorter key brings entries back:
  // 重庆 leaves one, 基地 then matches all three again. Filtering options would only ever shrink the
  // menu. A key that matches nothing leaves it empty.
  const search = () => (
    <RowSearchBox
      style={{ margin: 8 }}
      doSearch={({ key }) => setOptions(bases.filter(({ name }) => name.includes(key)))}
    />
  );
  // The content 0 for the number of floors is a real value that JavaScript counts as false, so it
  // shows whether a row tells zero from no content. The item of ASSingleBox goes through String
  // because kind is held as a string.
  return (
    <>
      <Example title="ListRow">
        <ListRow title="订单号" content="DD20240305001" />
        <ListRow title="收货地址" content="浙江省金华市永康市经济开发区九龙北路1号永康门业专卖店（二店）" />
        <ListRow title="联系人" showType="input" placeholder="请输入联系人" />
        <ListRow title="交货日期" showType="onPress" isHasRightIcon onPress={() => Toast.show('交货日期')} />
        <ListRow
          title="生产基地"
          content={base}
          showType="dropDown"
          isHasRightIcon
          menuList={options}
          listHeader={search}
          onPress={({ name }) => setBase(name)}
        />
        <ListRow title="已锁定" showType="onPress" disabled disOnPress={() => Toast.show('不可修改')} />
      </Example>
      <Example title="IDListRow">
        <IDListRow title="项目名称" isMust showType="input" placeholder="请输入项目名称" />
        <IDListRow
          title="项目状态"
          isMust
          content={base}
          placeholder="请选择状态"
          showType="dropDown"
          isHasRightIcon
          menuList={bases}
          onPress={({ name }) => setBase(name)}
        />
        <IDListRow title="楼层数" content={0} />
        <IDSingleBox title="是否含税" isMust data={['是', '否']} content="是" />
      </Example>
      <Example title="ASListRow">
        <ASListRow title="申请人" content="周敏" />
        <ASListRow title="客户" placeholder="请选择客户" showType="onPress" isHasRightIcon isHasBottom />
        <ASSingleBox
          title="问题类型"
          data={['批量问题', '零星问题', '重点产品']}
          selectValue={kind}
          onclick={(item) => setKind(String(item))}
        />
        <MultiLineInputBox title="质量问题描述" placeholder="请输入质量问题描述" />
      </Example>
      <Example title="OrderRowView">
        <OrderRowView data={heading} />
        <OrderRowView data={order} index={0} onPress={() => Toast.show('删除')} />
        <OrderRowView data={order} index={1} disabled />
      </Example>
      <Example title="AttriItem">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 10 }}>
          <AttriItem attriTitle="发货数量:" attriContent={128} />
          <AttriItem attriTitle="装车日期:" attriContent="2024-03-05" />
          <AttriItem attriTitle="验收人员:" attriContent="永康市经济开发区项目部王师傅" />
        </View>
      </Example>
    </>
  );
}
