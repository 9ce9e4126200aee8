import type { ReactNode } from 'react';
import { Keyboard, ScrollView } from 'react-native';
import type { ActionSteps } from '@/kit/Actions';
import { Form } from '@/kit/Form';
import { basestyle } from '../basestyle';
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
  protected abstract renderFields(): ReactNode;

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

  protected override renderContent() {
    const footer = this.renderFooter();
    return (
      <>
        <ScrollView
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
