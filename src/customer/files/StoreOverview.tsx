import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import type { StoreDetail } from './FileScreen';
import { NameTags, SectionCard, type SectionWay } from './SectionCard';

const Column = ({ title, figure }: { title: string; figure: string }) => (
  <View style={styles.column}>
    <Text style={text.label}>{title}</Text>
    <Text style={text.body}>{figure}</Text>
  </View>
);

/** Where a customer keeps and shows the doors. */
export const StoreOverview = ({ store, ...way }: SectionWay & { store: StoreDetail }) => (
  <SectionCard {...way}>
    {(isOpen) => (
      <>
        <View style={styles.columns}>
          <IconFont name="kufangguanli" size={Size(22)} color={AppColor} />
          <Column title={store.storageTypeName || '无'} figure={`${store.storageArea || 0}㎡`} />
          <Column title={store.storeTypeName || '无'} figure={`${store.storeArea || 0}㎡`} />
          <Column title="样品数量" figure={`${store.storeNum || 0}`} />
        </View>
        {isOpen && (
          <>
            <NameTags title="主要品牌：" names={store.storeBrand?.split(',').filter(Boolean)} />
            <Text style={text.value}>
              <Text style={text.label}>产品类型：</Text>
              {store.productType || '无'}
            </Text>
          </>
        )}
      </>
    )}
  </SectionCard>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1, alignItems: 'center', gap: 4 },
});
