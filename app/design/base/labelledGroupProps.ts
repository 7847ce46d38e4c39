import { Platform } from 'react-native';

/**
 * Properties for a box whose parts make sense only together, such as a number over its unit: screen readers say this
 * name in their place. Browsers leave out the parts of nothing but a picture.
 */
export const labelledGroupProps = (name: string) =>
  Platform.OS === 'web'
    ? ({ role: 'img', 'aria-label': name } as const)
    : ({ accessible: true, 'aria-label': name } as const);
