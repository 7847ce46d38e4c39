import type { ReactNode } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { connect } from 'react-redux';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { AbstractScene } from '../../../design/base/AbstractScene';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import type { Experiment, VariationName } from '../../../model/experiments';
import { EXPERIMENTS, OPTIMIZELY_FEATURE_NAMES } from '../../../model/featureFlags';
import type { SceneProps } from '../../../model/navigation/params';
import { experiments } from '../../../platform/experiments';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { ExperimentalFeature } from '../../../widgets/ExperimentalFeature';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { type Facts, GROUPS, isSecret, readFactsAtOpening, readFactsOfPhone } from './facts';

const mapStateToProps = (state: RootState) => ({
  membership: selectors.getAccountCurrentMembershipPlan(state),
  accountDetails: selectors.getAccountDetails(state),
  isConnected: selectors.app.isConnected(state),
  cookies: selectors.app.cookies(state),
  experimentOverride: selectors.app.getExperimentOverride(state),
});

const dispatchers = {
  copyToClipboard: (text: string) => actions.app.copyToClipboard({ text }),
  getCookies: () => actions.app.getCookies(),
  changeExperimentOverride: () => actions.app.changeExperimentOverride(),
};

type DebugProps = SceneProps<'Debug'> & ReturnType<typeof mapStateToProps> & typeof dispatchers;

interface Item {
  label: string;
  value?: string | number | null;
  /** Neither shown nor copied. */
  isHidden?: boolean;
}

const NOT_AVAILABLE = 'N/A';
const MASK = '••••••••';
const labels = texts.scene.debug;

/** Particulars of member, build and phone, for developers and staff. */
class DebugScene extends AbstractScene<DebugProps, Facts> {
  static componentName = 'Debug';

  override state: Facts = readFactsAtOpening(this.props);

  private readonly scrollY = new Animated.Value(0);

  private readonly flags = Object.values(OPTIMIZELY_FEATURE_NAMES).map((flag) => ({
    label: flag,
    value: String(experiments.isFeatureEnabled(flag)),
  }));

  override componentDidMount() {
    super.componentDidMount();
    this.props.getCookies();
    // A phone that can't tell leaves its items at "N/A".
    readFactsOfPhone()
      .then((facts) => this.setState(facts))
      .catch(() => undefined);
  }

  private renderCard = ({ label, value, isHidden }: Item) => {
    const shown = isHidden ? MASK : String(value ?? NOT_AVAILABLE);
    return (
      <TouchableOpacity
        key={label}
        accessibilityRole="button"
        disabled={isHidden}
        activeOpacity={uiConstants.OPACITY}
        onLongPress={() => this.props.copyToClipboard(shown)}
        style={styles.card}
      >
        <Body small grey style={styles.label}>
          {label}
        </Body>
        <Body small darkGrey right style={styles.value}>
          {shown}
        </Body>
      </TouchableOpacity>
    );
  };

  private renderExperimentCard = (experiment: Experiment) => (
    <View key={experiment.name} style={styles.card}>
      <View style={styles.label}>
        <Body small grey>
          {experiment.name}
        </Body>
        <Body small grey>
          {experiment.numberOfVariations === 2 ? 'A/B test' : 'A/B/C test'}
        </Body>
      </View>
      <ExperimentalFeature
        experiment={experiment}
        sendAnalytics={false}
        control={variationName('control')}
        variation1={variationName('variation1')}
        variation2={variationName('variation2')}
      />
    </View>
  );

  private renderExperimentsGroup() {
    const { experimentOverride, changeExperimentOverride } = this.props;
    return (
      <Group title={labels.experiments}>
        <Button
          secondary
          darkGrey
          smallText
          text={labels.changeExperimentVariationOverride}
          style={styles.override}
          onPress={changeExperimentOverride}
        />
        {this.renderCard({ label: 'experimentOverride', value: experimentOverride })}
        {Object.values(EXPERIMENTS).map(this.renderExperimentCard)}
      </Group>
    );
  }

  override render() {
    const { cookies } = this.props;
    const cookieItems = Object.entries(cookies).map(([label, cookie]) => ({
      label,
      value: cookie.value,
      isHidden: isSecret(label, cookie),
    }));
    return (
      <ScrollViewWithHeaderView
        scrollY={this.scrollY}
        footerSize={Size.SafeArea.Bottom + Size.Padding.Base}
        style={styles.page}
        testID={this.testID()}
      >
        <NavigationHeaderView grey title={texts.title.debug} />
        {this.renderExperimentsGroup()}
        <Group title="Feature Flags">{this.flags.map(this.renderCard)}</Group>
        {GROUPS.map(({ title, items }) => (
          <Group key={title} title={title}>
            {items.map((item) =>
              this.renderCard({ label: textFor(labels, item) ?? item, value: this.state[item] }),
            )}
          </Group>
        ))}
        {cookieItems.length > 0 && <Group title="Cookies">{cookieItems.map(this.renderCard)}</Group>}
      </ScrollViewWithHeaderView>
    );
  }
}

const variationName = (name: VariationName) => (
  <Body small darkGrey>
    {name}
  </Body>
);

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.group}>
    <Title darkGrey>{title}</Title>
    <View style={styles.box}>{children}</View>
  </View>
);

export const Debug = connect(mapStateToProps, dispatchers)(DebugScene);

const { Grey, White } = Palette.Utility;

const styles = StyleSheet.create({
  page: { backgroundColor: Grey.color(100) },
  group: { gap: Size.Padding.Tiny, paddingTop: Size.Padding.Base, paddingHorizontal: Size.Padding.Small },
  box: {
    // Hides the line above the first card.
    overflow: 'hidden',
    paddingHorizontal: Size.Padding.Small,
    borderRadius: uiConstants.BORDER_RADIUS,
    backgroundColor: White.color(),
  },
  override: { marginVertical: Size.Padding.Small },
  card: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Size.Padding.Small,
    marginTop: -StyleSheet.hairlineWidth,
    paddingVertical: Size.Padding.Tiny,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Grey.color(300),
  },
  label: { flexShrink: 1, minWidth: 0 },
  value: { maxWidth: '60%' },
});
