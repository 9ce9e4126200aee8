import { Keyboard, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { navheight, screenWidth } from '@/base/constStr';
import type { Values } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SideDrawer } from '@/ui/overlay/SideDrawer';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import type { DropOption } from '../records';
import { BaseSelModal } from './BaseSelModal';
import { ShipPlanTools } from './ShipPlanTools';
import {
  baseStockFields,
  borrowFields,
  doFilter,
  doorTypeOf,
  isAttribute,
  withPicked,
  type FilterField,
  type FilterValues,
} from './stockFilter';

interface JoinStorageFilterModalProps {
  /** "jidiPlan" for the stock of a base's warehouse, which has more to filter by. */
  pageName?: 'jidiPlan';
  urls?: Urls;
  open: boolean;
  /** The user wants to go back to the list. */
  onClose(): void;
  /** Gets what the list is narrowed to, as the server wants it. */
  onOk(filter: Values): void;
}

interface FilterState {
  /** From the first opening on: until then nothing is asked for. */
  values?: FilterValues;
  /** The production bases, once they have come or can't be had. */
  bases?: DropOption[];
}

/** Narrows a list of stock, in a panel at its right. What was not confirmed is gone the next time. */
export class JoinStorageFilterModal extends Holder<JoinStorageFilterModalProps, FilterState> {
  override state: FilterState = {};
  /** What the list is narrowed to. */
  private applied: FilterValues = {};

  private get fields() {
    return this.props.pageName === 'jidiPlan' ? baseStockFields : borrowFields;
  }

  override componentDidUpdate({ open }: JoinStorageFilterModalProps) {
    if (!this.props.open || open) return;
    this.setState({ values: this.applied });
    if (this.fields === baseStockFields) void this.loadBases();
  }

  private async loadBases() {
    const data = await ShipPlanTools.getJidiDropData(this.props.urls ?? {});
    if (this.here) this.setState({ bases: listOf(data?.product_base) });
  }

  private reset = () => this.setState({ values: { checkStatus: '0' } });

  private confirm = () => {
    Keyboard.dismiss();
    const { values = {} } = this.state;
    const filter = doFilter(values);
    if (this.fields === baseStockFields && filter.keyWords && !filter.productBase) {
      return this.tell('关键字筛选时，基地必选！');
    }
    this.applied = values;
    this.props.onOk(filter);
  };

  private renderControl(field: FilterField) {
    const { values = {}, bases } = this.state;
    const value = values[field.key];
    if (!field.options) {
      return (
        <TextInput
          value={typeof value === 'string' ? value : ''}
          onChangeText={(typed) => this.setState({ values: { ...values, [field.key]: typed } })}
          placeholder={`输入${field.title}`}
          placeholderTextColor={colours.hint}
          style={[styles.control, styles.input]}
        />
      );
    }
    const { url, query, label, value: valueLabel } = field.options;
    const doorType = doorTypeOf(values);
    return (
      <BaseSelModal
        url={url && this.props.urls?.[url]}
        requestType="get"
        queryParams={url === 'borrowDrop' ? { ...query, doorType } : query}
        retDataKey={{ list: 'list' }}
        searchKeyName={label}
        data={url ? undefined : bases}
        label={label}
        valueLabel={valueLabel}
        currentValue={value}
        onSelect={(option) => this.setState({ values: withPicked(values, field, option) })}
        placeholder={`选择${field.title}`}
        disabled={isAttribute(field) && !doorType}
        disablePlaceholder="请先选择产品类别"
        rightIcon={{ name: 'sanjiaoxingxia' }}
        ContextMenuStyle={styles.menu}
        style={[styles.control, styles.choice]}
        textStyle={styles.chosen}
      />
    );
  }

  override render() {
    const { open, onClose } = this.props;
    return (
      <View style={styles.belowBar}>
        <SideDrawer open={open} onClose={onClose} width={0.9 * screenWidth}>
          {this.state.values && (
            <View style={styles.panel}>
              <Text style={styles.title}>筛选</Text>
              <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.fields}>
                {this.fields.map((field) => (
                  <View key={field.key} style={field.full ? styles.full : styles.half}>
                    <Text style={text.label}>{field.title}</Text>
                    {this.renderControl(field)}
                  </View>
                ))}
              </ScrollView>
              <FootBar>
                <FootButton text="重置" onPress={this.reset} />
                <FootButton filled text="筛选" onPress={this.confirm} />
              </FootBar>
              <LoadingOverlay loading={this.fields === baseStockFields && !this.state.bases} text="" />
            </View>
          )}
        </SideDrawer>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The button in the bar closes it.
  belowBar: { ...StyleSheet.absoluteFill, top: navheight, pointerEvents: 'box-none' },
  panel: { flex: 1 },
  title: { ...text.title, padding: 12 },
  fields: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 14,
    paddingHorizontal: 12,
    paddingBottom: 12,
  },
  full: { width: '100%', gap: 6 },
  half: { width: '48%', gap: 6 },
  control: { height: 38, paddingHorizontal: 10, borderRadius: 4, backgroundColor: colours.tint },
  input: { ...text.input, paddingVertical: 0 },
  choice: { justifyContent: 'space-between' },
  chosen: { flex: 1 },
  menu: { width: '80%' },
});
