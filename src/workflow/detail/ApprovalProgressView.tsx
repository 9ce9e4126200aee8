import { Fragment, PureComponent, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { GridView } from '../fields/GridView';
import { ImageView } from '../fields/ImageView';
import { ItemView } from '../fields/ItemView';
import { listOf } from '../form/formData';
import type { ListBoxValue, TaskHistoryEntry, WorkflowTemplateField, WorkflowUser } from '../records';
import { HistoryStep, StepBranch } from './HistoryStep';
import { addressText, choiceText, dateRangeText } from './valueTexts';

type Values = Record<string, any>;
type NextNode = Pick<TaskHistoryEntry, 'toNodeName' | 'nextUserList'>;

interface ApprovalProgressViewProps {
  data?: (TaskHistoryEntry | null)[] | null;
  /** By node id: the fields that its steps show in place of their own. */
  cusRenderViewMap?: Record<string, WorkflowTemplateField[]>;
}

/** Steps that show nothing of what was filled in. */
const withoutValues = ['表单修改', '取消', '退回'];

const namesOf = (users: unknown) =>
  listOf<WorkflowUser | null>(users)
    .flatMap((user) => user?.username || [])
    .join(',');

/** A value as the timeline shows it, where its type has no look of its own. */
function valueText(value: any, labelName?: string): string {
  if (Array.isArray(value)) return value.map((option) => choiceText(option, labelName)).join('，') || '-';
  if (value?.startDate || value?.endDate) return dateRangeText(value);
  return String(choiceText(value, labelName) || '-');
}

/** What the operations below give may have no key of its own. */
const keyed = (element: ReactNode, key: number) => <Fragment key={key}>{element}</Fragment>;

/** The history of an application as a timeline. */
export class ApprovalProgressView extends PureComponent<ApprovalProgressViewProps> {
  /** One row of a list box. */
  renderListBoxView(
    field: WorkflowTemplateField,
    row: Values,
    columns: ListBoxValue['header'],
    index: number,
    count: number,
  ): ReactNode {
    const subFields = listOf<WorkflowTemplateField>(field.fieldOptionalValue);
    return (
      <View style={[styles.boxRow, index === count - 1 && styles.lastRow]}>
        <Text style={styles.boxTitle}>{`${field.dataBlock || field.fieldName || ''}${index + 1}`}</Text>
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
  renderOtherView(entry: TaskHistoryEntry, fields = entry.subformFields): ReactNode {
    if (withoutValues.includes(entry.taskName ?? '')) return null;
    const values = entry.subformData ?? {};
    return listOf<WorkflowTemplateField>(fields)
      .filter(({ showOrHide }) => showOrHide === 0 || showOrHide === 3)
      .map((field, index) =>
        keyed(this.renderFieldView({ disabled: true, ...field, notRequired: true }, values, index), index),
      );
  }

  renderFieldView(field: WorkflowTemplateField, values: Values, _index: number): ReactNode {
    const { fieldType, fieldOptionalValue, labelName } = field;
    if (field.renderView) return field.renderView(field, values);
    const value = values[field.showColumn];
    const line = { ...small, ...field, title: field.fieldName || field.blockTitle };
    switch (fieldType) {
      case 'file':
        return <ImageView {...line} content={value || []} showContent={typeof value !== 'string'} disabled />;
      case 'listBox': {
        const { header = [], data = [] }: Partial<ListBoxValue> = value || {};
        return data.map((row, index) =>
          keyed(this.renderListBoxView(field, row, header, index, data.length), index),
        );
      }
      case 'grid':
        return <GridView {...line} content={value} data={fieldOptionalValue ?? value} />;
      case 'address':
        return <ItemView {...line} content={value ? addressText(value) : '-'} />;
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
        <Text style={styles.heading}>审批进度</Text>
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
  heading: {
    marginBottom: 12,
    color: '#293A54',
    fontSize: Size(16),
    lineHeight: Size(22),
    fontWeight: 'bold',
  },
  panel: { backgroundColor: '#fff' },
  boxRow: { marginTop: 4, paddingTop: 6, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#DCE3EC' },
  lastRow: { marginBottom: 4, borderBottomWidth: StyleSheet.hairlineWidth },
  value: { minHeight: 0, paddingVertical: 4 },
  valueTitle: { color: '#8A94A6', fontSize: Size(13), lineHeight: Size(19) },
  valueText: { color: '#445168', fontSize: Size(13), lineHeight: Size(19) },
  boxTitle: { color: '#445168', fontSize: Size(13), lineHeight: Size(20), fontWeight: '500' },
});

/** Fields of a form stand closer in a timeline. */
const small = {
  hasBottomLine: false,
  noWap: true,
  style: styles.value,
  titleStyle: styles.valueTitle,
  valueStyle: styles.valueText,
};
