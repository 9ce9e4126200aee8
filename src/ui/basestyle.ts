import { StyleSheet } from 'react-native';
export const basestyle = StyleSheet.create({ container: { flex: 1, backgroundColor: '#F5F6FA' } });
