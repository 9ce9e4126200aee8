import { Fragment, PureComponent, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { AddressValue, DateRangeValue, FormItem } from '../fields/FormItem';
import { GridView } from '../fields/GridView';
import { ImageView } from '../fields/ImageView';
import { ItemView } from '../fields/ItemView';
import { isRecord } from '../fields/shownValue';
import { withNumbers } from '../protocol';
import type {
  FieldValues,
  ListBoxValue,
  TaskHistoryEntry,
  WorkflowTemplateField,
  WorkflowUser,
} from '../records';
import { displayItem } from './displayItem';
import { HistoryStep, StepBranch } from './HistoryStep';
import { addressText, choiceText, dateRangeText } from './valueTexts';

/** A field that was filled in at a step, and how it looks where that is special. */
export interface HistoryField extends WorkflowTemplateField, Partial<Omit<FormItem, 'renderView'>> {
  renderView?(field: HistoryField, values: FieldValues): ReactNode;
}

type NextNode = Pick<TaskHistoryEntry, 'toNodeName' | 'nextUserList'>;

interface ApprovalProgressViewProps {
  data?: (TaskHistoryEntry | null)[] | null;
  /** By node id: the fields that its steps show in place of their own. */
  cusRenderViewMap?: Record<string, HistoryField[]>;
}

/** Steps that show nothing of what was filled in. */
const withoutValues = ['表单修改', '取消', '退回'];

const namesOf = (users: unknown) =>
  listOf<WorkflowUser | null>(users)
    .flatMap((user) => user?.username || [])
    .join(',');

/** A value as the timeline shows it, where its type has no look of its own. */
function valueText(value: unknown, labelName?: string): string {
  if (Array.isArray(value)) return value.map((option) => choiceText(option, labelName)).join('，') || '-';
  const range: DateRangeValue = isRecord(value) ? value : {};
  if (range.startDate || range.endDate) return dateRangeText(range);
  return String(choiceText(value, labelName) || '-');
}

/** What the operations below give may have no key of its own. */
const keyed = (element: ReactNode, key: number) => <Fragment key={key}>{element}</Fragment>;

/** The history of an application as a timeline. */
export class ApprovalProgressView extends PureComponent<ApprovalProgressViewProps> {
  /** One row of a list box. */
  renderListBoxView(
    field: HistoryField,
    row: FieldValues,
    columns: ListBoxValue['header'],
    index: number,
    count: number,
  ): ReactNode {
    const subFields = listOf<HistoryField>(field.fieldOptionalValue);
    return (
      <View style={[styles.boxRow, index === count - 1 && styles.lastRow]}>
        <Text
          style={[text.value, styles.boxTitle]}
        >{`${field.dataBlock || field.fieldName || ''}${index + 1}`}</Text>
        {columns.map(({ headerName, field: showColumn }, position) => {
          const subField = subFields.find((other) => other.showColumn === showColumn);
          if (subField?.showOrHide === 1) return null;
          const plain = { fieldName: headerName, showColumn };
          return keyed(
            this.renderFieldView({ ...(subField ?? plain), disabled: true }, row, position),
            position,
          );
        })}
      </View>
    );
  }

  /** What was filled in at a step. */
  renderOtherView(
    entry: TaskHistoryEntry,
    fields: HistoryField[] | undefined = entry.subformFields,
  ): ReactNode {
    if (withoutValues.includes(entry.taskName ?? '')) return null;
    const values = entry.subformData ?? {};
    return listOf<HistoryField>(fields)
      .map(withNumbers)
      .filter(({ showOrHide }) => showOrHide === 0 || showOrHide === 3)
      .map((field, index) =>
        keyed(this.renderFieldView({ disabled: true, ...field, notRequired: true }, values, index), index),
      );
  }

  renderFieldView(field: HistoryField, values: FieldValues, _index: number): ReactNode {
    const { renderView, ...item } = field;
    const { fieldType, fieldOptionalValue, labelName } = item;
    if (renderView) return renderView(field, values);
    const value = values[item.showColumn];
    const line = { ...small, ...item, title: item.fieldName || item.blockTitle };
    switch (fieldType) {
      case 'file': {
        // Files that the detail keeps from the user are hidden here, too.
        const { content } = displayItem(field, values);
        return (
          <ImageView
            {...line}
            content={content || []}
            showContent={typeof content === 'string' ? 0 : 1}
            disabled
          />
        );
      }
      case 'listBox': {
        const { header, data }: Partial<ListBoxValue> = isRecord(value) ? value : {};
        return listOf(data).map((row, index, { length }) =>
          keyed(this.renderListBoxView(field, row, listOf(header), index, length), index),
        );
      }
      case 'grid':
        return <GridView {...line} content={value} data={fieldOptionalValue ?? value} />;
      case 'address':
        return <ItemView {...line} content={value ? addressText(value as AddressValue) : '-'} />;
      default:
        return <ItemView {...line} content={valueText(value, labelName)} />;
    }
  }

  renderNextNodeView({ toNodeName, nextUserList }: NextNode): ReactNode {
    return (
      <StepBranch label={`下一步 ${toNodeName ? `(${toNodeName})` : ''}`} people={namesOf(nextUserList)} />
    );
  }

  /** For a step that leads to several nodes. */
  renderNextNodesView({ toNodeList }: TaskHistoryEntry): ReactNode {
    return listOf<NextNode>(toNodeList).map((node, index) => keyed(this.renderNextNodeView(node), index));
  }

  private renderStep(entry: TaskHistoryEntry, index: number, isLast: boolean) {
    const recipients = namesOf([entry.ccUserList ?? []].flat());
    return (
      <HistoryStep key={index} entry={entry} isLast={isLast}>
        {this.renderOtherView(entry, this.props.cusRenderViewMap?.[String(entry.fromNodeId)])}
        {recipients ? <StepBranch label="抄送人" people={recipients} /> : null}
        {entry.toNodeName ? this.renderNextNodeView(entry) : this.renderNextNodesView(entry)}
      </HistoryStep>
    );
  }

  override render() {
    const { data } = this.props;
    return (
      <>
        <Text style={[text.heading, styles.heading]}>审批进度</Text>
        {Array.isArray(data) && (
          <View style={styles.panel}>
            {data.map((entry, index) => this.renderStep(entry ?? {}, index, index === data.length - 1))}
          </View>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  panel: { backgroundColor: '#fff' },
  boxRow: {
    marginTop: 4,
    paddingTop: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  lastRow: { marginBottom: 4, borderBottomWidth: StyleSheet.hairlineWidth },
  value: { minHeight: 0, paddingVertical: 4 },
  boxTitle: { fontWeight: '500' },
});

/** Fields of a form stand closer in a timeline. */
const small = {
  hasBottomLine: false,
  noWap: true,
  style: styles.value,
  titleStyle: text.label,
  valueStyle: text.value,
};
