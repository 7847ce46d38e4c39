export { default, styles } from './Popup';
