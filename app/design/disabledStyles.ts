import { StyleSheet } from 'react-native';
import { uiConstants } from './uiConstants';

/** For a button's `disabledStyle`; without one a disabled button hardly fades. */
export const disabledStyles = StyleSheet.create({
  opaque: { opacity: 1 },
  faded: { opacity: uiConstants.OPACITY_MORE },
  faint: { opacity: uiConstants.OPACITY_BIG },
});
