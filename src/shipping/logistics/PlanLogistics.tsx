import type { Field } from '@/ui/Fields';
import type { LogisticsParams } from '../records';
import { LogisticsStatus, type Logistics, type Vehicle } from './LogisticsStatus';

/** How far the loading of a plan has come. */
export class PlanLogistics extends LogisticsStatus<LogisticsParams> {
  protected override readonly stepColours = {
    dot: '#EBEBEB',
    done: '#D8D8D8',
    title: '#000',
    time: '#999',
    faintTitle: '#D8D8D8',
    faintTime: '#D8D8D8',
  };

  protected override load() {
    return this.api.get<Logistics>('getLoadInfo', { invoiceNum: this.params.invoiceNum ?? '' });
  }

  protected override fieldsOf(vehicle: Vehicle): Field[] {
    return [
      ['车牌号码', vehicle.plateNumber],
      ['司机姓名', vehicle.driverName],
      ['联系电话', vehicle.telphone],
      ['发货车辆', vehicle.carLenHeight],
    ];
  }
}
