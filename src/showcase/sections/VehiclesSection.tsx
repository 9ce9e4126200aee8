import { nav } from '@/base/nav/nav';
import { Example, Press } from '../Example';
import type { Vehicle } from '../vehicles/vehicle';
import { urls } from '../waybills/urls';

const vehicle: Vehicle = {
  plate: '浙G12345',
  model: '厢式货车',
  load: '5.5',
  size: '6.8米',
  own: false,
  hiredFrom: '2027-01-01',
  hiredUntil: '2027-12-31',
  owner: { approver_name: '周敏' },
  driver: { name: '王师傅1', phone: '13900001000' },
  province: '浙江省',
  city: '金华市',
  county: '永康市',
  phones: ['13900001000', '057987654321'],
  dept: '3',
  towns: ['永康市', '武义县'],
  areas: ['浙江-金华'],
  trips: [
    { from: '2027-03-01 08:00:00', doors: '12' },
    { from: '2027-03-01 14:00:00', doors: '8' },
  ],
  photos: [],
  remark: '每周一保养，不出车。',
};

export default function VehiclesSection() {
  return (
    <Example title="RowFormScreen">
      <Press text="新增车辆" onPress={() => nav.push('vehicleForm', { urls })} />
      <Press text="新增车辆，保留草稿" onPress={() => nav.push('vehicleForm', { urls, keepsDraft: true })} />
      <Press text="修改车辆" onPress={() => nav.push('vehicleForm', { urls, vehicle })} />
      <Press text="查看车辆" onPress={() => nav.push('vehicleForm', { urls, vehicle, isDetail: true })} />
    </Example>
  );
}
