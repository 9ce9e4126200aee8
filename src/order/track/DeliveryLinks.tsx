import type { Urls } from '@/base/records';
import { ListRow } from '@/ui/rows/ListRow';

interface DeliveryLinksProps {
  urls: Urls;
  onPress(pageLabel: 'deliverInfo' | 'transInfo'): void;
}

/** The ways to what carries an order: its waybills, and its vehicles. */
export const DeliveryLinks = ({ urls, onPress }: DeliveryLinksProps) => (
  <>
    {urls.getDeliveryNumber && (
      <ListRow title="发货信息" showType="onPress" isHasRightIcon onPress={() => onPress('deliverInfo')} />
    )}
    {urls.getTransByOrder && (
      <ListRow title="运输信息" showType="onPress" isHasRightIcon onPress={() => onPress('transInfo')} />
    )}
  </>
);
