/*
 * Sets off the launch before the root view is registered, so that the two overlap.
 */
import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { beginStart } from './src/app/beginStart';

beginStart();
registerRootComponent(App);
