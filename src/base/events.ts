/**
 * The app-wide events and what each carries. A feature adds its own:
 *
 *     declare module './events' {
 *       interface AppEvents { orderChanged: void }
 *     }
 */
export interface AppEvents {
  /** The name of the top route after a finished transition. */
  changeRoute: string;
  /** Somebody logged in or out. */
  refreshHomeLogin: void;
  /** The unread count of the messages tab. */
  installDailyNum: number;
  /** The messages tab was opened. */
  refreshMsgList: void;
  /** Code failed, and whoever had called it goes on. */
  codeFailed: unknown;
  /** Sent by the phone. */
  BlueToothOn: boolean;
  NetTraceUpdate: { url: string; log: string };
  /** The notice of a shipping plan was tapped: where it leads, and to which plan. */
  planPushClicked: { label?: string; id?: string; pagetype?: string } | undefined;
}

type EventName = keyof AppEvents;
type Listener = (payload: never) => void;

const listeners = new Map<EventName, Set<Listener>>();

/** Returns the function that stops listening. */
export function onEvent<E extends EventName>(name: E, listener: (payload: AppEvents[E]) => void) {
  const group = listeners.get(name) ?? new Set();
  listeners.set(name, group.add(listener));
  return () => void group.delete(listener);
}

export function emitEvent<E extends EventName>(
  name: E,
  ...[payload]: AppEvents[E] extends void ? [] : [payload: AppEvents[E]]
) {
  for (const listener of [...(listeners.get(name) ?? [])]) {
    try {
      listener(payload as never);
    } catch (error) {
      // One broken listener must not keep the event from the others; the failure handler still sees it.
      setTimeout(() => {
        throw error;
      });
    }
  }
}
