import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { turnBack } from '@/base/platform/turnBack';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { Period } from '@/kit/period';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import type { TablePage } from '@/ui/table/PagedTable';
import { text } from '@/ui/text';
import type { PaymentAuth, PaymentTabEntry } from './payment';

export interface PaymentTabParams {
  urls?: Urls;
  tab: PaymentTabEntry;
  pjXh?: string | number;
  pjName?: string;
}

interface AuditState {
  label: string;
  value: number | string | null;
}

interface PaymentQuery extends Period {
  signAuditStatus?: AuditState;
  settlementAuditStatus?: AuditState;
}

const every: AuditState = { label: '全部', value: null };
const filters = [
  { field: 'signAuditStatus', title: '签字资料状态:' },
  { field: 'settlementAuditStatus', title: '结算书资料状态:' },
] as const;

const isRecord = ({ id }: TableRow) => isDataValid(id);

/** It comes among the rows, and counts as none. */
const isSum = ({ paymentRequestTime }: TableRow) => paymentRequestTime === '合计';

/** Money of one kind that a project gets or has asked for. */
export class PaymentTab extends TableScreen<TableRow, PaymentTabParams> {
  protected override backend = 'project' as const;
  protected override searchWait = '筛选中';
  private readonly hasAudit = this.params.tab.keyName === 'request';

  private readonly states = this.loads<AuditState[] | null>(
    () => this.api.get('dropDownUrl', undefined, tokenInQuery),
    { later: !this.hasAudit },
  );

  override list = this.paged<PaymentQuery, (TablePage & { auth?: PaymentAuth }) | null>({
    size: 20,
    load: ({ startDate, endDate, signAuditStatus, settlementAuditStatus, page, pagesize }) => {
      const { tab, pjXh: projectXh } = this.params;
      return this.api.post(
        'pageUrl',
        {
          page,
          pageSize: pagesize,
          projectXh,
          menuId: tab.menuModId,
          [`${tab.keyName}StartDate`]: startDate,
          [`${tab.keyName}EndDate`]: endDate,
          signAuditStatus: signAuditStatus?.value,
          settlementAuditStatus: settlementAuditStatus?.value,
        },
        tokenInQuery,
      );
    },
    rows: (reply) => listOf(reply?.list).filter((row) => !isSum(row)),
  });

  protected override renderHeader() {
    if (!this.hasAudit) return null;
    const options = [every, ...(this.states.data ?? [])];
    return (
      <View style={styles.filters}>
        {filters.map(({ field, title }) => {
          const chosen = this.list.query[field] ?? every;
          return (
            <MenuTriggerView
              key={field}
              data={options}
              label="label"
              currentValue={chosen.label}
              onSelect={(state: AuditState) => void this.list.filter({ [field]: state })}
              onPress={() => this.states.phase === 'failed' && void this.states.reload()}
              minHeight={0}
              style={styles.filter}
            >
              <Text style={text.note}>{title}</Text>
              <Text numberOfLines={1} style={styles.chosen}>
                {chosen.label}
              </Text>
              <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
            </MenuTriggerView>
          );
        })}
      </View>
    );
  }

  private openDetail = async (rowData: TableRow) => {
    if (!this.hasAudit || !isRecord(rowData)) return;
    const { pjName } = this.params;
    const { auth } = this.list.reply ?? {};
    await turnBack();
    this.push('PaymentManageDetail', {
      rowData,
      pjName,
      header: this.columns(),
      auth,
      refreshCallback: this.refreshData,
    });
  };

  protected override tableLook() {
    const { first, reply } = this.list;
    return {
      width: 85,
      labelWidth: { payProportion: 70, settlementAuditStatusName: 75, dataType: 75 },
      bgLightColor: '#F7F9FC',
      headBgColor: colours.white,
      hightLabel: ['paymentRequestTime'],
      getHightLabelStyle: (_: TableColumn, row: TableRow) => isRecord(row) && styles.link,
      onPress: this.hasAudit ? this.openDetail : undefined,
      fixedData: [reply, first].map((page) => listOf(page?.list).filter(isSum)).find(({ length }) => length),
    };
  }
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', marginBottom: 8, backgroundColor: colours.white },
  filter: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minWidth: 0,
    height: 40,
    paddingHorizontal: 8,
  },
  chosen: { ...text.note, flex: 1, color: colours.link },
  link: { color: '#3382EE', textDecorationLine: 'underline' },
});
