import { Pressable, Text, View } from 'react-native';
import { navheight, navTop } from '@/app/constStr';
import { AppColor } from '@/app/theme';
export interface NavBarProps {
  title?: string;
  leftIconName?: string;
  onLeftButtonPress?(): void;
}
export const NavBar = ({ title, onLeftButtonPress }: NavBarProps) => (
  <View style={{ height: navheight, paddingTop: navTop, backgroundColor: AppColor, flexDirection: 'row' }}>
    <Pressable onPress={onLeftButtonPress}>
      <Text>{'<'}</Text>
    </Pressable>
    <Text>{title}</Text>
  </View>
);
