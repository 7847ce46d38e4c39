import { StyleSheet } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Row } from '../../design/Row';
import { Size } from '../../design/tokens';
import type { FeatureLabelProps } from './FeatureLabel';
import { FeatureLabel } from './FeatureLabel';

/** Pills in their order, on as many lines as they need. */
export const FeatureLabels = ({ labels }: { labels: readonly FeatureLabelProps[] }) => (
  <Row wrap style={styles.row}>
    {labels.map((label, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same pill may stand twice
      <FeatureLabel key={position} {...label} />
    ))}
  </Row>
);

const styles = StyleSheet.create({
  row: {
    paddingTop: Size.Padding.Tiny,
    rowGap: Size.Padding.Small,
    columnGap: AppConfig.isIPhone5 ? Size.Padding.Tiny : Size.Padding.Small,
  },
});
