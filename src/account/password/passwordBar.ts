import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';

export const passwordBar = (): NavBarProps => ({
  backgroundColor: colours.white,
  titleColor: '#444444',
  leftButtonTitleColor: '#999999',
  style: { borderBottomWidth: 1, borderColor: '#e8e8e8' },
});
