// Phones need the gesture system before anything that draws is loaded.
import 'react-native-gesture-handler';
