/*
 * Reads the sit from the store by its id, loads it, and shows its place and dates with a short
 * explanation. The content waits until the sit is there, while the scroll view receives the load
 * state. The button derives the next scene's params from the loaded sit and hands them, together
 * with this route's key, to the navigation.
 */
import { StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Font, Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoad } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SitParams } from '../../model/navigation/params/common';
import type { SceneProps } from '../../model/navigation/params/index';
import { locationName } from '../../model/places';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { DateRange } from '../../widgets/DateRange';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';
import { sitParamsOf } from '../dashboard/shared/sitCard';

/** Congratulates a sitter on a confirmed sit. The button replaces this scene with the sit's page. */
export function SitterSitConfirmed({ params: { assignmentId } }: SceneProps<'SitterSitConfirmed'>) {
  const testID = useScene('SitterSitConfirmed');
  const dispatch = useAppDispatch();
  // Tells the navigation which scene the sit's page takes the place of.
  const { key } = useRoute();
  // Undefined as long as the store lacks the sit. The title, the dates and the button then stay
  // out, because they read its fields.
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const loadState = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);

  // The sit's page needs a listing id besides the assignment id, and this scene takes just the
  // latter from its own params. The params are therefore built from the sit, which is why the
  // button sits inside the `sit &&` branch.
  const openSit = (params: SitParams) =>
    dispatch(actions.app.navigation.navigateReset({ scene: 'SitterAssignment', params, key }));

  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView flex middle loadState={loadState}>
        <NavigationHeaderView grey />
        {sit && (
          <Spacer center padding={Size.Padding.Base} style={styles.column}>
            <Title center darkGrey>
              {texts.format(texts.title.yourOffOnASittingAdventure, locationName(sit.listingLocation, true))}
            </Title>
            <DateRange big dayNames={false} from={sit.startDate} to={sit.endDate} />
            <Border lightestGrey style={styles.line} />
            <Body center grey small lineHeight={Font.Title.lineHeight()}>
              {texts.text.sitConfirmedInformation}
            </Body>
            <Button
              secondary
              primaryColor
              text={texts.button.openTheAssignmentPage}
              width={Size.ButtonWidth.Wide}
              onPress={() => openSit(sitParamsOf(sit))}
            />
          </Spacer>
        )}
      </ScrollViewWithHeaderView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  column: { gap: Size.Padding.Base },
  line: { alignSelf: 'stretch' },
});
