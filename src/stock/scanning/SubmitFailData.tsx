import type { Urls } from '@/base/records';
import { Screen } from '@/ui/screen/Screen';
import type { SubmissionReply } from '../contract';

export interface SubmitFailDataParams {
  failData: SubmissionReply;
  /** The address of the barcode lookup. */
  searchrl?: string;
  urls?: Urls;
  /** 1 enters `errtype1` again, 2 `errtype0`, anything else both. */
  callback(choice: number): void;
}

export class SubmitFailData extends Screen<SubmitFailDataParams> {
  protected override renderContent() {
    return null;
  }
}
