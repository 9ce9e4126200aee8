import { isDataValid } from '@/base/isDataValid';
import { looksSame } from '@/ui/looksSame';
import { isDoor } from '../products/ProductSelection';
import type { AccessoryChangeEntry, CenterStorageProductRow } from '../records';

/** 0: the fittings stay as they are; 1: they change door by door; 2: in the same way on all doors. */
export type ChangeMode = 0 | 1 | 2;

const standard = '标配';
const replaced = '改配';

/** The fittings that can be changed, and where a product holds its present one. */
export const fittingFields: Record<string, string> = { 锁把: 'suoba' };

const untouched = (): AccessoryChangeEntry[] =>
  Object.keys(fittingFields).map((type) => ({ type, name: '', changeType: standard }));

/** How a fitting can be changed; 2 is for all doors, which need no plan for none of them. */
export const offeredChanges = (mode: ChangeMode) =>
  mode === 2 ? ['无配', replaced] : [standard, '无配', replaced];

const isChange = ({ changeType }: AccessoryChangeEntry) => isDataValid(changeType) && changeType !== standard;

export const isReplaced = ({ changeType }: AccessoryChangeEntry) => changeType === replaced;

/** Servers send an empty text for a list that they leave out. */
const listedIn = ({ changeData }: CenterStorageProductRow) => (Array.isArray(changeData) ? changeData : []);

/** The changes that all doors have in common. */
function commonChanges(products: CenterStorageProductRow[]) {
  const [first, ...others] = products.filter(isDoor).map(listedIn);
  return first?.some(isChange) && others.every((other) => looksSame(other, first)) ? first : undefined;
}

export function changeModeOf(products: CenterStorageProductRow[]): ChangeMode {
  if (!products.flatMap(listedIn).some(isChange)) return 0;
  return commonChanges(products) ? 2 : 1;
}

/** The changes of one product, with an entry for every fitting. */
export function changesOf(product: CenterStorageProductRow) {
  const own = listedIn(product);
  return [...own, ...untouched().filter(({ type }) => !own.some((entry) => entry.type === type))];
}

/** What the user begins with where all doors change in the same way. */
export const sharedChanges = (products: CenterStorageProductRow[]) => commonChanges(products) ?? untouched();

/** Another way to change a fitting forgets the new one that was chosen. */
export const withChangeType = (entry: AccessoryChangeEntry, changeType: string): AccessoryChangeEntry =>
  entry.changeType === changeType ? entry : { type: entry.type, changeType };

export const withFitting = (entry: AccessoryChangeEntry, fitting: object): AccessoryChangeEntry => ({
  ...fitting,
  type: entry.type,
  changeType: entry.changeType,
});

const lacksFitting = (entry: AccessoryChangeEntry) => isReplaced(entry) && !isDataValid(entry.name);

/** The first fitting that is to be replaced by nothing, among all products of a plan. */
export function problemOfEach(products: CenterStorageProductRow[]) {
  for (const [index, product] of products.entries()) {
    const entry = isDoor(product) && changesOf(product).find(lacksFitting);
    if (entry) return `第${index + 1}项产品的${entry.type}新配件不能为空`;
  }
  return '';
}

export function problemOfAll(changes: AccessoryChangeEntry[]) {
  const entry = changes.find((one) => !offeredChanges(2).includes(one.changeType ?? '') || lacksFitting(one));
  if (!entry) return '';
  return lacksFitting(entry) ? `${entry.type}新配件不能为空` : '请选择改配类型';
}

/** The products as the plan takes them: without what stays standard. */
export const onlyChanges = (products: CenterStorageProductRow[]) =>
  products.map((product) => {
    if (!isDoor(product)) return product;
    const changeData = changesOf(product).filter(isChange);
    return { ...product, changeData: changeData.length ? changeData : null };
  });

export const withSharedChanges = (products: CenterStorageProductRow[], changeData: AccessoryChangeEntry[]) =>
  products.map((product) => (isDoor(product) ? { ...product, changeData } : product));
