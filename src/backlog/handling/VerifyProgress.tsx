import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { Timeline } from '@/ui/Timeline';

export interface VerifyStep {
  roleName?: string;
  detail?:
    | {
        /** "同意" or "不同意". */
        result?: string | null;
        reply?: string | null;
        auditor?: string | null;
        audit_date?: string | null;
      }[]
    | null;
}

/** Who has reviewed an application so far, and what he said. */
export const VerifyProgress = ({ steps }: { steps: VerifyStep[] }) =>
  steps.length ? (
    <Timeline steps={steps}>
      {({ roleName, detail }, step) => (
        <>
          <Text style={[text.value, { color: step ? colours.label : colours.blue }]}>{roleName}</Text>
          {listOf(detail).map(({ result, reply, auditor, audit_date }, index) => (
            <View key={index} style={styles.entry}>
              <Text style={[text.value, result === '不同意' && styles.quiet]}>
                {result}
                {isDataValid(result) && isDataValid(reply) && <Text style={styles.quiet}>/{reply}</Text>}
              </Text>
              <Text style={text.note}>{[auditor, audit_date].filter(isDataValid).join(' ')}</Text>
            </View>
          ))}
        </>
      )}
    </Timeline>
  ) : (
    <Text style={text.label}>暂无数据</Text>
  );

const styles = StyleSheet.create({ entry: { marginTop: 4 }, quiet: { color: colours.label } });
