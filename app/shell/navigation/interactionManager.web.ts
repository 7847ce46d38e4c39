/** In a browser the navigator's cards take it from here (`metro.config.js`). */
export { InteractionManager } from 'react-native';
