/**
 * In a browser, the navigator's cards import `InteractionManager` from this file (`metro.config.js`), because the library's own
 * file would add all of React Native to the bundle.
 */
export { InteractionManager } from 'react-native';
