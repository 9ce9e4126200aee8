import { StyleSheet, Text } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { PlatformList } from '../PlatformList';
import type { SubcontractorRating } from './rating';

/** Every subcontractor with what he was rated in the last and in this quarter. */
export class SubcontractorList extends PlatformList<SubcontractorRating> {
  protected override searchBox = { placeholder: '搜索关键字...' };

  list = this.listed<{ searchKey: string }>({
    query: { searchKey: '' },
    load: ({ searchKey: searchkey, ...page }) => this.api.get('getFbsList', { searchkey, ...page }),
  });

  override renderRow = (rating: SubcontractorRating, index: number) => (
    <Touch onPress={() => this.push('fbsList', { rowData: rating })} style={styles.row}>
      <Text style={text.heading}>
        {index + 1}　{rating.fbsName}
      </Text>
      <Text style={text.label}>
        上季度等级 / 评分：{rating.lastLevel} / {rating.lastMark || 0}
        {'　'}
        本季度：{rating.thisLevel} / {rating.thisMark || 0}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({ row: { ...basestyle.card, gap: 6, marginBottom: 10, padding: 12 } });
