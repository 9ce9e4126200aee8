import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { FormRows } from '@/ui/form/FormRows';
import { RowForm } from '@/ui/form/RowForm';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { BelowBar } from '@/ui/pickers/BelowBar';
import { FootButton } from '@/ui/press/FootButton';
import { keepTracking, type SampleDropDownData, type SampleFilter } from './sample';

export const everySample: SampleFilter = {
  trackStatus: keepTracking,
  expire: false,
  orderAgency: '',
  orderDept: '',
  clientName: '',
};

interface SampleFilterProps {
  data?: SampleDropDownData | null;
  callback(filter: SampleFilter): void;
}

/** Narrows a list of samples, below the bar of its screen. What was not confirmed is gone the next time. */
export class SampleFilterModal extends OpenedByRef<SampleFilterProps, SampleFilter> {
  private readonly form = this.uses(
    new RowForm<SampleFilter>(everySample, ({ trackStatus }) => {
      const { trackStatusList, orderAgencyList } = this.props.data ?? {};
      const choice = { kind: 'choice', label: 'name', keeps: 'name', required: false } as const;
      return [
        { ...choice, title: '跟踪状态', field: 'trackStatus', options: trackStatusList, chips: true },
        { kind: 'switch', title: '超期', field: 'expire', shown: trackStatus === keepTracking },
        { ...choice, title: '订货单位', field: 'orderAgency', options: orderAgencyList },
        { kind: 'text', title: '订货部门', field: 'orderDept', required: false },
        { kind: 'text', title: '客户名称', field: 'clientName', required: false },
      ];
    }),
  );

  /** The button that opens it stays free, and closes it as well. */
  onShow(filter: SampleFilter) {
    if (this.state.isVisible) return this.close();
    this.form.reset(filter);
    this.open(filter);
  }

  private confirm = () => {
    Keyboard.dismiss();
    this.form.tidy();
    this.close();
    this.props.callback(this.form.values);
  };

  override render() {
    const { form, api, pickDate, tell } = this;
    return (
      <BelowBar visible={this.state.isVisible} onClose={this.close} onTapBeside={this.close} dim={0.4}>
        <View style={styles.panel}>
          <ScrollView keyboardShouldPersistTaps="handled">
            <FormRows {...{ form, api, pickDate, tell }} />
          </ScrollView>
          <FootBar>
            <FootButton text="重置" onPress={() => form.reset()} />
            <FootButton filled text="确定" onPress={this.confirm} />
          </FootBar>
        </View>
      </BelowBar>
    );
  }
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, backgroundColor: colours.tint },
});
