import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';
import { WorkflowDetailView, type FieldValues, type WorkflowTemplateField } from '@/workflow/parts';
import { MediaUploadGrid } from './MediaUploadGrid';
import { ScrapProductTable } from './ScrapProductTable';
import { ScrapSummary } from './ScrapSummary';
import { stockScrap, type StockScrap } from './stockScrap';

/** These stand above the other fields. */
const above = [
  'applyUser',
  'applierPhone',
  'handler',
  'handlerPhone',
  'handleWay',
  'handlerInCome',
  'handlerLoss',
  'applyDetail',
  'uploadFile',
];

export class InvoicingDiscountDetail extends WorkflowDetailView<StockScrap> {
  override title = '详情';
  protected override readonly process = stockScrap;

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    return above.includes(field.showColumn) ? undefined : super.buildObj(field, values);
  }

  private toHorpageViewDetail = () => {
    const { status, id } = this.detailData;
    this.push('InvoicingHorScreenViewPro', {
      status,
      apply_id: this.params.apply_id || id,
    });
  };

  protected override renderTopContent() {
    const form = this.detailData;
    return (
      <>
        <ScrapSummary form={form} />
        <View style={[styles.card, styles.goods]}>
          <ScrapProductTable {...form.applyDetail} toHorpageViewDetail={this.toHorpageViewDetail} />
        </View>
        {Boolean(form.uploadFile?.length) && (
          <View style={styles.card}>
            <Text style={text.heading}>现场照片和视频</Text>
            <MediaUploadGrid disabled content={form.uploadFile} width={screenWidth - 48} />
          </View>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, paddingHorizontal: 14, paddingVertical: 10 },
  // Its heading stands in the middle of a high line.
  goods: { paddingTop: 0 },
});
