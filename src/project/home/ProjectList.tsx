import { FilterRow } from '@/ui/FilterRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { ProjectCard, type ProjectRow } from './ProjectCard';

interface ProjectListReply {
  list?: ProjectRow[];
  count?: number;
  project_type?: { id: number | string; name: string }[];
  /** The address of the menu of a project. */
  detailurl?: string;
}

/** The entry of the project system: every project of the user. */
export class ProjectList extends ListScreen<ProjectRow> {
  override title = '项目列表';
  protected override backend = 'project' as const;
  protected override entry = this.enters({
    tokenUrl: this.params.urls?.tokenurl ?? '',
    table: () => this.params.urls,
  });

  list = this.paged<{ searchKey: string; type: string }, ProjectListReply>({
    size: 20,
    query: { searchKey: '', type: '' },
    load: ({ searchKey, type, ...page }) =>
      this.api.get('getlisturl', { searchkey: searchKey, project_type: type, ...page }),
  });

  private get types() {
    const types = this.list.reply?.project_type ?? [];
    return [{ id: '', name: '全部项目' }, ...types.map(({ id, name }) => ({ id: String(id), name }))];
  }

  private typeOf = (id: unknown) => this.types.find((type) => type.id === String(id));

  protected override renderHeader() {
    return (
      <FilterRow
        list={this.list}
        placeholder="请输入搜索关键字"
        options={this.types}
        selected={this.typeOf(this.list.query.type)}
        onSelect={({ id }) => void this.list.filter({ type: id })}
      />
    );
  }

  override renderRow = (project: ProjectRow) => (
    <ProjectCard
      project={project}
      type={this.typeOf(project.project_type)?.name}
      onPress={() => this.openMenu(project)}
    />
  );

  private openMenu({ projectid, project_name, project_xh }: ProjectRow) {
    const funcUrl = this.list.reply?.detailurl ?? '';
    this.push('functionMenu', { pjId: projectid, pjName: project_name, pjXh: project_xh, funcUrl });
  }
}
