import { StyleSheet, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { ProcessDetailView, type FieldValues, type WorkflowTemplateField } from '@/workflow/parts';
import { storedColumns } from './goodsColumns';
import { GoodsTable } from './GoodsTable';
import { opinions, shippingScrap, type ShippingScrap } from './shippingScrap';

export class FahuoDiscountedScrapDetail extends ProcessDetailView<ShippingScrap> {
  protected override readonly process = shippingScrap;
  protected override readonly shownKinds = [0, 4];
  protected override OtherSetting = {
    blockStyle: { marginHorizontal: 0, borderRadius: 0 },
    bgColor: '#F6F7F8',
    labelWidth: 110,
    navBgColor: AppColor,
  };

  /** The opinions of those who have decided follow the fields of the template. */
  protected override setFieldData(fields: WorkflowTemplateField[]) {
    this.AppendOtherFields = opinions
      .filter(({ step }) => isDataValid(this.detailData[`nfCheckResult${step}`]))
      .map(({ title, step }) => ({
        fieldName: title,
        fieldType: 'text',
        showColumn: `nfCheckRemark${step}`,
      }));
    return super.setFieldData(fields);
  }

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    if (!item || field.showColumn !== 'lbScrapDetail') return item;
    const { lbScrapDetail: goods } = this.detailData;
    return {
      ...item,
      renderView: () => (
        <View style={styles.goods}>
          <GoodsTable
            parentMarginWidth={2 * styles.goods.paddingHorizontal}
            header={storedColumns(goods, field.fieldOptionalValue)}
            data={goods?.data}
          />
        </View>
      ),
    };
  }
}

const styles = StyleSheet.create({
  goods: { marginBottom: 10, paddingHorizontal: 14, backgroundColor: colours.white },
});
