import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Touch } from '@/ui/press/Touch';
import { ListRow } from '@/ui/rows/ListRow';
import { FormScreen } from '@/ui/screen/FormScreen';
import type { CustomerRole, SubAccount } from './accounts';

export interface ChildAccountEditParams {
  urls: Urls;
  /** The account to change; a new one without it. */
  rowData?: SubAccount;
  callback(saved: Partial<SubAccount>): void;
}

export class ChildAccountEdit extends FormScreen<ChildAccountEditParams> {
  override title = '添加子账号';
  protected override backend = 'customer' as const;

  form = this.fields({
    customerName: this.params.rowData?.customerName ?? '',
    telephone: this.params.rowData?.telephone ?? '',
    customerRole: this.params.rowData?.customerRole ?? [],
  });

  private rights = this.loads(() => this.api.get<CustomerRole[]>('roleList'), { later: true });

  save = this.sends(this.form, {
    check: ({ customerName, telephone, customerRole }) =>
      (!isDataValid(customerName) && '请输入客户姓名') ||
      (!isDataValid(telephone) && '请输入客户电话') ||
      (!customerRole.length && '请选择客户权限'),
    wait: '提交中',
    send: (fields) => this.api.post('addUrl', { id: this.params.rowData?.id, ...fields }),
    done: () => (this.params.rowData ? '修改成功' : '添加成功！'),
    then: (_, fields) => {
      const { rowData, callback } = this.params;
      callback(rowData ? { ...rowData, ...fields } : {});
      this.back();
    },
  });

  protected override async opened() {
    this.busy.show();
    await this.rights.reload();
    this.busy.clear();
  }

  private isChosen = ({ id }: CustomerRole) => this.form.values.customerRole.some((role) => role.id === id);

  private toggle(role: CustomerRole) {
    const { customerRole } = this.form.values;
    this.form.set({
      customerRole: this.isChosen(role)
        ? customerRole.filter(({ id }) => id !== role.id)
        : [...customerRole, role],
    });
  }

  private renderText = (title: string, field: 'customerName' | 'telephone') => (
    <ListRow
      {...this.form.text(field)}
      title={title}
      showType="input"
      placeholder="必填"
      placeholderTextColor="#F99970"
      keyboardType={field === 'telephone' ? 'phone-pad' : undefined}
      isHasRightIcon
      style={styles.row}
      contentStyle={styles.content}
    />
  );

  protected override renderFields() {
    return (
      <>
        {this.renderText('客户姓名', 'customerName')}
        {this.renderText('客户电话', 'telephone')}
        <View style={styles.rights}>
          <Text style={styles.title}>
            权限选择<Text style={styles.must}>（必填可多选）</Text>
          </Text>
          <View style={styles.chips}>
            {(this.rights.data ?? []).map((role) => {
              const chosen = this.isChosen(role);
              return (
                <Touch
                  key={role.id}
                  role="checkbox"
                  aria-checked={chosen}
                  hitSlop={4}
                  onPress={() => this.toggle(role)}
                  style={[styles.chip, chosen && styles.chosen]}
                >
                  <Text style={[styles.chipText, chosen && styles.chosenText]}>{role.roleName}</Text>
                </Touch>
              );
            })}
          </View>
        </View>
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton onClick={this.save} />;
  }
}

const styles = StyleSheet.create({
  row: { minHeight: 48 },
  content: { color: '#000', fontSize: Size(15) },
  rights: { padding: 10, backgroundColor: '#fff' },
  title: { color: '#666', fontSize: Size(14), lineHeight: Size(28) },
  must: { color: '#FF8A58' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 8 },
  chip: {
    minWidth: 70,
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#F7F7F7',
  },
  chosen: { backgroundColor: '#4D9AFF' },
  chipText: { color: '#666', fontSize: Size(12) },
  chosenText: { color: '#fff' },
});
