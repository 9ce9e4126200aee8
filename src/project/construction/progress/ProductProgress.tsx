import { listOf } from '@/kit/listOf';
import { MyFlatList } from '@/ui/MyFlatList';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { scaleFor, type Quantity } from './chart';
import type { ProductProgressRow } from './DoorProductDetailModal';
import { ChartAxis, ChartLegend, ChartRow } from './InstallProgressChart';
import type { ProgressListTabParams } from './ProgressListTab';

interface ProcessProgressRow {
  /** The step. */
  title?: string;
  finishNum?: Quantity;
  /** That of the product where it is missing. */
  contactNum?: Quantity;
}

/** A way of fitting the door, with steps of its own. */
interface InstallMethodEntry {
  value?: string;
  process?: ProcessProgressRow[] | null;
}

interface MethodsReply {
  contactNum?: Quantity;
  fix_mode?: InstallMethodEntry[] | null;
}

export interface ProductProgressParams extends ProgressListTabParams {
  rowData: ProductProgressRow;
}

/** How many doors of one kind have each step behind them. */
export class ProductProgress extends Screen<ProductProgressParams> {
  override title = this.params.rowData.productXh ?? '';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly methods = this.loads<MethodsReply | null>(
    () => {
      const { rowData, contract_type, pjId: projectid, floorItem } = this.params;
      const { yzorderid, contactNum: contract_amount, productXh } = rowData;
      return this.api.get('getProductProgres', {
        yzorderid,
        contract_amount,
        contract_type,
        productXh,
        projectid,
        buildid: floorItem.id,
        page: 1,
        pagesize: 20,
      });
    },
    { isEmpty: (reply) => !reply?.fix_mode?.length },
  );

  private renderMethod({ process }: InstallMethodEntry) {
    const { contactNum } = this.methods.data!;
    const scale = scaleFor(contactNum);
    return (
      <>
        <ChartLegend contactNum={contactNum ?? 0} />
        <MyFlatList
          data={listOf(process)}
          renderRow={(row) => (
            <ChartRow {...row} contactNum={row.contactNum ?? contactNum} scale={scale} label={row.title} />
          )}
          onRefresh={() => void this.methods.reload()}
          toastText="暂无数据"
          hideToast={Boolean(process?.length)}
          style={{ flexGrow: 0 }}
        />
        <ChartAxis scale={scale} />
      </>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(
      this.methods,
      (methods) => (
        <TabPages
          pages={listOf(methods.fix_mode).map((method) => ({
            title: method.value ?? '',
            render: () => this.renderMethod(method),
          }))}
        />
      ),
      '暂无数据',
    );
  }
}
