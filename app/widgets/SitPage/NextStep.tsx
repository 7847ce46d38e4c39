import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '../../design/Button';
import { Row } from '../../design/Row';
import { Size } from '../../design/tokens';

/** A full-width button on a sit's page that opens the next step. */
export const NextStep = (props: ButtonProps & { testID?: string }) => (
  <Row style={styles.row}>
    <Button primaryColor icon="chevron-right" lines={1} {...props} />
  </Row>
);

const styles = StyleSheet.create({
  row: { paddingHorizontal: Size.Padding.Base, paddingVertical: Size.Padding[1.5] },
});
