import { FileBody } from '@/system/parts';
import type { NavBarProps } from '@/ui/NavBar';
import { Screen } from '@/ui/screen/Screen';
import { caseAddress, downloadCase, type RiskEntry } from './risk';

interface RiskPreviewParams {
  data?: RiskEntry;
  /** The title, and the name of a download. */
  fileName?: string;
}

/** The file of a case. */
export class RiskPreview extends Screen<RiskPreviewParams> {
  override title = this.params.fileName || '附件';
  private readonly risk = this.params.data ?? {};

  protected override navBar(): NavBarProps {
    return {
      rightIconName: 'mobanxiazai',
      rightButtonTitle: '下载',
      onRightButtonPress: () => void downloadCase(this, this.risk, this.params.fileName),
    };
  }

  protected override renderContent() {
    return <FileBody address={caseAddress(this.risk)} />;
  }
}
