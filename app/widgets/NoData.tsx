import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Body } from '../design/Body';
import { Button } from '../design/Button';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { activeColorProps, type ColorProps } from '../design/theme/colorProps';
import { Font, Size } from '../design/tokens';
import { images } from '../texts/assets';

/** The colour flags apply to the button. */
export type NoDataProps = ColorProps & {
  title?: string;
  text?: string;
  /** Caption of a button under the text. */
  button?: string;
  /** Width of the button. */
  width?: number;
  onPress?: () => void;
  /** Leaves room for a scene's header, so that the text is in the middle of the screen. */
  withHeader?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The test ID by which `tools/walk` finds texts that say that there is nothing. */
export const EMPTY_STATE = 'EmptyState';

/**
 * Says that there is nothing to show, with an optional button. Scenes pass it as `noData`, so that it appears only
 * after the server has replied that there is nothing.
 */
export function NoData(props: NoDataProps) {
  const { title, text, button, width = Size.ButtonWidth.Wide, onPress, withHeader, style } = props;
  return (
    <View style={[styles.centerContainer, style, withHeader && styles.withHeader]} testID={EMPTY_STATE}>
      <Spacer flex center middle style={styles.container}>
        <Image source={images.emptyState} style={styles.image} />
        <Spacer top={Size.Padding.Big}>
          {title ? (
            <Spacer bottom={Size.Padding.Tiny}>
              <Title darkGrey>{title}</Title>
            </Spacer>
          ) : null}
          <Body grey center small lineHeight={Font.Body.lineHeight()}>
            {text}
          </Body>
        </Spacer>
        {button ? (
          <Spacer top={Size.Padding.Big}>
            <Button
              {...activeColorProps(props)}
              icon="chevron-right"
              text={button}
              width={width}
              onPress={() => onPress?.()}
            />
          </Spacer>
        ) : null}
      </Spacer>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: Size.ButtonWidth.Wide },
  centerContainer: { flex: 1, alignItems: 'center', width: AppConfig.window.width },
  withHeader: { marginBottom: Size.TopNavigation.TotalHeight },
  image: { width: 128, height: 128 },
});
