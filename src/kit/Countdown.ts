import { Model } from './Model';

/** Counts seconds down to 0, which shows for a second as well. */
export class Countdown extends Model {
  /** The seconds shown. */
  timeOut = 0;
  isShowTime = false;
  private timer?: ReturnType<typeof setInterval>;

  start(seconds: number) {
    this.stop();
    const startedAt = Date.now();
    const show = () => {
      // By the clock: a phone stops the timers of an app that is not in front.
      const left = seconds - Math.round((Date.now() - startedAt) / 1000);
      this.timeOut = Math.max(left, 0);
      this.isShowTime = left >= 0;
      if (!this.isShowTime) this.stop();
      this.changed();
    };
    this.timer = setInterval(show, 1000);
    show();
  }

  private stop() {
    clearInterval(this.timer);
  }

  override dispose() {
    this.stop();
    super.dispose();
  }
}
