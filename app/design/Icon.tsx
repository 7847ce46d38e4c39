import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type LabelStyle, textElement } from './animation/animatable';
import { Component } from './base/Component';
import { type GlyphName, glyphs } from './icon/glyphs';
import { LIST_ITEM_ICONS, type ListItemIcon } from './icon/listItemIcons';
import { Size } from './tokens';

/** Any text is accepted, because some names come from the server, such as a pet's kind. */
export type IconName = GlyphName | ListItemIcon | (string & {});

export type IconProps = {
  name?: IconName | null;
  size?: number;
  color?: string;
  /** Wins over `size` and `color`. */
  style?: LabelStyle;
  animated?: boolean;
  children?: ReactNode;
};

function codeOf(name: string): number | undefined {
  const glyph = Object.hasOwn(LIST_ITEM_ICONS, name) ? LIST_ITEM_ICONS[name as ListItemIcon] : name;
  return Object.hasOwn(glyphs, glyph) ? glyphs[glyph as GlyphName] : undefined;
}

/** A glyph of the icon font. Renders nothing for a name that the font lacks. */
export class Icon extends Component<IconProps> {
  static componentName = 'Icon';

  override render() {
    const { name, size = Size.Icon.Base, color, style, animated, children } = this.props;
    const code = codeOf(name ?? '');
    if (code === undefined) {
      return null;
    }
    const Glyph = textElement(animated);
    return (
      <Glyph
        // The widget around the icon already says what the icon means.
        aria-hidden
        allowFontScaling={false}
        testID={this.testID()}
        style={[{ fontSize: size, lineHeight: size }, color ? { color } : null, style, styles.glyph]}
      >
        {String.fromCodePoint(code)}
        {children}
      </Glyph>
    );
  }
}

const styles = StyleSheet.create({
  glyph: { fontFamily: 'kindlewick', fontWeight: 'normal', fontStyle: 'normal' },
});
