export { TextInput as RowInput } from 'react-native';
