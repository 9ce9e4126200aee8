import { TableScreen } from '@/ui/screen/TableScreen';
import type { ProjectMenuParams } from '../../kit/menu';
import { delivery } from '../delivery';

export class DeliveredGoodsTab extends TableScreen<{}, Pick<ProjectMenuParams, 'pjId'>> {
  protected override backend = delivery;
  list = this.paged({
    size: 20,
    load: (page) => this.api.get('cumulativeGoodsNumUrl', { project_id: this.params.pjId, ...page }),
  });

  protected override tableLook() {
    return { labelWidth: { product_info: 150 } };
  }
}
