import { StyleSheet, Text } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { colours } from '@/ui/colours';
import { RoundButton } from '@/ui/press/RoundButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { LeafletParams } from '../kit/records';
import { LeafletPersonView } from './LeafletPersonView';
import type { LeafletGroupRecord } from './records';

/** The groups of people to whom leaflets are assigned together. */
export class MicroLeafletAppointGroupList extends ListScreen<LeafletGroupRecord, LeafletParams> {
  override title = '指派分组';
  protected override backend = 'microLeaflet' as const;
  protected override searchBox = { placeholder: '搜索分组' };

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize, searchKey }) =>
      this.api.get('getLeafletGroupList', { page, pageSize: pagesize, searchKey }),
  });

  protected override opened() {
    this.listen('microLeafletGroupChange', this.refreshData);
  }

  private edit = (rowData?: LeafletGroupRecord) => this.push('MicroLeafletAppointGroup', { rowData });

  override renderRow = (group: LeafletGroupRecord) => (
    <Touch holdsButtons onPress={() => this.edit(group)} style={styles.card}>
      <Text style={[text.heading, styles.name]}>{group.groupName}</Text>
      <LeafletPersonView data={group.person} />
      <IconFont name="return-01" size={14} color={colours.faint} />
    </Touch>
  );

  protected override listLook() {
    return { footerStyle: basestyle.underFloating };
  }

  protected override renderFooter() {
    return <RoundButton icon="tianjia" label="新建分组" onPress={() => this.edit()} />;
  }
}

const styles = StyleSheet.create({
  card: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
  },
  name: { flex: 1 },
});
