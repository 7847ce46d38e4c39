/*
 * Shows how many free months the member has earned, and until when the membership now runs. It
 * draws from the store at once and also reloads the account when shown, without progress display
 * or error message. Fresh data arrives through the same selectors and redraws the panel.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Icon } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { formatDay } from '../../../widgets/Date';
import { Block } from '../Block';

const { Secondary } = Palette;
const { button, text } = texts;

/** The free months of membership that the member has earned by inviting friends. */
export function YourFreeMonths() {
  // Another month is added whenever a friend joins. The stored count is shown until the reply arrives.
  useLoad(actions.api.account.load({ ...WITHOUT_PROGRESS, suppressError: true }));
  const { referAFriendMonthsEarned: count } = useAppSelector(selectors.getAccountDetails);
  const { firstName: name } = useAppSelector(selectors.getAccountSettings);
  const { expiryDate } = useAppSelector(selectors.getAccountCurrentMembershipPlan);
  // Only month and year are kept: a membership that ends on the first of March 2031 gives "March
  // 2031". Without an expiry date the result is empty and the sentence below is left out.
  const lastMonth = formatDay(expiryDate, 'MMMM yyyy');

  // Covers both a count of 0 and one that isn't known yet. Either way just a pale heading appears,
  // so no "0 months" flashes up before the account has loaded.
  if (!count) {
    return (
      <Block>
        <Body lightGrey>{button.myAddedMonths}</Body>
        <Border lightestGrey />
      </Block>
    );
  }
  // `count` also decides the wording: 1 gives "month of free membership", 2 gives "months of free
  // membership".
  return (
    <>
      <View style={styles.panel}>
        <Row middle style={styles.heading}>
          <Icon name="refer" color={Secondary.color()} />
          <Title darkGrey>{button.myAddedMonths}</Title>
        </Row>
        <Title darkGrey large>
          {count}
        </Title>
        <Body darkGrey>{texts.format(text.monthsOfFreeMembershipText, { count, name })}</Body>
        {lastMonth ? (
          <Body small color={Secondary.color()}>
            {texts.format(text.membershipExtendedUntil, lastMonth)}
          </Body>
        ) : null}
      </View>
      <Border lightestGrey />
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: Size.Padding.Tiny, padding: Size.Padding.Base, backgroundColor: Secondary.color(300) },
  heading: { gap: Size.Padding.Tiny },
});
