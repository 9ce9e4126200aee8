import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { text } from '@/ui/text';
import { isSale, type StockTypeSelection } from '../types';

/** -1 nothing is chosen, 0 a stocktaking, 1 a sale, 2 any other business. */
export type TypeMode = -1 | 0 | 1 | 2;

function typeMode(typedata?: StockTypeSelection): TypeMode {
  if (!typedata) return -1;
  if (isSale(typedata)) return 1;
  return `${typedata.typeName} ${typedata.classType}`.includes('盘点') ? 0 : 2;
}

function initSubTitle(typedata?: StockTypeSelection) {
  if (isDataValid(typedata?.customer_name)) return typedata.customer_name;
  if (typeMode(typedata) === 1) return '选择客户';
  return String(typedata?.oper_type) === '12' ? '选择收支明细' : '选择部门';
}

const tabWidth = 44;

interface TabsInBarProps extends Pager {
  onLeftButtonPress(): void;
  /** The title. */
  children: ReactNode;
}

/** The top bar of a screen with few tabs, which stand behind its title. */
export const TabsInBar = ({ onLeftButtonPress, children, ...pager }: TabsInBarProps) => (
  <View style={[basestyle.navbarView, styles.bar]}>
    <Touch aria-label="返回" onPress={onLeftButtonPress} style={styles.back}>
      <IconFont name="return" size={Size(18)} color={colours.ink} />
    </Touch>
    {children}
    <CusDefaultTabBar
      {...pager}
      containerWidth={tabWidth * pager.tabs.length}
      activeTextColor={colours.blue}
      inactiveTextColor="#000"
      underlineStyle={{ backgroundColor: colours.blue }}
      style={[styles.tabs, { width: tabWidth * pager.tabs.length }]}
    />
  </View>
);

interface NavMenuBarProps extends Omit<TabsInBarProps, 'children'> {
  typedata?: StockTypeSelection;
  onTitlePress(): void;
  onCustomerTitlePress(mode: TypeMode): void;
}

/** The bar of the scan entry: what the goods are booked under, with whom, and the ways to enter them. */
export function NavMenuBar({
  typedata,
  onLeftButtonPress,
  onTitlePress,
  onCustomerTitlePress,
  ...pager
}: NavMenuBarProps) {
  const mode = typeMode(typedata);
  return (
    <TabsInBar {...pager} onLeftButtonPress={onLeftButtonPress}>
      <Touch onPress={onTitlePress} style={[styles.title, mode <= 0 && styles.alone]}>
        <Text numberOfLines={1} style={[text.heading, styles.words]}>
          {typedata?.typeName || '选择业务'}
        </Text>
        <IconFont name="sanjiaoxingxia" size={Size(9)} color={colours.label} />
      </Touch>
      {mode > 0 && (
        <Touch onPress={() => onCustomerTitlePress(mode)} style={[styles.title, styles.customer]}>
          <Text numberOfLines={1} style={[text.label, styles.words]}>
            {initSubTitle(typedata)}
          </Text>
          <IconFont name="sanjiaoxingxia" size={Size(9)} color={colours.label} />
        </Touch>
      )}
    </TabsInBar>
  );
}

const styles = StyleSheet.create({
  bar: { paddingRight: 6, backgroundColor: colours.white },
  back: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 3, flexShrink: 1, height: 44, paddingRight: 8 },
  alone: { flexGrow: 1 },
  customer: { flexGrow: 1, flexShrink: 2 },
  words: { flexShrink: 1 },
  tabs: { height: 44, borderBottomWidth: 0 },
});
