import { RowButton } from '@/ui/press/RowButton';

interface AllowedButtonProps {
  text: string;
  allowed: boolean;
  onPress(): void;
}

/** A button on a row. Where the user may not do it, it is pale and keeps his tap from the row below. */
export const AllowedButton = ({ text, allowed, onPress }: AllowedButtonProps) => (
  <RowButton
    text={text}
    color={allowed ? '#3382EE' : '#ADCDF8'}
    aria-disabled={!allowed}
    onPress={() => allowed && onPress()}
  />
);
