export { default, styles } from './ToggleSwitch';
