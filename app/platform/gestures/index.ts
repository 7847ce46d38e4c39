// Phones must load the gesture library before any component.
import 'react-native-gesture-handler';
