import { StyleSheet, Text, View } from 'react-native';
import { success } from '@/base/outcome';
import { Api } from '@/kit/Api';
import { lookupFailed, PlusMinus, ScanBar, ScanQueue, type ScanOutcome } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowList } from '@/ui/list/RowList';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { ScanRow, type Door } from './ScanRow';

/** Doors of one type have one code up to these last characters. */
const typeOf = (code: string) => code.slice(0, -4);

/** The model of a scanning screen: it states what becomes of a code, and draws what was scanned. */
export class DoorScan extends Screen<{}, { adds: boolean }> {
  override title = '扫码录入';
  override state = { adds: true };
  /** Stands for the scan cache of a module, in which the codes outlast the app. */
  private readonly doors = new Map<string, Door>();
  /** What was scanned is looked up to its end, also when the screen has been left. */
  private readonly service = new Api('platform', () => this.params.urls);
  private readonly scans = this.uses(
    new ScanQueue<Door, boolean>({
      about: () => this.state.adds,
      look: (code, adds) => (adds ? this.add(code) : this.takeOut(code)),
    }),
  );

  private async add(code: string): Promise<ScanOutcome<Door>> {
    if (this.doors.has(code)) return { fate: 'twice' };
    const known = [...this.doors.values()].find(({ type }) => type === typeOf(code));
    const reply = known ? success(known) : await this.service.get<Door | null>('door', { code });
    if (!reply.ok) return lookupFailed({ errcode: -1, msg: reply.text });
    if (!reply.data) return lookupFailed({ errcode: 0 });
    this.doors.set(code, reply.data);
    return { fate: known ? 'known' : 'stored', product: reply.data };
  }

  private async takeOut(code: string): Promise<ScanOutcome<Door>> {
    return { fate: this.doors.delete(code) ? 'removed' : 'notThere' };
  }

  protected override renderContent() {
    const { scans, waiting } = this.scans;
    return (
      <>
        <View style={[basestyle.horizontal, styles.top]}>
          <ScanBar onEnterPress={this.scans.take} style={styles.bar} />
          <PlusMinus adds={this.state.adds} onChange={(adds) => this.setState({ adds })} />
        </View>
        <Text style={[text.note, styles.count]}>
          已录入 {this.doors.size}　查询中 {waiting}
        </Text>
        <RowList
          rows={[...scans].reverse()}
          drawRow={(scan) => <ScanRow scan={scan} onRetry={() => this.scans.retry(scan)} />}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  top: { paddingRight: 12, backgroundColor: colours.white },
  bar: { flex: 1 },
  count: { paddingHorizontal: 12, paddingVertical: 8 },
});
