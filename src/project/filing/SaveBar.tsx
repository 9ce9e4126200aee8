import { FootBar } from '@/ui/FootBar';
import { SubmitButton } from '@/ui/SubmitButton';

interface SaveBarProps {
  text: string;
  onSave(): unknown;
}

/** Who is told what is still missing can go on after a moment: the lock of its button is a short one. */
export const SaveBar = ({ text, onSave }: SaveBarProps) => (
  <FootBar>
    <SubmitButton text={text} onClick={() => void onSave()} />
  </FootBar>
);
