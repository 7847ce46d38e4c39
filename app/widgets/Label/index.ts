export { Label, styles } from './Label';
