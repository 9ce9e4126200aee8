import { FaceGuard } from '@/account';
import type { ScreenProps, TabParams } from '@/base/nav/routes';
import { settings } from '@/base/settings';
import { removeStorage, tabKey } from '@/base/storage/store';
import { ScreenBoundary } from '@/ui/ScreenBoundary';
import { HomeIndex } from './HomeIndex';
import { homeTab } from './labels';

const url = `${settings.platformUrl}/vkq.php/api/Home/index`;

/** A start draws the kept home first. One that can't be drawn would keep its user out for good. */
class HomeBoundary extends ScreenBoundary {
  override componentDidCatch(error: unknown) {
    super.componentDidCatch(error);
    void tabKey(`maindata_${homeTab}`).then(removeStorage);
  }
}

/** The home tab: the home, and what stands between it and the modules. */
export const HomeContainer = ({ params }: ScreenProps<TabParams>) => (
  <>
    <HomeBoundary>
      <HomeIndex params={{ ...params, url, tabId: homeTab }} />
    </HomeBoundary>
    <FaceGuard />
  </>
);
