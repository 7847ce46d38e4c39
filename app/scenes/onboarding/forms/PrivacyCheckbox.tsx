/*
 * Draws a required checkbox whose label contains a link to the privacy policy. The caller's form
 * holds its state, so the checkbox is validated along with the rest of that form.
 */
import { StyleSheet } from 'react-native';
import { openWebPage } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Checkbox, type CheckboxProps } from '../../../design/Checkbox';
import { toBeTruthyValidatorHelper } from '../../../design/form/validators';
import { Link } from '../../../design/Link';
import { Row } from '../../../design/Row';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';

/**
 * The sentence comes in two parts because only the second is a link. They are joined without a
 * separator, so a space between them must be part of the texts.
 */
const { privacyPolicy, privacyPolicyLink } = texts.scene.signUp.register.agreements;

/** An account can't be created without accepting the privacy policy. The link opens the policy over the form. */
export function PrivacyCheckbox(props: Pick<CheckboxProps, 'form' | 'onStateChange'>) {
  const dispatch = useAppDispatch();
  const readPolicy = () =>
    dispatch(openWebPage(webPages.PRIVACY_POLICY, { title: texts.title.privacyPolicy }));
  // The caller's props are spread last, but their type admits only form and onStateChange, so the
  // id and the validator stay as set here. The text repeats in one string what the view draws in
  // two pieces.
  return (
    <Checkbox
      left
      noActionLabel
      primaryColor
      lightGreyBorder
      id="policyAgreement"
      text={`${privacyPolicy}${privacyPolicyLink}`}
      validator={toBeTruthyValidatorHelper}
      validateOnChange
      view={
        <Row wrap style={styles.label}>
          <Body small grey>
            {privacyPolicy}
          </Body>
          <Link underline darkPrimaryColor onPress={readPolicy}>
            {privacyPolicyLink}
          </Link>
        </Row>
      }
      {...props}
    />
  );
}

/**
 * Without the shrinking, a long label would keep its full width and run past the edge instead of
 * wrapping beside the box.
 */
const styles = StyleSheet.create({ label: { flexShrink: 1, marginLeft: Size.Padding.Small } });
