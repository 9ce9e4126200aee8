import type { RouteTable } from '@/base/nav/routes';
import { screensOf } from '@/base/nav/screensOf';
import type { Urls } from '@/base/records';
import type { ShopCartParams } from './buy/cart/ShopCartScreen';
import type { SelfHelpOrderParams } from './buy/configure/SelfHelpOrderPage';
import type { FavoriteDetailParams } from './buy/favourites/FavoriteDetail';
import type { FavoriteListParams } from './buy/favourites/FavoriteListScreen';
import type { MorePropertyParams } from './buy/values/MoreProperty';
import type { PatternListParams } from './buy/values/PatternList';
import type { ReceiptAddrEditParams } from './confirm/ReceiptAddrEditPage';
import type { FirmOrderParams } from './confirm/SelfHelpFirmOrder';
import type { SettlementPriceParams } from './confirm/SettlementPricePage';
import type { OrderParams, OrderRouteTable } from './records';
import type { ApplicationParams } from './special/records';
import type { SpecialApplyAddParams } from './special/SpecialApplyAdd';
import type { SelectOrderParams } from './special/SpecialApplySelectOrder';
import type { AttributePickListParams } from './track/AttributePickList';
import type { MaterialSupplyParams } from './track/MaterialSupplyStatus';
import type { OrderStateDetailParams } from './track/OrderStateDetail';
import type { OrderStateParams } from './track/OrderStatePage';
import type { OrderTableParams } from './track/OrderTablePage';
import type { AddressListParams } from './track/ReceiptAddressList';
import type { ToConfirmOrderParams } from './track/ToConfirmOrder';
import type { TransferPriceParams } from './track/TransferPriceView';

declare module '@/base/nav/routes' {
  interface Routes {
    /** `url`: the order system's token address. */
    orderList: { url?: string };

    selfHelpOrder: SelfHelpOrderParams;
    shopCart: ShopCartParams;
    favoriteList: FavoriteListParams;
    favoriteDetail: FavoriteDetailParams;
    /** All values of an attribute, as pictures and as texts. */
    huaseDetail: PatternListParams;
    moreProperty: MorePropertyParams;
    selfHelpFirmOrder: FirmOrderParams;
    SettlementPrice: SettlementPriceParams;
    receiptAddrEdit: ReceiptAddrEditParams;
    receiptAddr: AddressListParams;

    orderState: OrderStateParams;
    orderStateDetail: OrderStateDetailParams;
    toConfirmOrder: ToConfirmOrderParams;
    /** The materials of an order line. */
    NoStartMaterial: MaterialSupplyParams;
    ConfirmedTransferPriceView: TransferPriceParams;
    ReferenceTransferPriceView: TransferPriceParams;
    AttributePickList: AttributePickListParams;
    orderNumTotalList: OrderTableParams;
    OrderSumReport: { urls: OrderRouteTable };

    /** `urls`: `getJwtToken` for the order system's token, `getRoute` for its endpoint table. */
    specialApply: { url?: string; urls?: Urls; pageTitle?: string };
    specialApplyDetail: ApplicationParams;
    specialApplyApproval: ApplicationParams;
    specialApplyAdd: SpecialApplyAddParams;
    specialApplySelectOrder: SelectOrderParams;

    /** Reached from here; other modules build them. */
    StockInBanlance: { urls: OrderRouteTable };
    tableCenter: { urls: OrderRouteTable; orderNo: string; roleType?: OrderParams['roleType'] };
  }
}

declare module '@/base/events' {
  interface AppEvents {
    /** An order was created, confirmed, edited or audited. */
    orderChanged: void;
    /** An order was edited or audited. */
    orderDetailChanged: void;
    /** An application for an early start was audited. */
    refreshSpecialListData: void;
  }
}

const screen = screensOf(() => import('./screens'));

export const routes = {
  orderList: screen('OrderHome'),
  selfHelpOrder: screen('SelfHelpOrderScreen'),
  shopCart: screen('ShopCartScreen'),
  favoriteList: screen('FavoriteListScreen'),
  favoriteDetail: screen('FavoriteDetail'),
  huaseDetail: screen('PatternList'),
  moreProperty: screen('MoreProperty'),
  selfHelpFirmOrder: screen('SelfHelpFirmOrder'),
  SettlementPrice: screen('SettlementPricePage'),
  receiptAddrEdit: screen('ReceiptAddrEditPage'),
  receiptAddr: screen('ReceiptAddressList'),
  orderState: screen('OrderState'),
  orderStateDetail: screen('OrderStateDetail'),
  toConfirmOrder: screen('ToConfirmOrder'),
  NoStartMaterial: screen('MaterialSupplyStatus'),
  ConfirmedTransferPriceView: screen('ConfirmedTransferPriceView'),
  ReferenceTransferPriceView: screen('ReferenceTransferPriceView'),
  AttributePickList: screen('AttributePickList'),
  orderNumTotalList: screen('OrderTablePage'),
  OrderSumReport: screen('OrderTablePage'),
  specialApply: screen('SpecialApply'),
  specialApplyDetail: screen('SpecialApplyDetail'),
  specialApplyAdd: screen('SpecialApplyAdd'),
  specialApplyApproval: screen('SpecialApplyApproval'),
  specialApplySelectOrder: screen('SpecialApplySelectOrder'),
} satisfies Partial<RouteTable>;
