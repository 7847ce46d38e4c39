import { Platform, StyleSheet } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { transparentize } from '../../design/theme/colors';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';

const CELL_SIZE = Math.trunc((AppConfig.window.width - 2 * Size.Padding.Base) / 7);
/** Limited to the height of a day on the widest phone. On a tablet the initials of the weekdays would take too much room. */
const WEEKDAY_HEIGHT = Math.min(CELL_SIZE, 56);
const RADIUS = Math.trunc(CELL_SIZE / 2);
const STROKE_LENGTH = 26;
const { Primary, Accent, Utility } = Palette;

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: Utility.White.color() },
  header: { height: 'auto' },
  weekday: { width: CELL_SIZE, height: WEEKDAY_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  month: { flex: 1 },
  card: { backgroundColor: Utility.White.color() },
  monthTitle: { paddingBottom: Size.Padding.Small },

  day: {
    width: CELL_SIZE,
    height: CELL_SIZE,
    marginTop: 4,
    borderRadius: RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiConstants.TRANSPARENT,
  },
  active: { backgroundColor: transparentize(Primary.color(), uiConstants.OPACITY_BIG) },
  joinsPrevious: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  joinsNext: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  /** On Android the font sits too high in its line, but not in a browser that imitates Android (`Platform.OS` is "web"). */
  number: Platform.OS === 'android' ? { top: 4 } : {},
  stroke: {
    position: 'absolute',
    bottom: RADIUS - STROKE_LENGTH / 2,
    left: RADIUS,
    width: 1,
    height: STROKE_LENGTH,
    transform: [{ rotate: '45deg' }],
  },
  today: {
    position: 'absolute',
    bottom: 5,
    alignSelf: 'center',
    width: 6,
    height: 6,
    borderRadius: 3,
    backgroundColor: Accent.color(),
  },
});
