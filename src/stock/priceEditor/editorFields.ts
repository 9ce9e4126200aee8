import type { KeyboardTypeOptions, TextInputProps } from 'react-native';
import type { Urls } from '@/base/records';
import type { MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { optionSources } from '../optionSources';
import type { KeyFamily } from '../product/productFields';
import { places, pricing, saleFields, type SaleCaption, type SaleField } from '../product/saleFields';

/** A field of the price editor. */
export interface PriceEditorField {
  title: string;
  /** The field of the goods that it fills. */
  label: string;
  /** A text, one of several options, one or the other, or something that another screen picks. */
  type: 'input' | 'select' | 'inputSelect' | 'page';
  keyboardType?: KeyboardTypeOptions;
  /** As wide as the editor; two others share a line. */
  isWide?: boolean;
  /** Where its options come from, if the opener has none. */
  source?: Partial<MenuTriggerViewProps>;
  onGoPage?(): void;
  inputProps?: TextInputProps;
  placeholder?: string;
  required?: boolean;
}

/** What each kind of page lets the user edit. */
const pages: Record<string, SaleCaption[]> = {
  scan: ['期初价格'],
  scanSale: ['仓储收入', '销售价格', '期初价格', ...pricing, ...places],
  direct: [
    ...(['销售单价', '仓储收入', '欠费额', '成本单价', '提货方式', '客户', '经手人', '销售方式'] as const),
    ...pricing,
    ...places,
    '备注',
  ],
};
const acceptance: SaleCaption[] = ['销售价', '仓储价', '期初价格', ...pricing, '仓位', ...places, '备注'];

/** What is special about a field. The others are typed. */
const special = (
  family: KeyFamily,
  urls?: Urls,
): Partial<Record<SaleCaption, Partial<PriceEditorField>>> => ({
  期初价格: { isWide: true },
  提货方式: { type: 'select' },
  客户: { type: 'page' },
  经手人: { type: 'inputSelect', isWide: true, source: optionSources.handlers(urls) },
  // Without it the goods can't be accepted; the base general store sells nothing.
  销售方式: { type: 'select', isWide: true, required: family === 'dealer' },
  计价方式: { type: 'select' },
  半品比例: { title: '半品比例 (%)' },
  仓位: { type: 'select', source: optionSources.positions(urls) },
  发货地: { isWide: true },
  到货地: { isWide: true },
  备注: { isWide: true, inputProps: { multiline: true } },
});

/** The fields for a kind of page. `openingKey` is where its goods have the opening price, if not in the usual place. */
export function editorFields(pageType: string, family: KeyFamily, openingKey?: string, urls?: Urls) {
  const differences = special(family, urls);
  return (pages[pageType] ?? acceptance).map((title): PriceEditorField => {
    const field: SaleField = saleFields[title];
    return {
      title,
      label: (title === '期初价格' && openingKey) || field[family]!,
      type: 'input',
      keyboardType: field.isAmount && 'numeric',
      ...differences[title],
    };
  });
}
