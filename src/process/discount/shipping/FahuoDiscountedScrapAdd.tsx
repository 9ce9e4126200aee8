import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NumberStepper } from '@/ui/NumberStepper';
import { RowButton } from '@/ui/press/RowButton';
import { Touch } from '@/ui/press/Touch';
import type { TableColumn, TableRow } from '@/ui/table/columns';
import { text } from '@/ui/text';
import { cardStyles, type WorkflowTemplateField } from '@/workflow/parts';
import { ScrapForm } from '../ScrapForm';
import { editedColumns } from './goodsColumns';
import { GoodsTable } from './GoodsTable';
import { lineKeys, shippingScrap, type OrderLine, type ShippingScrap } from './shippingScrap';

const deletion: TableColumn = { headerName: '操作', field: 'selfOperate' };

export class FahuoDiscountedScrapAdd extends ScrapForm<ShippingScrap> {
  protected override process = shippingScrap;
  protected override readonly goods = { box: 'lbScrapDetail', ...lineKeys };
  protected override readonly keepsChoices = true;

  protected override isComplete({ lbOrderNo, lbItemNo }: OrderLine) {
    return isDataValid(lbOrderNo) && isDataValid(lbItemNo);
  }

  /** What was saved stays, also where the template no longer offers it. */
  protected override async getRowDataState() {
    await super.getRowDataState();
    this.form = { ...this.rowData.form, ...this.form };
  }

  protected override getPostFormData() {
    const data = super.getPostFormData();
    const wfTotalQuantity = this.calculateNumCount(data.formData);
    return { ...data, formData: { ...data.formData, wfTotalQuantity } };
  }

  protected calculateNumCount({ lbScrapDetail }: ShippingScrap) {
    const lines = listOf(lbScrapDetail?.data);
    return lines.reduce((total, { lbScrapQuantity }) => total + wholeNumber(lbScrapQuantity), 0);
  }

  private get columns() {
    const field = this.dropDownData.find(({ showColumn }) => showColumn === this.goods.box);
    return (field?.fieldOptionalValue ?? []) as WorkflowTemplateField[];
  }

  /** Where lines come from: both ways ask what the field of the order number names. */
  private get source() {
    const { event } = this.columns.find(({ showColumn }) => showColumn === 'lbOrderNo') ?? {};
    return { urls: event ?? {}, callback: this.addLines };
  }

  private renderQuantity = (line: TableRow) => (
    <NumberStepper
      width={105}
      height={28}
      cishu={wholeNumber(line.lbScrapQuantity)}
      minValue={1}
      maxValue={wholeNumber(line.lbBalance)}
      changedText={(quantity: number) => {
        line.lbScrapQuantity = quantity;
        this.linesChanged();
      }}
    />
  );

  private renderOperat = (line: TableRow) => (
    <Touch aria-label="删除" onPress={() => this.deleteLine(line)} style={styles.delete}>
      <IconFont name="minus-circle" size={Size(18)} color={colours.orange} />
    </Touch>
  );

  protected override renderGoods() {
    const columns = editedColumns(this.columns).map((column) => ({
      ...column,
      noText: column.field === 'lbScrapQuantity',
    }));
    return (
      <View style={cardStyles.card}>
        <GoodsTable
          header={[...columns, deletion]}
          data={this.lines}
          labelWidth={{ selfOperate: 55, lbScrapQuantity: 115, lbOrderBase: 65, lbBalance: 70 }}
          itemChild={this.renderQuantity}
          hasOperatBox
          renderOperat={this.renderOperat}
          renderTop={() => (
            <View style={styles.sources}>
              <Text style={[text.label, styles.label]}>订单号</Text>
              <RowButton
                text="手动填写"
                onPress={() => this.push('FahuoDiscountedScrapInputOrder', this.source)}
              />
              <RowButton
                filled
                text="选择订单"
                onPress={() => this.push('FahuoDiscountedScrapSelectOrder', this.source)}
              />
            </View>
          )}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  sources: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingBottom: 10 },
  label: { flex: 1 },
  delete: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', minHeight: 38 },
});
