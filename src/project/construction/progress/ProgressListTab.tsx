import { createRef } from 'react';
import { ListScreen } from '@/ui/screen/ListScreen';
import { scaleFor } from './chart';
import { DoorProductDetailModal, type ProductProgressRow } from './DoorProductDetailModal';
import { ChartAxis, ChartLegend, ChartRow } from './InstallProgressChart';
import type { ProgressListDetailParams } from './ProgressListDetail';

export interface ProgressListTabParams extends ProgressListDetailParams {
  /** 1 = doors that the contract names, 0 = those that came beside it. */
  contract_type: 0 | 1;
}

/** A bar for each kind of door. */
export class ProgressListTab extends ListScreen<ProductProgressRow, ProgressListTabParams> {
  protected override backend = 'project' as const;
  private readonly detail = createRef<DoorProductDetailModal>();
  list = this.paged({
    size: 20,
    load: (page) => {
      const { contract_type, pjId: projectid, floorItem } = this.params;
      return this.api.get('getBuildFixProgres', { contract_type, projectid, buildid: floorItem.id, ...page });
    },
  });

  private get scale() {
    return scaleFor(...this.list.rows.map(({ contactNum }) => contactNum));
  }

  override renderRow = (row: ProductProgressRow) => (
    <ChartRow
      {...row}
      scale={this.scale}
      label={row.productXh}
      onDetail={() => this.detail.current?.showModal(row)}
      onPress={() => this.push('productProgress', { ...this.params, rowData: row })}
    />
  );

  protected override renderHeader() {
    return <ChartLegend />;
  }

  /** The axis stands right below the last row, as long as all of them have room. */
  protected override listLook = () => ({ style: { flexGrow: 0 }, hideToast: this.list.dataSize > 0 });

  protected override renderFooter() {
    return (
      <>
        {this.list.dataSize > 0 && <ChartAxis scale={this.scale} />}
        <DoorProductDetailModal ref={this.detail} />
      </>
    );
  }
}
