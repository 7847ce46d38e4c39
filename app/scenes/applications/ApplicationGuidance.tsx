import { Fragment, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { Column } from '../../design/Column';
import { disabledStyles } from '../../design/disabledStyles';
import { Row } from '../../design/Row';
import { Screen } from '../../design/Screen';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { images } from '../../texts/assets';
import { texts } from '../../texts/texts';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';
import { PinnedFooter } from '../../widgets/PinnedFooter';
import { ScrollViewWithHeaderView } from '../../widgets/ScrollViewWithHeaderView';

const ADVICE = [
  { topic: 'references', picture: 'applicationGuidanceReferences' },
  { topic: 'profile', picture: 'applicationGuidanceProfile' },
  { topic: 'pets', picture: 'applicationGuidancePets' },
  { topic: 'connect', picture: 'applicationGuidanceConnect' },
  { topic: 'experience', picture: 'applicationGuidanceExperience' },
  { topic: 'plan', picture: 'applicationGuidancePlan' },
] as const;

const { Padding } = Size;
const IMAGE_SIZE = 48;

/** The page counts as read if it is scrolled to within this distance of its end. */
const SCROLL_HEIGHT_THRESHOLD = Padding[12];
const BUTTON_ROOM = Padding.Small + Size.SafeArea.Bottom + Size.ButtonHeight.Small;

/** Advice for an application. Sitters who have never had a sit must read it to its end before they write. */
export function ApplicationGuidance({
  params: { listingId, showContinueButton = true },
}: SceneProps<'ApplicationGuidance'>) {
  const testID = useScene('SitterApplicationGuidance');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const { ownerName } = useAppSelector(selectors.getSearchListing, listingId);
  const [overflow, setOverflow] = useState(Number.POSITIVE_INFINITY);
  const [isNearEnd, setNearEnd] = useState(false);

  const openNextPage = () =>
    dispatch(actions.app.navigation.modalReset({ scene: 'ApplicationMessage', params: { listingId }, key }));

  return (
    <Screen>
      <ScrollViewWithHeaderView
        footerSize={Padding[12] + (showContinueButton ? BUTTON_ROOM : 0)}
        onContentSizeChange={(_, height) => setOverflow(height - AppConfig.window.height)}
        onScroll={({ nativeEvent }) =>
          setNearEnd(overflow - nativeEvent.contentOffset.y < SCROLL_HEIGHT_THRESHOLD)
        }
        testID={testID()}
      >
        <NavigationHeaderView grey />
        <Spacer horizontal={Padding.Base}>
          <Spacer top={Padding.Small} bottom={Padding.Base}>
            <Title darkGrey>{texts.title.applicationGuidance}</Title>
          </Spacer>
          <Border lightGrey />
          {ADVICE.map(({ topic, picture }) => {
            const { title, text } = texts.scene.sitter.applicationGuidance[topic];
            return (
              <Fragment key={topic}>
                <Row style={styles.advice}>
                  <Image source={images[picture]} style={styles.picture} />
                  <Column flex>
                    <Body bold darkGrey>
                      {title}
                    </Body>
                    <Body small darkGrey>
                      {texts.format(text, ownerName)}
                    </Body>
                  </Column>
                </Row>
                <Border lightGrey />
              </Fragment>
            );
          })}
        </Spacer>
      </ScrollViewWithHeaderView>
      {showContinueButton && (
        <PinnedFooter>
          <Button
            small
            primaryColor
            text={texts.button.continue}
            disabled={overflow > 0 && !isNearEnd}
            disabledStyle={disabledStyles.faint}
            onPress={openNextPage}
          />
        </PinnedFooter>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  advice: { paddingVertical: Padding.Base, gap: Padding.Small },
  picture: { width: IMAGE_SIZE, height: IMAGE_SIZE },
});
