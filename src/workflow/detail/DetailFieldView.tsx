import { Fragment, useDeferredValue } from 'react';
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { FormItemType } from '../fields/FormItem';
import { noFiles } from '../fields/files';
import { GridView } from '../fields/GridView';
import type { FieldValues, ListBoxValue, WorkflowFile, WorkflowTemplateField } from '../records';
import { DetailCard } from './DetailCard';
import { DetailFiles, DetailVideo, isVideo } from './DetailFiles';
import type { DisplayItem } from './displayItem';
import { ItemView } from './ItemView';

interface Surroundings {
  labelWidth?: number;
  /** Of the cards that a list box draws. */
  blockStyle?: StyleProp<ViewStyle>;
  /** Where the copies of its files lie. */
  folder?: string;
  /** Opens all files of a field together. */
  downloadAll(files: WorkflowFile[]): void;
  /** What is shown of a column of a list box; nothing leaves it out. */
  buildColumn(column: WorkflowTemplateField, row: FieldValues): DisplayItem | undefined;
}

interface DetailFieldViewProps extends Surroundings {
  field: DisplayItem;
  /** The values among which that of the field stands. */
  detailData: object;
}

/** One field of a detail. */
export function DetailFieldView({ field, detailData, ...surroundings }: DetailFieldViewProps) {
  const { renderView, labelWidth = surroundings.labelWidth, ...item } = field;
  const { type, title, content, valueColor } = item;
  if (renderView) return renderView(field, detailData as FieldValues);
  switch (type) {
    case FormItemType.line:
      return <ItemView title={title} value={content} valueColor={valueColor} labelWidth={labelWidth} />;
    case FormItemType.listBox:
      return (
        <DetailListBoxView
          {...surroundings}
          title={title}
          value={content as ListBoxValue | null}
          fields={field.fieldOptionalValue}
        />
      );
    case FormItemType.grid:
      return listOf(content).length ? (
        <GridView
          {...item}
          data={listOf(field.fieldOptionalValue).length ? field.fieldOptionalValue : content}
          titleStyle={text.label}
          style={styles.below}
        />
      ) : (
        <ItemView title={title} labelWidth={labelWidth} />
      );
    case FormItemType.fileList: {
      const files = listOf<WorkflowFile>(content);
      if (!files.length) return <ItemView title={title} value={noFiles(content)} labelWidth={labelWidth} />;
      if (isVideo(field)) return <DetailVideo file={files[0]!} />;
      const { folder, downloadAll } = surroundings;
      return <DetailFiles {...{ title, files, folder, downloadAll }} canDownload={item.canDownload} />;
    }
    default:
      return null;
  }
}

interface DetailListBoxViewProps extends Surroundings {
  title?: string;
  value?: Partial<ListBoxValue> | null;
  /** What is known of its columns, if anything. Without it every value is a text. */
  fields?: unknown;
}

/** The rows of a list box, a card each. Different groups of columns may use the same names. */
export function DetailListBoxView({ title = '', value, fields, ...surroundings }: DetailListBoxViewProps) {
  const columns = listOf<ListBoxValue['header'][number]>(value?.header).map(
    ({ headerName, field: showColumn }) => ({
      ...listOf<WorkflowTemplateField>(fields).find((field) => field.showColumn === showColumn),
      fieldName: headerName,
      showColumn,
    }),
  );
  const rows = listOf(value?.data);
  // There may be hundreds. The first ones fill the screen, the others follow.
  const drawn = useDeferredValue(rows.length, 5);
  return rows.slice(0, drawn).map((row, index) => (
    <DetailCard key={index} blockTitle={`${title}${index + 1}`} style={surroundings.blockStyle}>
      {columns
        .flatMap((column) => surroundings.buildColumn(column, row) ?? [])
        .map((field, at, shown) => (
          <Fragment key={field.showColumn}>
            {field.dataBlock && field.dataBlock !== title && field.dataBlock !== shown[at - 1]?.dataBlock && (
              <Text style={[text.heading, styles.group]}>{field.dataBlock}</Text>
            )}
            <DetailFieldView {...surroundings} field={field} detailData={row} />
          </Fragment>
        ))}
    </DetailCard>
  ));
}

const styles = StyleSheet.create({
  below: { paddingVertical: 6 },
  group: { paddingTop: 8, paddingBottom: 4, color: colours.label },
});
