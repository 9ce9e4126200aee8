import { StyleSheet } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { ListRow, type ListRowProps } from '@/ui/rows/ListRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../kit/menu';

/** What a project consists of, such as its buildings. Each opens a screen of its own. */
export abstract class ProjectItems<Row, Reply = unknown> extends ListScreen<Row, ProjectMenuParams> {
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  /** What a failed refresh does to the rows. */
  protected get onFirstFailure(): 'clear' | 'keep' {
    return 'clear';
  }

  list = this.paged<{}, Reply>({
    size: 20,
    load: (page) => this.api.get('listurl', { projectid: this.params.pjId, ...page }),
    onFirstFailure: this.onFirstFailure,
  });

  protected abstract textsOf(row: Row): Pick<ListRowProps, 'title' | 'content'>;
  protected abstract openRow(row: Row): void;

  override renderRow = (row: Row) => (
    <ListRow
      {...this.textsOf(row)}
      showType="onPress"
      isHasRightIcon
      onPress={() => this.openRow(row)}
      titleStyle={text.heading}
      style={styles.card}
    />
  );

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });
}

const styles = StyleSheet.create({ card: { ...basestyle.card, minHeight: 48, marginBottom: 10 } });
