import { Image, StyleSheet, Text, View } from 'react-native';
import { isIOS, navheight, navTop, screenWidth, Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { BarButton, type NavBarButton } from '@/ui/NavBarButton';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

const height = 220 + navTop;

interface ProfileHeaderProps {
  /** Missing while nobody is logged in. */
  name?: string;
  avatar?: string;
  buttons: NavBarButton[];
  onPress(): void;
}

/** The user over a blurred copy of his picture. */
export const ProfileHeader = ({ name, avatar, buttons, onPress }: ProfileHeaderProps) => (
  <View style={styles.header}>
    {avatar ? (
      <>
        <Image source={{ uri: avatar }} blurRadius={isIOS ? 12 : 7} style={StyleSheet.absoluteFill} />
        <View style={styles.shade} />
      </>
    ) : (
      <Picture name="unloginhead" width={screenWidth} height={height} style={StyleSheet.absoluteFill} />
    )}
    <Touch onPress={onPress} style={styles.user}>
      {avatar ? (
        <Image source={{ uri: avatar }} style={styles.avatar} />
      ) : (
        <IconFont name="touxiang" size={80} color={colours.white} />
      )}
      <Text numberOfLines={1} style={[styles.name, name === undefined && styles.guest]}>
        {name ?? '登录注册'}
      </Text>
    </Touch>
    <View style={styles.buttons}>
      {buttons.map((button) => (
        <BarButton key={button.iconName} {...button} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { height, paddingTop: navTop, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  // A name in white needs it over a light picture.
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.25)' },
  user: { alignItems: 'center', maxWidth: '70%', marginBottom: 30 },
  avatar: { width: 80, height: 80, borderRadius: 40, backgroundColor: colours.white },
  name: { ...text.heading, lineHeight: Size(26), marginTop: 8, color: colours.white },
  guest: {
    ...text.body,
    lineHeight: Size(26),
    paddingHorizontal: 14,
    borderRadius: Size(13),
    overflow: 'hidden',
    backgroundColor: colours.white,
    color: colours.red,
  },
  buttons: {
    position: 'absolute',
    top: navTop,
    right: 0,
    height: navheight - navTop,
    flexDirection: 'row',
    alignItems: 'center',
  },
});
