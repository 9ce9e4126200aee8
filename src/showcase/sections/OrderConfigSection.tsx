/*
 * Enters the order backend on mount and then offers doors to configure and order screens to open.
 * The route table from the login goes into the state, and everything that talks to the backend
 * takes it from there. The configuration view needs both the table and a chosen example. Once it
 * is shown it replaces the buttons, since nothing here clears the example again.
 */
import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { navheight, screenHeight } from '@/base/constStr';
import { nav } from '@/base/nav/nav';
import type { JwtTokenRecord } from '@/base/records';
import { settings } from '@/base/settings';
import { Api } from '@/kit/Api';
import { enterBackend } from '@/kit/enterBackend';
import { orderEntry, type OrderRouteTable } from '@/order';
import { OrderConfigView, SpecialOrderConfigView, type ConfigViewProps } from '@/order/parts';
import { CheckListModal } from '@/ui/popups/CheckListModal';
import { Toast } from '@/ui/Toast';
import { Press } from '../Example';

/**
 * One flat record for each example, taken apart in renderView: doorType becomes a prop, special
 * picks the component, and the rest goes into params. The params are partial because the route
 * table is known only after the login.
 */
type Shown = Pick<ConfigViewProps, 'doorType'> & Partial<ConfigViewProps['params']> & { special?: boolean };

/** A door as it was ordered once: its pattern is no longer made. */
const stored = {
  menshan: '子母门',
  huase: '极简拉丝',
  guige: '2200*1300',
  kaixiang: '左内开',
  peijian: '猫眼+闭门器',
  amount: '3',
  remark: '送货前电话联系',
};

/** It is in production. */
const line = { orderNo: 'DD2027030122', itemId: 1, phoneNo: '13800000001' };

/**
 * The keys are button labels and also what the state stores, so renaming one needs no other
 * change. The two examples with the stored door differ only in setDefaultByEditData.
 */
const examples: Record<string, Shown> = {
  'M7 防盗门': { doorType: 'M7' },
  'M9 装甲门': { doorType: 'M9' },
  'M4 木门': { doorType: 'M4' },
  'M7 分步': { doorType: 'M7', isStep: 1 },
  'M7 购物车修改': { doorType: 'M7', defaultData: stored, setDefaultByEditData: true },
  'M7 订单修改': { doorType: 'M7', defaultData: stored },
  'M9 特殊订单': { doorType: 'M9', special: true },
};

/** What no other screen opens yet. */
const screens: Record<string, (urls: OrderRouteTable) => void> = {
  // The route table is an argument because these entries are made when the module loads, before
  // any login. Both price screens get the same order line spread beside it.
  推荐下单: (urls) => nav.push('shopCart', { urls, code: 'tuijian' }),
  参考调拨价: (urls) => nav.push('ReferenceTransferPriceView', { urls, ...line }),
  确定调拨价: (urls) => nav.push('ConfirmedTransferPriceView', { urls, ...line }),
  选择花色: (urls) =>
    nav.push('AttributePickList', {
      urls,
      title: '花色',
      isPicture: true,
      callback: ({ attri_name }) => Toast.show(attri_name),
    }),
};

/** Doors being configured, in the two-pane view. Needs a login. */
export default class OrderConfigSection extends Component<{}, { urls?: OrderRouteTable; example?: string }> {
  override state: { urls?: OrderRouteTable; example?: string } = {};
  private readonly view = createRef<OrderConfigView>();
  private readonly checkList = createRef<CheckListModal<string>>();

  /**
   * A failed login shows its text and leaves urls unset, so the door buttons stay but the buttons
   * for the other screens do not appear.
   */
  override async componentDidMount() {
    const entry = await enterBackend<JwtTokenRecord, OrderRouteTable>(
      'order',
      orderEntry(`${settings.orderGateway}/token`),
    );
    if (entry.ok) this.setState({ urls: entry.data.urls });
    else Toast.show(entry.text);
  }

  /**
   * The price is awaited first, and checkConfirm runs only if there is one. The toast needs both.
   * The ref is filled at the time of the press, because the button is drawn only together with the
   * view.
   */
  private showProduct = async () => {
    const price = await this.view.current!.getSettledPrice();
    if (price.ok && this.view.current!.checkConfirm())
      Toast.showLong(`¥${price.data} ${JSON.stringify(this.view.current!.getSelData())}`);
  };

  private renderView(urls: OrderRouteTable, example: string) {
    // Taking out doorType and special leaves just the params. They are spread after urls, so an
    // example with urls of its own would override the table from the login.
    const { doorType, special, ...params } = examples[example]!;
    // This constant hides the View of react-native inside the method, so a plain container cannot
    // be written here. The example as key makes React mount a fresh view for another example
    // instead of carrying over the choices.
    const View = special ? SpecialOrderConfigView : OrderConfigView;
    return (
      <View
        key={example}
        ref={this.view as never}
        configMode={1}
        baseText="永康基地"
        doorType={doorType}
        params={{ urls, ...params }}
        getPrcie={(product) =>
          new Api('order', () => urls).post('product_getPrice', { data: { ...product, door_type: doorType } })
        }
      />
    );
  }

  override render() {
    const { urls, example } = this.state;
    // An example chosen before the login has finished is remembered, and its view appears as soon
    // as the route table arrives.
    if (urls && example) {
      return (
        <View style={styles.page}>
          {this.renderView(urls, example)}
          <Press text="确认" onPress={this.showProduct} />
        </View>
      );
    }
    return (
      <>
        {Object.keys(examples).map((name) => (
          <Press key={name} text={name} onPress={() => this.setState({ example: name })} />
        ))}
        {urls &&
          Object.entries(screens).map(([name, open]) => (
            <Press key={name} text={name} onPress={() => open(urls)} />
          ))}
        <Press
          text="CheckListModal"
          onPress={() =>
            this.checkList.current?.show(
              Array.from({ length: 100 }, (_, index) => `第${index + 1}项`),
              '第31项',
              Toast.show,
            )
          }
        />
        <CheckListModal ref={this.checkList} />
      </>
    );
  }
}

const styles = StyleSheet.create({ page: { height: screenHeight - navheight } });
