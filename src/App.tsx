/*
 * Installs the failure handler, text defaults and sideways scrolling while the module loads, so
 * they are in place before `App` renders.
 */
import { handleFailure } from './app/root/failureHandler';
import { AppRoot } from './app/root/AppRoot';
import { installTextDefaults } from './app/root/textDefaults';
import { installSidewaysScrolling } from './app/platform/sideways';
import { onUncaughtFailure } from './app/platform/uncaught';

onUncaughtFailure(handleFailure);
installTextDefaults();
installSidewaysScrolling();

export const App = () => <AppRoot />;
