import { ScrollView, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { Fields, type Field } from '@/ui/Fields';
import { DashLine } from '@/ui/marks/DashLine';
import { Screen } from '@/ui/screen/Screen';
import type { StoreSection } from '../records';
import type { ManagedSectionParams } from '../sections/generations';

type Named = string | { productName?: string };

interface StoreRecord extends StoreSection {
  storageTypeName?: string;
  storeTypeName?: string;
  productTypeName?: string | Named[];
}

const namesOf = (products?: string | Named[]) =>
  [products ?? []]
    .flat()
    .map((product) => (typeof product === 'string' ? product : product.productName))
    .join('\n');

/** Where a customer keeps and shows the doors. */
export class MarketInfoView extends Screen<ManagedSectionParams> {
  override title = '门市库房信息';
  protected override backend = 'customer' as const;

  private readonly store = this.loads(() =>
    needed(this.api.get<{ info?: StoreRecord } | null>('marketDetailUrl', { id: this.params.id })),
  );

  protected override navBar() {
    return { rightButtonTitle: '修改', onRightButtonPress: this.edit };
  }

  private edit = () =>
    this.push('NewMarketInfo', {
      ...this.params,
      callback: (saved) => {
        void this.busy.during(this.store.reload(), '');
        this.params.callback?.(saved);
      },
    });

  protected override renderContent() {
    return this.renderLoadable(this.store, (store) => {
      const info = store.info ?? {};
      const blocks: Field[][] = [
        [
          ['库房信息', info.storageTypeName],
          ['库房面积', info.storageArea],
        ],
        [
          ['门市信息', info.storeTypeName],
          ['门市面积', info.storeArea],
        ],
        [
          ['主要品牌', info.storeBrand],
          ['产品类型', namesOf(info.productTypeName)],
          ['样品数量', info.storeNum],
        ],
      ];
      return (
        <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
          <View style={styles.card}>
            {blocks.map((fields, index) => (
              <View key={index} style={styles.block}>
                {index > 0 && <DashLine width={screenWidth - 48} />}
                <Fields fields={fields} empty="" labelWidth={(screenWidth - 48) / 4} selectable />
              </View>
            ))}
          </View>
        </ScrollView>
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  card: { ...basestyle.card, gap: 12, padding: 14 },
  block: { gap: 12 },
});
