import { act, screen } from '@testing-library/react';
import { createRef } from 'react';
import { getRecord, ownKey } from '@/base/storage/store';
import { Screen } from '@/ui/screen/Screen';
import { refuse } from '../../../backend/service';
import { typeClasses } from '../../../backend/stock/typeClasses';
import { addScreens, pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';
import type { ChosenRows, StockTypeSelection } from '../types';
import { SelectType } from './SelectType';

const chooser = createRef<SelectType>();
const onSelected = jest.fn<void, [StockTypeSelection, ChosenRows]>();
let urls: Record<string, string>;

class Host extends Screen {
  override title = '扫码';
  protected override renderContent() {
    return <SelectType ref={chooser} onSelected={onSelected} defaultHandleBy="周敏" />;
  }
}

const open = async (
  selected: StockTypeSelection = { classId: 0 },
  rows: ChosenRows = {},
  plan?: string,
  list = typeClasses,
) => {
  await act(async () => chooser.current!.showType(list, selected, urls, null, rows, plan));
  // A tap that comes with the opening is none on its buttons.
  await see('确定');
};
const last = () => onSelected.mock.calls.at(-1)!;

beforeEach(async () => {
  onSelected.mockClear();
  addScreens({ chooserHost: Host });
  urls = await stockUrls();
  await startApp({ as: 'u1', at: 'chooserHost' as never });
});

test('goods go with a typed vehicle, whose trip number comes before they are confirmed', async () => {
  await open();
  await tap('调拨支出');
  await tap('配送车');
  await tap('确定');
  await see('请填写车辆信息');
  await tap('是');
  await type('输入/选择车辆', "浙G'1&2");

  backend.faults.answer('getVehicleWaveNumber', refuse('网络超时'));
  await tap('确定');
  await see('网络超时');
  expect(onSelected).not.toHaveBeenCalled();

  await tap('确定');
  await seeNot('配送方式');
  expect(onSelected).toHaveBeenCalledTimes(1);
  expect(last()[0]).toMatchObject({
    classId: 0,
    classType: '收支',
    typeName: '调拨支出',
    oper_type: '6',
    effectiveType: 1,
    delivery_mode: '配送车',
    delivery_type: '整车',
    route_plan: '永康—金华—杭州',
    vehicle: "浙G'1&2",
    car_number: 4,
  });
  expect(new URL(callsTo('getVehicleWaveNumber')[0]!.url).searchParams.get('carNumber')).toBe("浙G'1&2");
  expect(await getRecord(await ownKey('jxc_typeSelected'))).toMatchObject({
    vehicle: "浙G'1&2",
  });
});

test('a vehicle that was chosen and not confirmed is forgotten', async () => {
  await open();
  await tap('是');
  await tap('车辆');
  await tap('浙G12346');
  await see('配送车-自有-李建国-浙G12346-6.8米厢车');
  await tap('确定');
  const [selection, rows] = last();
  expect(selection).toMatchObject({ vehicle: '浙G12346', driver: '李建国', car_number: 5 });

  await open(selection, rows);
  await tapLabel('清除车辆');
  await tap('车辆');
  await tap('浙G12350');
  await pressBack();
  await seeNot('配送方式');
  await open(selection, rows);
  await see(/浙G12346-/);
  await tap('确定');
  expect(last()).toEqual([selection, rows]);

  // The trip was another sort of trip.
  await open(selection, rows);
  await tap('否');
  await see('选择车辆');
  await tap('车辆');
  await tap('12');
  await tap('确定');
  expect(last()[0]).toMatchObject({ vehicle: '浙G12345', car_number: 12, driver: '王海' });
});

test('a plan tells the department; who ships a cancelled one is asked', async () => {
  await open({ classId: 0, planNumber: 'JH1C' }, {}, 'JH1C');
  await see('该计划单已取消,是否发货');
  await tap('否');
  await seeNot('杭州经营部');
  await tapLabel('查询');
  await see('请扫描或输入计划单编号');

  await type('搜索计划单编号...', 'JH2/T\n');
  await see('杭州经营部');
  await see('计划单JH2/T 是中转需求，请确认相关数据是否正确。');
  await tap('选择部门');
  await tap('宁波经营部');
  await seeNot(/中转需求/);
  await tap('确定');
  expect(last()[0]).toMatchObject({
    planNumber: '',
    incomeExpendCustomer: '',
    customer_name: '宁波经营部',
    customer_id: 'BM4',
    customer_type: 2,
    dept_id: '104',
  });

  await open(last()[0]);
  await type('搜索计划单编号...', 'XX\n');
  await see('查询部门信息失败！计划单不存在');
  await seeNot('宁波经营部');
});

test('another plan number takes nothing over from the plan before it', async () => {
  await open();
  await type('搜索计划单编号...', 'JH2\n');
  await see('杭州经营部');
  await type('搜索计划单编号...', 'XX');
  await seeNot('杭州经营部');
  await tap('确定');
  await see('查询部门信息失败！计划单不存在');
  expect(onSelected).not.toHaveBeenCalled();

  await tap('选择部门');
  await tap('宁波经营部');
  await type('搜索计划单编号...', 'JH3');
  await tap('确定');
  await see('部门已按计划单更换为杭州经营部，请核对');
  await tap('确定');
  const ofPlan = { planNumber: 'JH3', customer_name: '杭州经营部', incomeExpendCustomer: '西湖门店' };
  expect(last()[0]).toMatchObject(ofPlan);

  await open(last()[0]);
  await type('搜索计划单编号...', '');
  await tap('选择部门');
  await tap('宁波经营部');
  await tap('确定');
  expect(last()[0]).toMatchObject({ customer_name: '宁波经营部', incomeExpendCustomer: '' });
});

test('what a plan says of the delivery is asked for once, and a route follows the way of delivery', async () => {
  await open({ classId: 0, planNumber: 'JHZT1' }, {}, 'JHZT1');
  await see('客户自提');
  await see('选择规划路线');
  await tap('配送车');
  await see('永康—金华—杭州');
  await tap('确定');
  await open(...last(), 'JHZT1');
  await see('整车');
  await tapLabel('清除规划路线');
  await tap('确定');
  expect(last()[0]).toMatchObject({ planNumber: 'JHZT1', delivery_mode: '配送车', route_plan: null });
  await open(...last(), 'JHZT1');
  await see('选择规划路线');
  expect(callsTo('get_open_store_customer_url')).toHaveLength(1);

  // A reason takes the place of the department.
  await tap('报废支出');
  await tap('请选择收支明细');
  await tap('运输损坏');
  await type('输入处理收入', '300');
  await type('输入处理收入', '三百 12a');
  await tap('确定');
  const scrap = { customer_name: '运输损坏', customer_type: 3, dept_id: '', handle_income: '300' };
  expect(last()[0]).toMatchObject(scrap);
});

test('a sale names its way and who handles it', async () => {
  await open();
  await tap('销售');
  await see('销售模式');
  await tap('确定');
  await see('请选择销售方式');
  await tap('直销直卖');
  await tap('现款销售');
  await tap('上门自提');
  await type('输入欠费额', '12.5');
  await type('输入欠费额', '12.5元');
  await type('输入欠费额', '12.');
  await type('输入经手人', '');
  await tap('确定');
  await see('请输入经手人');
  await tap('经手人:');
  await tap('李娟');
  await tap('确定');
  expect(last()[0]).toMatchObject({
    classId: 1,
    classType: '销售',
    sales_mode: '直销直卖',
    is_invoice: '现款销售',
    deliver_method: '上门自提',
    owe_fee: '12',
    handled_by: '李娟',
  });
});

test('who has no name on the server can type one', async () => {
  await open({ classId: 1, sales_mode: '直销直卖', is_invoice: '现款销售', handled_by: null });
  await type('输入经手人', '李娟');
  await tap('确定');
  expect(last()[0]).toMatchObject({ handled_by: '李娟' });
});

test('without kinds of business the usual ones are offered, unless the opener wants none', async () => {
  await open({}, {}, undefined, []);
  await see('其他支出');
  expect(screen.getAllByText('调拨收入')).toHaveLength(2);
  await act(async () => chooser.current!.showType([], {}, urls, null, {}, '', true));
  await seeNot('其他支出');
});

test('goods can be sold where the kinds of business never came', async () => {
  await open({}, {}, undefined, []);
  await tap('销售');
  await tap('直销直卖');
  await tap('直销直卖', 1);
  await tap('确定');
  expect(last()[0]).toMatchObject({ oper_type: 11, sales_mode: '直销直卖', handled_by: '周敏' });
});
