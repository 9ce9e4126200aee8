import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { ownProducts } from './ownProducts';
import { suggestionForm, type SuggestionRecord } from './suggestions';

interface SuggestionParams {
  rowData: SuggestionRecord;
  /** Its text was changed. */
  refresh?(): void;
}

const Line = ({ label, value }: { label: string; value?: string }) => (
  <View style={basestyle.row}>
    <Text style={text.label}>{label}</Text>
    <Text style={styles.value}>{value || '-'}</Text>
  </View>
);

/** One suggestion with the answer of the maker. */
export class SuggestionDetail extends Screen<SuggestionParams, { suggestion: SuggestionRecord }> {
  override title = '优化建议详情';
  override state = { suggestion: this.params.rowData };
  protected override backend = ownProducts;

  private edit = async () => {
    const changed = await this.askForm(suggestionForm(this.api, this.state.suggestion));
    if (!changed) return;
    this.setState(({ suggestion }) => ({ suggestion: { ...suggestion, ...changed } }));
    this.params.refresh?.();
  };

  protected override renderContent() {
    const { create_time, content, reply_time, reply_content } = this.state.suggestion;
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.block}>
          <Line label="提交时间:" value={create_time} />
          <Line label="建议内容:" value={content} />
          <Touch onPress={this.edit} style={[styles.edit, { backgroundColor: AppColor }]}>
            <Text style={text.tag}>修改</Text>
          </Touch>
        </View>
        <View style={styles.block}>
          <Line label="回复时间:" value={reply_time} />
          <Line label="回复内容:" value={reply_content} />
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  block: { ...basestyle.card, gap: 10, padding: 12 },
  value: { ...text.value, flex: 1, marginLeft: 6 },
  edit: { alignSelf: 'flex-end', paddingHorizontal: 16, paddingVertical: 6, borderRadius: 4 },
});
