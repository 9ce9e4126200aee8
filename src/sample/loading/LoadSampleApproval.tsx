import { StyleSheet, Text } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { SubmittedApproval, type FormItem } from '@/workflow/parts';
import { loading, type LoadSample } from './loading';

export class LoadSampleApproval extends SubmittedApproval<LoadSample> {
  protected override process = loading;

  protected override buildEvent(item: FormItem<LoadSample>, values: LoadSample, inListBox = false) {
    super.buildEvent(item, values, inListBox);
    if (item.fieldLabel === 'nf_barcode') item.rightView = () => this.renderScan(item);
  }

  protected override getOtherPostData(
    ...[body, ...step]: Parameters<SubmittedApproval<LoadSample>['getOtherPostData']>
  ) {
    body.templateId = Number(this.templateId);
    return super.getOtherPostData(body, ...step);
  }

  private renderScan(item: FormItem<LoadSample>) {
    const take = (code: string) => {
      this.markFilledIn();
      item.onChangeText?.(code);
    };
    return (
      <Touch onPress={() => PluginList.startBarCode(take)} style={styles.scan}>
        <Text style={styles.words}>条码扫码</Text>
        <IconFont name="saoma" size={16} color={colours.link} />
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  scan: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, marginVertical: -4 },
  words: { ...text.value, color: colours.link },
});
