import type { RouteTable } from '@/app/nav/routes';
import { screensOf } from '@/app/nav/screensOf';
import type { Urls } from '@/app/records';
import type { FavoriteDetailParams } from './buy/favourites/FavoriteDetail';
import type { MorePropertyParams } from './buy/values/MoreProperty';
import type { PatternListParams } from './buy/values/PatternList';
import type { ReceiptAddrEditParams } from './confirm/ReceiptAddrEditPage';
import type { FirmOrderParams } from './confirm/SelfHelpFirmOrder';
import type { SettlementPriceParams } from './confirm/SettlementPricePage';
import type {
  AttributeColumn,
  ConfiguredProduct,
  OrderH5Menu,
  OrderHeader,
  OrderKey,
  OrderLine,
  OrderParams,
  OrderRouteTable,
  ReceiptAddress,
} from './records';
import type { AttributePickListParams } from './track/AttributePickList';
import type { TransferPriceParams } from './track/TransferPriceView';
import type { ApplicationParams } from './special/records';
import type { SpecialApplyAddParams } from './special/SpecialApplyAdd';
import type { SelectOrderParams } from './special/SpecialApplySelectOrder';

/** Called by a screen with 1 after it changed orders. */
type ReBack = (result?: number) => void;

declare module '@/app/nav/routes' {
  interface Routes {
    /** `url`: the order system's token address. */
    orderList: { url?: string };

    selfHelpOrder: {
      urls: OrderRouteTable;
      /** 1 = step by step. */
      isStep?: number;
      fromPage?: string;
      reBack?: ReBack;
      editParam?: boolean;
      /** "editShopcar" changes a cart row, "edit" a line of an order. */
      code?: string;
      defaultData?: ConfiguredProduct;
      setDefaultByEditData?: boolean;
      base?: string;
      door_type?: string;
      door_type_name?: string;
      hasOeb03?: boolean;
      oeaInfo?: OrderKey;
      refreshCallback?(reason?: string): void;
    };
    shopCart: OrderParams & {
      /** "tuijian" = the recommended products. */
      code?: string;
      door_type?: string;
      base?: string;
      reBack?: ReBack;
      delectCallback?(): void;
    };
    favoriteList: OrderParams & {
      /** "favorite"; anything else shows the recycle bin. */
      code?: string;
      door_type?: string;
      base?: string;
      reBack?: ReBack;
      callback?(): void;
    };
    favoriteDetail: FavoriteDetailParams;
    /** All values of an attribute, as pictures and as texts. */
    huaseDetail: PatternListParams;
    moreProperty: MorePropertyParams;
    selfHelpFirmOrder: FirmOrderParams;
    SettlementPrice: SettlementPriceParams;
    receiptAddrEdit: ReceiptAddrEditParams;
    /** The receipt addresses. "firmOrder" picks one for an order. */
    receiptAddr: {
      url?: string;
      urls?: Urls;
      coFrom?: 'firmOrder';
      reBack?(address: ReceiptAddress): void;
    };

    orderState: {
      urls?: OrderRouteTable;
      roleType?: OrderParams['roleType'];
      code: OrderKey;
      bottomMenus?: OrderH5Menu[];
      fromOther?: boolean;
      tokenurl?: string;
      fromPage?: string;
      isDoReback?: boolean;
      reBack?: ReBack;
    };
    orderStateDetail: OrderParams & {
      data: OrderLine;
      oeaInfo: OrderHeader;
      /** How many lines the order has. */
      listDataLength: number;
      detailMenu?: AttributeColumn[];
      /** Called after the line was deleted. */
      refreshcallback?(): void;
    };
    toConfirmOrder: OrderParams & {
      code: { isMe?: number | string; isAudit: boolean };
      reBack?: ReBack;
    };
    /** The materials of an order line. */
    NoStartMaterial: { urls: OrderRouteTable; orderNo: string; xiangci: number | string };
    ConfirmedTransferPriceView: TransferPriceParams;
    ReferenceTransferPriceView: TransferPriceParams;
    AttributePickList: AttributePickListParams;
    /** The addresses of the table and of its departments, if not those of the endpoint table. */
    orderNumTotalList: { url?: string; deptUrl?: string; urls?: OrderRouteTable };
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

declare module '@/app/events' {
  interface AppEvents {
    /** An order was created, confirmed, edited or audited. */
    orderChanged: void;
    /** An order was edited or audited. */
    orderDetailChanged: void;
    /** An application for an early start was audited. */
    refreshSpecialListData: void;
  }
}

export const screen = screensOf(() => import('./screens'));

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
