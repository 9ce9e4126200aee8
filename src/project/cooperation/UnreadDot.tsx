import { StyleSheet, View } from 'react-native';

/** In front of a row: red until the user has opened it. */
export const UnreadDot = ({ isRead }: { isRead: boolean }) => (
  <View
    role="img"
    aria-label={isRead ? '已读' : '未读'}
    style={[styles.dot, { backgroundColor: isRead ? '#E0E2E8' : '#F91563' }]}
  />
);

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4 } });
