import { Platform } from 'react-native';

/**
 * Groups elements that only make sense together, such as a number over its unit: screen readers say `name` instead of
 * reading each of them. In a browser only the role `img` hides the elements inside.
 */
export const labelledGroupProps = (name: string) =>
  Platform.OS === 'web'
    ? ({ role: 'img', 'aria-label': name } as const)
    : ({ accessible: true, 'aria-label': name } as const);
