import { pending, success, type Pending } from '@/base/outcome';
import type { ActionHost } from '@/kit/Actions';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { withdrawnText } from '@/kit/options';
import { orRetry } from '@/ui/form/orRetry';
import type { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { missing } from '../kit/missing';
import type { CustomerTypeParams, LabelledOption } from '../records';
import { keepOffered, type NewCustomer, type OfferedField } from './newCustomer';

interface Offers {
  typeName: string;
  lists: CustomerTypeParams;
}

const noType = '请先选择客户类型';

/** What the type of the customer in a form offers, and asks for. It follows the type. */
export class TypeOffers extends Content<Offers> {
  /** The type for which they were asked last. */
  private askedType = '';
  /** The user has chosen another type than he began with. */
  private isOther = false;

  constructor(
    private readonly form: RowForm<NewCustomer>,
    private readonly screen: Pick<ActionHost, 'busy' | 'tell'>,
    request: (typeName: string) => Pending<CustomerTypeParams | null>,
  ) {
    const load = () =>
      pending(async () => {
        const { typeName } = form.values;
        const lists = await needed(request(typeName));
        return lists.ok ? success({ typeName, lists: lists.data }) : lists;
      });
    // Those of another type must not stay when these fail.
    super(load, undefined, undefined, true);
  }

  /** Those of the chosen type, once they are there. */
  get lists() {
    return this.data?.typeName === this.form.values.typeName ? this.data.lists : undefined;
  }

  follow = () => {
    const { typeName } = this.form.values;
    if (typeName === this.askedType) return;
    this.isOther = Boolean(this.askedType);
    this.askedType = typeName;
    if (typeName) void this.ask();
  };

  private ask = async () => {
    await this.screen.busy.during(this.reload(), '');
    if (this.errorText) this.screen.tell(this.errorText);
    if (!this.lists) return;
    const kept = keepOffered(this.form.values, this.lists, this.isOther);
    if (!this.isOther) this.tellWithdrawn(kept);
    this.form.set({}, kept);
  };

  /** Names what the stored customer has and his type no longer offers. */
  private tellWithdrawn(kept: Partial<NewCustomer>) {
    const { rows, values } = this.form;
    const isLost = (field: string) =>
      String(kept[field as OfferedField] ?? '') !== String(values[field as OfferedField] ?? '');
    const lost = rows.flatMap((row) =>
      (row.kind === 'choice' || row.kind === 'choices') && row.field in kept && isLost(row.field)
        ? [row.title ?? '']
        : [],
    );
    if (lost.length) this.screen.tell(withdrawnText(lost));
  }

  private asksFor = (field: string) =>
    Boolean(listOf(this.lists?.required).some(({ label }) => label === field));

  private row(isRequired: boolean, row: object): Row<NewCustomer> {
    const whole = { required: isRequired, hint: isRequired ? undefined : '选填', missing, ...row };
    return this.form.values.typeName
      ? orRetry(this, whole as Row<NewCustomer>, this.ask)
      : ({ ...whole, locked: noType } as Row<NewCustomer>);
  }

  /** The row of a field with one of the options. */
  choice(title: string, field: OfferedField, isRequired = this.asksFor(field)) {
    const isLevel = field === 'customerLevel';
    const { levelName, [field]: value } = this.form.values;
    return this.row(isRequired, {
      kind: 'choice',
      title,
      field,
      options: this.lists?.[field],
      label: 'label',
      keeps: 'value',
      text: isLevel ? levelName : String(value ?? ''),
      follows: (_: unknown, { label = '' }: Partial<LabelledOption>) => (isLevel ? { levelName: label } : {}),
    });
  }

  brands() {
    const { typeName, storeBrandList } = this.form.values;
    return this.row(this.asksFor('storeBrandList'), {
      kind: 'choices',
      title: '主营品牌',
      field: 'storeBrandList',
      // The record has their texts.
      options: listOf(this.lists?.storeBrand).map(({ label }) => label),
      // Read where the options can't be loaded.
      text: storeBrandList.join('、'),
      ...(!typeName && { hint: noType }),
    });
  }
}
