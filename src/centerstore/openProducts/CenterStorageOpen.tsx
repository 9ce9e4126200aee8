import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending } from '@/base/outcome';
import { tokenInPath } from '@/kit/Api';
import { ProductCard } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { FilterRow } from '@/ui/FilterRow';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { OnOffSwitch } from '@/ui/press/OnOffSwitch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { noBase } from '../noBase';
import { header, headerAll } from '../products/columns';
import { FrameLine } from '../products/ProductRow';
import type { StoreDept } from '../records';

export interface OpenProductsParams {
  base?: StoreDept[];
}

interface OpenProduct {
  product_md5: string;
  /** 1: it can be ordered. */
  open_state?: string | number | null;
  menkuang?: string;
  dangci?: string;
}

const states = [
  { status: 2, status_text: '全部' },
  { status: 1, status_text: '已开放' },
  { status: 0, status_text: '未开放' },
];

const isOpen = ({ open_state }: OpenProduct) => Number(open_state) === 1;

/** Which products of a base can be ordered. */
export class CenterStorageOpen extends ListScreen<OpenProduct, OpenProductsParams> {
  override title = '设置开放产品';
  protected override backend = 'stores' as const;

  list = this.paged({
    size: 20,
    query: { searchKey: '', base: this.params.base?.[0], state: states[0]! },
    load: ({ page, pagesize, base, state, searchKey }) =>
      isDataValid(base?.deptid)
        ? this.api.get(
            'getproductinfo_url',
            { page, pagesize, base: base.deptid, open_state: state.status, searchkey: searchKey },
            tokenInPath,
          )
        : pending(async () => failure(noBase)),
  });

  private set(product: OpenProduct, open_state: OpenProduct['open_state']) {
    this.list.update((rows) =>
      rows.map((row) => (row.product_md5 === product.product_md5 ? { ...row, open_state } : row)),
    );
  }

  /** The switch moves at once, and back where the server refuses. */
  private toggle = (product: OpenProduct) =>
    this.run({
      wait: '',
      send: () => {
        const open_state = isOpen(product) ? '0' : 1;
        this.set(product, open_state);
        const { product_md5 } = product;
        return this.api.post(
          'open_product_url',
          { base: this.list.query.base?.deptid, data: [{ product_md5, open_state }] },
          tokenInPath,
        );
      },
      otherwise: () => this.set(product, isOpen(product) ? 1 : '0'),
    });

  protected override renderNavBar() {
    return (
      <NavBarSelBase
        goback={this.leave}
        title={this.title}
        baseData={this.params.base ?? []}
        selBase={this.list.query.base}
        onSelect={(base: StoreDept) => void this.list.filter({ base })}
      />
    );
  }

  protected override renderHeader() {
    return (
      <FilterRow
        list={this.list}
        options={states}
        label="status_text"
        field="state"
        placeholder="请输入搜索关键字"
      />
    );
  }

  override renderRow = (product: OpenProduct) => (
    <ProductCard
      product={product}
      header={header}
      headerAll={headerAll}
      above={<FrameLine product={product} />}
      buttons={
        <View style={styles.open}>
          <Text style={text.body}>开放</Text>
          <OnOffSwitch
            value={isOpen(product)}
            onValueChange={() => void this.toggle(product)}
            accessibilityLabel="开放"
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  open: { ...basestyle.horizontal, gap: 8 },
});
