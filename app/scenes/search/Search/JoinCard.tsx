import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Row } from '../../../design/Row';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useMembership } from '../../../hooks/useMembership';
import { getOwnType } from '../../../model/membership';
import { texts } from '../../../texts/texts';

export const JOIN_CARD = 'joinCard';

const ROWS_BEFORE = 2;

/** Inserts the card behind the second result. A list without results gets none. */
export const withJoinCard = <Item,>(rows: readonly Item[]): readonly (Item | typeof JOIN_CARD)[] =>
  rows.length ? [...rows.slice(0, ROWS_BEFORE), JOIN_CARD, ...rows.slice(ROWS_BEFORE)] : rows;

/** Shown among the results of a member who has never paid: opens the membership plans of their side. */
export function JoinCard() {
  const dispatch = useAppDispatch();
  const membershipType = getOwnType(useMembership());
  const { body, button } = texts.scene.search.information[`${membershipType}MembershipPlan`];

  const showPlans = () =>
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: 'AccountMembershipPlanDetails',
        params: { membershipType },
      }),
    );

  return (
    <View style={styles.card}>
      <Body darkGrey>{body}</Body>
      <Row>
        <Button accentColor icon="chevron-right" onPress={showPlans} smallText text={button} />
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Size.Padding.Small,
    margin: Size.Padding.Base,
    padding: Size.Padding.Base,
    borderWidth: 1,
    borderColor: Palette.Utility.Grey.color(100),
    borderRadius: uiConstants.BORDER_RADIUS,
  },
});
