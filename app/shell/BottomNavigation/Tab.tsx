/*
 * Draws one tab, an icon above a label, and reports presses on it. The caller passes the tab's
 * state as props and gets the same props back in `onTabPress`, so one handler can serve all tabs.
 * Touches and key presses take the same path.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { keyPressProps } from '../../design/base/keyPressProps';
import { transitioning } from '../../design/base/transitioning';
import { Icon } from '../../design/Icon';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import type { TabRecord } from './tabs';

export type TabProps = Omit<TabRecord, 'color'> & {
  active?: boolean;
  /** Replaces the glyph. */
  icon?: ReactNode;
  size?: number;
  color?: string;
  activeColor?: string;
  onTabPress?: (tab: TabProps) => void;
  /** Rendered over the icon. */
  children?: ReactNode;
};

export class Tab extends Component<TabProps> {
  /**
   * The touchable is only announced as disabled and still receives presses, so this check keeps a
   * disabled tab from acting. Props are read at the time of the press, and so are current.
   */
  private readonly press = transitioning(() => {
    if (this.props.isEnabled) this.props.onTabPress?.(this.props);
  });

  override render() {
    const { label, icon, iconType, size = Size.Icon.Base, isEnabled, active = false, children } = this.props;
    const { color: restingColor = Palette.Utility.Grey.color(500), activeColor = Palette.Primary.color() } =
      this.props;
    // The active colour wins even on a disabled tab. It tints the label and the glyph, but not a
    // custom `icon`.
    const color = active ? activeColor : restingColor;
    return (
      <TouchableOpacity
        accessibilityRole="tab"
        aria-disabled={!isEnabled}
        aria-selected={active}
        activeOpacity={isEnabled ? uiConstants.OPACITY : 1}
        onPress={this.press}
        {...keyPressProps(' ', this.press)}
        style={styles.container}
        testID={`BottomNavigation.${this.props.id}`}
      >
        <View>
          {icon ?? <Icon name={iconType} size={size} color={color} />}
          {children}
        </View>
        <Body xSmall color={color} lines={1} lineHeight={12} style={isNarrow && styles.narrowLabel}>
          {label}
        </Body>
      </TouchableOpacity>
    );
  }
}

/**
 * Declared below the class, yet set before `render` first reads it, because the whole module has
 * run by then.
 */
const { isNarrow } = AppConfig;

const styles = StyleSheet.create({
  container: {
    flex: 1,
    height: Size.BottomNavigation.Height,
    alignItems: 'center',
    justifyContent: 'center',
  },
  narrowLabel: { fontSize: 9 },
});
