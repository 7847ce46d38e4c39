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

/**
 * The code has one part for owners and one for sitters. The first part that the member reads begins with the general
 * pledge.
 */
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

/** The button to agree is enabled only while the end of the text is in view. */
export function CodeOfConduct() {
  const testID = useScene('CodeOfConduct');
  const membership = useMembership();
  const agreeing = useSend(agree());
  const { isEndInView, scrollProps } = useEndInView();
  // Disables the back button, because there is no page to return to.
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
  // This padding belongs to the screen. Inside the scroll view it would scroll away, and the text would pass behind the
  // status bar.
  screen: { paddingTop: Size.SafeArea.Top },
  content: {
    paddingTop: Base,
    paddingHorizontal: Base,
    // Lets the end of the text be scrolled clear of the bar.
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
    // The shadow falls upwards, on the text that scrolls beneath the bar.
    shadowOffset: { width: 0, height: -7 },
  },
});
