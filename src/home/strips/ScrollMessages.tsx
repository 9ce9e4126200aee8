import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, Text, View, type ColorValue } from 'react-native';
import { Size } from '@/base/constStr';
import { goPageByLogin, type RouteTarget } from '@/base/nav/loginGuard';
import { useInFront } from '@/base/nav/useInFront';
import { isNewYear } from '@/base/theme';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { look } from '../look';
import type { BusinessMessage, BusinessMessages } from '../requests';

type Target = (id: BusinessMessage['otherid'], urls: BusinessMessages['urls']) => RouteTarget;

/** By the type of a message: the screen that it is about. */
const targets: Record<string, Target> = {
  projectCooperation: (id, { projectCooperation: urls = {} }) => ({
    name: 'projectYwDetail',
    param: { id, urls, fromOther: true },
  }),
  visit: (recordId, { visit: urls = {} }) => ({
    name: 'visitDetail',
    param: { recordId, urls, fromOther: true },
  }),
  account: (id, { account: urls = {} }) => ({
    name: 'accountDetail',
    param: { id, urls, fromOther: true },
  }),
  specialAccount: (id, { specialAccount: urls }) => ({
    name: 'accountDetail',
    param: { id, urls, fromOther: true, type: 'special' },
  }),
};

const bidding = '正在招标';
const states: Record<string, string> = {
  1: bidding,
  2: '已招标',
  3: '已报名',
  4: '竞标成功',
  5: '竞标失败',
};

const titleOf = ({ type, title, state }: BusinessMessage) =>
  [title, type === 'projectCooperation' && state && (states[state] ?? bidding)].filter(Boolean).join('-');

interface Look {
  ground: [ColorValue, ColorValue];
  text: string;
  title: string;
}

function lookOf(outside: boolean): Look {
  if (outside) {
    return isNewYear
      ? { ground: ['#FFF1D8', '#FFDC9B'], text: '#72410E', title: '#72410E' }
      : { ground: ['#EBF7FF', '#EBF7FF'], text: '#4587C6', title: '#4587C6' };
  }
  return isNewYear
    ? { ground: [colours.white, colours.white], text: '#846F6F', title: '#FF625B' }
    : { ground: [colours.white, colours.white], text: '#677989', title: '#677989' };
}

const perGroup = 3;
const interval = 2000;
const heights = [0, Size(26), Size(40), Size(55)];

interface ScrollMessagesProps {
  messages: BusinessMessages;
  outside: boolean;
}

/** What happened in the user's business, a few lines at a time. */
export function ScrollMessages({ messages: { list, urls }, outside }: ScrollMessagesProps) {
  const height = heights[Math.min(list.length, perGroup)]!;
  const { ground, text, title } = lookOf(outside);
  const groups = Array.from({ length: Math.ceil(list.length / perGroup) }, (_, index) =>
    list.slice(index * perGroup, (index + 1) * perGroup),
  );
  const position = useRolling(groups.length);

  const press = ({ type = '', otherid }: BusinessMessage) => {
    const target = otherid && targets[type]?.(otherid, urls);
    if (target) goPageByLogin(target);
  };

  const drawGroup = (group: BusinessMessage[], place: number) => (
    <View key={place} style={[styles.group, { height }]}>
      {group.map((message, index) => (
        <Touch key={index} onPress={() => press(message)} style={styles.line}>
          <Text numberOfLines={1} style={[styles.text, { color: text }]}>
            <Text style={{ color: title }}>{`【${titleOf(message)}】`}</Text>
            {[message.intro, message.createtime].filter(Boolean).join('  ')}
          </Text>
        </Touch>
      ))}
    </View>
  );

  return (
    <LinearGradient colors={ground} start={[0, 0]} end={[1, 0]} style={[look.part, styles.strip, { height }]}>
      <Animated.View style={{ transform: [{ translateY: Animated.multiply(position, -height) }] }}>
        {(groups.length > 1 ? [...groups, groups[0]!] : groups).map(drawGroup)}
      </Animated.View>
    </LinearGradient>
  );
}

/** Counts from group to group while the screen is in front; the last step leads to the first group again. */
function useRolling(count: number) {
  const position = useRef(new Animated.Value(0)).current;
  const inFront = useInFront();
  useEffect(() => {
    position.setValue(0);
    if (!inFront || count < 2) return;
    const duration = 400;
    const steps = Array.from({ length: count }, (_, index) =>
      Animated.timing(position, {
        toValue: index + 1,
        duration,
        delay: interval - duration,
        useNativeDriver: true,
      }),
    );
    const rolling = Animated.loop(Animated.sequence(steps));
    rolling.start();
    return () => rolling.stop();
  }, [count, inFront, position]);
  return position;
}

const styles = StyleSheet.create({
  strip: { borderRadius: 5, paddingHorizontal: 8 },
  group: { justifyContent: 'center' },
  line: { flexShrink: 1, justifyContent: 'center' },
  text: { fontSize: Size(11), lineHeight: Size(16) },
});
