import { handleFailure } from './app/root/failureHandler';
import { AppRoot } from './app/root/AppRoot';
import { installTextDefaults } from './app/root/textDefaults';
import { onUncaughtFailure } from './app/platform/uncaught';

onUncaughtFailure(handleFailure);
installTextDefaults();

export const App = () => <AppRoot />;
