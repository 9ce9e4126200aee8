import { StyleSheet, Text, View } from 'react-native';
import { refuseCodes, TypedPrice } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { FootBar } from '@/ui/FootBar';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import { isPriced, type BacklogProduct } from './handling';
import type { ManualChoice } from './ManualChoice';
import { insetInputData } from './products';

interface ManualPickParams {
  choice: ManualChoice;
  finish(): void;
}

const joined = (separator: string, ...values: (string | undefined)[]) =>
  values.map((value) => value ?? '').join(separator);

/** What lies too long, to be picked without a scanner. */
export class PsczManualPick extends ListScreen<BacklogProduct, ManualPickParams> {
  protected override backend = backlog;
  override searchBox = { placeholder: '搜索关键字...' };

  list = this.paged<{ searchKey: string }, { subitem?: BacklogProduct[] }>({
    query: { searchKey: '' },
    load: ({ searchKey: keywords, ...page }) => this.api.get('getLibraryAge', { keywords, ...page }),
    rows: ({ subitem }) => subitem,
  });

  /** The stock of what was picked before may have changed. */
  protected override opened() {
    this.list.subscribe(() => this.params.choice.refresh(this.list.rows));
  }

  private submit = () => {
    const { choice, finish } = this.params;
    return this.run({
      check: () => {
        const { products, before } = choice;
        // Who takes back all that he had picked before wants none of it.
        if (!products.length && !before.length) return '请选择产品';
        if (!products.every(({ num }) => num)) return '所选产品数必须大于0';
        return !products.every(({ sales_price }) => isPriced(sales_price)) && '请输入产品销售单价';
      },
      wait: '操作中...',
      reads: true,
      send: () => insetInputData(choice.products),
      then: finish,
    });
  };

  private renderPrice(product: BacklogProduct, price: BacklogProduct['sales_price']) {
    const { choice } = this.params;
    if (!choice.has(product)) return <Text style={text.value}>{price}</Text>;
    return (
      <TypedPrice
        title={`${joined('', product.huase, product.guige)}销售单价`}
        value={String(price)}
        onType={(sales_price) => choice.edit(product, { sales_price })}
        onEnter={(code) => code && refuseCodes()}
      />
    );
  }

  override renderRow = (product: BacklogProduct) => {
    const { choice } = this.params;
    const isOn = choice.has(product);
    const { num, most, sales_price } = choice.shown(product);
    const { kuanghou, qianbanhou, houbanhou } = product;
    const thickness = joined('*', kuanghou, qianbanhou, houbanhou);
    return (
      <View style={styles.card}>
        <View style={[basestyle.horizontal, styles.head]}>
          <Touch
            role="checkbox"
            aria-checked={isOn}
            onPress={() => choice.toggle(product)}
            style={styles.name}
          >
            <Tick isOn={isOn} />
            <Text style={[text.heading, styles.grows]}>{product.zhizaobm}</Text>
          </Touch>
          {isOn && (
            <>
              <Text style={text.label}>数量</Text>
              <NumberStepper
                cishu={num}
                minValue={1}
                maxValue={most}
                changedText={(count) => choice.edit(product, { num: count })}
              />
            </>
          )}
        </View>
        <Text style={text.value}>
          {joined('-', product.dangci, product.menshan, thickness, product.guige, product.biaomianyq)}
        </Text>
        <Text style={text.label}>
          {joined('-', product.menkuang, product.huase, product.suoba, product.kaixiang)}
        </Text>
        <View style={[basestyle.horizontal, styles.foot]}>
          <Text style={text.label}>
            成本单价:<Text style={text.value}>{product.now_price}</Text>
          </Text>
          <View style={basestyle.horizontal}>
            <Text style={text.label}>销售单价:</Text>
            {this.renderPrice(product, sales_price)}
          </View>
          <Text style={text.label}>
            库存:<Text style={text.value}>{product.counts}</Text>
          </Text>
        </View>
      </View>
    );
  };

  protected override renderFooter() {
    return (
      <FootBar lead={<PickedNote choice={this.params.choice} />}>
        <FootButton filled text="提交" onPress={this.submit} />
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 4, marginBottom: 10, paddingHorizontal: 12, paddingBottom: 10 },
  head: { gap: 8, minHeight: 48 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  grows: { flex: 1 },
  foot: { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
