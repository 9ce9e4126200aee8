import type { ShareData, ShareTargetId } from '@/ui/media/SharePanel';

/** What the page of an activity shares. */
export interface ActivityShare extends ShareData {
  url?: string;
  /** Shown in the box that offers it. */
  content?: string;
}

/** A message of the page. `label` names what it wants. */
export interface ActivityBridgeMessage {
  label: string;
  type?: string;
  data?: ActivityShare;
  sharelist?: ShareTargetId[];
  page?: string;
  param?: { index?: number } | null;
  msg?: string;
  ruledata?: string;
}
