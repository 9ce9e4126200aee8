import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import type { ScreenProps } from '@/base/nav/routes';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { draft } from '../../../tests/planDraft';
import { enter } from '../../../tests/systems';
import { FittingPlanCache } from '../fittings/FittingPlanCache';
import type { FittingPlanParams, PlanLine } from '../records';
import { OrderDetailRowInfo } from './OrderDetailRowInfo';
import { hasLines, hasQuantities } from './planChecks';
import { PlanMakerScreen } from './PlanMakerScreen';
import { PlanSelection } from './PlanSelection';

/** Makes a plan from product lines, as simply as it can be. */
class Maker extends PlanMakerScreen {
  override title = '制作';
  override list = this.paged({ load: (page) => this.api.post('queryOrderProductList', page) });
  override readonly selection = this.uses(new PlanSelection({ key: ({ oebLot }) => oebLot! }));
  protected override readonly checks = [hasLines, hasQuantities(() => '数量为0'), this.pricesHold];
  override renderRow = (line: PlanLine) => (
    <OrderDetailRowInfo
      item={line}
      selection={this.selection}
      onRowPress={this.showLine}
      onEditPrice={this.editPrice}
    />
  );
}

const Fittings = ({ params }: ScreenProps<FittingPlanParams>) => (
  <Text
    onPress={() =>
      params.callback!({
        totalClass: 1,
        totalNum: 7,
        data: { proBase: 'B1', fromDetail: '成都基地', deliveryAddList: [{ numbers: 7 }] },
      })
    }
  >
    配件已选
  </Text>
);
addScreens({ maker: Maker, PeijianPlanAdd: Fittings });

const line = (oebLot: string, fields: Partial<PlanLine> = {}): PlanLine => ({
  orderNo: 'DD1',
  oebLot,
  specs: `规格${oebLot}`,
  deliveryNumber: 4,
  originPrice: 100,
  unitCube: 0.25,
  ...fields,
});
const header = [{ headerName: '花色', field: 'colour' }, { headerName: '发货数' }, { headerName: '货款' }];

const open = async (...list: PlanLine[]) => {
  backend.faults.answer('/queryOrderProductList', replyWith({ header, list }));
  const urls = await enter('order', '/shipping', 'u2');
  await startApp({ as: 'u2', at: 'maker' as never, params: { urls } as never });
  await see(`规格${list[0]!.oebLot}`);
};

const changePrice = async (price: string, remark = '') => {
  await type('请输入结算价', price);
  await type(/^请输入结算价备注/, remark);
  await tap('确定');
};

test('a price under its limit is shown, and the plan waits for a better one', async () => {
  const order = 'GD240220';
  await open(line(order));
  await tap('提交');
  await see('请选择产品');
  await tapLabel(/^选择GD/);
  await see('￥400');

  await tapLabel('修改结算价');
  await type('请输入结算价', '1.5x');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入结算价').value).toBe('100');
  await changePrice('12.', '老客户');
  await see('￥48');
  await see('结算价备注：老客户');
  await tapTwice('提交');
  await see('价格校验提示');
  expect(await bodiesTo('/validatePrice')).toEqual([[{ settlementPrice: '12', oebLot: order }]]);
  await tap('返回修改');
  await seeNot('价格校验提示');
  expect(screen.queryByText('编辑计划单')).toBeNull();

  backend.faults.answer('/validatePrice', refuse('服务器繁忙'));
  await tap('提交');
  await see('价格校验接口调用失败！服务器繁忙');

  await tapLabel('修改结算价');
  await changePrice('');
  await see('￥400');
  await tap('提交');
  await see('编辑计划单');
  expect(callsTo('/validatePrice')).toHaveLength(2);
});

test('a kit whose price can not be split keeps it; else its parts share the new one', async () => {
  const parts = [line('K-1', { originPrice: 70 }), line('K-2', { originPrice: 30 })];
  await open(line('K', { doorKitList: parts }));
  await tapLabel('选择K');
  backend.faults.answer('/woodenDoorPrice', refuse('部件缺价'));
  await tapLabel('修改结算价');
  await changePrice('90', '促销');
  await see('价格修改失败：部件缺价');
  await see('￥400');
  await see('结算价备注：促销');

  await tapLabel('修改结算价');
  await changePrice('90');
  await see('￥360');
  await tap('展开部件(2)');
  await see('￥63');
  await tapLabel('选择K-2');
  await see('￥252');
});

test('fittings of another base hold a plan up', async () => {
  await open(line('A', { baseName: '永康基地' }));
  await tapLabel('选择A');
  await tapLabel('配件');
  await tap('配件已选');
  await pressBack();
  await tap('提交');
  await see('配件来自成都基地，与订单的基地不同');
  expect(screen.queryByText('编辑计划单')).toBeNull();
});

test('the editor gets what was chosen, with the fittings that go along', async () => {
  await open(line('A', { colour: '云境' }), line('B'));
  await tap('规格A');
  expect((await see('货款')).parentElement!.parentElement!.textContent).toContain('400');
  await see('云境');
  await pressBack();
  await tap('全选');
  await waitFor(() => expect(screen.getByText('数量:8')).toBeTruthy());
  await tap('整车不配配件');
  await tapLabel('配件');
  await tap('配件已选');
  await pressBack();
  await see('7');
  await tap('提交');
  await see('编辑计划单');
  expect(draft).toMatchObject({
    pagetype: 'add',
    fittingRemarkAsk: '整车不配配件',
    isFitting: 2,
    deliveryAddList: [{ numbers: 7, proBase: 'B1' }],
    amountData: { totalAmount: 8, totalCube: '2.00', totalGoodsFee: 800 },
    submitData: [{ oebLot: 'A', deliveryNumber: 4, availableDeliveryNumber: 4 }, { oebLot: 'B' }],
    gongdan: ['A', 'B'],
  });

  const cache = new FittingPlanCache();
  await cache.updateData('doorOrderAdd', '', [{ used: '客户补件' }]);
  await act(async () => draft.callback!());
  expect(await cache.queryDataByPlanNumber('doorOrderAdd')).toEqual([]);
});
