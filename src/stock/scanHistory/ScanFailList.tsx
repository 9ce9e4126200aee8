import { StyleSheet, Text } from 'react-native';
import { success } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import type { ScanOutcome } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { CodeEntry } from '../cache/CodeEntry';
import type { StockTypeSelection } from '../contract';
import { CachedList } from './CachedList';

interface FailedScan {
  scan: string;
}

interface ScanFailListParams {
  /** 0: there is no product; -1: the lookup failed, and can be tried again. */
  issuccess: 0 | -1;
  queryUrl?: string;
  callback?(): void;
  typeData?: StockTypeSelection;
}

/** What the user reads of a code that was entered again; nothing where it found its product. */
const problemOf = ({ fate, msg = '' }: ScanOutcome) =>
  ({
    failed: `查询失败${msg}`,
    noProduct: '匹配失败',
    notLoggedIn: '需要登录',
    notStored: `类别更新失败${msg}`,
  })[fate as string];

/** Barcodes without a product. */
export class ScanFailList extends CachedList<FailedScan, ScanFailListParams> {
  private readonly codes = new CodeEntry(this.cache, () => this.params.queryUrl);
  private readonly choice = this.uses(new Choice<FailedScan>(({ scan }) => scan));

  protected override async read() {
    const { issuccess, effectiveType } = this.params;
    const rows = await this.cache.getHistoryLocalDataFail(issuccess, effectiveType);
    this.choice.clear();
    return rows;
  }

  private reScan = () =>
    this.run(
      {
        check: (rows) => !rows.length && '请选择要录入的条码！',
        wait: '查询中',
        // Whoever leaves meanwhile finds them entered.
        reads: true,
        send: async (rows) => {
          const { effectiveType, typeData: selection = {} } = this.params;
          return success(
            await Promise.all(rows.map(({ scan }) => this.codes.enter(scan, { effectiveType, selection }))),
          );
        },
        done: (outcomes) => [...new Set(outcomes.map(problemOf))].filter(Boolean).join('\n'),
        then: () => {
          this.params.callback?.();
          return this.list.reload();
        },
      },
      this.choice.rows,
    );

  override renderRow = (row: FailedScan) =>
    this.params.issuccess === 0 ? (
      <Text selectable style={styles.row}>
        {row.scan} <Text style={{ color: colours.orange }}>匹配失败</Text>
      </Text>
    ) : (
      <Touch
        role="checkbox"
        aria-checked={this.choice.has(row)}
        onPress={() => this.choice.toggle(row)}
        style={[basestyle.horizontal, styles.row]}
      >
        <Tick isOn={this.choice.has(row)} />
        <Text style={text.body}>{row.scan}</Text>
      </Touch>
    );

  protected override renderFooter() {
    if (this.params.issuccess === 0) return null;
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows} note={`已选:${this.choice.count}/条`}>
        <FootButton text="录入" filled color={colours.orange} onPress={this.reScan} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  row: { ...text.body, gap: 10, minHeight: 48, marginBottom: 1, padding: 12, backgroundColor: colours.white },
});
