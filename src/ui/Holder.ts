import { Component } from 'react';
import type { AnyBackend } from '@/base/backends';
import { emitEvent, onEvent, type AppEvents } from '@/base/events';
import { LinkContext, type ScreenLink } from '@/base/nav/link';
import { isAdmitted } from '@/base/nav/loginGuard';
import { hasLostLogin } from '@/base/nav/screenUsers';
import { sessionEnded } from '@/base/net/session';
import type { Pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { Actions, type ActionHost, type ActionSteps, type Question } from '@/kit/Actions';
import { Api } from '@/kit/Api';
import { Busy } from '@/kit/Busy';
import { Content, type Loadable } from '@/kit/Content';
import { lastingDoubt, screenDoubt, type Doubt, type DoubtKeeper } from '@/kit/doubts';
import type { Model } from '@/kit/Model';
import { PagedList } from '@/kit/PagedList';
import { askForm, type FormQuestion } from './form/askForm';
import { hasDialog } from './overlay/LayerHost';
import type { Opened } from './overlay/openOnTop';
import type { DateSettings } from './pickers/DatePickerModal';
import { askDate, askUser, informUser } from './overlay/questions';
import { Toast } from './Toast';

export interface LoadSettings<T> {
  /** What counts as nothing, if not null and an empty list. */
  isEmpty?(data: T): boolean;
  /** It loads when somebody asks for it, and not when the component opens. */
  later?: boolean;
  /**
   * A failed reload leaves nothing of what was shown before, since that would mislead. Without this it stays.
   */
  forgets?: boolean;
  /** Shown until it is there, such as the row that led here. Should the first load fail, this stays. */
  first?: T;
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
  /** Who has the highest is asked for the back key first: what stands in another component is made after it. */
  protected readonly depth = (born += 1);
  private readonly endings: (() => void)[] = [];
  private readonly models: Model[] = [];
  private readonly first: Loadable[] = [];
  private readonly holds = new Set<{ isOver: boolean }>();
  /** The user has left while something was being sent: what would still follow must not go out. */
  private isGivenUp = false;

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

  /** Overridden in place of `backend` where that is known only once the component is made. */
  protected get calledAs(): AnyBackend {
    return this.backend;
  }

  protected get api() {
    this.ownApi ??= new Api(this.calledAs, () => this.endpoints, this.whyNoCalls, this.busy.progress);
    return this.ownApi;
  }

  /** Why nothing may go out from here. */
  private whyNoCalls = async () =>
    this.isGivenUp || (await hasLostLogin(this.link.key)) ? sessionEnded : undefined;

  /** It is there, and its first requests are on their way. */
  protected opened(): void {}

  /** Holds a model: the component redraws when it changes. */
  protected uses<M extends Model>(model: M): M {
    model.subscribe(() => this.redraw());
    return this.keeps(model);
  }

  /** `uses` without the redraw, where only a part of the component shows the model, and redraws by itself. */
  protected keeps<M extends Model>(model: M): M {
    this.models.push(model);
    this.endsWith(() => model.dispose());
    return model;
  }

  /** One thing from the server. It loads when the component opens, unless it says `later`. */
  protected loads<T>(load: () => Pending<T>, { isEmpty, later, forgets, first }: LoadSettings<T> = {}) {
    const content = this.uses(new Content<T>(load, isEmpty, this.tell, forgets));
    if (first !== undefined) content.begin(first);
    if (!later) this.loadsFirst(content);
    return content;
  }

  /** The user gave something that the server doesn't have. */
  protected get isUnsent() {
    return this.models.some((model) => model.isUnsent);
  }

  /** It loads when the component opens. */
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
    this.endShownDoubt();
    return this.actions.run(steps, input as Input);
  }

  tell = (text: string) => void (this.here && Toast.show(text));

  /** A tap beside a question leaves it open, as on screens where much was scanned and a finger slips. */
  protected asksFirmly = false;

  ask = async (question: string | Question) =>
    (await this.answerTo(
      askUser(typeof question === 'string' ? { text: question } : question, this.asksFirmly),
    )) ?? false;

  /** Tells the user something that he must read, and waits until he has. */
  inform = (message: string | Question) =>
    this.answerTo(informUser(typeof message === 'string' ? { text: message } : message));

  /** Lets the user pick a day. Undefined when he thinks better of it. */
  protected pickDate = (now?: Date | string | null, settings?: DateSettings) =>
    this.answerTo(askDate(now, settings));

  private readonly unsentAnswers = new Map<string, object>();
  /** A dialog with rows is open, and shows by itself that something is being sent. */
  protected isAsking = false;

  /** Lets the user fill in described rows in a dialog. Undefined when he thinks better of it. */
  protected askForm = async <Values extends object>(question: FormQuestion<Values>) => {
    this.endShownDoubt();
    this.isAsking = true;
    const answer = await this.answerTo(
      askForm(question, {
        link: this.link,
        api: this.api,
        busy: this.busy,
        unsent: this.unsentAnswers,
        mayLeave: () => this.mayLeave(),
        run: (steps, input) => this.run(steps, input),
        tell: this.tell,
        pickDate: this.pickDate,
      }),
    );
    this.isAsking = false;
    return answer;
  };

  hold(atMost?: number) {
    const release = this.link.hold();
    const hold = { isOver: false };
    const letGo = () => {
      hold.isOver = true;
      release();
    };
    const timer = atMost === undefined ? undefined : setTimeout(letGo, atMost);
    this.holds.add(hold);
    return () => {
      clearTimeout(timer);
      this.holds.delete(hold);
      release();
    };
  }

  /** Something is being sent. */
  protected get isSending() {
    return this.holds.size > 0;
  }

  /** Whether the user may close a dialog. What it is still sending then counts as unanswered. */
  protected mayLeave() {
    if ([...this.holds].some(({ isOver }) => !isOver)) return false;
    this.busy.stop();
    this.actions.leave();
    return true;
  }

  /** False where the login of the user has ended: he gets a new one over the screen, and `then` follows that. */
  isAdmitted = (then?: () => void) => isAdmitted(this.link, then);

  /** What stands outside of the navigation answers for itself. */
  protected get doubtKey() {
    return this.link.key || `${this.depth}`;
  }

  /**
   * What is sent comes from something that outlasts the screen, such as scans or a draft: its name. Who comes again with
   * it, also after the app was closed, is asked whether to send it once more.
   */
  protected get sentFrom(): string | undefined {
    return this.models.find(({ sentFrom }) => sentFrom)?.sentFrom;
  }

  /** What `sentFrom` names lies on the phone for everybody who uses it, such as scans, and so does a doubt about it. */
  protected readonly sendsOfPhone: boolean = false;

  get doubt(): DoubtKeeper {
    return this.sentFrom ? lastingDoubt(this.sentFrom, this.sendsOfPhone) : screenDoubt(this.doubtKey);
  }

  /** Tells whether something that was sent has no answer, where its action doesn't know. */
  protected setDoubt(doubt: Doubt) {
    void this.doubt.write(doubt);
    if (doubt) emitEvent('outdated', 'unanswered');
  }

  /** What a list shows needs no question, unless the user still has before him what he sent. */
  private endShownDoubt = () => {
    const isShown = this.models.some((model) => model instanceof PagedList && model.isNew);
    if (isShown && !this.isUnsent && !hasDialog()) screenDoubt(this.doubtKey).shown();
  };

  override componentDidMount() {
    this.here = true;
    for (const model of this.models) {
      model.openedAt(this.link);
      if (model instanceof PagedList) this.renewsOutdated(model);
    }
    this.endsWith(this.link.onBack(this.busy.stop, this.depth));
    this.begin();
  }

  /** For `unanswered`: shows what has become of something that nobody answered. Lists do so by themselves. */
  protected async checkOutcome(content: Content<any>) {
    await this.busy.during(content.retry(), '刷新中');
    if (!content.errorText && !this.isUnsent) this.setDoubt(false);
  }

  /** After a change that nobody answered, or that was refused, a list shows how things are as soon as it is in front. */
  private renewsOutdated(list: PagedList<unknown>) {
    const renew = () => void (list.isOld && !list.busy && list.reloadShown());
    this.listen('outdated', () => {
      list.age();
      if (this.link.isFocused()) return renew();
      const stop = this.link.on('focus', () => {
        stop();
        renew();
      });
      this.endsWith(stop);
    });
    list.subscribe(this.endShownDoubt);
  }

  /** `loaded` is there already. */
  protected begin(loaded?: Loadable) {
    for (const loadable of this.first) if (loadable !== loaded) void loadable.reload();
    this.opened();
  }

  override componentWillUnmount() {
    this.here = false;
    this.isGivenUp = this.actions.leave();
    this.ownApi?.abortAll();
    for (const end of this.endings) end();
  }

  private async answerTo<Answer>({ answer, close }: Opened<Answer>) {
    this.endsWith(close);
    return answer;
  }
}
