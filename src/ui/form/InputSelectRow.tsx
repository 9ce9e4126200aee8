import { Component, createRef, type ReactNode } from 'react';
import { RowFace } from '@/ui/form/RowFace';
import type { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { HistoryMenu } from '../popups/HistoryMenu';
import type { StoredList } from '@/kit/StoredList';

interface InputSelectRowProps {
  title: string;
  hint?: string;
  required?: boolean;
  value?: string;
  onChangeValue(text: string): void;
  /** What was filled in before. */
  history: StoredList<string>;
}

export interface HistoryInput {
  value: string;
  onChangeText(text: string): void;
  onFocus(): void;
}

/** A row of a form to type into. Meanwhile it offers what was filled in before and has the typed text. */
export class InputSelectRow extends Component<InputSelectRowProps> {
  private readonly menu = createRef<MenuTriggerView>();

  private offered(value = this.props.value) {
    const typed = (value ?? '').trim().toUpperCase();
    return this.props.history.items.filter((item) => item.toUpperCase().includes(typed));
  }

  private offer = (value?: string) => {
    if (this.offered(value).length) this.menu.current?.openMenu();
    else this.menu.current?.close();
  };

  private type = (value: string) => {
    this.props.onChangeValue(value);
    this.offer(value);
  };

  /** The row without its menu. */
  protected renderFace(input: HistoryInput): ReactNode {
    const { title, hint, required } = this.props;
    return (
      <RowFace
        row={{ kind: 'text', title, field: '', hint, required }}
        showType="input"
        content={input.value}
        {...input}
        isHasRightIcon
      />
    );
  }

  override render() {
    const { value = '', onChangeValue, history } = this.props;
    return (
      <HistoryMenu
        ref={this.menu}
        history={history}
        items={this.offered()}
        currentValue={value}
        onSelect={onChangeValue}
        minHeight={0}
        ContextMenuStyle={{ marginLeft: 10, width: '70%' }}
      >
        {this.renderFace({ value, onChangeText: this.type, onFocus: () => this.offer() })}
      </HistoryMenu>
    );
  }
}
