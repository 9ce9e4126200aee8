import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { PickMark } from '@/ui/marks/PickMark';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OrderHeaderColumn, PrefabOrderRecord } from '../records';

/** A prefab order with its three reviews. */
export interface ReviewedOrder extends PrefabOrderRecord {
  id: number | string;
  zzcheckstate?: number | string;
  gycheckstate?: number | string;
  manager_check_state?: number | string;
}

interface StateLook {
  color: string;
  ground: string;
  icon: GlyphName;
}

const passed: StateLook = { color: '#08CFD1', ground: '#CEF5F6', icon: 'check-circle' };
const failed: StateLook = { color: '#FCAB52', ground: '#FEEEDC', icon: 'shanchuguanbicha' };
const waiting: StateLook = { color: '#BCCAD7', ground: '#F4F6F9', icon: 'jilu' };

const looks: Record<string, StateLook> = {
  ...Object.fromEntries([2, 4, 8, 10].map((state) => [state, passed])),
  ...Object.fromEntries([3, 5, 6, 7, 9, 11].map((state) => [state, failed])),
};

const ReviewState = ({ title, state }: { title: string; state: unknown }) => {
  const { color, ground, icon } = looks[String(state)] ?? waiting;
  return (
    <View style={[styles.state, { backgroundColor: ground }]}>
      <IconFont name={icon} size={12} color={color} />
      <Text style={styles.review}>{title}</Text>
    </View>
  );
};

interface PreOrderCardProps {
  order: ReviewedOrder;
  /** The attributes of its door type. */
  header?: OrderHeaderColumn[];
  isOpen: boolean;
  isChosen: boolean;
  onPress(): void;
  onChoose(): void;
}

export const PreOrderCard = ({ order, isOpen, isChosen, onPress, onChoose, header }: PreOrderCardProps) => (
  <View style={styles.card}>
    <Touch holdsButtons onPress={onPress} style={styles.head}>
      <PickMark name={order.cpxh ?? ''} isPicked={isChosen} onPress={onChoose} />
      <View style={styles.about}>
        <Text style={text.heading}>{order.cpxh || '无'}</Text>
        <View style={styles.states}>
          <ReviewState title="资质" state={order.zzcheckstate} />
          <ReviewState title="工艺" state={order.gycheckstate} />
          <ReviewState title="复审" state={order.manager_check_state} />
        </View>
      </View>
      <IconFont name={isOpen ? 'paixushang' : 'paixuxia'} size={14} color={colours.faint} />
    </Touch>
    {isOpen && (header?.length ? <Detail order={order} header={header} /> : <Nothing />)}
  </View>
);

const Nothing = () => <Text style={styles.nothing}>暂无数据</Text>;

const captions: [field: string, title: string][] = [
  ['base', '基地'],
  ['createorder_way', '下单方式'],
  ['order_catergery', '订单类型'],
  ['gystatetext', '工艺审核结果'],
  ['gyreason', '工艺审核意见'],
  ['zzstatetext', '资质审核结果'],
  ['zzreason', '资质审核意见'],
  ['manager_check_state_text', '复审结果'],
  ['manager_check_remark', '复审意见'],
];

function Detail({ order, header }: { order: ReviewedOrder; header: OrderHeaderColumn[] }) {
  const shown = captions.filter(([field]) => field !== 'order_catergery' || order.order_catergery);
  return (
    <View style={styles.detail}>
      <Text style={styles.doorType}>{order.doortype_name}</Text>
      <AttrDetailTable
        header={header}
        rowData={order}
        label="field"
        titleLabel="headerName"
        height={Size(30)}
        width={screenWidth - 40}
      />
      <Fields
        fields={shown.map(([field, title]): Field => [title, order[field] as string])}
        style={styles.results}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 8, paddingHorizontal: 10 },
  about: { flex: 1, gap: 4 },
  states: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
  },
  review: { ...text.tag, color: colours.label },
  nothing: { ...text.label, padding: 20, textAlign: 'center' },
  detail: { paddingHorizontal: 10, paddingBottom: 12 },
  doorType: { ...text.body, padding: 8, color: colours.link, backgroundColor: colours.lightBlue },
  results: { marginTop: 10 },
});
