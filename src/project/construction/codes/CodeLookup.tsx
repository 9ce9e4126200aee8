import { createRef, type ReactNode } from 'react';
import { Keyboard, ScrollView } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Pending } from '@/base/outcome';
import { Content } from '@/kit/Content';
import { codesIn, ScanBar, type ScanInput } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';

/** A page that looks up one barcode after the other. A new one takes the place of what is shown. */
export abstract class CodeLookup<Found extends object, Params extends object = {}, State = {}> extends Screen<
  Params,
  State
> {
  protected abstract readonly words: { placeholder: string; nothing: string; wait: string };
  private readonly line = createRef<ScanInput>();
  private code = '';
  protected readonly reply = this.uses(
    new Content<Found | null>(
      () => this.lookUp(this.code),
      (found) => !Object.keys(found ?? {}).length,
    ),
  );

  protected abstract lookUp(code: string): Pending<Found | null>;
  protected abstract renderFound(found: Found): ReactNode;

  /** Stands still below what was found. */
  protected renderFooter(): ReactNode {
    return null;
  }

  /** Nothing while the last code could not be looked up. */
  protected get found() {
    const { phase, errorText, data } = this.reply;
    return phase === 'ready' && !errorText ? data : undefined;
  }

  /** The same code again. */
  protected reload = async () => {
    await this.busy.during(this.reply.reload(), this.words.wait);
    await this.isAdmitted(this.reload);
  };

  private enter = (typed: string) => {
    const code = codesIn(typed).at(-1);
    if (!isDataValid(code)) return this.tell(this.words.nothing);
    Keyboard.dismiss();
    this.code = code;
    // It can be corrected there; the next code that is scanned takes its place.
    this.line.current?.setText(code);
    // What is being sent may be refused: until then the next one waits in the line.
    if (!this.isSending) void this.reload();
  };

  protected override renderContent() {
    const { found } = this;
    const { errorText } = this.reply;
    return (
      <>
        <ScanBar
          ref={this.line}
          placeholder={this.words.placeholder}
          onEnterPress={this.enter}
          onEmptySearch={() => this.enter('')}
        />
        {errorText ? (
          <RetryView text={errorText} onRetry={this.reload} stays />
        ) : (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={basestyle.underFloating}>
            {found && this.renderFound(found)}
          </ScrollView>
        )}
        {found && this.renderFooter()}
      </>
    );
  }
}
