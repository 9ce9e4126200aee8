import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { stateColours } from '@/ui/stateColours';

export interface Waybill {
  code: string;
  receiver: string;
  doors: number;
  state: string;
  loadDate: string;
}

export const WaybillRow = ({ waybill, onPress }: { waybill: Waybill; onPress(): void }) => (
  <ListCard
    onPress={onPress}
    mark={
      <StateTag
        text={waybill.state}
        color={stateColours[waybill.state === '已签收' ? 'passed' : 'waiting']}
      />
    }
    title={waybill.code}
    fields={[
      ['收货人', waybill.receiver],
      ['装货', `${waybill.doors}樘　${waybill.loadDate}`],
    ]}
  />
);
