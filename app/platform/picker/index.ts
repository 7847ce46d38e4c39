/** A wheel on iOS, a dialog on Android, the browser's own list in a browser. */
export { Picker } from '@react-native-picker/picker';
