import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { disabledStyles } from '../../../design/disabledStyles';
import { Screen } from '../../../design/Screen';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneTarget } from '../../../model/navigation/params';
import { texts } from '../../../texts/texts';
import { EARLY_BORDER, NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { FITTING_TEXT, FOOTER_SIZE } from '../layout';
import { type DecisionConfig, type DecisionParams, getApplicationIds } from './decisionConfig';
import { useDecision } from './useDecision';

/** The first page of a decision. It asks whether the member wants to add a message. */
export function NotificationMessage({ config, params }: { config: DecisionConfig; params: DecisionParams }) {
  const { load, title, text, withoutMessage, Popup, testIDs } = config.question;
  const testID = useScene(config.screenName);
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const { record, canDecide, isSending, ask, popup } = useDecision(config, params);

  const loadState = useLoad(load?.(getApplicationIds(params)) ?? null, record);

  function openEditor() {
    const { applicationId, assignmentId, listingId, callerScene = key } = params;
    const target = {
      scene: config.editor.scene,
      params: { applicationId, assignmentId, listingId, callerScene },
    };
    dispatch(actions.app.navigation.modalNavigate(target as SceneTarget));
  }

  return (
    <Screen testID={testIDs?.page ? testID() : undefined}>
      <ScrollViewWithHeaderView middle footerSize={FOOTER_SIZE} loadState={load && loadState}>
        <NavigationHeaderView grey borderThreshold={EARLY_BORDER} />
        <View style={styles.page}>
          <Title darkGrey>{title}</Title>
          <Body darkGrey style={styles.text}>
            {typeof text === 'string' ? text : text(record ?? {})}
          </Body>
          <View style={styles.row}>
            <Button
              {...FITTING_TEXT}
              accentColor
              text={texts.button.yesIllDropThemALine}
              disabled={isSending}
              onPress={openEditor}
              testID={testIDs && testID(testIDs.withMessage)}
            />
          </View>
          <View style={styles.row}>
            <Button
              {...FITTING_TEXT}
              secondary
              lightGrey
              greyText
              text={withoutMessage}
              disabled={!canDecide}
              disabledStyle={disabledStyles.faded}
              isLoading={isSending}
              onPress={() => ask()}
              testID={testIDs && testID(testIDs.withoutMessage)}
            />
          </View>
        </View>
      </ScrollViewWithHeaderView>
      <Popup {...popup} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: Size.Padding.Small, paddingVertical: Size.Padding.Big, paddingHorizontal: Size.Padding.Base },
  text: { marginBottom: Size.Padding.Big },
  row: { flexDirection: 'row' },
});
