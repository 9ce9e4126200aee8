import { StyleSheet, View } from 'react-native';
import { colours } from '@/ui/colours';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { TabPages, type TabPage } from '@/ui/tabs/TabPages';
import type { Role } from '../records';
import { DefaultTabBar } from './DefaultTabBar';

interface OrderScrollTabViewProps {
  roleType: Role;
  pages: TabPage[];
}

/** The lists of the order home: plain tabs for the staff, a card on the head picture for dealers. */
export const OrderScrollTabView = ({ roleType, pages }: OrderScrollTabViewProps) =>
  roleType === 'in' ? (
    <TabPages
      pages={pages}
      renderTabBar={(pager) => (
        <CusDefaultTabBar
          {...pager}
          autoSize
          activeTextColor={colours.blue}
          inactiveTextColor={colours.faint}
          underlineStyle={styles.underline}
        />
      )}
    />
  ) : (
    <View style={styles.card}>
      <TabPages locked pages={pages} renderTabBar={(pager) => <DefaultTabBar {...pager} />} />
    </View>
  );

const styles = StyleSheet.create({
  underline: { width: 20, backgroundColor: colours.blue },
  card: {
    flex: 1,
    marginHorizontal: 10,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
  },
});
