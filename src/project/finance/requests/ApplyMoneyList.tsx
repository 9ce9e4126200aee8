import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../../kit/menu';
import { isRequest, mayChange, type PaymentReminderRow } from './reminder';

/** When a project may ask for money, and what it has asked for. */
export class ApplyMoneyList extends ListScreen<PaymentReminderRow, ProjectMenuParams> {
  override title = this.params.title || '发起请款';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  protected override searchWait = '加载中';

  list = this.paged({
    size: 15,
    load: (page) => this.api.get('listurl', { projectid: this.params.pjId, ...page }),
  });

  private has = (endpoint: string) => isDataValid(this.params.urls?.[endpoint]);
  private reload = () => this.list.search();

  private openForm = (rowData?: PaymentReminderRow, code?: 'edit') => {
    const { urls, pjId, pjName } = this.params;
    this.push('doApplyMoney', { urls, pjId, pjName, rowData, code, reBack: this.reload });
  };

  protected override navBar() {
    if (!this.has('submitUrl')) return {};
    return { rightIconName: 'plus-square' as const, onRightButtonPress: () => this.openForm() };
  }

  private end = (verb: '删除' | '忽略', endpoint: string, data: object) =>
    this.run({
      ask: `${verb}后将无法恢复，是否确定${verb}?`,
      wait: `${verb}中`,
      send: () => this.api.post(endpoint, { data }, { path: { projectid: this.params.pjId } }),
      done: `${verb}成功`,
      then: this.reload,
    });

  private buttonsOf(row: PaymentReminderRow) {
    const { id } = row;
    if (!isRequest(row)) {
      return [
        this.has('ignoreurl') && (
          <RowButton key="忽略" text="忽略" onPress={() => this.end('忽略', 'ignoreurl', { id })} />
        ),
        this.has('submitUrl') && (
          <RowButton key="发起请款" filled text="发起请款" onPress={() => this.openForm(row)} />
        ),
      ].filter(Boolean);
    }
    if (!mayChange(row)) return [];
    return [
      this.has('delurl') && (
        <RowButton
          key="删除"
          text="删除"
          color={colours.red}
          onPress={() => this.end('删除', 'delurl', { remind_id: id })}
        />
      ),
      this.has('editurl') && <RowButton key="编辑" text="编辑" onPress={() => this.openForm(row, 'edit')} />,
    ].filter(Boolean);
  }

  override renderRow = (row: PaymentReminderRow) => {
    const { state_value, request_name, price, request_date, remark } = row;
    const buttons = this.buttonsOf(row);
    return (
      <View style={styles.card}>
        <View style={styles.head}>
          <Text style={[basestyle.dynamicText, isRequest(row) ? styles.request : styles.reminder]}>
            {state_value}
          </Text>
          <Text style={styles.name}>{request_name}</Text>
          {isRequest(row) && <Text style={text.price}>￥{price}</Text>}
        </View>
        {isRequest(row) && (
          <Fields
            fields={[
              ['请款日期', request_date],
              ['备注', remark],
            ]}
          />
        )}
        {buttons.length > 0 && <View style={styles.buttons}>{buttons}</View>}
      </View>
    );
  };

  protected override listLook = () => ({ style: styles.list });
}

const styles = StyleSheet.create({
  list: { marginTop: 10 },
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  request: { backgroundColor: '#E3EFFF', color: '#3382EE' },
  reminder: { backgroundColor: '#3382EE' },
  name: { ...text.heading, flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
});
