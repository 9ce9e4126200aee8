import { createRef } from 'react';
import { guardWith } from '@/base/nav/loginGuard';
import { sessionSettled } from '@/base/net/session';
import { checkLogin, readMainToken } from '@/base/tools/tokens';
import { within } from '@/base/within';
import { Holder } from '@/ui/Holder';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { InLayer } from '@/ui/overlay/InLayer';
import { FacadePopup } from './FacadePopup';
import { endPass, hasPass, hasShownFace, keepPass } from './facePass';
import { faceService } from './faceService';

interface Inquiry {
  /** Whether he may go on as he is; undefined where nobody answers. */
  answer: Promise<boolean | undefined>;
  /** The same, after he has shown his face where he had to. */
  verdict: Promise<boolean | undefined>;
}

async function isFree() {
  const login = await readMainToken();
  const need = await (await faceService()).need();
  if (login !== (await readMainToken())) return undefined;
  // Only a refusal has a code. The popup asks again, and tells why.
  if (!need.ok) return need.code === undefined ? undefined : false;
  const wantsFace = Number(need.data?.needCompareFace) === 1;
  await (wantsFace ? endPass() : keepPass(login));
  return !wantsFace;
}

/**
 * Keeps the modules shut until the platform is sure who the user is. Each login shows its face by itself; this is for a
 * user who was logged in already.
 */
export class FaceGuard extends Holder {
  private readonly popup = createRef<FacadePopup>();
  private inquiry?: Inquiry;
  /** The login that has waited in vain. It waits no more. */
  private late = '';

  protected override opened() {
    this.endsWith(guardWith(this.mayPass));
    this.listen('refreshHomeLogin', () => void keepPass());
    checkLogin(async (loggedIn) => {
      if (!loggedIn || (await hasShownFace())) return;
      if (await hasPass()) this.inquire();
      else void this.showFace();
    });
  }

  private mayPass = async () => {
    if (await hasShownFace()) return true;
    const ask = async () => ((await hasPass()) ? this.trust() : this.showFace());
    return this.busy.during(ask(), '');
  };

  private showFace = () =>
    new Promise<boolean>(
      (answer) => void this.popup.current?.show({ hiddenClose: true }, (result) => answer(result === 0)),
    );

  /** Who has passed before is not locked out by a bad network. */
  private async trust() {
    const login = await readMainToken();
    const { answer, verdict } = this.inquiry ?? this.inquire();
    if (this.late !== login) {
      const inTime = await within(answer);
      if (inTime !== undefined) return Boolean(await verdict);
      this.late = login;
    }
    await sessionSettled();
    return login === (await readMainToken());
  }

  /** Asks without a word. Any answer counts, however late it comes. */
  private inquire() {
    const answer = isFree();
    const verdict = answer.then((free) => (free === false ? this.showFace() : free));
    this.inquiry = { answer, verdict };
    void answer.then(() => (this.inquiry = undefined));
    return this.inquiry;
  }

  override render() {
    return (
      <>
        <LoadingOverlay loading={this.busy.loadingWait} />
        {/* Modules open from everywhere, and a phone shows nothing of a tab that is covered. */}
        <InLayer>
          <FacadePopup ref={this.popup} declineToTabs />
        </InLayer>
      </>
    );
  }
}
