import { StyleSheet, Text, View } from 'react-native';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { StateTag } from '@/ui/marks/StateTag';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ProductModuleEntry } from './modules';
import { ownProducts } from './ownProducts';
import { suggestionForm, type SuggestionRecord } from './suggestions';

/** What the user has suggested for the library. */
export class SuggestionList extends ListScreen<SuggestionRecord, { rowData?: Partial<ProductModuleEntry> }> {
  override title = this.params.rowData?.classname || '优化建议';
  protected override backend = ownProducts;
  list = this.paged({
    size: 20,
    load: (page) => this.api.get('getSuggestionList', page, tokenInQuery),
  });

  private add = async () => {
    if (await this.askForm(suggestionForm(this.api))) await this.list.reload();
  };

  override renderRow = (suggestion: SuggestionRecord) => (
    <Touch
      style={styles.card}
      onPress={() =>
        this.push('SuggestionDetail', {
          rowData: suggestion,
          refresh: this.refreshData,
        })
      }
    >
      <Text numberOfLines={2} style={text.body}>
        {suggestion.content}
      </Text>
      <View style={basestyle.item_space_between_row}>
        <Text style={text.note}>{suggestion.create_time}</Text>
        {suggestion.reply_time ? (
          <StateTag text="已回复" color="#2BB673" outlined />
        ) : (
          <StateTag text="未回复" color="#FFA74A" outlined />
        )}
      </View>
    </Touch>
  );

  protected override listLook() {
    return { contentContainerStyle: { paddingTop: 10 } };
  }

  protected override renderFooter() {
    return <CusBottomButton text="新增" onClick={this.add} />;
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
});
