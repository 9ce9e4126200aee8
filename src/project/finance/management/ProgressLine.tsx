import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DashLine } from '@/ui/marks/DashLine';
import { text } from '@/ui/text';
import type { PaymentProgressStep, PaymentRequestRecord } from './request';

const [current, reached, pending] = ['#3382EE', '#5A6984', '#B4BFCC'];
const dash = 4;

/** Half of the way to the next step, as long as the label is wide. */
const HalfLine = ({ label, hidden }: { label?: string | null; hidden: boolean }) => (
  <DashLine
    width={2 * dash * (label?.length || 5)}
    strokeDash={dash}
    strokeWidth={1}
    color={reached}
    style={hidden && styles.hidden}
  />
);

/** How far a request has come, step beside step. The present one is in sight from the start. */
export const ProgressLine = ({ progress, state }: Pick<PaymentRequestRecord, 'progress' | 'state'>) => {
  const line = useRef<ScrollView>(null);
  const known = useRef({ width: 0, end: 0 });
  const bringIn = (layout: Partial<typeof known.current>) => {
    const { width, end } = Object.assign(known.current, layout);
    if (width && end > width) line.current?.scrollTo({ x: end - width, animated: false });
  };
  if (!Array.isArray(progress)) return null;
  const renderStep = (step: PaymentProgressStep, index: number) => {
    const isReached = Number(step.is_finish) === 1;
    const isCurrent = isReached && String(step.state) === String(state);
    const color = isCurrent ? current : isReached ? reached : pending;
    return (
      <View
        key={index}
        onLayout={({ nativeEvent: { layout } }) => isCurrent && bringIn({ end: layout.x + layout.width })}
        style={styles.step}
      >
        <Text style={[styles.label, { color }]}>{step.state_name}</Text>
        {isReached && (
          <View style={styles.connector}>
            <HalfLine label={step.state_name} hidden={index === 0} />
            <View style={[styles.dot, { backgroundColor: color }]} />
            <HalfLine label={step.state_name} hidden={isCurrent || index === progress.length - 1} />
          </View>
        )}
      </View>
    );
  };
  return (
    <ScrollView
      ref={line}
      // The next state of the request has another place in the line.
      key={state}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent: { layout } }) => bringIn({ width: layout.width })}
    >
      {progress.map(renderStep)}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  step: { alignItems: 'center', gap: 4 },
  label: { ...text.note, paddingHorizontal: 8 },
  connector: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  hidden: { opacity: 0 },
});
