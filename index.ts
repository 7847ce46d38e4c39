import './app/platform/gestures';
import { registerRootComponent } from 'expo';
import { AppConfig } from './app/config/AppConfig';
import { crashReporter } from './app/platform/crashReporter';
import { splashScreen } from './app/platform/splashScreen';
import { watchTimeZone } from './app/platform/timeZone';

crashReporter.start(AppConfig.env);
splashScreen.preventAutoHide();
watchTimeZone();

// Loaded only now, so that an error on the way is reported as well. The fonts travel while the rest
// starts; asked for by the page, they would take the line from this script.
require('./app/shell/fonts');
const { Kindlewick } = require('./app/shell/Kindlewick') as typeof import('./app/shell/Kindlewick');
registerRootComponent(Kindlewick);
