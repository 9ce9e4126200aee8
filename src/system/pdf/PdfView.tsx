import { CusBottomButton } from '@/ui/CusBottomButton';
import { Screen } from '@/ui/screen/Screen';
import { downloadAndOpen } from './downloadAndOpen';
import { FileBody } from './FileBody';

export interface PdfParams {
  /** The address of the file. */
  filePath?: string;
  /** The title, and the name of a download. */
  fileName?: string;
  /** A download is only told, not opened. */
  downFinishNotOpen?: boolean;
}

/** Shows a file of a server and downloads it. */
export class PdfView extends Screen<PdfParams> {
  override title = this.params.fileName ?? '';

  private download = () => {
    const { filePath: address, fileName: name, downFinishNotOpen: staysClosed } = this.params;
    return downloadAndOpen(this, { address, name, staysClosed });
  };

  protected override renderContent() {
    return (
      <>
        <FileBody address={this.params.filePath ?? ''} />
        <CusBottomButton text="下载PDF" onPress={this.download} />
      </>
    );
  }
}
