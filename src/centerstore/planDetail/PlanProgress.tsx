import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { TimelineStep } from '@/ui/Timeline';
import type { PlanProgress as Step } from '../records';

const looks: Record<string, { color: string; size: number; title: string; time: string }> = {
  1: { color: colours.blue, size: 14, title: colours.blue, time: '#98C4FF' },
  2: { color: '#D8D8D8', size: 14, title: '#000', time: '#999' },
  3: { color: '#EBEBEB', size: 12, title: '#D8D8D8', time: '#999' },
};
const otherLook = { color: '#EBEBEB', size: 12, title: '#333', time: '#999' };

/** How far a plan has come. */
export const PlanProgress = ({ steps }: { steps: Step[] }) =>
  steps.map(({ status, title, time }, index) => {
    const look = looks[String(status)] ?? otherLook;
    return (
      <TimelineStep
        key={index}
        color={look.color}
        size={look.size}
        isLast={index === steps.length - 1}
        style={index === 0 && styles.first}
      >
        <Text style={[text.body, { color: look.title }]}>{title}</Text>
        {time ? <Text style={[text.note, { color: look.time }]}>{time}</Text> : null}
      </TimelineStep>
    );
  });

const styles = StyleSheet.create({ first: { paddingTop: 15 } });
