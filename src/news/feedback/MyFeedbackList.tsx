import { StyleSheet, Text, View } from 'react-native';
import { getNewsCommentTime } from '@/base/tools/ages';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';

interface FeedbackEntry {
  suggestion?: { apptypename?: string; classname?: string; createtime?: string; content?: string };
  reply?: { createtime?: string; content?: string }[] | null;
}

interface FeedbackPage {
  subitem?: FeedbackEntry[];
  counts?: number;
}

/** What the user has written to the maker, with the answers. */
export class MyFeedbackList extends ListScreen<FeedbackEntry> {
  override title = '我的反馈';

  list = this.paged<{}, FeedbackPage>({
    load: (page) => this.api.get(this.params.url ?? '', page),
    rows: ({ subitem }) => subitem,
    total: ({ counts }) => counts,
  });

  protected override navBar() {
    return { rightButtonTitle: '提交反馈', onRightButtonPress: this.leave };
  }

  protected override listLook() {
    return { contentContainerStyle: { paddingTop: 10 } };
  }

  override renderRow = ({ suggestion = {}, reply }: FeedbackEntry) => (
    <View style={styles.card}>
      <View style={styles.head}>
        <StateTag outlined text={suggestion.apptypename} color={colours.blue} />
        <StateTag outlined text={suggestion.classname} color={colours.blue} />
        <Text style={styles.age}>{getNewsCommentTime(suggestion.createtime)}</Text>
      </View>
      <Text style={text.body}>{suggestion.content}</Text>
      {listOf(reply).map(({ createtime, content }, index) => (
        <View key={index} style={styles.reply}>
          <View style={styles.head}>
            <Text style={text.label}>官方回复:</Text>
            <Text style={styles.age}>{getNewsCommentTime(createtime)}</Text>
          </View>
          <Text style={text.value}>{content}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  age: { ...text.note, marginLeft: 'auto' },
  reply: { gap: 4, padding: 10, borderRadius: 4, backgroundColor: colours.tint },
});
