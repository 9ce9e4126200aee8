import { StyleSheet, View } from 'react-native';
import { isIphoneX, Size } from '@/base/constStr';
import { basestyle } from '../basestyle';
import { linkColor } from '../colours';
import { Touch } from '../press/Touch';
import { Spinner } from '../spinners/Spinner';
import { text } from '../text';
import type { ListProps } from './listProps';
import { NoScaleText } from './NoScaleText';

/** The foot of a list: a sign that more rows come, or a word that they failed to, or that these are all. */
export function FooterComponent<Row>({
  dataSize = 0,
  count = dataSize,
  loadMore,
  moreFailed,
  isBusy = true,
  hideToast,
  moreToastText,
  moreToastTextStyle,
  footerStyle,
  width,
}: Partial<ListProps<Row>>) {
  const complete = dataSize >= count;
  if (complete ? hideToast : !loadMore) return null;
  const room = isIphoneX ? { marginBottom: 22 } : basestyle.bottomMargin0;
  return (
    <View style={[basestyle.listFooter, styles.footer, room, width !== undefined && { width }, footerStyle]}>
      {complete ? (
        <NoScaleText style={[styles.text, moreToastTextStyle]}>{moreToastText || '没有更多数据'}</NoScaleText>
      ) : moreFailed ? (
        <Touch onPress={loadMore}>
          <NoScaleText style={[styles.text, styles.again, { color: linkColor() }]}>
            加载失败，点击重试
          </NoScaleText>
        </Touch>
      ) : (
        <View style={styles.spinner}>{isBusy && <Spinner type="ThreeBounce" />}</View>
      )}
    </View>
  );
}

const lineHeight = Size(18);

const styles = StyleSheet.create({
  footer: { width: '100%' },
  text: { ...text.note, marginTop: 8, color: '#999', lineHeight },
  again: { paddingHorizontal: 20 },
  // As high as the text that follows it.
  spinner: { height: lineHeight, marginTop: 8, justifyContent: 'center' },
});
