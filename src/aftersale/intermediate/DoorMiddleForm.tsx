import { isDataValid } from '@/base/isDataValid';
import type { Row } from '@/ui/form/rows';
import { AfterSaleForm } from '../AfterSaleForm';
import { intermediates, type DoorMiddleUrls } from '../service';
import { RemoteChoiceRow } from './RemoteChoiceRow';
import { getFilterList, type DropList } from './records';

export interface DoorMiddleFormParams {
  urls: DoorMiddleUrls;
  dropList?: DropList | null;
  callback?(): void;
}

export interface ProductClass {
  productCategoryBig?: string;
  productCategorySmall?: string;
}

/** The forms of this service choose from what came with its entry. */
export abstract class DoorMiddleForm<Params extends DoorMiddleFormParams> extends AfterSaleForm<Params> {
  protected override backend = intermediates;
  private smallClasses: string[] = [];

  protected getFilterList = (className: string) => getFilterList(this.params.dropList, className);

  /** A large class counts once its small ones are here, so that no pair is sent that does not exist. */
  private selectBigClass = (productCategoryBig: string) =>
    this.run({
      reads: true,
      wait: '',
      send: () =>
        this.api.get<DropList | null>('dropDown', {
          contentType: '产品小类',
          contentName: productCategoryBig,
        }),
      then: (reply) => {
        this.smallClasses = getFilterList(reply, '产品小类');
        const { productCategorySmall: small } = this.form.values as ProductClass;
        const stays = small && this.smallClasses.includes(small);
        this.form.set({ productCategoryBig, productCategorySmall: stays ? small : '' });
      },
    });

  protected classRows({ productCategoryBig }: ProductClass): Row<ProductClass>[] {
    const isChosen = isDataValid(productCategoryBig);
    return [
      {
        kind: 'own',
        field: 'productCategoryBig',
        missing: !isChosen && '请选择产品大类',
        render: () => (
          <RemoteChoiceRow
            title="产品大类"
            data={this.getFilterList('产品大类')}
            currentValue={productCategoryBig}
            onSelect={this.selectBigClass}
          />
        ),
      },
      {
        kind: 'choice',
        title: '产品小类',
        field: 'productCategorySmall',
        options: this.smallClasses,
        locked: !this.smallClasses.length && `请${isChosen ? '重新' : '先'}选择产品大类`,
      },
    ];
  }
}
