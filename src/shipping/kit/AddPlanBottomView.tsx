import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { PlanTotals } from '../records';

interface AddPlanBottomViewProps<Remark extends string> {
  /** What the user may choose for the fittings; without any there is nothing to choose. */
  fittingRemarkAskData?: readonly Remark[];
  fittingRemarkAsk?: Remark;
  onChangeFittingRemark?(remark: Remark): void;
  selAll: boolean;
  onChangeSelAll(): void;
  /** Shown as they are. */
  sumObj?: Partial<PlanTotals>;
  onSubmit(): void;
}

/** The foot of a screen on which lines are chosen for a plan. */
export const AddPlanBottomView = <Remark extends string>({
  fittingRemarkAskData = [],
  fittingRemarkAsk,
  onChangeFittingRemark,
  selAll,
  onChangeSelAll,
  sumObj = {},
  onSubmit,
}: AddPlanBottomViewProps<Remark>) => {
  const { totalCube, mustFlSum, totalAmount, totalDeficiency, totalGoodsFee } = sumObj;
  const choices = fittingRemarkAskData.map((remark, index) => {
    const isChosen = remark === fittingRemarkAsk;
    return (
      <Touch
        key={remark}
        role="radio"
        aria-checked={isChosen}
        onPress={() => onChangeFittingRemark?.(remark)}
        style={[styles.choice, index > 0 && styles.ruled]}
      >
        <IconFont
          name={isChosen ? 'check-circle' : 'xuankuang'}
          size={16}
          color={isChosen ? colours.blue : colours.faint}
        />
        <Text style={isChosen ? text.value : text.label}>{remark}</Text>
      </Touch>
    );
  });
  return (
    <View style={styles.foot}>
      {choices.length > 0 && <View style={styles.choices}>{choices}</View>}
      <FootBar
        style={styles.bar}
        lead={
          <View style={styles.lead}>
            <Touch
              role="checkbox"
              aria-checked={selAll}
              delayPressOut={500}
              onPressOut={onChangeSelAll}
              style={styles.all}
            >
              <Tick isOn={selAll} />
              <Text style={text.value}>全选</Text>
            </Touch>
            <View style={styles.totals}>
              <View>
                <Text style={text.note}>方量:{totalCube || 0}m³</Text>
                <Text style={text.note}>必装:{mustFlSum || 0}m³</Text>
              </View>
              <View>
                <Text style={text.note}>数量:{totalAmount || 0}</Text>
                <Text style={text.note}>差缺:{totalDeficiency || '0'}</Text>
              </View>
              <Text style={styles.fee}>￥{totalGoodsFee || 0}</Text>
            </View>
          </View>
        }
      >
        <FootButton filled text="提交" delayPressOut={500} onPressOut={onSubmit} />
      </FootBar>
    </View>
  );
};

const styles = StyleSheet.create({
  foot: { backgroundColor: colours.white },
  choices: { flexDirection: 'row', marginTop: 4 },
  bar: { flexWrap: 'nowrap' },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 36,
  },
  ruled: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  lead: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40 },
  totals: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  fee: { ...text.price, marginLeft: 'auto' },
});
