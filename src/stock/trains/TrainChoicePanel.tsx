import { Component } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { TrainPlateGroup, TrainRecord } from '../types';

interface TrainChoicePanelProps {
  /** The vehicles with their trains. */
  trainlist: TrainPlateGroup[];
  callback(train: TrainRecord): void;
}

/** The trains of one vehicle, the first one to begin with. */
export class TrainChoicePanel extends Component<TrainChoicePanelProps, { index: number }> {
  override state = { index: 0 };

  getTrainData = (index: number) => this.setState({ index });

  override render() {
    const { trainlist, callback } = this.props;
    return (
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.panel}>
        {listOf(trainlist[this.state.index]?.trainlist).map((train) => (
          <Touch key={train.train_number} onPress={() => callback(train)} style={styles.train}>
            <Text style={[text.value, styles.number, { color: AppColor }]}>{train.train_number}</Text>
            <Text style={[text.value, styles.name]}>{train.dept_name}</Text>
            <Text style={[text.value, styles.name]}>{train.customer_name}</Text>
          </Touch>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colours.white },
  train: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 48,
    padding: 8,
    borderBottomWidth: 1,
    borderColor: colours.rule,
  },
  number: { flex: 1.3 },
  name: { flex: 1 },
});
