/*
 * Picks the texts for the given type and offers one button, which opens the page with that type's
 * details. The type travels on as a route parameter, so both pages speak of the same membership.
 */
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import type { MembershipType } from '../../../model/enums';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';

/**
 * These words are parts of text keys, not labels. `housesitter` becomes `Sitter` and so leads to
 * `freeSitterAccount`, `partialSitterExplanationPartOne` and `moreAboutSitterMembership`. `as
 * const` keeps them exact, so the built keys can be type-checked.
 */
const WORDS = { homeowner: 'Owner', housesitter: 'Sitter', combined: 'Combined' } as const;

/** Explains what a member who has never paid can do, and what a membership adds. */
export function FreeAccount({ membershipType }: { membershipType: MembershipType }) {
  const dispatch = useAppDispatch();
  const word = WORDS[membershipType];
  const { membership } = texts.scene.account;

  const openPlan = () =>
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: 'AccountMembershipPlanDetails',
        params: { membershipType },
      }),
    );

  return (
    <>
      <Block title={texts.title[`free${word}Account`]}>
        <Body darkGrey>{membership[`partial${word}ExplanationPartOne`]}</Body>
        <Body darkGrey>{membership[`partial${word}ExplanationPartTwo`]}</Body>
      </Block>
      <Block>
        <Button
          accentColor
          icon="chevron-right"
          onPress={openPlan}
          text={texts.button[`moreAbout${word}Membership`]}
        />
      </Block>
    </>
  );
}
