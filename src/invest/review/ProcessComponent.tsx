import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NameBadge } from '@/ui/marks/NameBadge';
import { text } from '@/ui/text';
import { Timeline } from '@/ui/Timeline';
import { Remark } from './Remark';
import type { InvestProcessStep } from './reviewed';
import { StateBadge } from './StateBadge';

const StepMark = ({ userName, status }: InvestProcessStep) => (
  <View>
    <NameBadge name={userName ?? ''} size={40} color={status ? colours.blue : '#D6E0E9'} />
    {status > 0 && (
      <View style={styles.result}>
        <IconFont
          name={status === 1 ? 'choosed' : 'shanchu'}
          size={14}
          color={status === 1 ? '#08CFD1' : '#FCAB52'}
        />
      </View>
    )}
  </View>
);

/** Through whose hands a record goes, and what they said. */
export const ProcessComponent = ({ data }: { data?: InvestProcessStep[] | null }) => (
  <Timeline steps={data} mark={(step) => <StepMark {...step} />}>
    {(step) => (
      <>
        <View style={[basestyle.horizontal, styles.title]}>
          <Text style={text.body}>{step.title}</Text>
          <StateBadge text={step.statusText} status={step.status} />
        </View>
        <View style={[basestyle.item_space_between_row, styles.person]}>
          <Text style={text.label}>{step.userName}</Text>
          <Text style={text.note}>{step.date}</Text>
        </View>
        {step.status > 0 && <Remark remark={step.reply} status={step.status} />}
      </>
    )}
  </Timeline>
);

const styles = StyleSheet.create({
  result: { position: 'absolute', right: -2, bottom: -2, borderRadius: 8, backgroundColor: colours.white },
  title: { gap: 8 },
  person: { flexWrap: 'wrap', columnGap: 8, marginVertical: 4 },
});
