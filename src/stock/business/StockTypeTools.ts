import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { getOwn, ownKey, removeStorage, setOwn, setRecord } from '@/base/storage/store';
import { Api, tokenInQuery } from '@/kit/Api';
import { keptReply } from '@/kit/keptReply';
import { listOf } from '@/kit/listOf';
import { Toast } from '@/ui/Toast';
import type { ChosenRows, StockMainData, StockTypeData, StockTypeSelection } from '../types';
import { enteredStore, enterStore, type Store } from '../store';
import { formatInitData, formatMainData, type ClassTypeInfo, type TypeParams } from './typeData';

interface StoredSelection extends StockTypeSelection {
  tempObjData?: ChosenRows;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** All of these are by user. */
    jxc_typeSelected: StoredSelection;
    basestore_jxc_typeSelected: StoredSelection;
    BaseStore_mainClassTypeInfo: StockMainData;
    BaseStoreMenuData: ClassTypeInfo;
    StockTypeData: ClassTypeInfo;
  }
}

interface LoadOptions {
  /** Fetches anew, whatever is stored. */
  isMainInit?: boolean;
  /** An endpoint table to lay under that of the reply. */
  parentUrls?: Urls;
}

const noTypes = '未获取到收支类型数据';
const deliveryFields = ['delivery_mode', 'delivery_type', 'delivery_detail', 'route_plan'] as const;
const vehicleFields = ['car_number_add', 'vehicle', 'car_number', 'driver'] as const;

const pick = <T extends object>(record: T | undefined, fields: readonly (keyof T)[]) =>
  Object.fromEntries(
    fields.flatMap((field) => (isDataValid(record?.[field]) ? [[field, record[field]]] : [])),
  ) as Partial<T>;

/** The kinds of business of a store, and which of them the user chose last. */
export class StockTypeTools {
  /** Enters a store, as the menus do. */
  static init = enterStore;

  private readonly api = new Api();

  constructor(readonly store: Store = enteredStore()) {}

  get isBaseStore() {
    return this.store === 'basestore';
  }

  /** The kinds of business for a screen that was opened with these parameters. A failure is told, and is its `msg`. */
  async getTypeData(
    url: string,
    params: TypeParams | null,
    withOneKeyTypes: boolean,
    options: LoadOptions = {},
  ): Promise<StockTypeData> {
    const { mainData } = params ?? {};
    const known = this.isBaseStore ? await this.storedTypes(options) : mainData;
    const types = known?.subitem ? known : await this.fetchTypes(url, options);
    if (typeof types !== 'string') return formatMainData(withOneKeyTypes, types, params ?? {});
    Toast.show(types);
    return { code: -1, msg: types };
  }

  clearClassTypeInfo = async () => removeStorage(await ownKey('BaseStore_mainClassTypeInfo'));

  /** Keeps the user's choice for the next time. */
  async storeSelection(selection: StockTypeSelection, tempObjData: ChosenRows) {
    await setOwn(this.selectionKey, { ...selection, tempObjData });
  }

  /** The kind of business that was chosen last, as the scan entry is opened with it. */
  async lastType(): Promise<Required<Pick<TypeParams, 'classId' | 'typename' | 'typeId'>>> {
    const { classId, typeName, oper_type } = (await getOwn(this.selectionKey)) ?? {};
    return { classId: classId || '', typename: typeName ?? '', typeId: oper_type ?? '' };
  }

  /**
   * How the user's goods were delivered last, and with which vehicle: not what they were, nor for whom. With a delivery
   * mode only if it was that one.
   */
  async getHistorySelectType(deliveryMode?: string | null) {
    const stored = await getOwn(this.selectionKey);
    if (!stored || (isDataValid(deliveryMode) && stored.delivery_mode !== deliveryMode)) {
      return { historyType: {}, historyTempObj: {} };
    }
    // A vehicle that was entered for its trip is done with it.
    const isNewTrip = stored.car_number_add === '是';
    return {
      historyType: pick<StockTypeSelection>(
        stored,
        isNewTrip ? deliveryFields : [...deliveryFields, ...vehicleFields],
      ),
      historyTempObj: pick<ChosenRows>(
        stored.tempObjData,
        isNewTrip ? ['route_plan'] : ['route_plan', 'vehicle'],
      ),
    };
  }

  private get selectionKey() {
    return this.isBaseStore ? 'basestore_jxc_typeSelected' : 'jxc_typeSelected';
  }

  private async storedTypes({ isMainInit }: LoadOptions) {
    if (isMainInit) await this.clearClassTypeInfo();
    return getOwn('BaseStore_mainClassTypeInfo');
  }

  /** The types, or why there are none. */
  private async fetchTypes(url: string, { parentUrls }: LoadOptions): Promise<StockMainData | string> {
    const place = ownKey('BaseStore_mainClassTypeInfo');
    const call = this.api.get<ClassTypeInfo | null>(url, {}, tokenInQuery);
    const reply = await keptReply(this.isBaseStore ? 'BaseStoreMenuData' : 'StockTypeData', call);
    if (!reply.ok) return reply.text;
    if (!reply.data) return noTypes;
    const types = formatInitData({
      ...reply.data,
      // What comes from here has income and expense alone.
      subItem: listOf(reply.data.subItem).filter((type) => 'classType' in type && type.classType === '收支'),
      subUrl: { ...parentUrls, ...reply.data.subUrl },
    });
    if (this.isBaseStore) await setRecord(await place, types);
    return types;
  }
}
