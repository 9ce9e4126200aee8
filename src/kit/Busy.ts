import { Model } from './Model';

/** The blocking overlay of a screen. */
export class Busy extends Model {
  loadingWait = false;
  loadingWaitText = '';

  show(text = '加载中..') {
    this.loadingWait = true;
    this.loadingWaitText = text;
    this.changed();
  }

  clear() {
    if (!this.loadingWait) return;
    this.loadingWait = false;
    this.changed();
  }
}
