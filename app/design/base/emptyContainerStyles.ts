import { StyleSheet } from 'react-native';

/** For widgets without styles of their own. */
export const emptyContainerStyles = StyleSheet.create({ container: {} });
