import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { RowList } from '@/ui/list/RowList';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import { ExemptionTag } from './ExemptionTag';
import { isExempt, type FeeDetail, type FeeInfo, type JiyaFeeApplication } from './fees';
import { PickedCard } from './PickedCard';

const ApplicationCard = ({ info }: { info: FeeInfo }) => (
  <View style={styles.card}>
    <View style={basestyle.item_space_between_row}>
      <Text style={text.heading}>申请信息</Text>
      {isExempt(info) && <ExemptionTag />}
    </View>
    <Fields
      selectable
      empty=""
      fields={[
        ['状态', <Text style={styles.state}>{info.statename}</Text>],
        ['处理方案', info.title],
        ['申请部门', info.jxcdeptname],
        ['申请人', info.createuser],
        ['申请日期', info.createtime],
        ['申请数量', info.num],
        ['未完成数量', info.unfinish_num],
        ['预计产生费用', info.agefee],
        ['截止时间', info.endtime],
        !isExempt(info) && ['清理进度', info.isSaleout],
      ]}
    />
  </View>
);

const AppealCard = ({ info }: { info: FeeInfo }) => (
  <View style={styles.card}>
    <Text style={text.heading}>申述信息</Text>
    <Fields
      selectable
      empty="暂无"
      fields={[
        ['申述原因', info.repre_content],
        ['申述人', info.repre_add_user],
        ['审核人', info.repre_check_user],
        ['审核日期', info.repre_check_time],
      ]}
    />
  </View>
);

/** An application with its products. */
export class JiyaFeeDetail extends Screen<{ rowData: JiyaFeeApplication }> {
  override title = this.params.rowData.title || '申请详情';
  protected override backend = backlog;
  private readonly detail = this.loads<FeeDetail>(() =>
    needed(this.api.get('applicationDetail', { batchno: this.params.rowData.batchno })),
  );

  protected override renderContent() {
    return this.renderLoadable(this.detail, ({ commoninfo, subitem }) => {
      const info = commoninfo ?? {};
      const products = listOf(subitem);
      return (
        <RowList
          rows={products}
          drawRow={(product) => <PickedCard product={product} />}
          header={
            <>
              <ApplicationCard info={info} />
              {isDataValid(info.repre_add_time) && <AppealCard info={info} />}
              {products.length > 0 && <Text style={styles.heading}>产品列表</Text>}
            </>
          }
        />
      );
    });
  }
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginTop: 10, padding: 12 },
  state: { ...text.value, color: colours.blue },
  heading: { ...text.heading, padding: 10 },
});
