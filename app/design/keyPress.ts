import { Platform } from 'react-native';

type KeyEvent = { key: string; target: unknown; currentTarget: unknown; preventDefault(): void };

/**
 * Properties for a touchable whose role answers to a key that the browser's touchables leave out: links lack
 * Enter; check boxes, radio buttons and switches lack the space bar.
 */
export function keyPress(key: 'Enter' | ' ', onPress: () => void): object {
  if (Platform.OS !== 'web') {
    return {};
  }
  const isOwn = (event: KeyEvent) => event.key === key && event.target === event.currentTarget;
  return {
    // The space bar would scroll the page.
    onKeyDownCapture: (event: KeyEvent) => isOwn(event) && event.preventDefault(),
    onKeyUp: (event: KeyEvent) => isOwn(event) && onPress(),
  };
}
