import { createRef, type ReactNode } from 'react';
import { Keyboard, ScrollView, type View } from 'react-native';
import type { ActionSteps } from '@/kit/Actions';
import { Form } from '@/kit/Form';
import { basestyle } from '../basestyle';
import { measure } from '../overlay/measure';
import { Screen } from './Screen';

/**
 * A screen that the user fills in and sends:
 *
 *     export class NewRemark extends FormScreen<{ orderId: string }> {
 *       title = '备注';
 *       form = this.fields({ text: '' });
 *       submit = this.sends(this.form, {
 *         check: ({ text }) => !text && '请输入备注',
 *         send: ({ text }) => this.api.post('addRemark', { id: this.params.orderId, text }),
 *         done: '提交成功',
 *         then: () => this.back(),
 *       });
 *       renderFields() {
 *         return <TextInput {...this.form.text('text')} />;
 *       }
 *       renderFooter() {
 *         return <CusBottomButton text="提交" onClick={this.submit} />;
 *       }
 *     }
 */
export abstract class FormScreen<Params extends object = {}, State = {}> extends Screen<Params, State> {
  private readonly page = createRef<ScrollView>();
  /** How far the fields are scrolled. */
  private offset = 0;

  protected abstract renderFields(): ReactNode;

  /** Which parts of `renderFields` stay at the top of the page while what is below them scrolls. */
  protected get stickyFields(): number[] | undefined {
    return undefined;
  }

  /** Stands still below the fields, which scroll. */
  protected renderFooter(): ReactNode {
    return null;
  }

  /** What is filled in, with what each field starts with. */
  protected fields<Values extends object>(start: Values) {
    return this.uses(new Form(start));
  }

  /** What a button of the form does. Whatever comes of it, the form keeps what was filled in and uploaded. */
  protected sends<Values extends object, Result>(form: Form<Values>, steps: ActionSteps<Values, Result>) {
    const upload = async (values: Values) => {
      const uploaded = await steps.upload!(values);
      if (uploaded.ok) form.set(uploaded.data);
      return uploaded;
    };
    return () => {
      Keyboard.dismiss();
      return this.run({ ...steps, upload: steps.upload && upload }, form.values);
    };
  }

  /** Scrolls to a field that can't be seen, with room below it for the keyboard. */
  protected async reveal(field: View) {
    const page = this.page.current;
    if (!page) return;
    const { top, height } = await measure(field);
    const shown = await measure(page as unknown as View);
    if (top >= shown.top && top + height <= shown.top + shown.height) return;
    page.scrollTo({ y: this.offset + top - shown.top - 0.1 * shown.height, animated: true });
  }

  protected override renderContent() {
    const footer = this.renderFooter();
    return (
      <>
        <ScrollView
          ref={this.page}
          onScroll={({ nativeEvent }) => (this.offset = nativeEvent.contentOffset.y)}
          scrollEventThrottle={16}
          stickyHeaderIndices={this.stickyFields}
          style={basestyle.scrollview}
          contentContainerStyle={!footer && basestyle.bottomPadding0}
          keyboardShouldPersistTaps="handled"
        >
          {this.renderFields()}
        </ScrollView>
        {footer}
      </>
    );
  }
}
