import './app/platform/gestures';
import { registerRootComponent } from 'expo';
import { AppConfig } from './app/config/AppConfig';
import { crashReporter } from './app/platform/crashReporter';

crashReporter.start(AppConfig.env);

// Loaded only now, so that an error on the way is reported as well. The fonts travel while the rest starts.
require('./app/shell/fonts');
const { Kindlewick } = require('./app/shell/Kindlewick') as typeof import('./app/shell/Kindlewick');
registerRootComponent(Kindlewick);
