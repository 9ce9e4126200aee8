import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { ProcessRecord, Progress } from '../building/building';

/** Steps are done in their order: a tick takes in those before it, and taking one back those behind it. */
const tickUpTo = (index: number, ticked: number) => (index < ticked ? index : index + 1);

/** What tells a step from the others of its template. */
const stepKey = ({ id, processname }: ProcessRecord) => `${id} ${processname}`;

/** The first open steps, as a reload of them can't take them away. */
export const firstSteps = (process: Progress | null | undefined, count: number) =>
  listOf(process?.unfinish).slice(0, count).map(stepKey);

/** Those of the ticked steps that are still open: somebody may have entered the others meanwhile. */
export function stillOpen(process: Progress | null | undefined, ticked: string[] = []) {
  const open = listOf(process?.unfinish);
  const end = open.findIndex((step) => !ticked.includes(stepKey(step)));
  return end < 0 ? open : open.slice(0, end);
}

interface ProcessTicksProps {
  process?: Progress | null;
  /** How many of the open steps are ticked. */
  ticked: number;
  /** Without it nothing can be ticked. */
  onTick?(ticked: number): void;
}

/** The steps of a door: those that are done, then those that the user ticks. */
export const ProcessTicks = ({ process, ticked, onTick }: ProcessTicksProps) => {
  const { finish, unfinish } = process ?? {};
  const step = ({ processname }: ProcessRecord, key: string, isOn: boolean, press?: () => void) => (
    <Touch
      key={key}
      role="checkbox"
      aria-label={processname}
      aria-checked={isOn}
      disabled={!press}
      onPress={press}
      style={styles.step}
    >
      <Text style={[text.value, styles.name]}>{processname}</Text>
      <Tick
        isOn={isOn}
        color={press ? colours.blue : colours.faint}
        emptyColor={press ? undefined : colours.rule}
      />
    </Touch>
  );
  return (
    <View>
      {listOf(finish).map((process, index) => step(process, `done${index}`, true))}
      {listOf(unfinish).map((process, index) =>
        step(process, `open${index}`, index < ticked, onTick && (() => onTick(tickUpTo(index, ticked)))),
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  name: { flex: 1 },
});
