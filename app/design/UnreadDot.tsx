import { View, type ViewProps } from 'react-native';
import { Palette } from './tokens';

type Props = ViewProps & {
  size?: number;
  /** Read by screen readers. Leave it out if the control around the dot already says so. */
  label?: string;
};

/** Marks an item that has something new. */
export function UnreadDot({ size = 12, label, style, ...view }: Props) {
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: Palette.Accent.color() };
  return <View {...view} role={label ? 'img' : undefined} aria-label={label} style={[dot, style]} />;
}
