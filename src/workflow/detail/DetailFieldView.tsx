import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { text } from '@/ui/text';
import { FileListView } from '../fields/FileListView';
import { FormItemType } from '../fields/FormItem';
import { GridView } from '../fields/GridView';
import { listOf } from '../form/formData';
import type { FieldValues, ListBoxValue, WorkflowTemplateField } from '../records';
import { DetailCard } from './DetailCard';
import { displayItem, isShown, type DisplayItem } from './displayItem';
import { ItemView } from './ItemView';

interface Surroundings {
  labelWidth?: number;
  /** Of the cards that a list box draws. */
  blockStyle?: StyleProp<ViewStyle>;
  /** Where the copies of its files lie. */
  folder?: string;
}

interface DetailFieldViewProps extends Surroundings {
  field: DisplayItem;
  /** The values among which that of the field stands. */
  detailData: object;
}

/** One field of a detail. */
export function DetailFieldView({ field, detailData, ...surroundings }: DetailFieldViewProps) {
  const { renderView, labelWidth = surroundings.labelWidth, ...item } = field;
  const { type, title, content } = item;
  if (renderView) return renderView(field, detailData as FieldValues);
  switch (type) {
    case FormItemType.line:
      return <ItemView title={title} value={content} labelWidth={labelWidth} />;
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
    case FormItemType.fileList:
      return listOf(content).length ? (
        <FileListView
          {...{ title, content }}
          canDownload={item.canDownload}
          folder={surroundings.folder}
          showFrom="detail"
          disabled
          hasBottomLine={false}
          titleStyle={text.label}
          style={styles.below}
        />
      ) : (
        <ItemView title={title} labelWidth={labelWidth} />
      );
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

/** The rows of a list box, a card each. */
export function DetailListBoxView({ title = '', value, fields, ...surroundings }: DetailListBoxViewProps) {
  const columns = (value?.header ?? [])
    .map(({ headerName, field: showColumn }) => ({
      ...listOf<WorkflowTemplateField>(fields).find((field) => field.showColumn === showColumn),
      fieldName: headerName,
      showColumn,
    }))
    .filter(isShown);
  return value?.data?.map((row, index) => (
    <DetailCard key={index} blockTitle={`${title}${index + 1}`} style={surroundings.blockStyle}>
      {columns.map((column) => (
        <DetailFieldView
          {...surroundings}
          key={column.showColumn}
          field={displayItem(column, row)}
          detailData={row}
        />
      ))}
    </DetailCard>
  ));
}

const styles = StyleSheet.create({ below: { paddingVertical: 6 } });
