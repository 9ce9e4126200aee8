import { Text } from 'react-native';
import type { Pending } from '@/base/outcome';
import { humpToUnderline } from '@/base/tools/keyCase';
import { listOf } from '@/kit/listOf';
import type { Page } from '@/kit/PagedList';
import {
  getHeader,
  ManualInputList,
  productFields,
  type AreaPrice,
  type ManualEntryRow,
  type ManualInputListParams,
  type ManualProduct,
  type Submission,
} from '@/stock/parts';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { conditionsOf, recordBody, selectionProblem, trainBody } from './bodies';

interface OfferedProduct {
  product?: Record<string, unknown> | null;
  regionPrice?: AreaPrice[];
}

const { 花色, 开向, 规格, 其它 } = productFields;
const attributes = [花色, 开向, 规格, 其它].map(({ baseStore }) => baseStore);

/** What a train does not get of a product. */
const notLoaded = [...getHeader('proInfo').headerAll.map(({ label }) => label!), 'regionPrice'];

/** Goods of the base general store without a barcode. */
export class BaseStoreHandInput extends ManualInputList {
  protected override backend = 'stores' as const;

  protected override get family() {
    return 'baseStore' as const;
  }

  protected override get submitUrl() {
    return this.truck.operate_id ? super.submitUrl : this.endpoints?.saveInOutManualUrl;
  }

  /** A train to another region has other prices. */
  protected override pricingOf({ HQtrunkData: truck }: ManualInputListParams) {
    return (truck?.operate_id && truck.region) || '';
  }

  protected override getData({ page, pagesize, searchKey }: Page & { searchKey: string }): Pending<any> {
    const { operate_id, region } = this.truck;
    return this.api.get('getInitialBalanceUrl', {
      type: 1,
      page,
      pageSize: pagesize,
      keyWord: searchKey,
      dataType: this.isParts ? 'doorPart' : 'door',
      region: operate_id ? region : undefined,
    });
  }

  protected override rowsOf({ list }: { list?: OfferedProduct[] }) {
    return listOf(list).map(({ product, regionPrice }): ManualProduct => ({
      ...product,
      // Its own `amount` gives way to how many the user wants, and comes back when it is posted.
      totalAamountPrice: product?.amount,
      amount: 1,
      default_qc_price: product?.costPrice as string,
      zhizaobm: product?.manufacturingSector as string,
      regionPrice,
      is_door: product?.productType === 'door' ? 1 : -1,
    }));
  }

  protected override mark({ amount, quantity, ...part }: ManualEntryRow) {
    const product = { ...part, totalAamountPrice: amount };
    this.choice.set(product, true);
    this.choice.edit(product, { amount: quantity, transferPrice: part.transferPrice });
  }

  protected override postedRow({ totalAamountPrice, ...row }: ManualProduct): ManualEntryRow {
    const { typedata, truck } = this;
    const posted = {
      ...row,
      amount: totalAamountPrice as number,
      quantity: this.piecesOf(row),
      attribute: attributes.map((field) => row[field] ?? '').join(''),
      ...conditionsOf(typedata),
      positionCode: typedata.position_code || '',
    };
    if (this.isParts || !truck.operate_id) return posted;
    const loaded = Object.entries(posted).filter(([field]) => !notLoaded.includes(field));
    return {
      ...humpToUnderline<object>(Object.fromEntries(loaded)),
      delivery_mode: truck.delivery_mode,
      is_invoice: typedata.is_invoice,
      qc_price: row.price,
      amount: this.piecesOf(row),
    };
  }

  protected override submissionOf(data: ManualEntryRow[]): Submission {
    const { typedata, effectiveType, truck } = this;
    const body = truck.operate_id
      ? trainBody(typedata, effectiveType, data, truck)
      : recordBody(typedata, effectiveType, data);
    return { address: this.submitUrl, body };
  }

  protected override problem() {
    return selectionProblem(this.typedata) || super.problem();
  }

  protected override renderRowPriceTitle = ({ price }: ManualProduct) => (
    <Text style={text.label}>
      入库价格:<Text style={text.value}>￥{String(price ?? '')}</Text>
    </Text>
  );

  protected override getPriceViewArr = () => [
    { title: '库存数量', label: 'balance', color: colours.link },
    { title: '仓位', label: 'positionCode', color: colours.ink },
  ];
}
