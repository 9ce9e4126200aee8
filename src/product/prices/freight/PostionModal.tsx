import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { MyFlatList } from '@/ui/MyFlatList';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { Sheet, SheetButton, SheetHeader } from '@/ui/pickers/Sheet';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Base } from './freight';

interface Choosing {
  current?: Base;
  /** Gets nothing for "重置". */
  choose(base?: Base): void;
}

/** Chooses the base from which a truck leaves. */
export class PostionModal extends OpenedByRef<{ url: string }, Choosing> {
  private readonly bases = this.loads<Base[]>(() => this.api.get(this.props.url, { page: 1, pagesize: 30 }));

  show = (current: Base | undefined, choose: Choosing['choose']) => this.open({ current, choose });

  private choose(base?: Base) {
    this.answer({ callback: () => this.state.data?.choose(base) });
  }

  private renderBase = (base: Base) => {
    const color = String(base.id) === String(this.state.data?.current?.id) ? '#ff5400' : undefined;
    return (
      <Touch style={styles.row} onPress={() => this.choose(base)}>
        <View style={[styles.mark, { backgroundColor: color ?? colours.blue }]} />
        <Text numberOfLines={1} style={[styles.name, color && { color }]}>
          {base.text}
        </Text>
      </Touch>
    );
  };

  override render() {
    const { data = [] } = this.bases;
    return (
      <Sheet visible={this.state.isVisible} onClose={this.leave} share={0.6}>
        <SheetHeader
          themed
          title="起始基地选择"
          right={<SheetButton themed text="重置" onPress={() => this.choose()} />}
        />
        <View style={styles.count}>
          <Text style={text.label}>全部基地</Text>
          <Text style={text.label}>共{data?.length ?? 0}条</Text>
        </View>
        {drawLoadable(this.bases, () => (
          <MyFlatList
            data={data ?? []}
            renderRow={this.renderBase}
            onRefresh={() => void this.bases.reload()}
          />
        ))}
      </Sheet>
    );
  }
}

const styles = StyleSheet.create({
  count: {
    ...basestyle.item_space_between_row,
    height: 32,
    paddingHorizontal: 16,
    backgroundColor: colours.tint,
  },
  row: {
    ...basestyle.horizontal,
    gap: 8,
    height: 44,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  mark: { width: 3, height: 14, borderRadius: 2 },
  name: { ...text.body, flex: 1 },
});
