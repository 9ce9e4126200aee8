import { useEffect, useRef } from 'react';
import { FacadePopup } from '@/account';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { settings } from '@/base/settings';
import { checkLogin } from '@/base/tools/tokens';
import { HomeIndex } from './HomeIndex';
import { homeTab } from './labels';

const url = `${settings.platformUrl}/vkq.php/api/Home/index`;

/** The home tab: the home, and what lies over it. */
export function HomeContainer({ params }: ScreenProps<TabParams>) {
  const facadePopup = useRef<FacadePopup>(null);
  // Each login shows its face by itself; this is for a user who was logged in already.
  useEffect(() => {
    checkLogin((loggedIn) => loggedIn && void facadePopup.current?.show({ hiddenClose: true }));
  }, []);
  return (
    <>
      <HomeIndex params={{ ...params, url, tabId: homeTab }} />
      <FacadePopup ref={facadePopup} declineToTabs />
    </>
  );
}
