import { turnTo } from '@/base/platform/orientation';
import { listOf } from '@/kit/listOf';
import { Screen } from '@/ui/screen/Screen';
import type { TableColumn } from '@/ui/table/columns';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { BaseDetailLinearView, type WorkflowParams } from '@/workflow/parts';
import { tableRows } from './ScrapProductTable';

export interface ProductDetailParams {
  /** Of the application. */
  status?: number | string;
  apply_id?: number | string;
  urls?: WorkflowParams['urls'];
}

interface Goods {
  header?: TableColumn[] | null;
  list?: object[] | null;
}

/** The goods of an application with all of their attributes, across the screen. */
export class InvoicingHorScreenViewPro extends Screen<ProductDetailParams> {
  override title = '折价报废明细';
  protected override backend = 'workflow' as const;
  private readonly goods = this.loads<Goods>(() => {
    const { urls, apply_id: instanceId } = this.params;
    return this.api.get(urls?.workflow?.salesDiscountScrapProDetail ?? '', { instanceId });
  });

  protected override opened() {
    void turnTo('LANDSCAPE');
    // Who leaves at once does so before the display has turned.
    this.endsWith(() => void turnTo('PORTRAIT'));
  }

  protected override navBar() {
    return { backgroundColor: 'transparent', leftButtonTitle: '退出横屏' };
  }

  protected override pageStyle() {
    return { backgroundColor: 'transparent' };
  }

  protected override renderContent() {
    return this.renderLoadable(this.goods, ({ header, list }) => (
      <ScrollTable
        hideOrientation
        hideToastNoData
        header={listOf(header)}
        data={tableRows(list)}
        labelWidth={{ other: 120, mainLockBody: 100 }}
      />
    ));
  }

  override render() {
    return <BaseDetailLinearView status={this.params.status}>{super.render()}</BaseDetailLinearView>;
  }
}
