import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { FilterRow } from '@/ui/FilterRow';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { tracking } from '../calls';
import { OverdueMark, overdueColour } from './marks';
import { expireIn, keepTracking, type SampleDropDownData, type SampleProjectRow } from './sample';

interface ProjectQuery {
  searchKey: string;
  /** Empty where the server has none; undefined until that is known. */
  trackStatus?: string;
  expire: boolean;
}

/** The projects to which sample doors went. */
export class SampleManageIndex extends ListScreen<SampleProjectRow> {
  override title = '样品管理';
  protected override backend = tracking;
  protected override entry = this.enters<{ url?: Urls }>({
    tokenUrl: this.params.urls?.mainenter ?? '',
    table: ({ url }) => url,
  });
  private readonly options = this.loads<SampleDropDownData | null>(() => this.api.get('getDropDown'), {
    later: true,
  });

  list = this.paged<ProjectQuery>({
    later: true,
    size: 40,
    query: { searchKey: '', expire: false },
    load: ({ searchKey, trackStatus = '', expire, ...page }) =>
      this.api.get(
        'getProjectName',
        {
          ...page,
          projectName: searchKey || undefined,
          trackStatus: trackStatus || undefined,
          expire: expireIn({ trackStatus, expire }),
        },
        tokenInQuery,
      ),
  });

  protected override opened() {
    void this.start();
  }

  private async start() {
    await this.options.reload();
    const { statuses } = this;
    const { name = '' } = statuses.find((status) => status.name === keepTracking) ?? statuses[0] ?? {};
    this.list.query = { ...this.list.query, trackStatus: name };
    void this.list.reload();
  }

  /** One of them serves until the others could be loaded. */
  private get statuses() {
    const { phase, data } = this.options;
    return phase === 'failed' || phase === 'loading'
      ? [{ name: keepTracking }]
      : listOf(data?.trackStatusList);
  }

  private loadMissing = async () => {
    if (this.options.phase !== 'failed') return;
    await this.options.reload();
    this.tell(this.options.errorText);
  };

  private toggleOverdue = () => void this.list.filter({ expire: !this.list.query.expire });

  protected override renderHeader() {
    const { list, statuses } = this;
    const { trackStatus, expire } = list.query;
    if (trackStatus === undefined) return null;
    const canBeOverdue = trackStatus === keepTracking;
    return (
      <View style={basestyle.horizontal}>
        <FilterRow
          list={list}
          placeholder="搜索工程名称..."
          options={statuses}
          field="trackStatus"
          keeps="name"
          unchosen="选择跟踪状态"
          onMenu={this.loadMissing}
          style={[styles.filter, canBeOverdue && styles.besideOverdue]}
        />
        {canBeOverdue && (
          <Touch role="checkbox" aria-checked={expire} onPress={this.toggleOverdue} style={styles.overdue}>
            <Tick isOn={expire} color={overdueColour} emptyColor="#636979" />
            <Text style={text.value}>超期</Text>
          </Touch>
        )}
      </View>
    );
  }

  private openProject = (rowData: SampleProjectRow) =>
    this.push('sampleProjectList', {
      rowData,
      dropDownData: this.options.data ?? undefined,
      trackStatus: this.list.query.trackStatus,
      callback: this.refreshData,
    });

  override renderRow = (project: SampleProjectRow) => {
    const isOverdue = project.expire === '1';
    return (
      <Touch onPress={() => this.openProject(project)} style={styles.project}>
        <Text numberOfLines={2} style={[styles.name, isOverdue && styles.overdueName]}>
          {project.project_name}
        </Text>
        {isOverdue && <OverdueMark />}
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  filter: { flex: 1 },
  besideOverdue: { marginRight: 0 },
  overdue: { ...basestyle.horizontal, gap: 4, height: 40, paddingHorizontal: 10 },
  project: { ...basestyle.card, ...basestyle.horizontal, gap: 8, marginBottom: 10, padding: 14 },
  name: { ...text.heading, flex: 1 },
  overdueName: { color: '#B39E9E' },
});
