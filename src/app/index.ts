import '@/core/service/http'; // Captures every request of the run for the traffic inspector.
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './App';

const appRegistration = { name: 'zuvikmobile', displayName: 'zuvikmobile' };

AppRegistry.registerComponent(appRegistration.name, () => App);
// The browser and the ready-made Expo client look for a name of their own.
registerRootComponent(App);
