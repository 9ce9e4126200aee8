import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { registerFeatures } from './src/base/nav/registry';
import { features } from './src/app/features';

/** The name under which the phone starts the root. */
const app = { name: 'divazezuro', displayName: 'divazezuro' };

registerFeatures(features);
AppRegistry.registerComponent(app.name, () => App);
registerRootComponent(App);
