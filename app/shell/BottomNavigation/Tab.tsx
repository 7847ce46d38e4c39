import { Component, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import Body from '../../design/Body';
import Icon from '../../design/Icon';
import { Palette, Size } from '../../design/tokens';
import { transitioning } from '../../design/transitioning';
import { uiConstants } from '../../design/uiConstants';
import type { TabRecord } from './tabs';

export type TabProps = TabRecord & {
  active?: boolean;
  onTabPress: (tab: TabRecord) => void;
  /** Drawn over the icon. */
  children?: ReactNode;
};

export class Tab extends Component<TabProps> {
  private readonly press = transitioning(() => {
    if (this.props.isEnabled) this.props.onTabPress(this.props);
  });

  override render() {
    const { label, iconType, isEnabled, active = false, children } = this.props;
    const color = active ? Palette.Primary.color() : this.props.color;
    return (
      <TouchableOpacity
        accessibilityRole="tab"
        aria-disabled={!isEnabled}
        aria-selected={active}
        activeOpacity={isEnabled ? uiConstants.OPACITY : 1}
        onPress={this.press}
        style={styles.container}
        testID={`BottomNavigation.${this.props.id}`}
      >
        <View>
          <Icon name={iconType} size={Size.Icon.Base} color={color} />
          {children}
        </View>
        <Body xSmall color={color} lines={1} lineHeight={12} style={isNarrow && styles.narrowLabel}>
          {label}
        </Body>
      </TouchableOpacity>
    );
  }
}

const isNarrow = AppConfig.window.width < 360;

const styles = StyleSheet.create({
  container: {
    flex: 1,
    height: Size.BottomNavigation.Height,
    alignItems: 'center',
    justifyContent: 'center',
  },
  narrowLabel: { fontSize: 9 },
});
