import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import type {
  OrderHeaderColumn,
  PrefabOrderRecord,
  ProjectContractLine,
  ProjectOrderHead,
  ProjectOrderLine,
} from '../records';
import { OrderInfoModal } from './OrderInfoModal';
import { ProjectConfigView } from './ProjectConfigView';

export interface PlaceOrderParams {
  urls: Urls;
  /** "edit" changes an order. */
  code?: string;
  floorName?: string;
  pjName?: string;
  /** What the door begins with, and its line of the contract. */
  defaultData: ProjectOrderLine;
  productInfo: ProjectContractLine;
  /** The attributes to show before it is ordered. */
  orderHeader?: OrderHeaderColumn[];
  /** The order that is changed. */
  oeaInfo?: ProjectOrderHead;
}

interface PrefabQuery {
  data?: {
    info?: PrefabOrderRecord | PrefabOrderRecord[] | null;
    /** By door type. */
    headerall?: Record<string, OrderHeaderColumn[]> | null;
  } | null;
}

interface Settled {
  /** What the prefab order settles. */
  prefab: PrefabOrderRecord;
  orderHeader: OrderHeaderColumn[];
}

/** Settles what the prefab order of a door has left open, for a new order or for a change. */
export class PlaceOrder extends Screen<PlaceOrderParams> {
  override title = '产品配置';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly isChange = this.params.code === 'edit';
  protected override readonly entry = this.loads<Settled>(() => this.getYZData());

  private readonly config = createRef<ProjectConfigView>();
  private readonly info = createRef<OrderInfoModal>();

  private getYZData = () =>
    pending(async () => {
      const { urls, productInfo, defaultData, orderHeader = [] } = this.params;
      const productXh = productInfo.yzordercode;
      // A new order begins with the prefab order itself. What a changed one holds may all have been chosen.
      const known: Settled = { prefab: this.isChange ? {} : defaultData, orderHeader };
      if (!isDataValid(productXh) || !isDataValid(urls.yzorderqueryurl)) return success(known);
      const reply = await this.api.get<PrefabQuery | null>('yzorderqueryurl', {
        productXh,
        checkstate: 4,
        project_id: defaultData.progect_id,
      });
      if (!reply.ok) return this.isChange ? reply : success(known);
      const { info, headerall } = reply.data?.data ?? {};
      const prefab = [info].flat()[0] ?? known.prefab;
      const doorType = prefab.door_type ?? defaultData.door_type ?? '';
      return success({ prefab, orderHeader: headerall?.[doorType] ?? orderHeader });
    });

  private confirmOrder = () => {
    const view = this.config.current;
    if (!view?.checkConfirm()) return;
    const line = { ...this.params.defaultData, ...view.getSelData() };
    const { orderHeader } = this.entry.data!;
    if (!orderHeader.length) return this.goConfirmOrder(line);
    this.info.current?.showModal(orderHeader, line, () => this.goConfirmOrder(line));
  };

  private get head(): ProjectOrderHead {
    const { defaultData, productInfo, floorName, pjName = '', oeaInfo } = this.params;
    const { door_type, base, yzordercode = '', oea01, order_catergery } = defaultData;
    return {
      ...(this.isChange && oeaInfo),
      door_type,
      base,
      floorName,
      pjName,
      yzordercode,
      oea01,
      contract_type: productInfo.contractType ?? '',
      contractid: productInfo.id ?? '',
      order_catergery: oeaInfo?.order_catergery ?? order_catergery,
    };
  }

  private goConfirmOrder = (line: ProjectOrderLine) => {
    const { code = 'qr' } = this.params;
    this.push('confirmOrder', {
      pickerKey: this.link.key,
      code,
      orderData: [line],
      oeaInfo: this.head,
    });
  };

  protected override renderContent() {
    const { urls, defaultData, productInfo } = this.params;
    return (
      <>
        <ProjectConfigView
          ref={this.config}
          configMode={2}
          doorType={defaultData.door_type ?? ''}
          baseText={defaultData.base ?? ''}
          params={{ urls, defaultData }}
          prefab={this.entry.data!.prefab}
          contract={productInfo}
        >
          <FootButton text="取消" onPress={() => this.back()} />
          <FootButton
            filled
            text="确定"
            // An input that was still typed in tells its text by then.
            onPress={() => Keyboard.dismiss()}
            delayPressOut={500}
            onPressOut={this.confirmOrder}
          />
        </ProjectConfigView>
        <OrderInfoModal ref={this.info} />
      </>
    );
  }
}
