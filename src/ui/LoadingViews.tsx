import { useEffect, useState, type ReactNode } from 'react';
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

/** How long a wait goes unmentioned: what is there by then would throw the words away at once. */
const unmentioned = 300;
let lastMentioned = 0;

function Waiting({ text = '加载中...' }: { text?: string }) {
  // A wait that follows another, such as a screen's after that for its file, goes on where that stopped.
  const [isLong, setIsLong] = useState(() => Date.now() - lastMentioned < unmentioned);
  useEffect(() => {
    if (isLong) return () => void (lastMentioned = Date.now());
    const timer = setTimeout(() => setIsLong(true), unmentioned);
    return () => clearTimeout(timer);
  }, [isLong]);
  return (
    isLong && (
      <>
        <Spinner type="Wave" />
        {message(text)}
      </>
    )
  );
}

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
    LoadingViews.renderLoading(<Waiting />, header, footer, style),

  loadingContent: (style?: Extra, text?: string) => area(<Waiting text={text} />, style),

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
