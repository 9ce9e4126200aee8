import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import type { AttributeColumn, ProductRow } from '../../records';
import { CardButton, ProductCard, ProductTitle, TitleBar } from '../ProductCard';
import { QuantityStepper, type QuantityActions } from '../QuantityStepper';

interface CollectedProps<Actions> {
  row: ProductRow;
  columns: AttributeColumn[];
  /** Always the same record, so that rows that did not change are not redrawn. */
  on: Actions;
}

interface CollectedActions {
  open(row: ProductRow): void;
  /** Into the recycle bin, or out of it. */
  move(row: ProductRow): void;
}

interface CollectedCardProps extends CollectedProps<CollectedActions> {
  /** Stands at the end of the title. */
  mark: ReactNode;
  children?: ReactNode;
}

const CollectedCard = ({ row, columns, on, mark, children }: CollectedCardProps) => (
  <ProductCard
    row={row}
    columns={columns}
    onPress={() => on.open(row)}
    head={
      <View style={[basestyle.horizontal, styles.head]}>
        <TitleBar />
        <ProductTitle>{row.collect_name}</ProductTitle>
        {'oeb13' in row && <Text style={styles.price}>￥{row.oeb13}</Text>}
        {mark}
      </View>
    }
  >
    {children}
  </ProductCard>
);

type FavoriteActions = CollectedActions &
  QuantityActions & {
    top(row: ProductRow): void;
    order(row: ProductRow): void;
    add(row: ProductRow): void;
  };

/** A favourite. */
export const FavoriteRow = memo((props: CollectedProps<FavoriteActions>) => {
  const { row, on } = props;
  const bin = (
    <IconFont
      name="delete1"
      size={Size(17)}
      color={colours.faint}
      aria-label="删除"
      onPress={() => on.move(row)}
    />
  );
  return (
    <CollectedCard {...props} mark={bin}>
      <QuantityStepper row={row} on={on} />
      <View style={styles.buttons}>
        <CardButton text={isOnTop(row) ? '取消置顶' : '置顶'} onPress={() => on.top(row)} />
        <CardButton text="下单" onPress={() => on.order(row)} />
        <CardButton filled text="添加购物车" onPress={() => on.add(row)} />
      </View>
    </CollectedCard>
  );
});

/** A favourite in the recycle bin. */
export const RecycledRow = memo((props: CollectedProps<CollectedActions>) => (
  <CollectedCard {...props} mark={<CardButton text="还原" onPress={() => props.on.move(props.row)} />} />
));

export const isOnTop = ({ is_top }: ProductRow) => Number(is_top) === 1;

const styles = StyleSheet.create({
  head: { minHeight: 28 },
  price: { ...text.body, marginHorizontal: 8, color: colours.red },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6, justifyContent: 'flex-end' },
});
