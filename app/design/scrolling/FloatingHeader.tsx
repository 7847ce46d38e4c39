import { Children, cloneElement, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

type HeaderElementProps = {
  scrollY?: Animated.Value;
  onLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
};

const isElement = (node: ReactNode): node is ReactElement<HeaderElementProps> => isValidElement(node);

/** Passes `scrollY` to the header, which may be inside a fragment with other elements. */
function withScrollY(node: ReactNode, scrollY: Animated.Value): ReactNode {
  if (!isElement(node)) {
    return node;
  }
  return node.type === Fragment
    ? Children.map(node.props.children, (child) => withScrollY(child, scrollY))
    : cloneElement(node, { scrollY });
}

/** Keeps the header of a scene above the scrolling content, and passes it the scroll offset. */
export function FloatingHeader({ header, scrollY }: { header: ReactNode; scrollY: Animated.Value }) {
  return (
    <View onLayout={isElement(header) ? header.props.onLayout : undefined} style={styles.container}>
      {withScrollY(header, scrollY)}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});
