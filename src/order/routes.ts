import type { ParamsOf } from '@/base/nav/routes';
import type { AddressChange } from './confirm/receiptAddresses';
import type * as screens from './screens';

/** The screens of the module by route name. */
export const routes = {
  orderList: 'OrderHome',
  selfHelpOrder: 'SelfHelpOrderScreen',
  shopCart: 'ShopCartScreen',
  favoriteList: 'FavoriteListScreen',
  favoriteDetail: 'FavoriteDetail',
  huaseDetail: 'PatternList',
  moreProperty: 'MoreProperty',
  selfHelpFirmOrder: 'SelfHelpFirmOrder',
  SettlementPrice: 'SettlementPricePage',
  receiptAddrEdit: 'ReceiptAddrEditPage',
  receiptAddr: 'ReceiptAddressList',
  orderState: 'OrderState',
  orderStateDetail: 'OrderStateDetail',
  toConfirmOrder: 'ToConfirmOrder',
  NoStartMaterial: 'MaterialSupplyStatus',
  ConfirmedTransferPriceView: 'ConfirmedTransferPriceView',
  ReferenceTransferPriceView: 'ReferenceTransferPriceView',
  AttributePickList: 'AttributePickList',
  orderNumTotalList: 'OrderTablePage',
  OrderSumReport: 'OrderTablePage',
  specialApply: 'SpecialApply',
  specialApplyDetail: 'SpecialApplyDetail',
  specialApplyAdd: 'SpecialApplyAdd',
  specialApplyApproval: 'SpecialApplyApproval',
  specialApplySelectOrder: 'SpecialApplySelectOrder',
} as const;

declare module '@/base/nav/routes' {
  interface Routes extends ParamsOf<typeof screens, typeof routes> {}
}

declare module '@/base/events' {
  interface AppEvents {
    /** An order was created, confirmed, edited or audited. */
    orderChanged: void;
    /** An order was edited or audited. */
    orderDetailChanged: void;
    /** A door of the cart has become a favourite. */
    favouriteAdded: void;
    /** The user has changed or deleted an address of his address book. */
    receiptAddressChanged: AddressChange;
    /** An application for an early start was audited, or is no longer what the lists show. */
    refreshSpecialListData: void;
  }
}
