import { ActivityIndicator, StyleSheet } from 'react-native';
import { colours } from '@/ui/colours';

/** What a page view shows until its page comes. */
export const pageStart = {
  startInLoadingState: true,
  renderLoading: () => (
    <ActivityIndicator size="small" color={colours.blue} style={StyleSheet.absoluteFill} />
  ),
};
