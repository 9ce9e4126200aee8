import { PrefixScanPage, type MatchedProduct } from '@/scan';
import type { JiyaFeeProduct } from './fees';
import { feeScans } from './feeScans';
import { withCodes } from './products';

interface FeeScanParams {
  finish(scanned: JiyaFeeProduct[]): void;
}

export class FeeScanPage extends PrefixScanPage<JiyaFeeProduct, FeeScanParams> {
  protected override products = feeScans;
  protected override openRecords = () => this.push('JiyaScanRecord', {});

  protected override finish(products: MatchedProduct<JiyaFeeProduct>[]) {
    this.params.finish(
      products.map(({ product, codes, extra }) => ({
        ...withCodes(
          product,
          codes.map((code) => ({ code })),
        ),
        qc_price: extra,
      })),
    );
  }
}
