import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Row } from '../../design/Row';
import { Size } from '../../design/tokens';
import type { FeatureLabelProps } from './FeatureLabel';
import { FeatureLabel } from './FeatureLabel';

type Props = { labels: readonly FeatureLabelProps[]; style?: StyleProp<ViewStyle> };

/** Several `FeatureLabel`s, on as many lines as they need. A label without a text is left out. */
export const FeatureLabels = ({ labels, style }: Props) => (
  <Row wrap style={[styles.row, style]}>
    {labels.map((label, position) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: the same label may appear twice
      label.text ? <FeatureLabel key={position} {...label} /> : null,
    )}
  </Row>
);

const styles = StyleSheet.create({
  row: {
    paddingTop: Size.Padding.Tiny,
    rowGap: Size.Padding.Small,
    columnGap: AppConfig.isNarrow ? Size.Padding.Tiny : Size.Padding.Small,
  },
});
