import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { SubmitButton } from '@/ui/SubmitButton';

interface FormButtonProps {
  text: string;
  /** Whether all is filled in that the button needs. */
  ready: boolean;
  onClick(): void;
}

/** The wide button below the lines of a form. It stays grey until there is something to send. */
export const FormButton = ({ ready, ...button }: FormButtonProps) => (
  <SubmitButton
    {...button}
    disabled={!ready}
    titleColor={ready ? colours.white : '#999999'}
    style={[styles.button, !ready && styles.grey]}
  />
);

const styles = StyleSheet.create({
  button: { width: screenWidth - 20, height: 44, marginTop: 24 },
  grey: { backgroundColor: '#e9e9e9' },
});
