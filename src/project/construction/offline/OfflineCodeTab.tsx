import { StyleSheet, Text } from 'react-native';
import { Choice } from '@/kit/Choice';
import { takesLost } from '@/scan';
import { FootBar } from '@/ui/FootBar';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import { CodeCollector, type PageLine } from '../codes/CodeCollector';
import { CollectedCodes } from '../codes/CollectedCodes';
import { keyOf, OfflineCodeCache, type OfflineCode, type OfflineFloor } from './OfflineCodeCache';
import { OfflineFile, SavedCode } from './OfflineFile';

export interface OfflineCodeTabParams {
  /** Missing for codes that belong to no building yet. */
  floor?: OfflineFloor;
  /** Takes what is chosen into the building. Without it nothing can be chosen. */
  onImport?(codes: OfflineCode[]): void;
}

/** What was saved together, by the time of that. */
function filesOf(codes: OfflineCode[]) {
  const files = new Map<string, OfflineCode[]>();
  for (const code of codes) files.set(code.createTime, [...(files.get(code.createTime) ?? []), code]);
  return files;
}

/** Barcodes that are kept on the phone until there is a network. */
export class OfflineCodeTab extends CodeCollector<OfflineCodeTabParams> {
  override readonly codes = this.uses(
    new CollectedCodes(`offline ${keyOf(this.params.floor)}`, takesLost(this)),
  );
  private readonly saved = this.loads(() => OfflineCodeCache.queryData(takesLost(this), this.params.floor), {
    isEmpty: () => false,
  });
  private readonly choice = this.uses(new Choice<OfflineCode>(({ ID }) => ID));
  /** The files whose codes are shown. */
  private readonly unfolded = new Set<string>();

  /** False while something scanned lies nowhere yet. */
  doSave = async () => {
    const { list } = this.codes;
    if (!list.length) return true;
    return this.run({
      check: () => this.codes.problem,
      reads: true,
      send: () => OfflineCodeCache.insertData(list, this.params.floor),
      then: () => {
        // More may have been scanned meanwhile.
        this.codes.remove(list);
        return this.saved.reload();
      },
    });
  };

  /** File by file as they were chosen, and a whole one in its own order. */
  private get chosen() {
    const files = filesOf(this.saved.data ?? []);
    return [...filesOf(this.choice.rows)].flatMap(([name, codes]) => {
      const file = files.get(name) ?? [];
      return file.length === codes.length ? file : codes;
    });
  }

  private doDeleteLocal = () =>
    this.run({
      ask: '删除后将无法恢复，是否确定删除?',
      reads: true,
      send: () => OfflineCodeCache.deleteData(this.chosen),
      then: () => {
        this.choice.clear();
        return this.saved.reload();
      },
    });

  private fold(name: string) {
    if (!this.unfolded.delete(name)) this.unfolded.add(name);
    this.redraw();
  }

  private linesOfFile([name, codes]: [string, OfflineCode[]]): PageLine[] {
    const { choice } = this;
    const mayPick = Boolean(this.params.onImport);
    const isOpen = this.unfolded.has(name);
    const file = () => (
      <OfflineFile
        {...{ name, isOpen }}
        count={codes.length}
        isPicked={choice.hasAll(codes)}
        onPick={mayPick ? () => choice.toggleAll(codes) : undefined}
        onPress={() => this.fold(name)}
      />
    );
    const saved = (code: OfflineCode): PageLine => ({
      key: `saved ${code.ID}`,
      draw: () => (
        <SavedCode
          code={code.code}
          isPicked={choice.has(code)}
          onPick={mayPick ? () => choice.toggle(code) : undefined}
        />
      ),
    });
    return [{ key: `file ${name}`, draw: file }, ...(isOpen ? codes.map(saved) : [])];
  }

  protected override lines() {
    const caption = () => <Text style={styles.caption}>已离线保存文件</Text>;
    const files = [...filesOf(this.saved.data ?? [])];
    return [{ key: 'caption', draw: caption }, ...files.flatMap((file) => this.linesOfFile(file))];
  }

  protected override renderFooter() {
    const { onImport } = this.params;
    const hasNew = this.codes.list.length > 0;
    const hasChosen = this.choice.count > 0;
    return (
      (hasNew || hasChosen) && (
        // A closed file doesn't show which of its codes are ticked.
        <FootBar above={hasChosen && <PickedNote choice={this.choice} />}>
          {hasNew && <FootButton filled={!hasChosen} text="保存" onPress={this.doSave} />}
          {hasChosen && (
            <>
              <FootButton text="删除" onPress={this.doDeleteLocal} />
              <FootButton filled text="导入" onPress={() => onImport?.(this.chosen)} />
            </>
          )}
        </FootBar>
      )
    );
  }

  protected override renderContent() {
    return this.renderLoadable(this.saved, () => super.renderContent());
  }
}

const styles = StyleSheet.create({ caption: { ...text.heading, padding: 10 } });
