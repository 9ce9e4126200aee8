import { FaceGuard } from '@/account';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { settings } from '@/base/settings';
import { HomeIndex } from './HomeIndex';
import { homeTab } from './labels';

const url = `${settings.platformUrl}/vkq.php/api/Home/index`;

/** The home tab: the home, and what stands between it and the modules. */
export const HomeContainer = ({ params }: ScreenProps<TabParams>) => (
  <>
    <HomeIndex params={{ ...params, url, tabId: homeTab }} />
    <FaceGuard />
  </>
);
