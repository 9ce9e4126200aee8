import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { ReportParams } from './report';

/** What the daily reports are narrowed to. */
export interface ReportFilter {
  /** The id of a state. */
  state?: string | number;
  productCategory?: string;
  costCategory?: string;
  dealer?: string;
  processName?: string;
  batch?: string;
  base_name?: string;
  expense_category?: string;
  expense_base?: string;
}

export interface InstallDailyFilterParams extends ReportParams {
  filterObj: ReportFilter;
  callback(filter: ReportFilter): void;
}

const choice = { kind: 'choice', label: 'name', keeps: 'name', required: false } as const;
const chips = { kind: 'choice', label: 'label', keeps: 'label', chips: true, required: false } as const;
const typed = { kind: 'text', required: false } as const;

export class InstallDailyFilter extends RowFormScreen<InstallDailyFilterParams> {
  override title = '筛选';
  protected override backTitle = this.params.pjName;

  form = this.rowForm<ReportFilter>(this.params.filterObj, ({ productCategory }) => {
    const { selectInfo } = this.params;
    const products = listOf(selectInfo.productCategoryList);
    const kinds = listOf(products.find(({ name }) => name === productCategory)?.costCategoryList);
    return [
      { ...choice, title: '状态', field: 'state', options: selectInfo.stateList, keeps: 'id' },
      {
        ...choice,
        title: '产品类别',
        field: 'productCategory',
        options: products,
        shown: products.length > 0,
        follows: () => ({ costCategory: undefined }),
      },
      { ...choice, title: '工序名称', field: 'costCategory', options: kinds, shown: kinds.length > 0 },
      { ...typed, title: '安装姓名', field: 'dealer', hint: '输入安装姓名' },
      { ...typed, title: '工序细分', field: 'processName', hint: '输入工序细分' },
      { ...typed, title: '流水号', field: 'batch', hint: '输入流水号' },
      {
        ...chips,
        title: '所属基地',
        field: 'base_name',
        options: selectInfo.base_list,
        label: 'base_name',
        keeps: 'base_name',
      },
      { ...chips, title: '费用类别', field: 'expense_category', options: selectInfo.expenseCategory },
      { ...chips, title: '费用承担基地', field: 'expense_base', options: selectInfo.expenseBase },
    ];
  });

  /** Empties the form; the list keeps its filter until the user confirms. */
  private clear = () =>
    this.form.set(Object.fromEntries(Object.keys(this.form.values).map((field) => [field, undefined])));

  protected override navBar() {
    return { rightButtonTitle: '重置', onRightButtonPress: this.clear };
  }

  private confirm = () => {
    this.form.tidy();
    this.params.callback(this.form.sent);
    this.back();
  };

  protected override renderFooter() {
    return <CusBottomButton text="筛选" onPress={this.confirm} />;
  }
}
