import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { ErrImage } from '../LoadingViews';
import { text } from '../text';
import type { ListProps } from './listProps';
import { NoScaleText } from './NoScaleText';

interface EmptyListProps<Row> extends Partial<ListProps<Row>> {
  refreshControl?: ReactElement;
}

/** What a list shows in place of rows: that there are none, or why they could not be loaded. */
export const EmptyList = <Row,>({ refreshControl, renderHeader, ...look }: EmptyListProps<Row>) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    refreshControl={refreshControl as never}
  >
    {renderHeader?.()}
    {look.showNew ? <WithPicture {...look} /> : <Words {...look} />}
  </ScrollView>
);

const Words = ({ hideToast, toastText, toastTextStyle, toastViewStyle }: Partial<ListProps<any>>) => (
  <View style={[styles.words, toastViewStyle]}>
    <NoScaleText style={[styles.text, toastTextStyle]}>
      {hideToast ? '' : toastText || '暂无数据'}
    </NoScaleText>
  </View>
);

const WithPicture = ({ hideToast, toastText, subNoTextToast, ...look }: Partial<ListProps<any>>) =>
  hideToast ? null : (
    <View style={[styles.withPicture, look.toastViewStyle]}>
      <ErrImage style={[styles.picture, look.toastTextImgStyle]} />
      <NoScaleText style={[styles.text, styles.title, look.toastTextStyle]}>
        {toastText || '- 暂无内容 -'}
      </NoScaleText>
      <NoScaleText style={styles.subtitle}>{subNoTextToast}</NoScaleText>
    </View>
  );

const centred = { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 } as const;

const styles = StyleSheet.create({
  words: { ...centred, minHeight: 0.7 * screenHeight },
  text: { ...text.value, color: '#A6ADC3', textAlign: 'center' },
  withPicture: { ...centred, minHeight: 0.75 * screenHeight, paddingBottom: 0.15 * screenHeight },
  picture: { width: 100, height: 100 },
  title: { marginTop: 20, fontWeight: 'bold' },
  subtitle: { ...text.note, marginTop: 10, color: '#BEC3D5', textAlign: 'center' },
});
