import type { ShareData, ShareTargetId } from '@/ui/media/SharePanel';

/** What a page may do to the screen that shows it. */
export interface PageHost {
  /** Hands a value to the page, which knows it by its name. */
  answer(name: string, value: unknown): void;
  /** Back in the history of the page, or out of it. */
  goBack(): void;
  exit(): void;
  tell(text: string): void;
  /** Shows the overlay until the work is over. What waits for it ends with the screen. */
  during<T>(work: Promise<T>, text: string): Promise<T>;
  /** Shows how much of it is done. */
  progress(part: number): void;
  openSharePanel(data: ShareData, targets?: ShareTargetId[], address?: string): void;
  /** Tells the page of Bluetooth from now on. */
  followBluetooth(): void;
}

/** A message of a page. `type` names the command; the rest is the command's own. */
export interface WebBridgeMessage {
  type: string;
  [field: string]: any;
}

export type Command = (message: WebBridgeMessage, page: PageHost) => unknown;
