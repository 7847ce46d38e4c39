/*
 * Renders a page of fixed texts about one check: a title, an explanation, an optional list of
 * ticked points and, for some checks, a note about who provides them. The route's verificationType
 * picks each of these, so nothing has to be loaded and there is no waiting or error state.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Icon } from '../../../design/Icon';
import { Row } from '../../../design/Row';
import { Screen } from '../../../design/Screen';
import { Palette, Size } from '../../../design/tokens';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { VERIFICATIONS_PROVIDED_BY_EVIDENT } from './verifications';

/** Explains one kind of check. */
export function ProfileVerificationDetails({ params }: SceneProps<'SitterProfileVerificationDetails'>) {
  const { verificationType } = params;
  const testID = useScene('ProfileVerificationDetails', { verificationType });
  // The title and body are looked up directly by type, so a new check needs an entry in both. The
  // checklist may lack one, in which case no rows are shown. Its lines serve as React keys, so
  // they must differ from one another within a check.
  const { title, body, checklist, providedByEvident } = texts.scene.profileVerificationDetails;
  return (
    <Screen testID={testID()}>
      <ScrollViewWithHeaderView footerSize={Size.SafeArea.Bottom}>
        <NavigationHeaderView grey title={title[verificationType]} />
        <View key="content" style={styles.content}>
          <Body darkGrey>{body[verificationType]}</Body>
          {textFor(checklist, verificationType)?.map((line) => (
            <Row key={line} top>
              <Icon
                name="check"
                size={Size.Icon.Smaller}
                color={Palette.Primary.color()}
                style={styles.check}
              />
              <Body darkGrey flex>
                {line}
              </Body>
            </Row>
          ))}
          {VERIFICATIONS_PROVIDED_BY_EVIDENT.includes(verificationType) && (
            <Body xSmall grey>
              {providedByEvident}
            </Body>
          )}
        </View>
      </ScrollViewWithHeaderView>
    </Screen>
  );
}

/**
 * The rows are aligned to the top, so that the tick stays beside the first line of a text that
 * wraps. Its small top margin lowers it towards the middle of that line.
 */
const styles = StyleSheet.create({
  content: { gap: Size.Padding.Small, padding: Size.Padding.Base },
  check: { marginTop: Size.Padding[0.5], marginRight: Size.Padding.Small },
});
