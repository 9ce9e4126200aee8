import { isSuchNumber } from '@/ui/form/numbers';
import type { RowForm } from '@/ui/form/RowForm';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { missing } from '../kit/missing';
import { withOptions } from '../kit/withOptions';
import type { Id } from '../records';
import type { Generation } from './generations';

/** A choice among chips. A second tap takes it back. */
export const chips = { note: '（必填）', chips: true, clears: true, missing } as const;

/** A whole number, which is refused by the name that users know it by. */
export const count = (name: string, value: Id) =>
  ({
    kind: 'number',
    hint: '必填',
    missing,
    wrong: !isSuchNumber(String(value), {}) && `${name}不符合规范!`,
  }) as const;

/** A row that is only filled in where there is such a thing at all. */
export const opens = (isOpen: boolean) => ({ required: isOpen, locked: !isOpen && '不可选择' });

/** A section of a customer's file, with what it can be filled in with. */
interface SectionReply {
  info?: { id?: string };
}

/** Fills in a section of a customer's file, which is saved as a whole. */
export abstract class SectionForm<
  Params extends object,
  Reply extends SectionReply,
> extends RowFormScreen<Params> {
  protected abstract readonly generation: Generation<Params>;
  /** The names of its calls, and of a list without which it can't be filled in. */
  protected abstract readonly calls: { detail: string; save: string; options: keyof Reply };
  protected abstract submit: () => unknown;

  protected override entry = this.loads(() =>
    withOptions(
      this.api.get<Reply | null>(this.calls.detail, this.generation.askedBy(this.params)),
      this.calls.options,
    ),
  );

  protected get info(): NonNullable<Reply['info']> | undefined {
    return this.entry.data?.info ?? undefined;
  }

  protected saves<Values extends object>(form: RowForm<Values>, bodyOf: (values: Values) => object) {
    return this.sends(form, {
      wait: '正在提交…',
      send: (values) =>
        this.api.post<{ id?: string } | null>(
          this.calls.save,
          {
            ...this.generation.beside(this.params),
            id: this.info?.id,
            customerId: this.generation.customer(this.params).id,
            ...bodyOf(values),
          },
          this.generation.sent,
        ),
      then: (reply) => {
        this.generation.saved(this.params, reply);
        this.back();
      },
      unanswered: () => this.mayBeStored(),
    });
  }

  /** Whoever changes it next has to name it, or there would be two: this screen, or the one that opened it. */
  private mayBeStored() {
    this.generation.saved(this.params, null);
    return this.checkOutcome(this.entry);
  }

  protected override renderFooter() {
    return <CusBottomButton onClick={this.submit} />;
  }
}
