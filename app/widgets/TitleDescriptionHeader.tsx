import { type Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Body } from '../design/Body';
import { Title } from '../design/Title';
import { type BackgroundColorProps, backgroundStyleProps } from '../design/theme/colorProps';
import { Size } from '../design/tokens';
import { type NavigationHeaderOwnProps, NavigationHeaderView } from './NavigationHeader';

export type TitleDescriptionHeaderProps = BackgroundColorProps & {
  title: string;
  description?: string;
  /** Overrides any other prop of the `NavigationHeaderView`. */
  headerProps?: NavigationHeaderOwnProps;
  /** Set by the scroll container. */
  scrollY?: Animated.Value;
  /**
   * Receives the height of the header, and the same plus the height of a navigation bar. The name isn't `onLayout`,
   * because a scroll container calls the `onLayout` of its header with an event of its own.
   */
  onHeaderLayout?: (sizes: { newHeaderHeight: number; newHeaderMaxSize: number }) => void;
  testID?: string;
};

/**
 * A coloured header as high as its white texts. A scroll container around it needs `newHeaderHeight` as `headerMaxSize`:
 * `<TitleDescriptionHeader primaryColor title={title} onHeaderLayout={(sizes) => setHeight(sizes.newHeaderHeight)} />`
 */
export function TitleDescriptionHeader(props: TitleDescriptionHeaderProps) {
  const { title, description, headerProps, onHeaderLayout } = props;

  function report({ nativeEvent }: LayoutChangeEvent) {
    const { height } = nativeEvent.layout;
    onHeaderLayout?.({ newHeaderHeight: height, newHeaderMaxSize: height + Size.TopNavigation.TotalHeight });
  }

  return (
    <NavigationHeaderView
      white
      borderOpacity={0}
      scrollY={props.scrollY}
      style={[styles.header, backgroundStyleProps(props)]}
      testID={props.testID}
      {...headerProps}
    >
      <View onLayout={report} style={styles.content}>
        <Title>{title}</Title>
        {description ? <Body>{description}</Body> : null}
      </View>
    </NavigationHeaderView>
  );
}

const styles = StyleSheet.create({
  header: { height: 'auto' },
  content: {
    gap: Size.Padding.Tiny,
    paddingTop: Size.TopNavigation.TotalHeight + Size.Padding.Big,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: Size.Padding.Big,
  },
});
