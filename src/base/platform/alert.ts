import { Alert } from 'react-native';

/** A system alert with one button that only closes it. */
export const showAlert = (title: string, text: string, button = '确定') =>
  Alert.alert(title, text, [{ text: button }]);
