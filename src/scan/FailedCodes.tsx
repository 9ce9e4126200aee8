/*
 * Lists codes that a subclass supplies through `read`, and lets the user tick some and send them
 * through `enter` again. `issuccess` decides the whole page: with 0 the rows are plain text and
 * there is no footer, with -1 they are checkboxes above a bar with the button. After an entry the
 * list is loaded anew, which also empties the choice.
 */
import { StyleSheet, Text } from 'react-native';
import { pending, success, type Outcome } from '@/base/outcome';
import { Choice } from '@/kit/Choice';
import { basestyle } from '@/ui/basestyle';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ScanOutcome } from './outcome';

export interface FailedCodesParams {
  /** 0: there is no product; -1: the lookup failed, and can be tried again. */
  issuccess: 0 | -1;
}

/** What the user reads of a code that was entered again; nothing where it found its product. */
const problemOf = ({ fate, msg = '' }: ScanOutcome) =>
  ({
    failed: `查询失败${msg}`,
    noProduct: '匹配失败',
    notLoggedIn: '需要登录',
    notStored: `类别更新失败${msg}`,
  })[fate as string];

/** Scanned codes without a product, as a page under a tab. It reads them anew whenever its tab is chosen. */
export abstract class FailedCodes<Params extends object = {}> extends ListScreen<
  string,
  Params & FailedCodesParams
> {
  private readonly choice = this.uses(new Choice<string>((code) => code));

  list = this.paged({
    load: () =>
      pending(async () => {
        const codes = await this.read();
        // Cleared only once the new codes are there: if `read` throws, the ticks stay as they
        // were.
        this.choice.clear();
        return codes;
      }),
  });

  protected abstract read(): Promise<Outcome<string[]>>;
  protected abstract enter(code: string): Promise<ScanOutcome>;
  /** Codes were entered again. */
  protected entered(): void {}

  protected override shown(byTab: boolean) {
    if (byTab) void this.list.reload();
  }

  private enterAgain = (chosen: string[]) =>
    this.run(
      {
        // Gives `false` when something is chosen, and the message when the choice is empty.
        check: (codes) => !codes.length && '请选择要录入的条码！',
        wait: '查询中',
        // Whoever leaves meanwhile finds them entered.
        reads: true,
        // All codes are entered side by side. A single rejected `enter` rejects the whole batch,
        // so a subclass should return a failure as an outcome.
        send: async (codes) => success(await Promise.all(codes.map((code) => this.enter(code)))),
        // Equal messages are shown once, and fates without a message drop out: two `noProduct` and
        // one fate not listed in `problemOf` give the single line "匹配失败".
        done: (outcomes) => [...new Set(outcomes.map(problemOf))].filter(Boolean).join('\n'),
        then: async () => {
          this.entered();
          await this.list.reload();
          // The callback repeats the entry with the same `chosen` codes, because the reload before
          // it has cleared the ticks.
          await this.isAdmitted(() => void this.enterAgain(chosen));
        },
      },
      chosen,
    );

  override renderRow = (code: string) =>
    this.params.issuccess === 0 ? (
      <Text selectable style={styles.row}>
        {code} <Text style={{ color: colours.warning }}>匹配失败</Text>
      </Text>
    ) : (
      <Touch
        role="checkbox"
        aria-checked={this.choice.has(code)}
        onPress={() => this.choice.toggle(code)}
        style={[basestyle.horizontal, styles.row]}
      >
        <Tick isOn={this.choice.has(code)} />
        <Text style={text.body}>{code}</Text>
      </Touch>
    );

  protected override renderFooter() {
    if (this.params.issuccess === 0) return null;
    return (
      <ChoiceBar choice={this.choice} rows={this.list.rows} note={`已选:${this.choice.count}/条`}>
        <FootButton
          text="录入"
          filled
          color={colours.orange}
          onPress={() => this.enterAgain(this.choice.rows)}
        />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  row: { ...text.body, gap: 10, minHeight: 48, marginBottom: 1, padding: 12, backgroundColor: colours.white },
});
