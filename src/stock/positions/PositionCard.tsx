import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { ConstTools } from './ConstTools';

type Value = string | number | null;

/** A storage position that the maker keeps for a dealer. */
export interface StoragePosition {
  storeId?: string | number;
  storeState?: string | number;
  storeStateText?: string;
  userName?: string;
  deptName?: string;
  beseName?: string;
  availability?: Value;
  area?: Value;
  usablearea?: Value;
  turnoverRate?: Value;
  balances?: Value;
  orderNum?: Value;
  deliveryNum?: Value;
  noStartNum?: Value;
  producingNum?: Value;
}

const stateColours: Record<string, string> = { 1: '#FFA74A', 2: '#15C6F1', 3: '#FF6FB9' };

type Figure = [title: string, value?: Value];

const Figures = ({ figures, children }: { figures: Figure[]; children?: ReactNode }) => (
  <View style={styles.figures}>
    {figures.map(([title, value]) => (
      <Text key={title} numberOfLines={1} style={styles.figure}>
        <Text style={{ color: colours.label }}>{title}</Text> {ConstTools.isDataValid(value) ? value : '无'}
      </Text>
    ))}
    {children}
  </View>
);

const Way = ({ text: words }: { text: string }) => (
  <View style={[basestyle.horizontal, styles.way]}>
    <Text style={[text.value, { color: colours.blue }]}>{words}</Text>
    <IconFont name="return-01" size={Size(12)} color={colours.blue} />
  </View>
);

interface PositionCardProps {
  position: StoragePosition;
  onBalance(): void;
  onHistory(): void;
}

/** How a storage position is used, with what was ordered for it. */
export const PositionCard = ({ position, onBalance, onHistory }: PositionCardProps) => {
  const { storeState, storeStateText, userName, deptName, beseName } = position;
  const place = [deptName, beseName].filter(isDataValid).map((part) => `/${part}`);
  return (
    <View style={styles.card}>
      <View style={[basestyle.horizontal, styles.head]}>
        <Text style={[styles.state, { backgroundColor: stateColours[String(storeState)] ?? '#FF6F6F' }]}>
          {storeStateText}
        </Text>
        <Text style={styles.name}>
          {userName}
          <Text style={styles.place}>{place.join('')}</Text>
        </Text>
      </View>
      <Touch onPress={onBalance} style={styles.block}>
        <Figures
          figures={[
            ['利用率', position.availability],
            ['面积', position.area],
            ['使用面积', position.usablearea],
          ]}
        />
        <Figures
          figures={[
            ['周转率', position.turnoverRate],
            ['结存量', position.balances],
          ]}
        >
          <View style={styles.figure}>
            <Way text="结存明细" />
          </View>
        </Figures>
      </Touch>
      <View style={styles.block}>
        <Figures figures={[['订单量', position.orderNum]]} />
        <Figures
          figures={[
            ['发货量', position.deliveryNum],
            ['未开工', position.noStartNum],
            ['在产', position.producingNum],
          ]}
        />
      </View>
      <Touch onPress={onHistory} style={styles.foot}>
        <Way text="专属仓位历史使用情况" />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingTop: 12, paddingHorizontal: 12 },
  head: { gap: 8 },
  state: { ...basestyle.dynamicText, flexShrink: 0 },
  name: { ...text.heading, flex: 1 },
  place: { ...text.label, fontWeight: 'normal' },
  block: { paddingVertical: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  figures: { flexDirection: 'row', gap: 6, minHeight: 26, alignItems: 'center' },
  figure: { ...text.value, flex: 1 },
  way: { gap: 4, justifyContent: 'flex-end' },
  foot: { justifyContent: 'center', minHeight: 44 },
});
