import { Component, createElement, createRef, type ComponentType, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { BackendName } from '@/base/backends';
import { onEvent, type AppEvents } from '@/base/events';
import { nav } from '@/base/nav/nav';
import type { ScreenOf, ScreenProps } from '@/base/nav/routes';
import type { Pending } from '@/base/outcome';
import { onBackKey } from '@/base/platform/backKey';
import { turnBack } from '@/base/platform/turnBack';
import type { Urls } from '@/base/records';
import { Actions, type ActionHost, type ActionSteps, type QuestionWords } from '@/kit/Actions';
import { Api } from '@/kit/Api';
import { Busy } from '@/kit/Busy';
import { Content, type Loadable } from '@/kit/Content';
import type { Model } from '@/kit/Model';
import { basestyle } from '../basestyle';
import { DialogModal } from '../DialogModal';
import { drawLoadable } from '../drawLoadable';
import { LoadingOverlay } from '../LoadingOverlay';
import { LoadingViews } from '../LoadingViews';
import { NavBar, type NavBarProps } from '../NavBar';
import { Toast } from '../Toast';

/** What most screens are opened with. */
interface CommonParams {
  url?: string;
  urls?: Urls;
  pageTitle?: string;
}

/**
 * The base of every screen: its bar, its overlay, its questions, its requests, its way to other screens. Once the
 * screen is left nothing of it acts any more: requests stay silent, listeners are gone, ways lead nowhere, and a
 * phone that it turned stands upright again.
 */
export abstract class Screen<Params extends object = {}, State = {}>
  extends Component<ScreenProps<Params>, State>
  implements ActionHost
{
  /** The title of the bar; the caller's `pageTitle` where a screen has none of its own. */
  title = '';
  /** The backend that `api` talks to, with the endpoint table that the screen was opened with. */
  protected backend: BackendName = 'platform';

  private here = false;
  private readonly endings: (() => void)[] = [];
  protected readonly dialog = createRef<DialogModal>();

  readonly busy = this.uses(new Busy());
  private readonly actions = new Actions(this);
  private ownApi?: Api;

  protected readonly open = this.whileHere(nav.open);
  protected readonly push = this.whileHere(nav.push);
  protected readonly replace = this.whileHere(nav.replace);
  protected readonly back = this.whileHere(nav.back);
  protected readonly backTo = this.whileHere(nav.backTo);
  protected readonly backToTabs = this.whileHere(nav.backToTabs);

  get params(): Params & CommonParams {
    return this.props.params;
  }

  protected get api() {
    this.ownApi ??= new Api(this.backend, () => this.params.urls);
    return this.ownApi;
  }

  /** The screen is there: its first requests start here. */
  protected opened(): void {}
  /** The screen came to the front, also for the first time. */
  protected shown(): void {}
  /** Another screen covers it. */
  protected covered(): void {}
  /** The phone's back key, while the screen is in front; true keeps the screen. */
  protected backPressed(): boolean {
    return false;
  }

  protected abstract renderContent(): ReactNode;

  /** Holds a model: the screen redraws when it changes. */
  protected uses<M extends Model>(model: M): M {
    model.subscribe(() => this.redraw());
    this.endings.push(() => model.dispose());
    return model;
  }

  /** One thing from the server, for `renderLoadable`. */
  protected loads<T>(load: () => Pending<T>, isEmpty?: (data: T) => boolean) {
    return this.uses(new Content<T>(load, isEmpty, this.tell));
  }

  protected listen<E extends keyof AppEvents>(event: E, listener: (payload: AppEvents[E]) => void) {
    this.endings.push(onEvent(event, listener));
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

  ask = (question: string, { title = '温馨提示', ok = '确定' }: QuestionWords = {}) =>
    new Promise<boolean>((answer) =>
      this.dialog.current?.confirm({
        title,
        content: question,
        cancel: { text: '取消', callback: () => answer(false) },
        ok: { text: ok, callback: () => answer(true) },
      }),
    );

  override componentDidMount() {
    this.here = true;
    const { link } = this.props;
    let inFront = false;
    let stopBackKey = () => {};
    const shown = () => {
      // A screen that opens at once is told of its focus twice.
      if (inFront) return;
      inFront = true;
      stopBackKey = onBackKey(() => this.backPressed());
      this.shown();
    };
    const covered = () => {
      inFront = false;
      stopBackKey();
      this.covered();
    };
    this.endings.push(link.on('focus', shown), link.on('blur', covered), () => stopBackKey());
    this.opened();
    if (link.isFocused()) shown();
  }

  override componentWillUnmount() {
    this.here = false;
    this.ownApi?.abortAll();
    for (const end of this.endings) end();
    if (!this.props.isPart) void turnBack();
  }

  /** What is special about the look of the page below everything. */
  protected pageStyle(): StyleProp<ViewStyle> {
    return null;
  }

  /** What the bar shows beside the title and the back button. */
  protected navBar(): NavBarProps {
    return {};
  }

  protected renderNavBar(): ReactNode {
    return (
      <NavBar
        title={this.title || this.params.pageTitle}
        leftIconName="return"
        onLeftButtonPress={() => this.backPressed() || this.back()}
        {...this.navBar()}
      />
    );
  }

  /** Draws a thing from the server in its four phases. */
  protected renderLoadable(loadable: Loadable, render: () => ReactNode, emptyText?: string): ReactNode {
    return drawLoadable(loadable, render, () => LoadingViews.noDataContent(emptyText));
  }

  /** Draws another screen as a part of this one, such as a page below a tab. It gets these parameters too. */
  protected renderPart<P extends object>(Part: ScreenOf<P>, params: P): ReactNode {
    return createElement(Part as ComponentType<ScreenProps>, {
      params: { ...this.params, ...params },
      link: this.props.link,
      isPart: true,
    });
  }

  override render() {
    return (
      <View style={[basestyle.container, this.pageStyle()]}>
        {!this.props.isPart && this.renderNavBar()}
        {this.renderContent()}
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
        <DialogModal ref={this.dialog} isOverlayClickClose={false} />
      </View>
    );
  }

  private whileHere<F extends (...args: never[]) => void>(way: F): F {
    return ((...args: Parameters<F>) => void (this.here && way(...args))) as F;
  }
}
