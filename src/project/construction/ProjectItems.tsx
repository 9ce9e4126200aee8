import { ListScreen } from '@/ui/screen/ListScreen';
import { ListRow, type ListRowProps } from '@/ui/rows/ListRow';
import type { ProjectMenuParams } from '../kit/menu';

/** What a project consists of, such as its buildings. Each opens a screen of its own. */
export abstract class ProjectItems<Row, Reply = unknown> extends ListScreen<Row, ProjectMenuParams> {
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  list = this.paged<{}, Reply>({
    size: 20,
    load: (page) => this.api.get('listurl', { projectid: this.params.pjId, ...page }),
  });

  protected abstract textsOf(row: Row): Pick<ListRowProps, 'title' | 'content'>;
  protected abstract openRow(row: Row): void;

  override renderRow = (row: Row) => (
    <ListRow
      {...this.textsOf(row)}
      showType="onPress"
      isHasRightIcon
      onPress={() => this.openRow(row)}
      style={{ minHeight: 48 }}
    />
  );

  protected override listLook = () => ({ style: { marginTop: 10 } });
}
