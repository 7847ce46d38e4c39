import './app/platform/gestures';
import { registerRootComponent } from 'expo';
import { AppConfig } from './app/config/AppConfig';
import { crashReporter } from './app/platform/crashReporter';
import { splashScreen } from './app/platform/splashScreen';
import { watchTimeZone } from './app/platform/timeZone';

crashReporter.start(AppConfig.env);
splashScreen.preventAutoHide();
watchTimeZone();

// Required only here, so that errors while these modules load are reported too. The fonts load in parallel with the rest of
// the start. If index.html requested them, they would delay this script.
require('./app/shell/fonts');
const { Kindlewick } = require('./app/shell/Kindlewick') as typeof import('./app/shell/Kindlewick');
registerRootComponent(Kindlewick);
