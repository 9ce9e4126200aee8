import { createRef } from 'react';
import { ownScans } from '@/scan';
import type { NavBarProps } from '@/ui/NavBar';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import type { JiyaFeeProduct } from './fees';
import { feeScans } from './feeScans';
import { FeeScanPage } from './FeeScanPage';
import { ProductChoice } from './ProductChoice';
import { totalOf } from './products';
import { StockAgeList } from './StockAgeList';

/** The products of an application, by the way in which they came into it. */
export interface AddedProducts {
  scanned: JiyaFeeProduct[];
  picked: JiyaFeeProduct[];
}

interface AddParams extends AddedProducts {
  callback(added: Partial<AddedProducts>): void;
}

/** Adds products to an application: by scanning them, or from the stock-age table. */
export class JiyaProAdd extends Screen<AddParams> {
  override title = '添加产品';
  protected override entry = this.loads(() =>
    ownScans(this, { owner: 'feeScansOf', count: () => feeScans.cache.count(), back: this.back }),
  );
  private readonly scans = createRef<FeeScanPage>();
  private readonly choice = this.uses(new ProductChoice(this.params.picked));

  protected override navBar(): NavBarProps {
    return { rightButtonTitle: `已添加 (${totalOf(this.params.scanned) + this.choice.total})` };
  }

  /** The bar counts what is chosen from the table as added, so it goes along with the scans. */
  private finish = (scans?: Pick<AddedProducts, 'scanned'>) => {
    const picked = this.choice.rows;
    // Who takes back all that he had chosen before wants none of it.
    if (!scans && !picked.length && !this.params.picked.length) return this.tell('请选择产品');
    if (!picked.every(({ num }) => num)) return this.tell('所选产品数必须大于0');
    this.params.callback({ ...scans, picked });
    this.back();
  };

  /** What was scanned in the other tab meanwhile goes along. */
  private finishPicked = async () => {
    const { current: scans } = this.scans;
    if (!scans?.isUsed) return this.finish();
    // A tab that isn't in front can't offer a login.
    if (await this.isAdmitted()) await scans.complete();
  };

  protected override renderContent() {
    const { choice, finish, finishPicked } = this;
    return (
      <TabPages
        locked
        pages={[
          {
            title: '扫描条码',
            render: () =>
              this.renderPart(FeeScanPage, { finish: (scanned) => finish({ scanned }) }, this.scans),
          },
          {
            title: '从库龄表添加',
            render: () => this.renderPart(StockAgeList, { choice, finish: finishPicked }),
          },
        ]}
      />
    );
  }
}
