/*
 * Shows one membership type as a coloured card with a price and a button. `membershipType` selects
 * the colour, title and description, while `plan` goes to the price details and, by being present,
 * marks the price as a starting price. The card keeps no state: what the button says and does
 * comes from the caller.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Button, type ButtonProps } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import type { MembershipType } from '../../../model/enums';
import type { MembershipPlan } from '../../../model/records/account';
import { texts } from '../../../texts/texts';
import { Card } from './Card';
import { COLOURS } from './colours';
import { IncompletePlanPriceDetails } from './IncompletePlanPriceDetails';

type Props = {
  membershipType: MembershipType;
  /** The plan with the lowest price. Without it, the price of the member's chosen plan is shown. */
  plan: MembershipPlan | undefined;
  /**
   * Spread after the card's own button props, so a key given here wins: passing `style`, for
   * example, replaces the top margin instead of adding to it.
   */
  button: ButtonProps;
};

const { allMembershipPlans } = texts.scene.account;

/** One type of membership with its lowest price. */
export const PlanCard = ({ membershipType, plan, button }: Props) => (
  <Spacer top={Size.Padding.Big}>
    <Card color={COLOURS[membershipType]} style={styles.card}>
      <Title darkGrey>{allMembershipPlans[membershipType]}</Title>
      <IncompletePlanPriceDetails showingStartingPrice={plan !== undefined} plan={plan} />
      <Body darkGrey>{allMembershipPlans.planDescriptions[membershipType]}</Body>
      <Button
        accentColor
        disabledStyle={disabledStyles.faint}
        icon="chevron-right"
        smallText
        style={styles.button}
        {...button}
      />
    </Card>
  </Spacer>
);

/**
 * `PlanCard` can use this constant although it is declared later, because the component runs only
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  card: { gap: Size.Padding.Tiny },
  button: { marginTop: Size.Padding.Tiny },
});
