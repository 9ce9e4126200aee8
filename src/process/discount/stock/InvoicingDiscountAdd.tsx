import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { disk } from '@/base/files/disk';
import { postImage } from '@/base/files/fileService';
import { decimal, leadingNumber, money, sum } from '@/kit/money';
import type { AttrColumn } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import {
  FieldTitle,
  FormItemType,
  rowKey,
  WorkflowTools,
  type Applicant,
  type FieldKey,
  type FieldValues,
  type FormItem,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { askDictionary } from '../../transfer/askDictionary';
import { ProductDetails } from '../ProductDetails';
import { ScrapCostTools, type ProductReply } from '../ScrapCostTools';
import { ScrapForm } from '../ScrapForm';
import { asksLikeForm } from './dictionary';
import { GoodsCard } from './GoodsCard';
import { GoodsSources, type GoodsSource } from './GoodsSources';
import { MediaUploadGrid } from './MediaUploadGrid';
import { stockScrap, type ScrapDetailRow, type StockScrap } from './stockScrap';

const uploadRules = {
  /** Some phones don't find the videos of their own album. */
  isThere: async (path: string) => /\.(mp4|mov)$/i.test(path) || Boolean(await disk.info(path)),
  isReported: false,
};

/** What a line costs. Older applications don't tell. */
const costOf = ({ amount, quantity, price }: ScrapDetailRow) =>
  leadingNumber(amount) === undefined ? ScrapCostTools.calcuteCostTotal(quantity, price) : amount!;

/** The fields with which a block begins whose title the template leaves open. */
const blockTitles: Partial<Record<string, string>> = { customer: '处理信息', billNo: '申请信息' };

export class InvoicingDiscountAdd extends ScrapForm<StockScrap> {
  protected override process = stockScrap;
  protected override readonly goods = { box: 'applyDetail', quantity: 'quantity', balance: 'balance' };
  protected override readonly tools = {
    ...WorkflowTools,
    postImage: ((url, file) => postImage(url, file, uploadRules)) as typeof postImage,
  };
  private readonly details = this.uses(new ProductDetails((steps) => this.run(steps)));

  private get rows(): ScrapDetailRow[] {
    return this.lines;
  }

  private get goodsField() {
    return this.dropDownData.find(({ showColumn }) => showColumn === this.goods.box);
  }

  private get goodsColumns() {
    const columns = this.goodsField?.fieldOptionalValue;
    return Array.isArray(columns) ? (columns as WorkflowTemplateField[]) : [];
  }

  private get goodsEvents() {
    return this.eventsOf(this.goodsField ?? {});
  }

  // The application as it is

  protected override getFieldHttpParams(field: WorkflowTemplateField) {
    return askDictionary(this.templateId, field, this.isEdit ? { form: this.rowData.form } : {});
  }

  protected override async getRowDataState() {
    await super.getRowDataState();
    for (const row of this.rows) row.amount = costOf(row);
    if (this.isEdit && leadingNumber(this.form.handlerLoss) === undefined) this.calcuteHandlerLoss();
  }

  /** What is left of the cost once the goods have brought something in. */
  private calcuteHandlerLoss(income: unknown = this.form.handlerInCome) {
    this.form.handlerLoss = money(decimal(sum(this.rows.map(costOf))).minus(decimal(income)));
  }

  // Goods

  protected override linesChanged() {
    this.calcuteHandlerLoss();
    super.linesChanged();
  }

  /** The scanning screen doesn't know what it has handed over before. */
  private concatOrder = (rows: ScrapDetailRow[]) => {
    const known = new Set(this.rows.flatMap(({ barCode }) => barCode ?? []));
    const added = rows.flatMap((row): ScrapDetailRow[] => {
      const barCode = row.barCode?.filter((code) => !known.has(code));
      if (!barCode || barCode.length === row.barCode!.length) return [row];
      this.tell('已经扫描过');
      const quantity = barCode.length;
      if (!quantity) return [];
      return [{ ...row, barCode, quantity, amount: ScrapCostTools.calcuteCostTotal(quantity, row.price) }];
    });
    if (added.length) this.addLines(added);
  };

  private openSource = ({ key, title }: GoodsSource) => {
    const { goodsEvents: urls, goodsColumns: listBoxHeader, concatOrder: callback } = this;
    if (key === 'getScanProductDetail') {
      return this.push('InvoicingDiscountScan', { urls, listBoxHeader, callback });
    }
    return this.push('InvoicingDiscountSelectOrder', {
      urls,
      listUrl: urls[key] ?? '',
      navTitle: title,
      callback,
    });
  };

  private delOrder(row: ScrapDetailRow) {
    this.details.fold(String(row.dataId));
    this.deleteLine(row);
  }

  private onChangeNum(row: ScrapDetailRow, quantity: number) {
    row.quantity = quantity;
    row.amount = ScrapCostTools.calcuteCostTotal(quantity, row.price);
    this.linesChanged();
  }

  private changeMore({ dataId = '' }: ScrapDetailRow) {
    const address = this.goodsEvents.getProductDetail ?? '';
    this.details.toggle(String(dataId), () => this.api.get<ProductReply | null>(address, { dataId }));
  }

  protected override renderGoods() {
    const header = this.goodsColumns.map(({ fieldName, showColumn }): AttrColumn => ({
      headerName: fieldName,
      field: showColumn,
    }));
    return (
      <>
        <GoodsSources events={this.goodsEvents} onOpen={this.openSource} />
        {this.rows.map((row, index) => (
          <GoodsCard
            key={rowKey(row)}
            line={row}
            index={index}
            header={header}
            info={this.details.shown(String(row.dataId))}
            onToggle={() => this.changeMore(row)}
            onDelete={() => this.delOrder(row)}
            onChangeNum={(quantity) => this.onChangeNum(row, quantity)}
          />
        ))}
      </>
    );
  }

  // Fields

  protected override buildObj(field: WorkflowTemplateField, inListBox = false) {
    return asksLikeForm(super.buildObj(field, inListBox), this.getFieldHttpParams(field));
  }

  protected override buildEvent(item: FormItem<StockScrap>, form: StockScrap, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    if (inListBox) return;
    const key = String(item.postLabel);
    item.blockTitle ||= blockTitles[key];
    if (key === 'uploadFile') {
      item.blockTitle = '';
      item.renderView = this.renderUploadFileBLock;
    }
    if (key === 'description') Object.assign(item, { type: FormItemType.textArea, edit: true });
    if (key === 'handlerLoss') {
      Object.assign(item, { type: FormItemType.line, disabled: true, edit: false, placeholder: '' });
    }
  }

  protected override changeValue(
    value: unknown,
    key: FieldKey<StockScrap>,
    state?: undefined,
    item?: FormItem,
  ) {
    if (key === 'handlerInCome') this.calcuteHandlerLoss(value);
    super.changeValue(value, key, state, item);
  }

  protected override takeApplicant(person?: Applicant) {
    super.takeApplicant(person);
    this.form.applierPhone = person?.phone;
  }

  private renderUploadFileBLock = ({ title, notRequired, subTitle, onclick }: FormItem<StockScrap>) => (
    <View style={styles.files}>
      <FieldTitle item={{ title, notRequired, titleStyle: text.heading }} />
      <Text style={text.note}>{subTitle || '请上传处理现场的照片或视频'}</Text>
      <MediaUploadGrid
        content={this.form.uploadFile}
        width={screenWidth - 40}
        callback={(files) => {
          this.markFilledIn();
          onclick?.(files);
        }}
      />
    </View>
  );

  // Sending

  /** The lines go whole, with what the template has no columns for. */
  protected override getPostFormData() {
    const data = super.getPostFormData();
    const { applyDetail } = data.formData;
    if (applyDetail) applyDetail.data = structuredClone(this.rows);
    return data;
  }

  protected override gotoApproval(form: StockScrap) {
    const { status } = (this.rowData.form ?? {}) as FieldValues & StockScrap;
    return super.gotoApproval({ ...form, status: form.status ?? status });
  }
}

const styles = StyleSheet.create({ files: { gap: 4, paddingVertical: 12 } });
