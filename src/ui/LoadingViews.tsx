import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { screenHeight } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from './basestyle';
import { PullRefresh } from './list/PullRefresh';
import { Picture } from './pictures/Picture';
import { PressText } from './press/PressText';
import { Spinner } from './spinners/Spinner';
import { text } from './text';

type Extra = StyleProp<ViewStyle>;

const noData = '暂无数据...';

const message = (text: string, onPress?: () => void) => (
  <PressText style={styles.text} onPress={onPress}>
    {text}
  </PressText>
);

const waiting = (text = '加载中...') => (
  <>
    <Spinner type="Wave" />
    {message(text)}
  </>
);

const area = (content: ReactNode, style?: Extra) => <View style={[styles.area, style]}>{content}</View>;

/** What a page or a part of it shows in place of its content. */
export const LoadingViews = {
  /** A page with its bar above and something in the middle. */
  renderLoading: (content?: ReactNode, header?: ReactNode, footer?: ReactNode, style?: Extra) => (
    <View style={basestyle.container}>
      {header}
      {area(content, style)}
      {footer}
    </View>
  ),

  loadingView: (header?: ReactNode, footer?: ReactNode, style?: Extra) =>
    LoadingViews.renderLoading(waiting(), header, footer, style),

  loadingContent: (style?: Extra, text?: string) => area(waiting(text), style),

  loadingIndicator: (color = AppColor) => (
    <View style={[basestyle.container, styles.indicator]}>
      <ActivityIndicator size="small" color={color} />
    </View>
  ),

  noDataView: (header?: ReactNode, text = noData, footer?: ReactNode, style?: Extra) =>
    LoadingViews.renderLoading(<View style={styles.atTop}>{message(text)}</View>, header, footer, style),

  noDataCenterView: (
    header?: ReactNode,
    text = noData,
    footer?: ReactNode,
    style?: Extra,
    onPress?: () => void,
  ) => LoadingViews.renderLoading(message(text, onPress), header, footer, style),

  noDataContent: (text = noData, style?: Extra) => area(message(text), style),
};

/** The picture of an empty list. */
export const ErrImage = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { width = 100, height = width, ...place } = StyleSheet.flatten(style) ?? {};
  return <Picture name="nodata" width={Number(width)} height={Number(height)} style={place} />;
};

interface ToastContentViewProps {
  text?: string;
  /** Called when the page is pulled down. */
  refresh?(): void;
  minHeight?: number;
}

/** A page with one message, such as why a load failed. */
export const ToastContentView = ({
  text,
  refresh,
  minHeight = 0.8 * screenHeight,
}: ToastContentViewProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    refreshControl={<PullRefresh refreshing={false} onRefresh={refresh} />}
  >
    <View style={[styles.area, { minHeight }]}>{message(text ?? '')}</View>
  </ScrollView>
);

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { ...text.body, marginTop: 10, paddingHorizontal: 24, color: '#999', textAlign: 'center' },
  indicator: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
  atTop: { flex: 1, paddingTop: 10 },
});
