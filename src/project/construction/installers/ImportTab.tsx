import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { Fields } from '@/ui/Fields';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { isProxy, type InstallerRecord } from './installer';
import type { InstallerFormParams } from './InstallerForm';
import { People } from './People';
import { RolePick } from './RolePick';

/** People of one kind of team who are not in the project yet. */
export class ImportTab extends ListScreen<InstallerRecord, Omit<InstallerFormParams, 'rowData'>> {
  protected override backend = 'project' as const;
  protected override searchBox = { placeholder: '搜索关键字', missing: '请输入搜索关键字' };
  protected override searchWait = '搜索中';
  list = this.paged({
    query: { searchKey: '' },
    load: ({ searchKey: search, ...page }) => {
      const { type, pjId: projectid } = this.params;
      return this.api.get('getbangdingUrl', { type, search, projectid, ...page });
    },
  });
  private readonly people = this.uses(new People().follows(this.list));

  /** Who has no role yet begins with the first one. */
  private roleOf = (person: InstallerRecord) => person.role ?? this.params.roles[0]?.roleId;

  private import = () =>
    this.run({
      wait: '导入中',
      elsewhere: true,
      send: () =>
        this.api.post('setbangdingUrl', {
          data: {
            type: this.params.type,
            projectid: this.params.pjId,
            list: this.people.rows.map((person) => ({
              id: person.id,
              role: this.roleOf(person),
              replace_check: person.replace_check ?? '0',
            })),
          },
        }),
      done: '导入成功',
      then: this.params.done,
    });

  override renderRow = (row: InstallerRecord) => {
    const { people } = this;
    const person = people.edited(row);
    const isIn = people.has(row);
    const proxy = isProxy(person);
    return (
      <View style={styles.card}>
        <Touch role="checkbox" aria-checked={isIn} onPress={() => people.toggle(row)} style={styles.line}>
          <Tick isOn={isIn} />
          <Text style={text.heading}>{person.name}</Text>
          <Text style={text.label}>{person.age}</Text>
        </Touch>
        <Fields
          fields={[
            ['手机号码', person.mobile],
            ['身份证号码', person.cardid],
          ]}
        />
        <View style={basestyle.item_space_between_row}>
          <RolePick
            roles={this.params.roles}
            role={this.roleOf(person)}
            onPick={(role) => people.edit(row, { role })}
          />
          <Touch
            role="checkbox"
            aria-checked={proxy}
            onPress={() => people.edit(row, { replace_check: proxy ? '0' : '1' })}
            style={styles.line}
          >
            <Tick isOn={proxy} size={16} />
            <Text style={text.label}>代验收人</Text>
          </Touch>
        </View>
      </View>
    );
  };

  protected override renderFooter() {
    return (
      this.list.dataSize > 0 && (
        <ChoiceBar choice={this.people} rows={this.list.rows}>
          <FootButton filled text="确定添加" disabled={!this.people.count} onPress={this.import} />
        </ChoiceBar>
      )
    );
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 4, marginBottom: 10, paddingHorizontal: 12, paddingVertical: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
});
