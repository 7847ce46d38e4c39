/*
 * Lays out what `describePrice` returns: a headline, with an optional struck-out price before it
 * and an optional line below for the time after a trial. This component does no calculation of its
 * own.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Row } from '../../../design/Row';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { describePrice } from './describePrice';

type Props = {
  /** Default: the plan that the member has chosen but not paid. */
  plan?: MembershipPlan;
  showingStartingPrice?: boolean;
};

/** The price of a plan, in the plan's own currency. */
export function IncompletePlanPriceDetails({ plan, showingStartingPrice = false }: Props) {
  // Read even when `plan` is given, because a hook can't be called conditionally.
  const chosenPlan = useAppSelector(selectors.getAccountIncompleteMembershipPlan);
  // Only a missing plan falls back to the chosen one. An empty object is kept, so a page whose
  // plan isn't loaded doesn't show the price of another type.
  const price = describePrice(plan ?? chosenPlan, showingStartingPrice);
  if (!price) return null;
  return (
    <View style={styles.lines}>
      <Row wrap style={styles.prices}>
        {price.struckOut ? (
          <Title lightGrey style={styles.struckOut}>
            {price.struckOut}
          </Title>
        ) : null}
        <Title darkGrey style={styles.headline}>
          {price.headline}
        </Title>
      </Row>
      {price.afterTrial ? <Body grey>{price.afterTrial}</Body> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: Size.Padding.Tiny },
  prices: { columnGap: Size.Padding.Small },
  struckOut: { textDecorationLine: 'line-through' },
  headline: { flexShrink: 1 },
});
