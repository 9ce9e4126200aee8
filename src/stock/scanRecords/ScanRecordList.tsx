import { Screen } from '@/ui/screen/Screen';

export class ScanRecordList extends Screen {
  protected override renderContent() {
    return null;
  }
}
