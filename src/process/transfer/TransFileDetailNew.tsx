import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import {
  getVlaue,
  plainBadgeColors,
  WorkflowDetailView,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { stateText, transfer, type Transfer } from './transfer';

/** Pictures show nothing but these. */
const ofPictures: Record<string, string | undefined> = { picRemark: '备注', uploadFile: '文件' };

export class TransFileDetailNew extends WorkflowDetailView<Transfer> {
  override title = '详情';
  protected override readonly process = transfer;
  protected override readonly shownKinds = [0, 3];
  protected override readonly emptyText = '-';

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    if (this.templateId !== '16' || !item) return item;
    const title = ofPictures[field.showColumn];
    return title ? { ...item, title } : undefined;
  }

  private get reviewers() {
    const { checkUserList, nodeName } = this.currentNode;
    return (
      listOf(checkUserList)
        .map(({ username }) => username)
        .join(',') || nodeName
    );
  }

  protected override renderTopContent() {
    const { status, createTime } = this.detailData;
    const kind = this.templateId === '61' ? '现金' : getVlaue(this.data.type);
    return (
      <View style={styles.head}>
        <View style={styles.tags}>
          <StateTag text={kind} color={colours.white} textColor={colours.link} />
          <StateTag text={stateText(status)} color={colours.white} textColor={plainBadgeColors(status)[0]} />
        </View>
        <Text style={styles.time}>{createTime}</Text>
        {this.currentNode.nodeId !== -1 && (
          <Text style={styles.reviewers}>{`下一步审核人员：${this.reviewers ?? ''}`}</Text>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: { gap: 6, paddingHorizontal: 14, paddingVertical: 10 },
  tags: { flexDirection: 'row', gap: 8 },
  time: { ...text.title, fontSize: Size(20), lineHeight: undefined, color: colours.white },
  reviewers: { ...text.value, color: colours.white },
});
