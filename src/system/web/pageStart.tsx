import { ActivityIndicator, StyleSheet } from 'react-native';

/** What a page view shows until its page comes. */
export const pageStart = {
  startInLoadingState: true,
  renderLoading: () => <ActivityIndicator size="small" color="#58a0ff" style={StyleSheet.absoluteFill} />,
};
