import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { NavBar } from '@/ui/NavBar';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';

interface Selectable {
  /** Chosen from the beginning. */
  isSel?: boolean;
}

interface FilterOptions {
  status?: (Selectable & { statusCode: number | string; statusText?: string })[] | null;
  types?: (Selectable & { typeId: number | string; typename?: string })[] | null;
}

/** What the list is narrowed to, as the server wants it: codes and ids joined by commas. */
export interface RequestFilter {
  searchKey: string;
  status: string;
  types: string;
}

interface Choice {
  searchKey: string;
  status: string[];
  types: string[];
}

interface FilterChip {
  key: string;
  label?: string;
  isSel?: boolean;
}

interface PaymentRequestFilterProps {
  urls?: Urls;
  onConfirm(filter: RequestFilter): void;
}

/** Narrows the payment requests, in a panel at their right. What was not confirmed is gone the next time. */
export class PaymentRequestFilter extends OpenedByRef<PaymentRequestFilterProps, Choice> {
  protected override backend = 'project' as const;
  private readonly options = this.loads<FilterOptions | null>(() => this.api.get('fileUrl'));
  private applied?: Choice;

  private get chips(): Record<'status' | 'types', FilterChip[]> {
    const { status, types } = this.options.data ?? {};
    return {
      status: listOf(status).map((one) => ({ ...one, key: String(one.statusCode), label: one.statusText })),
      types: listOf(types).map((one) => ({ ...one, key: String(one.typeId), label: one.typename })),
    };
  }

  private get usual(): Choice {
    const chosen = (chips: FilterChip[]) => chips.filter(({ isSel }) => isSel).map(({ key }) => key);
    return { searchKey: '', status: chosen(this.chips.status), types: chosen(this.chips.types) };
  }

  show = () => {
    if (this.options.phase === 'failed') void this.options.reload();
    this.open(this.applied ?? this.usual);
  };

  private confirm(choice: Choice) {
    Keyboard.dismiss();
    this.applied = choice;
    this.close();
    this.props.onConfirm({
      searchKey: choice.searchKey.trim(),
      status: choice.status.join(),
      types: choice.types.join(),
    });
  }

  private renderChips(title: string, field: 'status' | 'types', choice: Choice) {
    const chips = this.chips[field].filter(({ label }) => isDataValid(label));
    if (!chips.length) return null;
    const toggle = (key: string) => {
      const others = choice[field].filter((other) => other !== key);
      const isOn = others.length < choice[field].length;
      this.open({ ...choice, [field]: isOn ? others : [...others, key] });
    };
    return (
      <View style={styles.group}>
        <Text style={text.heading}>{title}</Text>
        <View style={chipStyles.chips}>
          {chips.map(({ key, label }) => {
            const chosen = choice[field].includes(key);
            return (
              <Chip
                key={key}
                isTick
                text={label}
                chosen={chosen}
                onPress={() => toggle(key)}
                activeBgColor={colours.white}
                activeTextColor={AppColor}
                inactiveBgColor={colours.tint}
                style={[styles.chip, chosen && { borderColor: AppColor }]}
              />
            );
          })}
        </View>
      </View>
    );
  }

  private renderPanel(choice: Choice) {
    return (
      <View style={styles.panel}>
        <NavBar title="筛选" rightButtonTitle="取消" onRightButtonPress={this.close} />
        <ScrollView contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
          <View style={styles.group}>
            <Text style={text.heading}>关键字搜索</Text>
            <TextInput
              value={choice.searchKey}
              onChangeText={(searchKey) => this.open({ ...choice, searchKey })}
              placeholder="请输入关键字"
              placeholderTextColor={colours.hint}
              style={styles.input}
            />
          </View>
          {this.renderChips('状态:', 'status', choice)}
          {this.renderChips('类型:', 'types', choice)}
        </ScrollView>
        <FootBar>
          <FootButton text="恢复默认" onPress={() => this.confirm(this.usual)} />
          <FootButton filled text="确定" onPress={() => this.confirm(choice)} />
        </FootBar>
      </View>
    );
  }

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} onClose={this.close} style={styles.layer}>
        {data && this.renderPanel(data)}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'flex-end' },
  panel: { flex: 1, width: 0.8 * screenWidth, backgroundColor: colours.white },
  groups: { gap: 20, padding: 12 },
  group: { gap: 10 },
  input: {
    ...text.input,
    height: 40,
    paddingVertical: 0,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  chip: { borderWidth: 1, borderColor: colours.tint },
});
