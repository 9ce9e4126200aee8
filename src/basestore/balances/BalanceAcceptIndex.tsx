import { OneKeyScreen, type OneKeyParams } from '@/stock/parts';
import { TabPages } from '@/ui/tabs/TabPages';
import { BalanceAcceptList } from './BalanceAcceptList';
import { IncomeTypeSelect } from './IncomeTypeSelect';

/** Kinds of goods by the number under which the server has them. */
const kinds: [title: string, checkProType: number][] = [
  ['铺货商品', 2],
  ['发货商品', 3],
  ['暂存商品', 4],
];

/** Goods of customers that are still in the stock, to be taken out of it or sold. */
export class BalanceAcceptIndex extends OneKeyScreen<OneKeyParams> {
  override title = '结存验收';

  protected override readonly Chooser = IncomeTypeSelect;

  protected override chooserUrls() {
    return this.endpoints;
  }

  protected override renderPages() {
    return (
      <TabPages
        locked
        pages={kinds.map(([title, checkProType]) => ({
          title,
          render: () =>
            this.renderPart(
              BalanceAcceptList,
              {
                url: 'getBalanceTransfer',
                label: 'local',
                checkProType,
                showType: this.showType,
                opener: this.params,
              },
              this.searched,
            ),
        }))}
      />
    );
  }
}
