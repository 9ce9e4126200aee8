import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import type { FeeDetail, JiyaFeeApplication } from './fees';

interface ExplainParams {
  rowData: JiyaFeeApplication;
  /** Whether the user decides on the appeal, or only looks at it. */
  pagetype?: 'check' | 'read';
  refreshCallback(): void;
}

/** Why somebody contests the fee. */
export class JiyaFeeExplain extends Screen<ExplainParams> {
  override title = '申诉情况';
  protected override backend = backlog;
  private readonly id = this.params.rowData.batchno;
  private readonly detail = this.loads<FeeDetail>(() =>
    needed(this.api.get('applicationDetail', { batchno: this.id })),
  );

  private decide = (state: '1' | '2') =>
    this.run({
      wait: '审核中',
      send: () =>
        this.api.post('checkRepre', { id: this.id, repre_checked_state: state, repre_checked_reason: '' }),
      done: '审核成功',
      then: () => {
        this.params.refreshCallback();
        this.back();
      },
      unanswered: () => this.checkOutcome(this.detail),
    });

  protected override renderContent() {
    return this.renderLoadable(this.detail, ({ commoninfo }) => {
      const info = commoninfo ?? {};
      return (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.card}>
              <Fields
                empty=""
                selectable
                fields={[
                  ['状态', <Text style={styles.state}>{info.statename}</Text>],
                  ['申述原因', info.repre_content],
                  ['申述人', info.repre_add_user],
                  ['申述日期', info.repre_add_time],
                ]}
              />
            </View>
          </ScrollView>
          {this.params.pagetype === 'check' && (
            <FootBar>
              <FootButton text="不通过" color={colours.orange} onPress={() => this.decide('2')} />
              <FootButton filled text="通过" onPress={() => this.decide('1')} />
            </FootBar>
          )}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { paddingVertical: 10 },
  card: { ...basestyle.card, padding: 12 },
  state: { ...text.value, color: colours.blue },
});
