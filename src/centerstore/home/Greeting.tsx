import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { text } from '@/ui/text';

interface GreetingProps {
  department?: string;
  name?: string;
}

/** Greets a user by his department. */
export const Greeting = ({ department, name }: GreetingProps) =>
  isDataValid(department) && (
    <Text style={styles.greeting}>{`您好，${department}${name ? `-${name}` : ''}`}</Text>
  );

const styles = StyleSheet.create({
  greeting: { ...text.label, paddingHorizontal: 12, paddingVertical: 8 },
});
