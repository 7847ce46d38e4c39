/*
 * Lists the settings rows that suit the member and the environment. Four flags go into
 * `getSections`, and each entry that comes back is drawn as one row that dispatches its own
 * action. Nothing is stored here, so the list follows the store and the app's configuration.
 */
import { AppConfig } from '../../../config/AppConfig';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { useScene } from '../../../hooks/useScene';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { SectionRow } from '../SectionRow';
import { getSections } from './sections';

const { version, revision, env, debugEnvironments } = AppConfig;

/** The account's settings, the legal pages and the button to log out. */
export function AccountSettings() {
  const testID = useScene('AccountSettings');
  const dispatch = useAppDispatch();
  const { isPartialMember } = useMembership();
  const isStaff = Boolean(useAppSelector(selectors.getAccountSettings).isStaff);
  // Only the presence of this token counts. Its value isn't used or passed on.
  const isImpersonated = Boolean(useAppSelector(selectors.app.getOriginAuthenticationToken));
  const isDebugEnvironment = debugEnvironments.includes(env);
  // All four flags are plain booleans. `Boolean` above turns a missing `isStaff` or token into
  // false.
  const sections = getSections({ isPartialMember, isStaff, isImpersonated, isDebugEnvironment });

  // `action` is a creator, called at the press and not during rendering. An entry without one gets
  // no `onPress`. The last row has no border, except for `logout`, which keeps it even at the end:
  // of five rows, the one at index 4 loses its border unless its key is `logout`.
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView
        footerSize={Size.BottomNavigation.AbsoluteHeight}
        testID={testID('SettingsSections')}
      >
        <NavigationHeaderView grey testID={testID('SettingsHeader')} title={texts.title.settings} />
        {sections.map(({ key, action, color, isPlain }, index) => (
          <SectionRow
            key={key}
            color={color}
            iconType={isPlain ? null : 'chevron-right'}
            label={texts.format(texts.scene.account.sections[key], version, revision)}
            noBorder={index === sections.length - 1 && key !== 'logout'}
            onPress={action && (() => dispatch(action()))}
            testID={testID(key)}
          />
        ))}
      </ScrollViewWithHeaderView>
    </Screen>
  );
}
