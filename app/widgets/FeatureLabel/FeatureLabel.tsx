import { StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { Component } from '../../design/base/Component';
import { Icon, type IconName } from '../../design/Icon';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';

export type FeatureLabelProps = {
  text?: string;
  icon?: IconName;
  background?: string;
  textColor?: string;
  iconColor?: string;
};

const { Grey } = Palette.Utility;

/** A pill such as "Garden" or "Dogs". */
export class FeatureLabel extends Component<FeatureLabelProps> {
  static componentName = 'FeatureLabel';

  override render() {
    const {
      text,
      icon,
      background = Grey.color(100),
      textColor = Grey.color(900),
      iconColor = Grey.color(900),
    } = this.props;
    return (
      <Spacer
        background={background}
        horizontal={Size.Padding.Small}
        center
        middle
        style={styles.container}
        testID={this.testID()}
      >
        <Row middle style={styles.parts}>
          {icon && (
            <Spacer right={Size.Padding.Tiny}>
              <Icon name={icon} size={Size.Icon.Smaller} color={iconColor} />
            </Spacer>
          )}
          <Body small color={textColor} lines={1} style={styles.text}>
            {text}
          </Body>
        </Row>
      </Spacer>
    );
  }
}

export const styles = StyleSheet.create({
  container: { height: 32, borderRadius: 2 * uiConstants.BORDER_RADIUS, maxWidth: '100%' },
  parts: { maxWidth: '100%' },
  text: { flexShrink: 1 },
});
