/*
 * Loads a sitter's profile and lists its verifications, followed by a closing title and text. The
 * profile comes either from the search results or from the signed-in sitter's own record, and the
 * route's viewingInSearch decides which. What to list and in which order is left to
 * verificationsOf, and how a row looks and reacts to VerificationItem.
 */
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Screen } from '../../../design/Screen';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { getProfileName } from '../../../model/profiles';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { VerificationItem } from './VerificationItem';
import { verificationsOf } from './verifications';

/** The checks that a sitter has passed, and their profiles on other platforms. */
export function ProfileVerifications({ params }: SceneProps<'SitterProfileVerifications'>) {
  // The id matters only when viewing in search. Otherwise it is ignored, as the sitter's own
  // profile is selected without one.
  const { profileId: id, viewingInSearch } = params;
  const testID = useScene('ProfileVerifications');
  const profile = useAppSelector((state) =>
    viewingInSearch ? selectors.getSearchProfile(state, id) : selectors.getSitterProfile(state),
  );
  // This choice must match the one in the selector above. If one profile were loaded and the other
  // selected, the page could stay in its loading state although the request had succeeded.
  const loadState = useLoad(
    viewingInSearch ? actions.api.search.loadProfile({ data: { id } }) : actions.api.sitter.loadProfile(),
    profile,
  );

  // Both conditions are needed: the state covers loading and failure, and the check of the profile
  // lets the code below use it without further tests. The return comes after the hooks, which
  // React requires to run in the same order on every render.
  if (loadState !== 'ready' || !profile) return <InventoryLoadingState loadState={loadState} />;
  const { title, body } = texts.scene.profileVerifications;
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView footerSize={Size.SafeArea.Bottom}>
        <NavigationHeaderView
          grey
          title={texts.format(texts.title.sittersVerifications, getProfileName(profile))}
        />
        <Border key="line" lightestGrey />
        <View key="content" style={styles.content}>
          {verificationsOf(profile).map((row) => (
            <VerificationItem key={row.verification} {...row} userName={profile.sitterName ?? ''} />
          ))}
          <View style={styles.title} testID="footer-title">
            <Title darkGrey>{title}</Title>
          </View>
          <View testID="footer-body">
            <Body darkGrey>{body}</Body>
          </View>
        </View>
      </ScrollViewWithHeaderView>
    </Screen>
  );
}

/**
 * The content has no padding at the top, because it starts right below the border line.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: Size.Padding.Base, paddingBottom: Size.Padding.Big },
  title: { paddingTop: Size.Padding.Big, paddingBottom: Size.Padding.Small },
});
