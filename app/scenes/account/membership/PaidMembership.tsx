/*
 * Reads the current plan from the store and derives from it the heading, the name of the tier, the
 * expiry line and the button. Whether the plan is active decides the wording of the card, while
 * automatic renewal decides where the button leads. The two are independent, so all four
 * combinations must make sense.
 */
import { StyleSheet } from 'react-native';
import { openWebPage } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { getMembershipType } from '../../../model/membership';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { formatDay } from '../../../widgets/Date';
import { Block } from '../Block';
import { Card } from './Card';

const { button, text, title } = texts;
const { tieredNames } = texts.scene.account.membership;

/**
 * Label, page and title are kept together, so that the button and the web page it opens can't get
 * out of step.
 */
const MANAGING = {
  label: button.sortMyMembership,
  page: webPages.SORT_MY_MEMBERSHIP,
  title: title.manageMembership,
};
const RENEWING = {
  label: button.renewMyMembership,
  page: webPages.EXPLORE_PLANS,
  title: title.renewMembership,
};

/** A current or expired membership, with a button that opens its page on the website. */
export function PaidMembership() {
  const dispatch = useAppDispatch();
  const plan = useAppSelector(selectors.getAccountCurrentMembershipPlan);
  const { isActive, isCombinedMember, isSitter } = getMembershipType(plan);
  // The combined type is tested first, and whoever is neither combined nor a sitter gets the
  // owner's names. The tier then selects one of these names.
  const names = isCombinedMember ? tieredNames.combined : tieredNames[isSitter ? 'sitter' : 'owner'];
  // This doesn't look at the expiry. An active plan with `isAutorenewing` false is listed as
  // current, with 0 passed to the renewal text, and its button already offers to renew.
  const next = plan.isAutorenewing ? MANAGING : RENEWING;

  return (
    <>
      <Block title={isActive ? title.currentMemberships : title.membershipExpired}>
        <Card color={Palette.Primary.color()} style={styles.card}>
          <Title darkGrey>{textFor(names, plan.tier)}</Title>
          <Body grey small>
            {texts.format(
              isActive ? text.expiresIn : text.expiredOn,
              formatDay(plan.expiryDate, 'dd MMM yyyy'),
            )}
          </Body>
          <Body grey small>
            {texts.format(text.autoRenewal, plan.isAutorenewing ? 1 : 0)}
          </Body>
        </Card>
      </Block>
      <Block>
        <Button
          secondary
          darkGrey
          horizontal={Size.Padding[1.5]}
          icon="chevron-right"
          onPress={() => dispatch(openWebPage(next.page, { title: next.title }))}
          text={next.label}
          width={Size.ButtonWidth.Wide}
        />
      </Block>
    </>
  );
}

const styles = StyleSheet.create({ card: { height: 120 } });
