import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';
import type { StockProduct } from '../cache/product';
import { GradeTag } from './tags';

interface DepartmentLineProps {
  product: StockProduct;
  label?: string;
}

/** Who made a product, with its grade at the end of the line. */
export const DepartmentLine = ({ product, label = '部门：' }: DepartmentLineProps) => (
  <View style={basestyle.horizontal}>
    <Text style={[text.value, { flexShrink: 1 }]}>
      <Text style={text.label}>{label}</Text>
      {String(product.zhizaobm ?? '')}
    </Text>
    <GradeTag grade={product.dangci} />
  </View>
);
