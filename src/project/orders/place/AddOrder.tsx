import { ScrollView, StyleSheet, Text } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { AttrDetailTable } from '@/ui/ProductAttrViews';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../../kit/menu';
import type { PrefabOrderReply, ProjectContractLine, ProjectOrderLine } from '../records';
import { isAccordGuigeRule } from './isAccordGuigeRule';

export interface AddOrderParams extends ProjectMenuParams {
  floorName?: string;
  /** The line of the contract, and its prefab order. */
  order: ProjectContractLine;
  preOrder: PrefabOrderReply;
}

/** Where the contract doesn't say how many. */
const unlimited = 99999;

/** The prefab order of a line of the contract, from which an order is made. */
export class AddOrder extends Screen<AddOrderParams> {
  override title = '添加订单';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.floorName;
  private readonly info = this.params.preOrder.info ?? {};
  private readonly header = listOf(this.params.preOrder.header);

  private checkNextStep = () => {
    const { urls, order } = this.params;
    const { guige } = this.info;
    if (!isDataValid(urls?.createorderurl)) return this.tell('暂无添加订单的权限');
    if (isDataValid(guige) && !isAccordGuigeRule(guige, order)) {
      return void this.inform({ title: '无法下单！', text: '下单规格不在合同规格范围内！', ok: '关闭' });
    }
    this.goOtherPage(this.startValues);
  };

  /** What the order begins with. What the prefab order leaves out the line of the contract knows. */
  private get startValues(): ProjectOrderLine {
    const { order, pjId } = this.params;
    const { info } = this;
    const orElse = (field: string, value: unknown) => (isDataValid(info[field]) ? info[field] : value);
    return {
      ...info,
      kaixiang: orElse('kaixiang', order.kqfs ?? ''),
      maxProductNum: wholeNumber(order.num) || unlimited,
      progect_id: orElse('progect_id', pjId) as ProjectOrderLine['progect_id'],
      yzordercode: orElse('yzordercode', order.yzordercode) as string,
    };
  }

  private goOtherPage(defaultData: ProjectOrderLine) {
    const { pjName = '', floorName, order: productInfo, urls = {} } = this.params;
    this.push('placeOrder', { pjName, defaultData, floorName, productInfo, urls, orderHeader: this.header });
  }

  protected override renderContent() {
    const { productXh, doortype_name } = this.info;
    return (
      <>
        <Touch onPress={this.checkNextStep} style={styles.product}>
          <IconFont name="dingdanguanli" size={20} color={colours.blue} />
          <Text style={styles.model}>{productXh || '无'}</Text>
          <IconFont name="return-01" size={14} color={colours.faint} />
        </Touch>
        <ScrollView contentContainerStyle={styles.page}>
          <Touch onPress={this.checkNextStep}>
            <Text style={styles.doorType}>{doortype_name}</Text>
            <AttrDetailTable
              header={this.header}
              rowData={this.info}
              label="field"
              titleLabel="headerName"
              height={Size(30)}
              width={screenWidth - 20}
            />
          </Touch>
        </ScrollView>
        <CusBottomButton text="下一步" onPress={this.checkNextStep} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    backgroundColor: colours.white,
  },
  model: { ...text.heading, flex: 1, color: colours.link },
  page: { padding: 10 },
  doorType: {
    ...text.body,
    padding: 8,
    color: colours.link,
    backgroundColor: colours.lightBlue,
  },
});
