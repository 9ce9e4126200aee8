import type { Content } from '@/kit/Content';
import { FootBar } from '@/ui/FootBar';
import { orRetry } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { FootButton } from '@/ui/press/FootButton';
import { classesOf, type JournalOptions } from './record';

/** What the summary is narrowed to: a field is there once the user has touched its row. */
export interface SummaryFilter {
  process?: string;
  productCategories?: string;
  productClass?: string;
  shigongType?: string;
  specifications?: string;
  projectXh?: string;
  projectName?: string;
}

interface FilterParams {
  options: Content<JournalOptions | null>;
  filter: SummaryFilter | null;
  /** Gets null where nothing is narrowed any more. */
  callback(filter: SummaryFilter | null): void;
}

const choice = { kind: 'choice', label: 'name', keeps: 'name', required: false } as const;
const typed = { kind: 'text', required: false } as const;

export class ConsJournalSummaryFilter extends RowFormScreen<FilterParams> {
  form = this.rowForm<SummaryFilter>({ ...this.params.filter }, ({ productCategories }) => {
    const { productGx, productCategory, constructionClassfy } = this.params.options.data ?? {};
    return [
      this.orRetry({ ...choice, title: '工序', field: 'process', options: productGx }),
      this.orRetry({
        ...choice,
        title: '产品大类',
        field: 'productCategories',
        options: productCategory,
        follows: () => ({ productClass: undefined }),
      }),
      {
        ...choice,
        title: '产品分类',
        field: 'productClass',
        options: classesOf(productCategory, productCategories),
        locked: !productCategories && '请先选择产品大类！',
      },
      this.orRetry({ ...choice, title: '施工类别', field: 'shigongType', options: constructionClassfy }),
      { ...typed, title: '规格', field: 'specifications', hint: '输入规格' },
      { ...typed, title: '项目序号', field: 'projectXh', hint: '输入项目序号' },
      { ...typed, title: '项目名称', field: 'projectName', hint: '输入项目名称' },
    ];
  });

  private orRetry = (row: Row<SummaryFilter>) => {
    const { options } = this.params;
    return orRetry(options, row);
  };

  private filter = () => {
    this.form.tidy();
    this.params.callback(this.form.values);
  };

  protected override renderFooter() {
    return (
      <FootBar>
        <FootButton text="重置" onPress={() => this.params.callback(null)} />
        <FootButton filled text="筛选" onPress={this.filter} style={{ flexGrow: 3 }} />
      </FootBar>
    );
  }
}
