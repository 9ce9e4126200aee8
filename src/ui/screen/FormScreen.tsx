import { createRef, type ReactNode } from 'react';
import { Keyboard, type View } from 'react-native';
import type { ActionSteps } from '@/kit/Actions';
import { Form } from '@/kit/Form';
import { basestyle } from '../basestyle';
import { FieldsPage } from '../FieldsPage';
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
  private readonly page = createRef<FieldsPage>();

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

  /**
   * What a button of the form does. Whatever comes of it, the form keeps what was filled in and uploaded; who goes back
   * without having sent it is asked, unless the form only `reads`.
   */
  protected sends<Values extends object, Result>(form: Form<Values>, steps: ActionSteps<Values, Result>) {
    const tracked = form.tracks(steps);
    const upload = async (values: Values) => {
      const uploaded = await steps.upload!(values);
      if (uploaded.ok) form.set(uploaded.data);
      return uploaded;
    };
    return () => {
      Keyboard.dismiss();
      return this.run({ ...tracked, upload: steps.upload && upload }, form.values);
    };
  }

  protected async reveal(field: View) {
    await this.page.current?.reveal(field);
  }

  /** Where the next entry begins. */
  protected scrollToTop = () => this.page.current?.scrollToTop();

  /** For what is dragged on the page, such as pictures that the user sorts. */
  protected letScroll = (scrolls: boolean) => this.page.current?.letScroll(scrolls);

  protected override renderContent(): ReactNode {
    const footer = this.renderFooter();
    return (
      <>
        <FieldsPage
          ref={this.page}
          stickyHeaderIndices={this.stickyFields}
          contentContainerStyle={!footer && basestyle.bottomPadding0}
        >
          {this.renderFields()}
        </FieldsPage>
        {footer}
      </>
    );
  }
}
