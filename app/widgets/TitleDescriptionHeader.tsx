import { type Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Body } from '../design/Body';
import { Title } from '../design/Title';
import { type BackgroundColorProps, backgroundStyleProps } from '../design/theme/colorProps';
import { Size } from '../design/tokens';
import { type NavigationHeaderOwnProps, NavigationHeaderView } from './NavigationHeader';

export type TitleDescriptionHeaderProps = BackgroundColorProps & {
  title: string;
  description?: string;
  /** Laid over what the navigation header is given. */
  headerProps?: NavigationHeaderOwnProps;
  /** A scroll container hands it over by itself. */
  scrollY?: Animated.Value;
  /**
   * Receives the header's height, and that with one more navigation bar. It isn't called `onLayout`, since a scroll
   * container calls that property of its header with an event of its own.
   */
  onHeaderLayout?: (sizes: { newHeaderHeight: number; newHeaderMaxSize: number }) => void;
  testID?: string;
};

/**
 * A coloured header as high as its white texts. In a scroll container, its height is the `headerMaxSize`:
 * `<TitleDescriptionHeader primaryColor title={title} description={text} onHeaderLayout={keep} />`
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
