import { ScrollView, StyleSheet, View } from 'react-native';
import { DifferenceView } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import type { NavBarProps } from '@/ui/NavBar';
import { Screen } from '@/ui/screen/Screen';
import type { PlanDetailParams } from './CenterStoragePlanDetail';

/** What was shipped other than planned. */
export class CenterDifference extends Screen<PlanDetailParams> {
  override title = '查看差异';

  protected override navBar(): NavBarProps {
    return { leftButtonTitle: this.params.rowData.planno };
  }

  protected override renderContent() {
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        <View style={styles.card}>
          <DifferenceView data={this.params.rowData.difference} />
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({ card: { ...basestyle.card, marginTop: 10, padding: 12 } });
