import type { ColorValue } from 'react-native';
import { RowButton } from '@/ui/press/RowButton';

interface AllowedButtonProps {
  text: string;
  allowed: boolean;
  /** The next step of its card. */
  filled?: boolean;
  color?: ColorValue;
  onPress(): void;
}

/** A button on a row. Where the user may not do it, it is pale and keeps his tap from the row below. */
export const AllowedButton = ({ text, allowed, filled, color = '#3382EE', onPress }: AllowedButtonProps) => (
  <RowButton
    filled={filled && allowed}
    text={text}
    color={allowed ? color : '#ADCDF8'}
    aria-disabled={!allowed}
    onPress={() => allowed && onPress()}
  />
);
