import { StyleSheet, Text, View } from 'react-native';
import { getCurrentMonthFirst, getCurrentMonthLast } from '@/base/tools/days';
import type { Period } from '@/kit/period';
import { Fields } from '@/ui/Fields';
import { FilterRow } from '@/ui/FilterRow';
import { StateTag } from '@/ui/marks/StateTag';
import { PeriodBar } from '@/ui/PeriodBar';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { workflowByHeaders, type IndexListParams } from '@/workflow/parts';
import { EditedCard, type EditedField } from './EditedCard';
import { EditedList } from './EditedList';

/** What was sold to a customer on a day. */
export interface GoodsTransferRecord {
  /** Of its lines. */
  ids: (number | string)[];
  checkType?: string;
  date?: string;
  sourceDept?: string;
  deptName?: string;
  customerName?: string;
  projectName?: string;
  salesRevenue?: number;
  costOfSales?: number;
  grossProfitMargin?: number | string;
  amount?: number;
  isSalePriceCorrect?: string;
  isSalePriceHandle?: string;
  isSalePriceTax?: string;
  accrualStandard?: string;
  handledBy?: string;
  transferRemark?: string;
}

const accepted = '已验收';
const states = [accepted, '未验收'];

/** It can't be changed any more. */
export const isAccepted = ({ checkType }: GoodsTransferRecord) => checkType === accepted;

const marginText = (margin: number | string = '') =>
  `${margin || ''}${String(margin).includes('%') ? '' : '%'}`;

export class GoodsList extends EditedList<GoodsTransferRecord, Pick<IndexListParams, 'urls'>> {
  protected override backend = 'workflow' as const;
  private readonly addresses = this.params.urls.workflow;

  protected override fields: EditedField<GoodsTransferRecord>[] = [
    { field: 'isSalePriceCorrect', title: '客户姓名/销售单价正确', showType: 'radio', optional: true },
    { field: 'isSalePriceHandle', title: '销售价格是否含拉手', showType: 'radio' },
    { field: 'isSalePriceTax', title: '销售价格是否含税', showType: 'radio' },
    { field: 'accrualStandard', title: '居间费/运费/安装费-计提标准', showType: 'textinput' },
    { field: 'handledBy', title: '经手人', showType: 'textinput' },
    { field: 'transferRemark', title: '备注', showType: 'textinput' },
  ];

  override list = this.paged<Period & { searchKey: string; state?: string }>({
    size: 20,
    query: {
      searchKey: '',
      startDate: getCurrentMonthFirst(true),
      endDate: getCurrentMonthLast(true),
    },
    load: ({ page, pagesize: pageSize, searchKey, state, ...period }) => {
      const type = state ? Number(state === accepted) : null;
      return this.api.post(this.addresses.goodsList, {
        page,
        pageSize,
        type,
        ...(searchKey && { searchKey }),
        ...period,
      });
    },
  });

  protected override keyOf({ ids }: GoodsTransferRecord) {
    return ids.join();
  }

  protected override save(record: GoodsTransferRecord) {
    const values = Object.fromEntries(this.fields.map(({ field }) => [field, record[field]]));
    const { token } = workflowByHeaders;
    return this.api.post(this.addresses.goodsModifyList, { data: { ids: record.ids, ...values } }, { token });
  }

  private toDetail(rowData: GoodsTransferRecord) {
    this.push('TransFileGoodsDetailNew', {
      rowData,
      callback: () => void this.refreshData(),
    });
  }

  protected override renderHeader() {
    const { query } = this.list;
    return (
      <View>
        <FilterRow
          list={this.list}
          placeholder="搜索关键字.."
          options={states}
          field="state"
          style={styles.search}
        />
        <PeriodBar
          period={query}
          onPress={this.changeDate}
          hints={{ startDate: '起始时间', endDate: '截止时间' }}
        />
      </View>
    );
  }

  override renderRow = (row: GoodsTransferRecord) => (
    <EditedCard
      row={this.shownRow(row)}
      fields={this.fields}
      isOpen={this.edits.has(row)}
      isFixed={isAccepted(row)}
      header={
        <>
          <StateTag
            text={isAccepted(row) ? accepted : '未验收'}
            color={isAccepted(row) ? '#829ABB' : '#FF8A58'}
          />
          <Text style={text.value}>{row.date}</Text>
        </>
      }
      buttons={<RowButton text="详情" onPress={() => this.toDetail(row)} />}
      onEdit={(field, value) => this.changeValue(row, field, value)}
      onSave={() => this.toSave(row)}
    >
      <Fields
        columns={2}
        empty=""
        fields={[
          ['调拨方', row.sourceDept],
          ['日报主体', row.deptName],
          ['客户姓名', row.customerName],
          ['项目名称', row.projectName],
          ['销售收入', row.salesRevenue || ''],
          ['销售成本', row.costOfSales || ''],
          ['毛利率', marginText(row.grossProfitMargin)],
          ['数量', row.amount || ''],
        ]}
      />
    </EditedCard>
  );
}

const styles = StyleSheet.create({ search: { marginBottom: 1 } });
