import { StyleSheet } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowButton } from '@/ui/press/RowButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import type { ProjectMenuParams } from '../../kit/menu';
import { MoneyCard } from '../MoneyCard';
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
    const { pjId, pjName } = this.params;
    this.push('doApplyMoney', { pjId, pjName, rowData, code, reBack: this.reload });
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
    const ofReminder = [
      { text: '忽略', endpoint: 'ignoreurl', onPress: () => this.end('忽略', 'ignoreurl', { id }) },
      { text: '发起请款', endpoint: 'submitUrl', filled: true, onPress: () => this.openForm(row) },
    ];
    const ofRequest = [
      {
        text: '删除',
        endpoint: 'delurl',
        color: colours.red,
        onPress: () => this.end('删除', 'delurl', { remind_id: id }),
      },
      { text: '编辑', endpoint: 'editurl', onPress: () => this.openForm(row, 'edit') },
    ];
    const buttons = !isRequest(row) ? ofReminder : mayChange(row) ? ofRequest : [];
    return buttons
      .filter(({ endpoint }) => this.has(endpoint))
      .map(({ endpoint, ...button }) => <RowButton key={endpoint} {...button} />);
  }

  override renderRow = (row: PaymentReminderRow) => {
    const { state_value, request_name, price, request_date, remark } = row;
    const look = { state: state_value, title: request_name, buttons: this.buttonsOf(row) };
    if (!isRequest(row)) return <MoneyCard {...look} color="#3382EE" />;
    return (
      <MoneyCard {...look} color="#E3EFFF" textColor="#3382EE" price={price ?? ''}>
        <Fields
          fields={[
            ['请款日期', request_date],
            ['备注', remark],
          ]}
        />
      </MoneyCard>
    );
  };

  protected override listLook = () => ({ style: styles.list });
}

const styles = StyleSheet.create({
  list: { marginTop: 10 },
});
