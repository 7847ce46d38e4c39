/*
 * Builds the list of rows on the member's own page and runs the action behind a pressed row.
 * Membership flags go through `getSections`, which picks, orders and greys the rows. Every row
 * gets the same `open` handler, which looks up its action in `SECTION_ACTIONS` and dispatches it.
 * Sections therefore stay plain keys until a press, and the listings are read afresh at each
 * render.
 */
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Button } from '../../../design/Button';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import { useLoadState } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import { isReadyOrEmpty } from '../../../selectors/app/progress';
import { selectors } from '../../../selectors/selectors';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { SectionRow } from '../SectionRow';
import { MEMBER_HEADER_HEIGHT, MemberHeader } from './MemberHeader';
import { ReferFriendsRow } from './ReferFriendsRow';
import { SECTION_ACTIONS } from './sectionActions';
import { getSections, type Section } from './sections';

const { button, label, scene } = texts;

/**
 * The keys are section names. A section with an entry here is drawn as a button, and the others
 * fall through to an ordinary row.
 */
const PLAN_BUTTONS = {
  aboutTheOwnerMembershipPlan: button.moreAboutOwnerMembership,
  aboutTheSitterMembershipPlan: button.moreAboutSitterMembership,
  aboutTheCombinedMembershipPlan: button.moreAboutCombinedMembership,
};

/** The tab "Me", which leads to everything that belongs to the member. */
export function Account() {
  const testID = useScene('Account');
  const dispatch = useAppDispatch();
  const membership = useMembership();
  const listings = useAppSelector(selectors.getOwnerListings);
  const listingsLoadState = useLoadState(actions.api.owner.loadListings(), listings);
  // Only sitters have a profile to load. For others `null` stands in for the request, because a
  // hook can't be called conditionally.
  useLoad(membership.isSitter ? actions.api.sitter.loadProfile() : null);

  function open(section: Section) {
    // `null` keeps "not known yet" apart from "no listings". With an empty array instead, a press
    // during loading would do nothing, whereas `null` opens the page of listings.
    const action = SECTION_ACTIONS[section]({
      ...membership,
      listingIds: isReadyOrEmpty(listingsLoadState) ? listings.map(({ id }) => id) : null,
    });
    if (action) dispatch(action);
  }

  // Matters for a partial member without a side, who gets `allMembershipPlans` only once the
  // account is there.
  const hasAccount = useAppSelector(selectors.getAccountId) !== '';
  const rows = getSections({ ...membership, hasAccount }).map(({ section, icon, isDisabled }, index, all) => {
    const row = { disabled: isDisabled, onPress: () => open(section), testID: testID(section) };
    // Dropping `icon` loses nothing here: a lock needs `isPartialMember`, and `referFriends` is
    // hidden from partial members.
    if (section === 'referFriends') return <ReferFriendsRow key={section} {...row} />;
    const buttonText = textFor(PLAN_BUTTONS, section);
    if (buttonText) {
      return (
        <Spacer key={section} bottom={Size.Padding.Tiny} horizontal={PLAN_BUTTON_INSET}>
          <Button accentColor icon="chevron-right" text={buttonText} {...row} />
        </Spacer>
      );
    }
    return (
      <SectionRow
        key={section}
        iconType={icon}
        label={texts.format(textFor(scene.account.sections, section) ?? '', listings.length)}
        noBorder={index === all.length - 1}
        textTag={section === 'communityForum' ? label.new.toUpperCase() : undefined}
        {...row}
      />
    );
  });

  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView
        headerMaxSize={MEMBER_HEADER_HEIGHT}
        footerSize={Size.BottomNavigation.AbsoluteHeight}
        testID={testID('ScrollView')}
      >
        <MemberHeader />
        {rows}
      </ScrollViewWithHeaderView>
    </Screen>
  );
}

/**
 * Declared below `Account` but read only while it renders, when the module has finished loading.
 */
const PLAN_BUTTON_INSET = AppConfig.isNarrow ? Size.Padding.Small : Size.Padding.Base;
