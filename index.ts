import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { registerFeatures } from './src/app/nav/registry';
import { features } from './src/features';

/** The name under which the phone starts the root. */
const app = { name: 'divazezuro', displayName: 'divazezuro' };

registerFeatures(features);
AppRegistry.registerComponent(app.name, () => App);
registerRootComponent(App);
