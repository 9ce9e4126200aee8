import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import type { ReactNode } from 'react';
import { AppColor } from '@/app/theme';

export const LoadingViews = {
  loadingContent: () => (
    <View style={styles.centre}>
      <ActivityIndicator size="large" color={AppColor} />
    </View>
  ),
  noDataContent: (text = '暂无数据...') => (
    <View style={styles.centre}>
      <Text>{text}</Text>
    </View>
  ),
  loadingView: (header?: ReactNode) => (
    <View style={styles.page}>
      {header}
      <View style={styles.centre}>
        <ActivityIndicator size="large" color={AppColor} />
        <Text>加载中...</Text>
      </View>
    </View>
  ),
};
const styles = StyleSheet.create({
  page: { flex: 1 },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
