import { Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import {
  isProxy,
  type InstallerParams,
  type InstallerRecord,
  type InstallerRole,
  type TeamType,
} from './installer';

export interface InstallerTabParams extends Pick<InstallerParams, 'pjId' | 'pjName' | 'urls'> {
  type: TeamType;
  /** Empty until they are there. */
  roles: InstallerRole[];
}

/** The people of one team. */
export class InstallerTab extends ListScreen<InstallerRecord, InstallerTabParams> {
  protected override backend = 'project' as const;
  protected override searchBox = { placeholder: '搜索关键字' };
  list = this.paged({
    query: { searchKey: '' },
    load: ({ searchKey: search, ...page }) => {
      const { type, pjId: projectid } = this.params;
      return this.api.get('listurl', { type, search, projectid, ...page });
    },
  });

  private edit(rowData: InstallerRecord) {
    const { pjId, pjName, type } = this.params;
    this.push('addInstaller', {
      pjId,
      pjName,
      rowData,
      teams: [],
      teamType: type,
      reBack: this.refreshData,
    });
  }

  private delete = ({ id }: InstallerRecord) =>
    this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      wait: '删除中',
      send: () => this.api.post('delurl', { data: { id } }, { path: { projectid: this.params.pjId } }),
      done: '删除成功',
      then: this.refreshData,
    });

  override renderRow = (person: InstallerRecord) => {
    const { modifyurl, delurl } = this.params.urls ?? {};
    const { name, age, mobile, cardid, province, city, county, address } = person;
    const role = this.params.roles.find(({ roleId }) => String(roleId) === String(person.role));
    return (
      <ListCard
        title={[name, isDataValid(age) && `${age}岁`].filter(Boolean).join('　')}
        aside={
          <>
            <StateTag outlined text={role?.role} color={colours.blue} />
            {isProxy(person) && <Text style={basestyle.dynamicText}>代验收人</Text>}
          </>
        }
        buttons={
          <>
            {isDataValid(delurl) && <RowButton text="删除" onPress={() => this.delete(person)} />}
            {isDataValid(modifyurl) && <RowButton text="编辑" onPress={() => this.edit(person)} />}
          </>
        }
      >
        <Fields
          fields={[
            ['手机号码', mobile],
            ['身份证号码', cardid],
            ['地址', [province, city, county, address].filter(isDataValid).join('')],
          ]}
        />
      </ListCard>
    );
  };
}
