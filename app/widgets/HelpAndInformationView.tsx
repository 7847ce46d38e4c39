import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { actions } from '../actions/actions';
import { useViewTestID } from '../design/base/useTestID';
import { IconButton } from '../design/IconButton';
import { Row } from '../design/Row';
import { Title } from '../design/Title';
import { Size } from '../design/tokens';
import { useAppDispatch } from '../hooks/useAppDispatch';
import { texts } from '../texts/texts';

const WAYS_TO_HELP = [
  { icon: 'help', label: texts.title.helpAndSupport, scene: 'AccountSupport' },
  { icon: 'vet', label: texts.title.vetAdviceLine, scene: 'AccountVetLine' },
] as const;

/** The end of a sit's page, with buttons for help from the support team or from a vet: `<HelpAndInformationView />` */
export function HelpAndInformationView(props: { style?: StyleProp<ViewStyle>; testID?: string }) {
  const dispatch = useAppDispatch();
  const testID = useViewTestID('HelpAndInformation', props.testID);
  return (
    <View style={[styles.box, props.style]} testID={testID()}>
      <Title center darkGrey>
        {texts.title.helpAndInformation}
      </Title>
      <Row center style={styles.buttons}>
        {WAYS_TO_HELP.map(({ icon, label, scene }) => (
          <IconButton
            key={scene}
            primaryColor
            icon={icon}
            onPress={() => dispatch(actions.app.navigation.navigate({ scene }))}
            testID={testID(icon)}
            testLabel={label}
          />
        ))}
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: Size.Padding.Small, paddingVertical: Size.Padding.Base },
  buttons: { gap: Size.Padding.Small },
});
