import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import type { Row } from '@/ui/form/rows';
import { Chip } from '@/ui/pickers/Chip';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import { yesNo } from '../options';

/** Whether we supply one of the products that a project needs beside its doors; if not, who does, and why. */
interface SupportingProduct {
  productName: string;
  hasUndertaken: string;
  noUndertakenReason?: string;
  noUndertakenReasonOther?: string;
  actualUndertaking?: string;
  undertakenPrice?: string;
}

const products = [
  '电子锁',
  '超大公区防火门',
  '避难间套装防火门',
  '防火窗/耐火窗',
  '防火卷帘门',
  '不锈钢防火门',
  '玻璃防火门',
  '楼宇门',
];

const otherReason = '其它';
const reasons = [
  '无需求',
  '有需求未发包',
  '不清楚',
  '价格原因',
  '其它单位承接',
  '商务关系',
  '未入品牌库',
  '样品原因',
  '公司不自产，外购资源不足',
  otherReason,
];

const noDetails = {
  noUndertakenReason: '',
  noUndertakenReasonOther: '',
  actualUndertaking: '',
  undertakenPrice: '',
};

export interface SupportingFields {
  accProducts: SupportingProduct[];
}

export const noSupporting: SupportingFields = {
  accProducts: products.map((productName) => ({ productName, hasUndertaken: '', ...noDetails })),
};

/** An application that was stored without the products is asked for all of them. */
export const withSupporting = <Values extends SupportingFields>(values: Values): Values =>
  values.accProducts?.length ? values : { ...values, ...noSupporting };

interface AnswerProps {
  product: SupportingProduct;
  readOnly: boolean;
  onChange(changes: Partial<SupportingProduct>): void;
}

function Answer({ product: { productName, hasUndertaken }, readOnly, onChange }: AnswerProps) {
  if (readOnly) return <ASListRow title={productName} content={hasUndertaken} />;
  const choose = (answer: string) => {
    // A second tap takes it back.
    const given = answer === hasUndertaken ? '' : answer;
    onChange({ hasUndertaken: given, ...(given !== '否' && noDetails) });
  };
  return (
    <View style={styles.answer}>
      <Text style={styles.product}>{productName}</Text>
      {yesNo.map((answer) => (
        <Chip
          key={answer}
          text={answer}
          chosen={answer === hasUndertaken}
          onPress={() => choose(answer)}
          activeBgColor={answer === '是' ? colours.blue : colours.orange}
          inactiveBgColor={colours.tint}
          inactiveTextColor={colours.label}
        />
      ))}
    </View>
  );
}

const rowsOf = (product: SupportingProduct, readOnly: boolean): Row<SupportingProduct>[] => {
  const { productName, hasUndertaken, noUndertakenReason } = product;
  const shown = hasUndertaken === '否';
  return [
    {
      kind: 'own',
      field: 'hasUndertaken',
      render: (set) => <Answer {...{ product, readOnly }} onChange={set} />,
    },
    {
      kind: 'choice',
      title: '未承接理由',
      note: '(单选)',
      field: 'noUndertakenReason',
      options: reasons,
      chips: true,
      shown,
      missing: `请选择配套产品-${productName}-未承接理由`,
      follows: () => ({ noUndertakenReasonOther: '' }),
    },
    {
      kind: 'text',
      field: 'noUndertakenReasonOther',
      hint: '请输入其它原因..',
      shown: shown && noUndertakenReason === otherReason,
      missing: `请输入配套产品-${productName}-其它未承接理由`,
    },
    {
      kind: 'text',
      title: '实际承接单位',
      field: 'actualUndertaking',
      shown,
      missing: `请输入配套产品-${productName}-实际承接单位`,
    },
    {
      kind: 'number',
      title: '承接价格(元)',
      field: 'undertakenPrice',
      hint: '请输入承接价格',
      decimals: 2,
      shown,
      missing: `请输入配套产品-${productName}-承接价格`,
    },
  ];
};

/** What a project needs beside its doors. Nobody has to answer, but a "否" needs its reasons. */
export const supportingRows = ({ readOnly }: { readOnly: boolean }): Row<SupportingFields>[] => [
  {
    kind: 'own',
    render: () => (
      <View style={styles.head}>
        <Text style={text.heading}>配套产品</Text>
        <Text style={[text.label, styles.note]}>(选填)</Text>
        <Text style={text.label}>公司是否已承接</Text>
      </View>
    ),
  },
  {
    kind: 'lines',
    field: 'accProducts',
    line: noSupporting.accProducts[0]!,
    min: products.length,
    max: products.length,
    rows: (product) => rowsOf(product, readOnly),
  },
];

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 10, paddingTop: 16 },
  note: { flex: 1 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 50, paddingHorizontal: 10 },
  product: { ...text.body, flex: 1, color: colours.label },
});
