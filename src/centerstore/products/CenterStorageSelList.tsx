import { screenWidth } from '@/base/constStr';
import { CusBottomButton } from '@/ui/CusBottomButton';
import type { NavBarProps } from '@/ui/NavBar';
import { Screen } from '@/ui/screen/Screen';
import type { CenterStorageProductRow } from '../records';
import { CenterStorageProductList } from './CenterStorageProductList';
import { hasPrices, hasQuantities } from './productProblem';
import { getSelData, ProductSelection, type SelData } from './ProductSelection';
import { sendsPrices } from './sendsPrices';

export interface SelectedProductsParams {
  /** How many pieces they are. */
  fahuoNum: string;
  selData: CenterStorageProductRow[];
  /** The base chose them: it sets no prices. */
  byBase?: boolean;
  /** Receives what the user made of them. */
  callback(chosen: SelData & { operate: 'add' }): void;
}

/** The products that were chosen for a plan, to be looked at and then to be changed. */
export class CenterStorageSelList extends Screen<SelectedProductsParams, { isEditing: boolean }> {
  override state = { isEditing: false };
  private readonly products = this.uses(
    new ProductSelection({ setsPrices: true, byBase: this.params.byBase }).begin(this.params.selData),
  );

  private readonly confirm = sendsPrices(() => {
    const { rows } = this.products;
    if (!hasQuantities(rows)) return this.tell('选择的产品数量必须大于0');
    if (!this.params.byBase && !hasPrices(rows)) return;
    this.params.callback({ operate: 'add', ...getSelData(rows) });
    this.back();
  });

  protected override navBar(): NavBarProps {
    const { isEditing } = this.state;
    return {
      title: isEditing ? '已选产品' : `已选产品(${this.params.fahuoNum})`,
      rightButtonTitle: isEditing ? '取消' : '修改',
      onRightButtonPress: () => this.setState({ isEditing: !isEditing }),
    };
  }

  protected override renderContent() {
    const { isEditing } = this.state;
    return (
      <>
        <CenterStorageProductList
          canChangePrice={!this.params.byBase}
          canDelete
          disable={!isEditing}
          products={this.products}
        />
        {isEditing && (
          <CusBottomButton text="确定修改" btnStyle={{ width: 0.6 * screenWidth }} {...this.confirm} />
        )}
      </>
    );
  }
}
