import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { getNewsCommentTime } from '@/base/tools/ages';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PictureGrid } from '@/ui/media/PictureGrid';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { text } from '@/ui/text';
import type { FeedPost } from './post';

/** Four pictures stand two by two. */
const columnsFor = (count: number) => (count === 4 ? 2 : 3);

export const PostBody = ({ post }: { post: FeedPost }) => {
  const { nickname, userphone, headimg, isbest, contenttext, contentimage, createtime } = post;
  const pictures = listOf(contentimage);
  const column = columnsFor(pictures.length);
  return (
    <View style={styles.post}>
      <RemotePicture
        uri={headimg}
        placeholder={<IconFont name="touxiang" size={40} color={colours.faint} />}
        style={styles.face}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={text.heading}>{nickname || userphone}</Text>
          {isbest === '1' && <IconFont name="jh1" size={20} color={colours.orange} />}
        </View>
        <Text selectable style={text.body}>
          {contenttext}
        </Text>
        {pictures.length > 0 && (
          <PictureGrid
            pictures={pictures}
            column={column}
            width={((screenWidth - 80) * column) / 3}
            thumbnailWidth={300}
          />
        )}
        <Text style={text.note}>{getNewsCommentTime(createtime)}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  post: { flexDirection: 'row', gap: 10, padding: 15, backgroundColor: colours.white },
  face: { width: 40, height: 40, borderRadius: 20 },
  texts: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
