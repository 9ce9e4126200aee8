import type { ReactNode } from 'react';
import { failure, success } from '@/base/outcome';
import type { ScanQueue } from '@/scan';
import { Holder } from '@/ui/Holder';
import { RowList } from '@/ui/list/RowList';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import type { ScannedBarcode } from './ArrivalBarcodeCache';
import { ArrivalCodeRow } from './ArrivalCodeRow';
import type { NoteCodes } from './NoteCodes';

interface CodeListProps {
  codes: NoteCodes;
  scans: ScanQueue;
  /** The note itself, above its codes. */
  header: ReactNode;
  showsCodes: boolean;
}

/** The doors that were scanned. Whoever owns the codes redraws this with them. */
export class CodeList extends Holder<CodeListProps, { edited?: { code: string; typed: string } }> {
  override state: { edited?: { code: string; typed: string } } = {};

  get isEditing() {
    return Boolean(this.state.edited);
  }

  private resetCode = () => this.setState({ edited: undefined });

  private editCode(code: string, typed: string) {
    const { edited } = this.state;
    // What was typed of one is not dropped for the next.
    const isOpen = edited && edited.code !== code && edited.typed !== edited.code;
    if (isOpen) this.tell('请确认修改条码');
    else this.setState({ edited: { code, typed } });
  }

  private checkCode = () => {
    const { codes } = this.props;
    const { code, typed } = this.state.edited!;
    return this.run({
      check: () =>
        (!typed && '不可为空') ||
        (typed.length !== 18 && '长度不符合规范') ||
        (typed !== code && codes.isHasRepeat(typed) && '与已有条码重复！'),
      wait: '正在修改…',
      reads: true,
      send: async () => {
        const { fate, msg = '' } = await codes.correct(code, typed);
        // Without an answer nothing has changed yet.
        return fate === 'stored' || fate === 'noProduct' ? success(msg) : failure(msg);
      },
      done: (refusal) => refusal,
      then: this.resetCode,
    });
  };

  private deleteCode = (code: string) =>
    this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      reads: true,
      send: () => this.props.codes.remove(code),
    });

  private renderCode = (row: ScannedBarcode) => {
    const { edited } = this.state;
    const { scans } = this.props;
    const { code } = row;
    const retry = () => {
      scans.take(code);
      void this.isAdmitted();
    };
    return (
      <ArrivalCodeRow
        code={row}
        isWaiting={scans.scans.some((scan) => scan.code === code && !scan.outcome)}
        typed={edited?.code === code ? edited.typed : undefined}
        onType={(typed) => this.editCode(code, typed)}
        onConfirm={this.checkCode}
        onCancel={this.resetCode}
        onRetry={retry}
        onDelete={() => this.deleteCode(code)}
      />
    );
  };

  override render() {
    const { codes, header, showsCodes } = this.props;
    return (
      <>
        <RowList
          rows={showsCodes ? codes.list : []}
          keyExtractor={({ code }) => code}
          drawRow={this.renderCode}
          header={header}
        />
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </>
    );
  }
}
