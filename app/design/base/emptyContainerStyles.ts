import { StyleSheet } from 'react-native';

/** For widgets that have no styles of their own to offer. */
export const emptyContainerStyles = StyleSheet.create({ container: {} });
