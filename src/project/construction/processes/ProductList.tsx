import { ProjectItems } from '../ProjectItems';
import type { ProgressProduct } from './ProcessOrder';

/** The kinds of doors of a project. Each has an order in which it is fitted. */
export class ProductList extends ProjectItems<ProgressProduct> {
  override title = this.params.title || '工序维护';

  protected textsOf = ({ productXh, template_name }: ProgressProduct) => ({
    title: productXh,
    content: template_name,
  });

  protected openRow(progressData: ProgressProduct) {
    const { pjId, pjName } = this.params;
    this.push('progressWhDetail', { pjId, pjName, progressData });
  }
}
