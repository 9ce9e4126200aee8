import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { MediaSwiper } from '@/ui/media/MediaSwiper';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { NoPicture } from './NoPicture';
import {
  loadOwnProduct,
  type CustomProductRecord,
  type OwnProductAttribute,
  type OwnProductRow,
} from './ownProducts';

/** Two beside each other. */
const pairsOf = (attributes: OwnProductAttribute[]) =>
  Array.from({ length: Math.ceil(attributes.length / 2) }, (_, pair) =>
    attributes.slice(2 * pair, 2 * pair + 2),
  );

const Heading = ({ title }: { title: string }) => (
  <View style={styles.heading}>
    <View style={styles.bar} />
    <Text style={text.heading}>{title}</Text>
  </View>
);

/** A product that the user has added for himself. */
export class CustomProductDetail extends Screen<{ rowData: OwnProductRow }> {
  override title = '详情';
  private readonly record = this.loads(() => loadOwnProduct(this.api, this.params.rowData));

  protected override navBar() {
    return { backgroundColor: colours.white, titleColor: colours.ink, leftButtonTitleColor: colours.ink };
  }

  private renderProduct = ({ product, attribue }: CustomProductRecord) => (
    <ScrollView contentContainerStyle={basestyle.bottomPadding}>
      {product.piclist?.length ? (
        <MediaSwiper data={product.piclist} onlyPictures height={screenWidth} canOpenGallery />
      ) : (
        <NoPicture />
      )}
      <View style={styles.block}>
        <Text numberOfLines={2} style={text.title}>
          {product.product_name || '无'}
        </Text>
        <Text style={text.price}>￥{product.price || '0.00'}</Text>
      </View>
      <View style={styles.block}>
        <Heading title="产品参数" />
        {pairsOf(listOf(attribue)).map((pair, index) => (
          <View key={index} style={[styles.pair, index % 2 === 0 && styles.tinted]}>
            {pair.map(({ attribute, param }, side) => (
              <View key={side} style={styles.cell}>
                <Text style={styles.name}>{attribute}</Text>
                <Text style={styles.value}>{param}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
      {Boolean(product.product_remark) && (
        <View style={styles.block}>
          <Heading title="产品描述" />
          <Text style={styles.remark}>{product.product_remark}</Text>
        </View>
      )}
    </ScrollView>
  );

  protected override renderContent() {
    return this.renderLoadable(this.record, this.renderProduct);
  }
}

const styles = StyleSheet.create({
  block: { gap: 8, marginBottom: 10, padding: 12, backgroundColor: colours.white },
  heading: { ...basestyle.horizontal, gap: 8 },
  bar: { width: 3, height: 14, borderRadius: 2, backgroundColor: colours.blue },
  pair: { ...basestyle.row, padding: 8 },
  tinted: { backgroundColor: colours.lightBlue },
  cell: { ...basestyle.row, flex: 1, gap: 8 },
  name: { ...text.label, width: 0.15 * screenWidth },
  value: { ...text.value, flex: 1 },
  remark: { ...text.body, fontWeight: 'bold' },
});
