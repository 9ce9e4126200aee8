import { BarcodeLine, BarcodeLines, MatchedCard } from '@/scan';
import { formatProInfoTitle } from '@/stock/parts';
import { RowButton } from '@/ui/press/RowButton';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { feeColumns } from '../columns';
import { AgeLine } from './AgeLine';
import type { JiyaFeeProduct } from './fees';
import { amountOf, withCodes } from './products';

interface ScannedCardProps {
  product: JiyaFeeProduct;
  /** The user took a barcode off it, or all of it: then there is none. */
  onChange(product?: JiyaFeeProduct): void;
}

/** A scanned product of a new application. */
export const ScannedCard = ({ product, onChange }: ScannedCardProps) => {
  const codes = (product.selCodes ?? []).map(({ code }) => code);
  const removeCode = (barcode: string) => {
    const left = codes.filter((code) => code !== barcode).map((code) => ({ code }));
    onChange(left.length ? withCodes(product, left) : undefined);
  };
  return (
    <MatchedCard
      title={formatProInfoTitle(product)}
      count={amountOf(product)}
      buttons={<RowButton text="删除" onPress={() => onChange()} />}
    >
      {(isOpen) =>
        isOpen ? (
          <>
            <AgeLine {...product} />
            <ProductAttr header={feeColumns.headerAll} rowData={product} />
            <BarcodeLines
              barcodes={codes}
              renderLine={(code) => (
                <BarcodeLine key={code} barcode={code}>
                  <RowButton text="删除" onPress={() => removeCode(code)} />
                </BarcodeLine>
              )}
            />
          </>
        ) : (
          <BarcodeLine barcode={codes[0] ?? ''} />
        )
      }
    </MatchedCard>
  );
};
