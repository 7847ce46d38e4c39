export { Popup, styles } from './Popup';
