import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Title } from '../../design/Title';
import { DefaultDropShadowStyle, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { getMembershipType } from '../../model/membership';
import type { SceneProps } from '../../model/navigation/params';
import type { MembershipPlan } from '../../model/records/account';
import { backButton } from '../../platform/backButton';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { texts } from '../../texts/texts';

type Props = SceneProps<'CodeOfConduct'> & {
  membership: MembershipPlan;
  updateSettings: typeof actions.api.account.updateSettings;
};

/** So close to its end, in points, the text counts as read. */
const END = 50;

const { header, genericSection, homeowner, housesitter, button } = texts.scene.account.codeOfConduct;

/** The pledge to the whole community opens the first part that the member reads. */
function partsFor(membership: MembershipPlan) {
  const { isOwner, isSitter } = getMembershipType(membership);
  return [isOwner && homeowner, isSitter && housesitter]
    .filter((part) => part !== false)
    .map(({ title, sections }, index) => ({
      title,
      pledges: index === 0 ? [genericSection, ...sections] : sections,
    }));
}

/** Can be agreed to once its end has come into view. */
class CodeOfConductScene extends AbstractScene<Props, { agreeToCodeOfConductEnabled: boolean }> {
  static componentName = 'CodeOfConduct';

  override state = { agreeToCodeOfConductEnabled: false };

  private scrollY = 0;
  private viewportHeight = AppConfig.window.height;
  /** Unknown, and so endless, until the text is laid out. */
  private contentHeight = Number.POSITIVE_INFINITY;

  private stopListening?: () => void;

  override componentDidMount() {
    super.componentDidMount();
    // There is nothing to go back to.
    this.stopListening = backButton.listen(() => true);
  }

  override componentWillUnmount() {
    this.stopListening?.();
  }

  /** A text that fits the screen never scrolls, so its size decides as well. */
  private lookForEnd() {
    const agreeToCodeOfConductEnabled = this.contentHeight - (this.viewportHeight + this.scrollY) < END;
    if (agreeToCodeOfConductEnabled !== this.state.agreeToCodeOfConductEnabled) {
      this.setState({ agreeToCodeOfConductEnabled });
    }
  }

  private onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.scrollY = nativeEvent.contentOffset.y;
    this.lookForEnd();
  };

  private onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    this.viewportHeight = nativeEvent.layout.height;
    this.lookForEnd();
  };

  private onContentSizeChange = (_width: number, height: number) => {
    this.contentHeight = height;
    this.lookForEnd();
  };

  /** Forced, since the answers before this one were settings too. */
  private agree = () =>
    this.props.updateSettings({
      data: { hasAcceptedCodeOfConduct: true },
      goToAppRoot: true,
      forceReload: true,
    });

  override render() {
    return (
      <View style={styles.page} testID={this.testID()}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={1}
          onScroll={this.onScroll}
          onLayout={this.onLayout}
          onContentSizeChange={this.onContentSizeChange}
          contentContainerStyle={styles.content}
          testID={this.testID('Text', 'ScrollView')}
        >
          <Body darkGrey>{header}</Body>
          {partsFor(this.props.membership).map(({ title, pledges }) => (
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
            disabled={!this.state.agreeToCodeOfConductEnabled}
            disabledStyle={styles.disabled}
            text={button}
            onPress={this.agree}
            testID={this.testID('Agree')}
          />
        </View>
      </View>
    );
  }
}

const mapStateToProps = (state: RootState) => ({
  membership: selectors.getAccountCurrentMembershipPlan(state),
});

export const CodeOfConduct = connect(mapStateToProps, {
  updateSettings: actions.api.account.updateSettings,
})(CodeOfConductScene);

const { Tiny, Small, Base } = Size.Padding;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.Utility.White.color() },
  content: {
    paddingTop: Size.SafeArea.Top + Base,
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
  disabled: { opacity: uiConstants.OPACITY_BIG },
});
