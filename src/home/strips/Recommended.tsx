import { StyleSheet, View } from 'react-native';
import { screenHeight } from '@/base/constStr';
import { isNewYear } from '@/base/theme';
import type { PagedList } from '@/kit/PagedList';
import { FooterComponent } from '@/ui/list/FooterComponent';
import { NoScaleText } from '@/ui/list/NoScaleText';
import { pagesOf } from '@/ui/list/pagesOf';
import { Picture } from '@/ui/pictures/Picture';
import { Spinner } from '@/ui/spinners/Spinner';
import { text } from '@/ui/text';

export const RecommendedHead = ({ loading }: { loading: boolean }) => (
  <View style={styles.head}>
    <Picture name={isNewYear ? 'hot_recommend_newyear' : 'hot_recommend'} width={66} height={14} />
    {loading && <Spinner type="ThreeBounce" />}
  </View>
);

/** What stands below the recommended products, or in their place. */
export function RecommendedFoot({ products }: { products?: PagedList<unknown> }) {
  const room = <View style={styles.room} />;
  if (!products || products.phase === 'loading') return room;
  if (products.phase !== 'ready') {
    return (
      <View style={styles.empty}>
        <NoScaleText style={styles.text}>暂无数据</NoScaleText>
      </View>
    );
  }
  return (
    <>
      <FooterComponent {...pagesOf(products)} />
      {room}
    </>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 10, paddingVertical: 14 },
  // For the buttons over the home.
  room: { height: 50 },
  empty: { minHeight: 0.3 * screenHeight, alignItems: 'center', justifyContent: 'center' },
  text: { ...text.value, color: '#BBC7D3' },
});
