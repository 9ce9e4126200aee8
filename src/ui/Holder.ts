import { Component } from 'react';
import type { AnyBackend } from '@/base/backends';
import { onEvent, type AppEvents } from '@/base/events';
import { LinkContext, type ScreenLink } from '@/base/nav/link';
import type { Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Actions, type ActionHost, type ActionSteps, type Question } from '@/kit/Actions';
import { Api } from '@/kit/Api';
import { Busy } from '@/kit/Busy';
import { Content, type Loadable } from '@/kit/Content';
import type { Model } from '@/kit/Model';
import type { Opened } from './overlay/openOnTop';
import type { DateSettings } from './pickers/DatePickerModal';
import { askDate, askUser, informUser } from './questions';
import { Toast } from './Toast';

export interface LoadSettings<T> {
  /** What counts as nothing, if not null and an empty list. */
  isEmpty?(data: T): boolean;
  /** It loads when somebody asks for it, and not when the component opens. */
  later?: boolean;
  /**
   * It reloads after changes, and what was there before would mislead: the text of a failed reload takes its place.
   */
  forgets?: boolean;
}

let born = 0;

/**
 * A component that holds models, calls a backend and lets the user act: a screen, a dialog, a part with a life of its
 * own. Once it is gone nothing of it acts any more: requests stay silent, listeners and questions are gone.
 */
export abstract class Holder<Props = {}, State = {}> extends Component<Props, State> implements ActionHost {
  static override contextType = LinkContext;

  /** The backend that `api` talks to. */
  protected backend: AnyBackend = 'platform';
  protected here = false;
  /** What stands in another component is made after it. */
  protected readonly depth = (born += 1);
  private readonly endings: (() => void)[] = [];
  private readonly first: Loadable[] = [];
  private holds = 0;

  readonly busy = this.uses(new Busy());
  private readonly actions = new Actions(this);
  private ownApi?: Api;

  /** Where the component stands in the navigation. */
  protected get link() {
    return this.context as ScreenLink;
  }

  /** The endpoint table in which `api` looks its addresses up. */
  protected get endpoints(): Urls | undefined {
    return (this.props as { urls?: Urls }).urls;
  }

  protected get api() {
    this.ownApi ??= new Api(this.backend, () => this.endpoints);
    return this.ownApi;
  }

  /** It is there, and its first requests are on their way. */
  protected opened(): void {}

  /** Holds a model: the component redraws when it changes. */
  protected uses<M extends Model>(model: M): M {
    model.subscribe(() => this.redraw());
    this.endsWith(() => model.dispose());
    return model;
  }

  /** One thing from the server. It loads when the component opens, unless it says `later`. */
  protected loads<T>(load: () => Pending<T>, { isEmpty, later, forgets }: LoadSettings<T> = {}) {
    const content = this.uses(new Content<T>(load, isEmpty, this.tell, forgets));
    if (!later) this.loadsFirst(content);
    return content;
  }

  protected loadsFirst(loadable: Loadable) {
    this.first.push(loadable);
  }

  protected listen<E extends keyof AppEvents>(event: E, listener: (payload: AppEvents[E]) => void) {
    this.endsWith(onEvent(event, listener));
  }

  /** Calls `end` when the component is gone. */
  protected endsWith(end: () => void) {
    this.endings.push(end);
  }

  protected redraw() {
    if (this.here) this.forceUpdate();
  }

  /** Carries out something that the user set off; see `ActionSteps`. */
  protected run<Result>(steps: ActionSteps<void, Result>): Promise<boolean>;
  protected run<Input, Result>(steps: ActionSteps<Input, Result>, input: Input): Promise<boolean>;
  protected run<Input, Result>(steps: ActionSteps<Input, Result>, input?: Input) {
    return this.actions.run(steps, input as Input);
  }

  tell = (text: string) => void (this.here && Toast.show(text));

  ask = async (question: string | Question) =>
    (await this.answerTo(askUser(typeof question === 'string' ? { text: question } : question))) ?? false;

  /** Tells the user something that he must read, and waits until he has. */
  inform = (message: string | Question) =>
    this.answerTo(informUser(typeof message === 'string' ? { text: message } : message));

  /** Undefined when the user thinks better of it. */
  protected pickDate = (now?: Date | string | null, settings?: DateSettings) =>
    this.answerTo(askDate(now, settings));

  hold() {
    const release = this.link.hold();
    this.holds += 1;
    return () => {
      this.holds -= 1;
      release();
    };
  }

  /** Something is being sent. */
  protected get isSending() {
    return this.holds > 0;
  }

  override componentDidMount() {
    this.here = true;
    this.begin();
  }

  protected begin() {
    for (const loadable of this.first) void loadable.reload();
    this.opened();
  }

  override componentWillUnmount() {
    this.here = false;
    this.ownApi?.abortAll();
    for (const end of this.endings) end();
  }

  private async answerTo<Answer>({ answer, close }: Opened<Answer>) {
    this.endsWith(close);
    return answer;
  }
}
