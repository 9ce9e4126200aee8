import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { navTop } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { SideDrawer } from '@/ui/overlay/SideDrawer';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import type { StockTypeClass, StockTypeKind } from '../types';

export type KindId = StockTypeKind['intype'];

interface OperaTypeFilterProps {
  typeData?: StockTypeClass[];
  /** Gets what is applied. */
  callback(kinds: KindId[]): void;
}

/** Narrows records to some kinds of business, in a panel at their right. What was not applied is gone the next time. */
export class OperaTypeFilter extends OpenedByRef<OperaTypeFilterProps, KindId[]> {
  show = (applied: KindId[]) => this.open(applied);

  private get chosen() {
    return this.state.data ?? [];
  }

  private setTypeSel = (kind: KindId, selected: boolean) =>
    this.open(selected ? [...this.chosen, kind] : this.chosen.filter((other) => other !== kind));

  private apply(kinds: KindId[]) {
    this.close();
    this.props.callback(kinds);
  }

  private clearSel = () => this.apply([]);
  private doSearch = () => this.apply(this.chosen);

  private renderKind = ({ typename, intype }: StockTypeKind) => {
    const isChosen = this.chosen.includes(intype);
    return (
      <Chip
        key={intype}
        text={typename}
        isTick
        chosen={isChosen}
        onPress={() => this.setTypeSel(intype, !isChosen)}
        activeBgColor={colours.white}
        activeTextColor={AppColor}
        inactiveBgColor={colours.tint}
        inactiveTextColor={colours.label}
        style={[styles.chip, isChosen && { borderColor: AppColor }]}
      />
    );
  };

  override render() {
    const { typeData } = this.props;
    return (
      <SideDrawer open={this.state.isVisible} onClose={this.close}>
        <ScrollView contentContainerStyle={styles.classes}>
          {listOf(typeData).map(({ classtype, follow }) => (
            <View key={classtype} style={styles.class}>
              <Text style={text.heading}>{classtype}:</Text>
              <View style={chipStyles.chips}>{listOf(follow).map(this.renderKind)}</View>
            </View>
          ))}
        </ScrollView>
        <FootBar>
          <FootButton text="恢复默认" onPress={this.clearSel} />
          <FootButton filled text="确定" onPress={this.doSearch} />
        </FootBar>
      </SideDrawer>
    );
  }
}

const styles = StyleSheet.create({
  classes: { gap: 20, paddingTop: navTop + 16, paddingHorizontal: 12, paddingBottom: 16 },
  class: { gap: 10 },
  chip: { borderWidth: 1, borderColor: colours.tint },
});
