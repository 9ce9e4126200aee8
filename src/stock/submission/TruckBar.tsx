import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { EntryPageParams } from './EntryPage';

interface TruckBarProps {
  /** A line of its own above the truck. */
  above?: ReactNode;
  page: EntryPageParams;
  /** How many goods wait for their submission. */
  dataCount: number;
  /** Drops them, and then calls `done`. */
  clear(done?: () => void): void;
  submit(done?: () => void): void;
  /** `FootButton`s. */
  children: ReactNode;
}

/** The foot of a page while a truck is loaded or unloaded. Another truck is chosen by a tap on its number. */
export function TruckBar({ above, page, dataCount, clear, submit, children }: TruckBarProps) {
  const { HQtrunkData = {}, saleTypeData: typeData, changeHQtrunk: callback } = page;
  const chengeHQtrunk = () =>
    nav.push('entruckChoice', { HQtrunkData, dataCount, typeData, clear, submit, callback });
  return (
    <FootBar
      above={above}
      lead={
        <Touch aria-label="更换车次" delayPressOut={500} onPressOut={chengeHQtrunk} style={styles.truck}>
          <Text numberOfLines={1} style={[text.body, styles.words]}>
            {HQtrunkData.plate_number} <Text style={text.note}>{HQtrunkData.train_number}</Text>
          </Text>
          <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.label} />
        </Touch>
      }
    >
      {children}
    </FootBar>
  );
}

const styles = StyleSheet.create({
  truck: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 40 },
  words: { flexShrink: 1 },
});
