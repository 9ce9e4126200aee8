import { StyleSheet, Text, View } from 'react-native';
import { bringOrderToken } from '@/order/parts';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import type { PagedListViewProps } from '@/ui/list/PagedListView';
import type { NavBarProps } from '@/ui/NavBar';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { DemandPlanParams } from '../planForm/CenterStoragePlanEdit';
import type { CenterStorageProductRow, PlanListParams, StoreDept } from '../records';
import { productKey } from './CenterStorageProductList';
import { hasPrices, hasQuantities } from './productProblem';
import { ProductRow } from './ProductRow';
import { getSelData, ProductSelection } from './ProductSelection';
import { sendsPrices } from './sendsPrices';
import { StockOnly } from './StockOnly';

export interface ProductPickerParams extends PlanListParams {
  /** The base whose stock it is. */
  selBase: StoreDept;
  ownDeptName?: string;
  /** Called once a new plan is saved. */
  refreshCallback?(): void;
  /** The products of a plan that is edited. They go back to it in place of a new plan. */
  frompage?: 'edit';
  operate?: DemandPlanParams['operate'];
  selProduct?: CenterStorageProductRow[];
  callback?(selData: CenterStorageProductRow[], totalNum: string): void;
}

/** Chooses products from the stock of a base: for a new plan, or for one that is edited. */
export class CenterStoragePlanAdd extends ListScreen<CenterStorageProductRow, ProductPickerParams> {
  override title = '新增发货需求计划单';
  protected override backend = 'stores' as const;
  protected override searchBox = { placeholder: '请输入搜索关键字' };

  list = this.paged({
    size: 20,
    query: { searchKey: '', inStock: false },
    load: ({ searchKey, inStock, ...page }) =>
      this.api.get('getproductjc_url', {
        base: this.params.selBase.deptid,
        ...page,
        havejiecun: inStock ? 1 : undefined,
        searchkey: searchKey,
      }),
  });

  /** What the user has filled in already for the plan. */
  private draft: DemandPlanParams['draft'];

  private readonly byBase = this.params.operate === 'change';
  private readonly products = this.uses(
    new ProductSelection({
      setsPrices: true,
      sells: Number(this.params.userInfo?.is_sale_department) === 1,
      byBase: this.byBase,
    }),
  ).follows(this.list);

  protected override opened() {
    void bringOrderToken();
    this.products.begin(this.params.selProduct ?? []);
  }

  private readonly submit = sendsPrices(() => {
    const { rows } = this.products;
    if (!hasQuantities(rows)) return this.tell('选择的产品数量必须大于0');
    if (!this.byBase && !hasPrices(rows)) return;
    const { selData, postProduct } = getSelData(rows);
    const { frompage, callback } = this.params;
    if (frompage === 'edit') {
      callback?.(selData, postProduct.totalNum);
      return this.back();
    }
    this.push('CenterStoragePlanEdit', {
      operate: 'add',
      selData,
      postProduct,
      pickerKey: this.link.key,
      draft: this.draft,
      keepDraft: (draft, products) => {
        this.draft = draft;
        this.products.begin(products);
      },
      ...this.params,
    });
  });

  private readonly showChosen = sendsPrices(() => {
    const { rows } = this.products;
    if (!rows.length) return;
    const { selData, postProduct } = getSelData(rows);
    this.push('centerStorageSelList', {
      fahuoNum: postProduct.totalNum,
      selData,
      byBase: this.byBase,
      callback: (chosen) => this.products.begin(chosen.selData),
    });
  });

  protected override navBar(): NavBarProps {
    return { rightButtonTitle: '取消已选', onRightButtonPress: this.products.clearPicked };
  }

  protected override listLook(): Partial<PagedListViewProps<CenterStorageProductRow>> {
    return { keyExtractor: productKey };
  }

  protected override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <View style={styles.stock}>
          <Text style={[text.body, styles.base]}>{this.params.selBase.dname}</Text>
          <StockOnly
            isOn={this.list.query.inStock}
            onChange={(inStock) => void this.list.filter({ inStock })}
          />
        </View>
      </>
    );
  }

  override renderRow = (row: CenterStorageProductRow) => (
    <ProductRow
      canChangePrice={!this.byBase}
      product={this.products.edited(row)}
      products={this.products}
      isChosen={this.products.has(row)}
    />
  );

  protected override renderFooter() {
    const { products } = this;
    const note = (
      <Touch hitSlop={12} {...this.showChosen}>
        <Text style={text.label}>{`已选(${products.count})`}</Text>
      </Touch>
    );
    return (
      <ChoiceBar choice={products} rows={this.list.rows} note={note}>
        <FootButton filled text="提交" {...this.submit} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  stock: { ...basestyle.item_space_between_row, gap: 12, paddingHorizontal: 12 },
  base: { flexShrink: 1 },
});
