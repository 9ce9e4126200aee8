import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { SettlementPriceCommon } from '@/order/parts';
import { formatProInfoTitle, GradeTag } from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FoldCard } from '@/ui/FoldCard';
import { Tick } from '@/ui/marks/Tick';
import { NumberStepper } from '@/ui/NumberStepper';
import { ChipSelectList } from '@/ui/pickers/ChipSelectList';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import type { CenterStorageProductRow, DeliveryType } from '../records';
import { headerKc, headerKcAll } from './columns';
import { isDoor, type ProductSelection } from './ProductSelection';

export interface ProductLook {
  /** Delivery types and prices can be edited. */
  canChangePrice?: boolean;
  /** The products are only looked at. */
  disable?: boolean;
  /** Prices are shown as a detail. */
  isDetail?: boolean;
}

interface ProductRowProps extends ProductLook {
  /** As the user sees it. */
  product: CenterStorageProductRow;
  products: ProductSelection;
  /** Puts a box in front of it, ticked or not. */
  isChosen?: boolean;
  onDelete?(product: CenterStorageProductRow): void;
}

const deliveryTypes: DeliveryType[] = ['库房备货', '发货至客户'];

export function titleOf(product: CenterStorageProductRow) {
  const { special_requirement: special = '', qita } = product;
  const isToldApart = special?.includes('反装') && qita !== special;
  return formatProInfoTitle(product) + (isToldApart ? `/${special}` : '');
}

interface FrameLineProps {
  product: { menkuang?: string; dangci?: string };
  /** Stands behind the frame. */
  children?: ReactNode;
}

/** The frame of a door, with its grade at the end of the line. */
export const FrameLine = ({ product, children }: FrameLineProps) => (
  <View style={styles.line}>
    <Text style={[text.value, styles.grows]}>
      <Text style={text.label}>门框：</Text>
      {product.menkuang || '无'}
      {children}
    </Text>
    <GradeTag grade={product.dangci} />
  </View>
);

/**
 * A product of the central store with how many of it are shipped, to whom, and for how much. A long list draws it anew
 * only when something about it has changed.
 */
export const ProductRow = memo(function ProductRow(props: ProductRowProps) {
  const { product, products, isChosen, onDelete, canChangePrice, disable, isDetail } = props;
  const { check_num, sale_price, delivery_type } = product;
  const editsPrice = canChangePrice && !disable;
  const title = titleOf(product);
  return (
    <FoldCard>
      {(isOpen) => (
        <View style={styles.body}>
          <Touch
            role={isChosen === undefined ? undefined : 'checkbox'}
            aria-checked={isChosen}
            disabled={isChosen === undefined}
            onPress={() => products.toggle(product)}
            style={styles.head}
          >
            {isChosen !== undefined && <Tick isOn={isChosen} />}
            <Text style={[text.heading, styles.grows]}>{title}</Text>
          </Touch>
          <View style={styles.line}>
            <Text style={text.label}>{disable ? '发货数量: ' : '发货量:'}</Text>
            {disable ? (
              <Text style={text.value}>{check_num}</Text>
            ) : (
              <NumberStepper
                cishu={check_num}
                minValue={1}
                changedText={(count) => products.edit(product, { check_num: count })}
              />
            )}
            {onDelete && !disable && (
              <View style={styles.end}>
                <RowButton text="删除" onPress={() => onDelete(product)} />
              </View>
            )}
          </View>
          <View style={styles.line}>
            <Text style={text.label}>销售单价：</Text>
            <Text style={[isDataValid(sale_price) ? styles.price : styles.hint, styles.grows]}>
              {isDataValid(sale_price)
                ? sale_price
                : editsPrice && (delivery_type === '发货至客户' ? '必填' : '选填')}
            </Text>
            {editsPrice ? (
              <ChipSelectList
                data={deliveryTypes}
                selectValue={delivery_type}
                onclick={(type) => products.edit(product, { delivery_type: type })}
                inactiveBgColor={colours.tint}
                inactiveTextColor={colours.label}
              />
            ) : (
              <Text style={text.value}>{delivery_type}</Text>
            )}
          </View>
          <SettlementPriceCommon
            keyUnderLine
            rowData={product}
            doorType={product.product_type}
            isPeijian={!isDoor(product)}
            disabled={!editsPrice}
            showDetail={isDetail || !canChangePrice}
            handler={product.handled_by || product.sales_man}
            onChange={(price) => products.edit(product, { ...price, sale_price: price.component_price })}
          />
          <FrameLine product={product}>
            <Text style={text.label}>{'\u3000可供数量：'}</Text>
            <Text style={styles.link}>{product.supplyAmount}</Text>
          </FrameLine>
          <ProductAttr header={isOpen ? headerKcAll : headerKc} rowData={product} />
        </View>
      )}
    </FoldCard>
  );
});

const styles = StyleSheet.create({
  body: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { ...basestyle.horizontal, flexWrap: 'wrap', gap: 8 },
  grows: { flexGrow: 1, flexShrink: 1 },
  end: { marginLeft: 'auto' },
  link: { color: colours.link },
  price: { ...text.value, color: colours.red },
  hint: { ...text.value, color: colours.hint },
});
