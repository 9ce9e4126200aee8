import { StyleSheet, View } from 'react-native';
import type { Urls } from '@/base/records';
import { ListRow } from '@/ui/rows/ListRow';
import type { Role } from '../records';
import { roleLooks } from '../views/roleLooks';

interface DeliveryLinksProps {
  urls: Urls;
  roleType: Role;
  onPress(pageLabel: 'deliverInfo' | 'transInfo'): void;
}

/** The ways to what carries an order: its waybills, and its vehicles. */
export const DeliveryLinks = ({ urls, roleType, onPress }: DeliveryLinksProps) => (
  <View style={[roleLooks[roleType].block, styles.links]}>
    {urls.getDeliveryNumber && (
      <ListRow title="发货信息" showType="onPress" isHasRightIcon onPress={() => onPress('deliverInfo')} />
    )}
    {urls.getTransByOrder && (
      <ListRow title="运输信息" showType="onPress" isHasRightIcon onPress={() => onPress('transInfo')} />
    )}
  </View>
);

const styles = StyleSheet.create({ links: { overflow: 'hidden' } });
