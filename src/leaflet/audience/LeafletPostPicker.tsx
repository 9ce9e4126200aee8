import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Pending } from '@/base/outcome';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';

interface Post {
  value?: string;
}

const all = { value: '全部' };

interface LeafletPostPickerProps {
  load(): Pending<Post[] | null>;
  /** Undefined for all of them. */
  post?: string;
  onChoose(post?: string): void;
}

/** Narrows the staff to a post. */
export const LeafletPostPicker = ({ load, post, onChoose }: LeafletPostPickerProps) => (
  <MenuTriggerView
    url="getPositionList"
    request={load}
    defaultHeadData={[all]}
    changeFilterKey={(typed, posts: Post[]) =>
      posts.filter((one) => one === all || one.value?.includes(typed))
    }
    placeholderSearch="搜索岗位"
    label="value"
    currentValue={post ?? all}
    onSelect={({ value }: Post) => onChoose(value === all.value ? undefined : value)}
    style={styles.trigger}
  >
    <Text style={text.note}>岗位</Text>
    <View style={styles.box}>
      <Text numberOfLines={1} style={[text.note, styles.post]}>
        {post ?? all.value}
      </Text>
      <IconFont name="sanjiaoxingxia" size={Size(8)} color={colours.faint} />
    </View>
  </MenuTriggerView>
);

const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40, marginLeft: 'auto' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: 100,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
  },
  post: { flexShrink: 1 },
});
