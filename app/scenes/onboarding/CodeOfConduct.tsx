import { ScrollView, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { TAB_STOP } from '../../design/base/keyPressProps';
import { disabledStyles } from '../../design/disabledStyles';
import { Screen } from '../../design/Screen';
import { Title } from '../../design/Title';
import { DefaultDropShadowStyle, Palette, Size } from '../../design/tokens';
import { noop } from '../../design/utilities';
import { useBackPress } from '../../hooks/useBackPress';
import { useMembership } from '../../hooks/useMembership';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import { texts } from '../../texts/texts';
import { useEndInView } from './useEndInView';

const { header, genericSection, homeowner, housesitter, button } = texts.scene.account.codeOfConduct;

/** The pledge to the whole community opens the first part that the member reads. */
function partsFor({ isOwner, isSitter }: { isOwner: boolean; isSitter: boolean }) {
  return [isOwner && homeowner, isSitter && housesitter]
    .filter((part) => part !== false)
    .map(({ title, sections }, index) => ({
      title,
      pledges: index === 0 ? [genericSection, ...sections] : sections,
    }));
}

const agree = () =>
  actions.api.account.updateSettings({ data: { hasAcceptedCodeOfConduct: true }, goToAppRoot: true });

/** Can be agreed to once its end has come into view. */
export function CodeOfConduct() {
  const testID = useScene('CodeOfConduct');
  const membership = useMembership();
  const agreeing = useSend(agree());
  const { isEndInView, scrollProps } = useEndInView();
  // There is nothing to go back to.
  useBackPress(noop);

  return (
    <Screen style={styles.screen} testID={testID()}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        {...TAB_STOP}
        {...scrollProps}
        contentContainerStyle={styles.content}
        testID={testID('Text', 'ScrollView')}
      >
        <Body darkGrey>{header}</Body>
        {partsFor(membership).map(({ title, pledges }) => (
          <View key={title} style={styles.part}>
            <Border grey style={styles.border} />
            <Title darkGrey>{title}</Title>
            {pledges.map((pledge) => (
              <Body key={pledge} darkGrey>
                {pledge}
              </Body>
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={styles.bar}>
        <Button
          small
          primaryColor
          disabled={!isEndInView}
          disabledStyle={disabledStyles.faint}
          text={button}
          testID={testID('Agree')}
          {...agreeing}
        />
      </View>
    </Screen>
  );
}

const { Tiny, Small, Base } = Size.Padding;

const styles = StyleSheet.create({
  // Not in the content, which would pass behind the phone's clock.
  screen: { paddingTop: Size.SafeArea.Top },
  content: {
    paddingTop: Base,
    paddingHorizontal: Base,
    // The end of the text comes to rest above the bar.
    paddingBottom: Tiny + Size.ButtonHeight.Small + Size.SafeArea.Bottom + Small,
  },
  part: { gap: Base, paddingTop: Base, paddingBottom: Small },
  border: { marginBottom: Base },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: Tiny,
    paddingHorizontal: Base,
    paddingBottom: Tiny + Size.SafeArea.Bottom,
    backgroundColor: Palette.Utility.White.color(),
    ...DefaultDropShadowStyle,
    // Upwards, on the text that passes below the bar.
    shadowOffset: { width: 0, height: -7 },
  },
});
