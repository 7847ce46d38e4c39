export { styles, ToggleSwitch } from './ToggleSwitch';
