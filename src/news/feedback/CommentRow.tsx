import { StyleSheet, Text, View } from 'react-native';
import { getNewsCommentTime } from '@/base/tools/ages';
import { showUserPhone } from '@/base/tools/phones';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import type { PostComment } from './post';

export const CommentRow = ({ comment: { phone, createtime, content } }: { comment: PostComment }) => (
  <View style={styles.row}>
    <IconFont name="touxiang" size={30} color={colours.faint} />
    <View style={styles.texts}>
      <View style={styles.head}>
        <Text style={text.label}>{showUserPhone(phone)}</Text>
        <Text style={text.note}>{getNewsCommentTime(createtime)}</Text>
      </View>
      <Text selectable style={text.body}>
        {content}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: 15,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
