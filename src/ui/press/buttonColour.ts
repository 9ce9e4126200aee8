import { AppColor } from '@/base/theme';
import { colours, linkColor } from '../colours';

interface Button {
  text: string;
  filled?: boolean;
  disabled?: boolean | null;
}

/** What a button says by its colour: that it can't be used, that it deletes, or that it is the main one. */
export function buttonColour({ text, filled, disabled }: Button) {
  if (disabled) return colours.faint;
  if (text === '删除') return colours.red;
  return filled ? AppColor : linkColor();
}
