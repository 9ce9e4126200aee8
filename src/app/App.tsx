import { onEvent } from '@/base/events';
import { handleFailure, reportFailure } from '@/base/failureHandler';
import { installSidewaysScrolling } from '@/base/platform/sideways';
import { onUncaughtFailure } from '@/base/platform/uncaught';
import { WindowInsets } from '@/ui/WindowInsets';
import { AppRoot } from './root/AppRoot';
import { installTextDefaults } from './root/textDefaults';

onUncaughtFailure(handleFailure);
onEvent('codeFailed', reportFailure);
installTextDefaults();
installSidewaysScrolling();

export const App = () => (
  <WindowInsets>
    <AppRoot />
  </WindowInsets>
);
