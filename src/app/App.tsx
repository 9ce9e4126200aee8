import { handleFailure } from '@/base/failureHandler';
import { installSidewaysScrolling } from '@/base/platform/sideways';
import { onUncaughtFailure } from '@/base/platform/uncaught';
import { AppRoot } from './root/AppRoot';
import { installTextDefaults } from './root/textDefaults';

onUncaughtFailure(handleFailure);
installTextDefaults();
installSidewaysScrolling();

export const App = () => <AppRoot />;
