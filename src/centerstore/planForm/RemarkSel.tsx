import { StoredList } from '@/kit/StoredList';
import { Holder } from '@/ui/Holder';
import { HistoryInput } from './HistoryInput';

interface RemarkHistoryEntry {
  remark: string;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    remarkinfo: RemarkHistoryEntry[];
  }
}

interface RemarkSelProps {
  value: string;
  onChange(remark: string): void;
}

/** The remark of a plan. Those of earlier plans are offered again. */
export class RemarkSel extends Holder<RemarkSelProps> {
  private readonly history = this.uses(
    new StoredList<RemarkHistoryEntry>('remarkinfo', { idOf: ({ remark }) => remark, newestFirst: true }),
  );

  /** Offers a remark from now on. */
  storageRemarkInfo = async (remark: string) => {
    if (remark) await this.history.remember({ remark });
  };

  override render() {
    const { value, onChange } = this.props;
    return (
      <HistoryInput
        multiline
        title="备注"
        hint="输入备注信息"
        value={value}
        onChangeText={onChange}
        history={this.history}
        label="remark"
        onSelect={({ remark }) => onChange(remark)}
        placeholderSearch="输入关键字筛选"
      />
    );
  }
}
