import { Component, type ComponentType } from 'react';
import { looksSame } from '@/ui/looksSame';
import type { DrawnItem } from './FormItem';

/** What a field calls later. Everything else that a function of an item does, it does while the field is drawn. */
const hooks = [
  'onChangeText',
  'onclick',
  'onSelect',
  'onPress',
  'onBlur',
  'onFocus',
  'eventBlur',
  'onBoxChange',
  'onPressListBox',
  'checkIsHidden',
  'checkValue',
  'changeFilterKey',
  'disabledToast',
  'disOnPress',
  'fetchData',
  'getParam',
] as const satisfies (keyof DrawnItem)[];

/** They tell what the user filled in. */
const giving = new Set(['onChangeText', 'onclick', 'onSelect']);

type Hook = (...args: unknown[]) => unknown;

interface LiveFieldProps {
  field: ComponentType<any>;
  item: DrawnItem;
  /** The user fills it in. */
  onGive?(): void;
}

/**
 * A form builds all of its items anew after every keystroke. This draws a field only when something of its item has
 * changed; a hook that is called looks up its newest self. So a value that changed has to be a new value.
 */
export class LiveField extends Component<LiveFieldProps> {
  private readonly live: Record<string, Hook> = {};
  /** The user is about to type something else. */
  private isEntered = false;

  private steady(item: DrawnItem): DrawnItem {
    const given = hooks.filter((name) => item[name]);
    const steady = given.map((name) => {
      this.live[name] ??= (...args) => {
        if (giving.has(name)) this.props.onGive?.();
        if (name === 'onFocus' || name === 'onBlur') this.isEntered = name === 'onFocus';
        return (this.props.item[name] as Hook | undefined)?.(...args);
      };
      return [name, this.live[name]];
    });
    return { ...item, ...Object.fromEntries(steady) };
  }

  /** A choice elsewhere can take it away while its keyboard is open. Then no input tells that it was left. */
  override componentWillUnmount() {
    if (this.isEntered) this.props.item.onBlur?.();
  }

  override shouldComponentUpdate({ field, item }: LiveFieldProps) {
    return field !== this.props.field || !looksSame(this.steady(item), this.steady(this.props.item));
  }

  override render() {
    const { field: Field, item } = this.props;
    return <Field {...this.steady(item)} />;
  }
}
