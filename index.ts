import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { registerModules } from './src/base/nav/registry';
import { modules } from './src/app/modules';

/** The name under which the phone starts the root. */
const app = { name: 'divazezuro', displayName: 'divazezuro' };

registerModules(modules);
AppRegistry.registerComponent(app.name, () => App);
registerRootComponent(App);
