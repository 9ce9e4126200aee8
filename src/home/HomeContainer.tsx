import { useEffect, useRef, useState } from 'react';
import { FacadePopup, hasShownFace } from '@/account';
import { guardWith } from '@/base/nav/loginGuard';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { settings } from '@/base/settings';
import { checkLogin } from '@/base/tools/tokens';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { InLayer } from '@/ui/overlay/InLayer';
import { HomeIndex } from './HomeIndex';
import { homeTab } from './labels';

const url = `${settings.platformUrl}/vkq.php/api/Home/index`;

/** The home tab: the home, and what lies over it. */
export function HomeContainer({ params }: ScreenProps<TabParams>) {
  const facadePopup = useRef<FacadePopup>(null);
  const [waits, setWaits] = useState(false);
  // Each login shows its face by itself; this is for a user who was logged in already. Without an answer of the
  // platform he stays at the home, and the next module that he taps asks again.
  useEffect(() => {
    const showFace = () =>
      new Promise<boolean>(
        (answer) => void facadePopup.current?.show({ hiddenClose: true }, (result) => answer(result === 0)),
      );
    checkLogin(async (loggedIn) => loggedIn && !(await hasShownFace()) && void showFace());
    return guardWith(async () => {
      if (await hasShownFace()) return true;
      setWaits(true);
      const isShown = await showFace();
      setWaits(false);
      return isShown;
    });
  }, []);
  return (
    <>
      <HomeIndex params={{ ...params, url, tabId: homeTab }} />
      <LoadingOverlay loading={waits} />
      {/* Modules open from everywhere, and a phone shows nothing of a tab that is covered. */}
      <InLayer>
        <FacadePopup ref={facadePopup} declineToTabs />
      </InLayer>
    </>
  );
}
