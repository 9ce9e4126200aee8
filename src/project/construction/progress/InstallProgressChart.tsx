import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { barsOf, type Quantity } from './chart';

const blue = '#85B4F5';
const paleBlue = '#EAF2FD';
const labelWidth = Math.max(70, Size(70));
const endWidth = 40;
const width = screenWidth - labelWidth - endWidth - 8;
const fifths = [0, 1, 2, 3, 4];

/** What the bars stand for. */
export const ChartLegend = ({ contactNum }: { contactNum?: Quantity }) => (
  <View style={styles.legend}>
    <View style={[styles.sample, { backgroundColor: blue }]} />
    <Text style={text.note}>产品已安装完成数量</Text>
    <View style={[styles.sample, { backgroundColor: paleBlue }]} />
    <Text style={text.note}>合同数量{isDataValid(contactNum) && `(${contactNum})`}</Text>
  </View>
);

interface ChartRowProps {
  /** What is counted. */
  label?: string;
  /** Tells more of it. */
  onDetail?(): void;
  finishNum?: Quantity;
  contactNum?: Quantity;
  /** Where the axis ends. */
  scale: number;
  /** Leads on; the quantity of the contract then stands behind its bar. */
  onPress?(): void;
}

/** How many doors are installed of those in the contract. */
export const ChartRow = ({ label, onDetail, finishNum, contactNum, scale, onPress }: ChartRowProps) => {
  const { installed, contract, place } = barsOf({ finishNum, contactNum }, scale, width);
  const done = finishNum ?? 0;
  return (
    <View style={styles.row}>
      <Touch disabled={!onDetail} onPress={onDetail} style={styles.label}>
        <Text numberOfLines={onDetail ? 1 : 2} style={text.note}>
          {label}
        </Text>
        {onDetail && <Text style={styles.detail}>详情》</Text>}
      </Touch>
      <Touch disabled={!onPress} onPress={onPress} style={styles.bars}>
        {fifths.map((fifth) => (
          <View key={fifth} style={[styles.fifth, fifth % 2 === 1 && styles.odd]} />
        ))}
        <View style={[styles.contract, { width: contract }]} />
        <View style={[styles.installed, { width: installed }]}>
          {place === 'in' && <Text style={styles.inside}>{done}</Text>}
        </View>
        {place === 'beside' && <Text style={[styles.number, { left: installed + 2 }]}>{done}</Text>}
        {onPress && (
          <Text style={[styles.number, { left: Math.max(contract, installed) + 2 }]}>
            {place === 'behind' && `${done}/`}
            {contactNum}
          </Text>
        )}
      </Touch>
    </View>
  );
};

export const ChartAxis = ({ scale }: { scale: number }) => (
  <View style={styles.axis}>
    {[...fifths, 5].map((fifth) => (
      <Text key={fifth} style={[text.note, fifth < 5 && styles.tick]}>
        {(scale / 5) * fifth}
      </Text>
    ))}
  </View>
);

const number = { ...text.tag, lineHeight: 15 };

const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 50,
    paddingHorizontal: 10,
    backgroundColor: colours.white,
  },
  sample: { width: 10, height: 10, marginLeft: 6 },
  row: { flexDirection: 'row', height: 50, backgroundColor: colours.white },
  label: { width: labelWidth, justifyContent: 'center', paddingHorizontal: 6 },
  detail: { ...text.note, color: blue },
  bars: { flexDirection: 'row', alignItems: 'center', width },
  fifth: {
    width: width / 5,
    height: 50,
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  odd: { backgroundColor: '#FBFBFB' },
  contract: { position: 'absolute', left: 0, height: 25, backgroundColor: paleBlue },
  installed: { position: 'absolute', left: 0, height: 15, backgroundColor: blue },
  inside: { ...number, textAlign: 'right' },
  number: { ...number, position: 'absolute', color: blue },
  axis: { flexDirection: 'row', paddingLeft: labelWidth, paddingVertical: 6, backgroundColor: colours.white },
  tick: { width: width / 5 },
});
