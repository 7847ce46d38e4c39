import { registerRootComponent } from 'expo';
import { Kindlewick } from './app/shell/Kindlewick';

registerRootComponent(Kindlewick);
