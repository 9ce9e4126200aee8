import type { Urls } from '@/base/records';
import type { Field } from '@/ui/Fields';
import { DriverPhone } from './DriverPhone';
import { LogisticsStatus, type Logistics, type Vehicle } from './LogisticsStatus';

export interface WaybillLogisticsParams {
  urls?: Urls;
  invoice_num?: string;
}

/** Where the doors of a waybill are. */
export class WaybillLogistics extends LogisticsStatus<WaybillLogisticsParams> {
  protected override readonly stepColours = {
    dot: '#D6DDE4',
    done: '#D6DDE4',
    title: '#3D495D',
    time: '#AABED0',
    faintTitle: '#CAD5DF',
    faintTime: '#AABED0',
  };

  protected override load() {
    return this.api.get<Logistics>('getdeliverystatus', { deliveryNumber: this.params.invoice_num ?? '' });
  }

  protected override fieldsOf(vehicle: Vehicle): Field[] {
    return [
      ['车牌号码', vehicle.plate_number],
      ['司机姓名', vehicle.driver_name],
      ['联系电话', <DriverPhone key="phone" phone={vehicle.telphone} />],
      ['发货车辆', vehicle.car_len_height],
    ];
  }
}
