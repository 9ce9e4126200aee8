import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { failure, inTurn } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { finishedNumber, isSuchNumber, typedNumber } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import { workflowByHeaders, type IndexListParams } from '@/workflow/parts';
import { EditedCard, wishOf, type EditedField } from './EditedCard';
import { EditedList } from './EditedList';
import { isAccepted, type GoodsTransferRecord } from './GoodsList';

interface GoodsLine {
  id: number | string;
  workOrderNo?: string;
  customerName?: string;
  salePrice?: number | string;
  remark?: string;
  secondCustomer?: string;
  orderType?: string;
  doorType?: string;
  doorFrame?: string;
  suit?: string;
  surfaceWay?: string;
  doorLeafOpening?: string;
  amount?: number;
  costPrice?: number;
  grossProfitMargin?: string;
  operator?: string;
  operateTime?: string;
  specificationSplicing?: string;
}

interface GoodsLines {
  list?: GoodsLine[];
  count?: number;
  total?: number;
  crmCustomerList?: string[];
  suitList?: string[];
  specificationList?: string[];
}

interface GoodsDetailParams extends Pick<IndexListParams, 'urls'> {
  rowData: GoodsTransferRecord;
  /** Called after something was saved. */
  callback?(): void;
}

interface Filters {
  customerName?: string;
  suit?: string;
  specification?: string;
}

const filters = [
  { name: 'customerName', title: '客户', options: 'crmCustomerList' },
  { name: 'suit', title: '花色', options: 'suitList' },
  { name: 'specification', title: '尺寸', options: 'specificationList' },
] as const;

const typedPrice = (text: string, before: string) => typedNumber(text, before, { decimals: 2 });
const priceOf = ({ salePrice }: GoodsLine) =>
  typeof salePrice === 'string' ? finishedNumber(salePrice) : salePrice;

/** The lines of what was sold, whose customer and price the user completes. */
export class TransFileGoodsDetailNew extends EditedList<GoodsLine, GoodsDetailParams> {
  override title = '商品详情';
  protected override backend = workflowByHeaders;
  private readonly addresses = this.params.urls.workflow;

  override list = this.paged<Filters, GoodsLines>({
    size: 20,
    load: ({ page, pagesize: pageSize, ...chosen }) => {
      const { ids } = this.params.rowData;
      return this.api.post(this.addresses.goodsDetail, { ids, ...chosen, page, pageSize });
    },
  });

  protected override get fields(): EditedField<GoodsLine>[] {
    const options = this.list.reply?.crmCustomerList;
    return [
      { field: 'customerName', title: '客户姓名', showType: 'select', options },
      { field: 'salePrice', title: '销售单价', showType: 'textinput', typed: typedPrice },
      { field: 'remark', title: '备注', showType: 'textinput' },
    ];
  }

  protected override keyOf({ id }: GoodsLine) {
    return id;
  }

  protected override missingIn(line: GoodsLine) {
    const isPrice = isSuchNumber(String(priceOf(line)), { decimals: 9 });
    return super.missingIn(line) ?? (isPrice ? undefined : this.fields[1]);
  }

  protected override save(line: GoodsLine) {
    const { id, customerName, remark } = line;
    return this.api.post(this.addresses.goodsModifyDetail, {
      data: { id, customerName, salePrice: priceOf(line), remark },
    });
  }

  protected override saved() {
    this.params.callback?.();
    return super.saved();
  }

  /** The open lines in the order of the list. Those that a filter hides are saved as well. */
  private get openLines() {
    const order = this.list.rows.map(({ id }) => id);
    return this.edits.rows.sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id));
  }

  /** Names a line that a filter hides: the user has to find it. */
  private placeOf({ id, workOrderNo }: GoodsLine) {
    return this.list.rows.some((line) => line.id === id) ? '' : `在工单号${workOrderNo}\n`;
  }

  private saveAll = () => {
    const lines = this.openLines;
    const first = lines.find((line) => this.missingIn(line));
    void this.run({
      check: () => first && `在工单号${first.workOrderNo}\n${wishOf(this.missingIn(first)!)}`,
      wait: '保存中',
      send: () =>
        inTurn(
          ...lines.map((line) => async () => {
            const saved = await this.save(line);
            if (!saved.ok) {
              return failure(`${this.placeOf(line)}保存失败:${saved.text || '未知原因!'}`, saved);
            }
            this.closeRow(line);
            return saved;
          }),
        ),
      done: '保存成功！',
      then: () => {
        this.params.callback?.();
        this.back();
      },
      // Those before the failure are saved.
      otherwise: this.params.callback,
    });
  };

  protected override navBar() {
    if (isAccepted(this.params.rowData)) return {};
    return { rightButtonTitle: '全部保存', onRightButtonPress: this.saveAll };
  }

  protected override renderHeader() {
    const { query, reply } = this.list;
    return (
      <View style={styles.filters}>
        {filters.map(({ name, title, options }) => (
          <MenuTriggerView
            key={name}
            data={reply?.[options]}
            currentValue={query[name]}
            showSearchBox={name === 'customerName'}
            onSelect={(chosen: string) => void this.list.filter({ [name]: chosen })}
            minHeight={0}
            style={styles.filter}
          >
            <Text numberOfLines={1} style={[text.value, styles.chosen, !query[name] && styles.hint]}>
              {query[name] ?? title}
            </Text>
            <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
          </MenuTriggerView>
        ))}
      </View>
    );
  }

  override renderRow = (line: GoodsLine) => (
    <EditedCard
      row={this.shownRow(line)}
      fields={this.fields}
      isOpen={this.edits.has(line)}
      isFixed={isAccepted(this.params.rowData)}
      header={<Text style={text.heading}>{`工单号：${line.workOrderNo ?? ''}`}</Text>}
      foot={
        <Fields
          columns={2}
          fields={[
            ['次客户', line.secondCustomer],
            ['订单类别', line.orderType],
            ['门类别', line.doorType],
            ['门框', line.doorFrame],
            ['花色', line.suit],
            ['表面方式', line.surfaceWay],
            ['门扇开孔', line.doorLeafOpening],
            ['数量', line.amount],
            ['成本单价', line.costPrice],
            ['毛利率', line.grossProfitMargin],
            ['维护人', line.operator],
            ['维护时间', line.operateTime],
            ['规格&框厚&前板厚&后板厚', line.specificationSplicing],
          ]}
        />
      }
      onEdit={(field, value) => this.changeValue(line, field, value)}
      onSave={() => this.toSave(line)}
    />
  );
}

const styles = StyleSheet.create({
  filters: { ...basestyle.pageSearch, flexDirection: 'row' },
  filter: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 4, height: 40, paddingHorizontal: 10 },
  chosen: { flex: 1 },
  hint: { color: colours.faint },
});
