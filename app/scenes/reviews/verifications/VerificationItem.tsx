/*
 * Renders one row of the list of verifications and decides what a press on it does. The presence
 * of a platformId tells the two kinds apart throughout: without one the row is a check and opens
 * an explanation, with one it is a profile on another platform and opens a web page.
 */
import { TouchableOpacity } from 'react-native';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { ActionListItem } from '../../../design/ActionListItem';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useMembership } from '../../../hooks/useMembership';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';
import type { Verification } from './verifications';

/**
 * The keys are the platform names of SocialType, so a new platform needs an entry here before its
 * row can be opened.
 */
const PAGES = { airbnb: webPages.AIRBNB_PROFILE, linkedin: webPages.LINKEDIN_PROFILE };

type VerificationItemProps = Verification & { userName: string };

/**
 * Comparing with undefined narrows the union, so that PAGES is indexed only by a platform and with
 * an id that is a string.
 */
const getOpenAction = ({ verification, platformId, userName }: VerificationItemProps) =>
  platformId === undefined
    ? actions.app.navigation.modal({
        scene: 'SitterProfileVerificationDetails',
        params: { verificationType: verification },
      })
    : openWebPage(PAGES[verification](platformId, userName), { by: 'modal' });

/** A check, which opens its explanation, or a profile on another platform, which only paying members can open. */
export function VerificationItem(props: VerificationItemProps) {
  const dispatch = useAppDispatch();
  const { isPartialMember } = useMembership();
  const open = useGuardedPress(() => dispatch(getOpenAction(props)));
  const isCheck = props.platformId === undefined;
  // For a partial member, a check still opens, but an airbnb row does not: isCheck is false and so
  // is !isPartialMember.
  const opens = isCheck || !isPartialMember;

  // A platform's name doubles as the name of its icon. The icon at the end hints at what a press
  // does, so it is left out where nothing opens.
  const row = (
    <ActionListItem
      bold
      lines={2}
      label={texts.scene.profileVerifications.actionListItems[props.verification]}
      labelIconType={isCheck ? 'check' : props.verification}
      labelIconColor={Palette.Primary.color()}
      iconType={opens ? (isCheck ? 'info' : 'chevronRight') : null}
      iconSize={Size.Icon.Smaller}
      iconColor={Palette.Utility.Grey.color(900)}
    />
  );
  // Without the touchable wrapper the row is not announced as a button either.
  if (!opens) return row;
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={uiConstants.OPACITY_SMALL} onPress={open}>
      {row}
    </TouchableOpacity>
  );
}
