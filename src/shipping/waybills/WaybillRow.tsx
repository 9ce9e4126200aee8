import { splitTime } from '@/base/tools/dateTexts';
import { colours } from '@/ui/colours';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { getStatusColor } from '../kit/statuses';

export interface Waybill {
  invoice_num?: string;
  status?: number | string;
  status_str?: string;
  load_date?: string;
  from_detail?: string;
  total_amount?: number | string;
  dept_name?: string;
}

interface WaybillRowProps {
  waybill: Waybill;
  onPress(): void;
  onStatus(): void;
}

export const WaybillRow = ({ waybill, onPress, onStatus }: WaybillRowProps) => (
  <ListCard
    holdsButtons
    onPress={onPress}
    mark={<StateTag text={waybill.status_str} color={getStatusColor(waybill.status)} />}
    title={waybill.invoice_num}
    aside={<RowButton filled color={colours.blue} text="物流状态" onPress={onStatus} />}
    empty=""
    fields={[
      ['装货日期', splitTime(waybill.load_date)],
      ['装货地址', waybill.from_detail],
      ['数\u2003\u2003量', waybill.total_amount],
      ['订货部门', waybill.dept_name],
    ]}
  />
);
