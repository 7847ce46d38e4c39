import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useStore } from 'react-redux';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import type { Experiment, VariationName } from '../../../model/experiments';
import { EXPERIMENTS, OPTIMIZELY_FEATURE_NAMES } from '../../../model/featureFlags';
import { experiments } from '../../../platform/experiments';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { ExperimentalFeature } from '../../../widgets/ExperimentalFeature';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';
import { type Facts, GROUPS, isSecret, readFactsAtOpening, readFactsOfPhone } from './facts';

interface CardProps {
  label: string;
  value?: string | number | null;
  /** Neither shown nor copied. */
  isHidden?: boolean;
}

const NOT_AVAILABLE = 'N/A';
const MASK = '••••••••';
const labels = texts.scene.debug;

/** The values when the scene opens. */
const readFlags = () =>
  Object.values(OPTIMIZELY_FEATURE_NAMES).map((flag) => ({
    label: flag,
    value: String(experiments.isFeatureEnabled(flag)),
  }));

/** Information about member, build and phone, for developers and staff. */
export function Debug() {
  const testID = useScene('Debug');
  const { getState } = useStore<RootState>();
  const [facts, setFacts] = useState<Facts>(() => readFactsAtOpening(getState()));
  const [flags] = useState(readFlags);
  const [scrollY] = useState(() => new Animated.Value(0));
  useLoad(actions.app.getCookies());
  const cookies = Object.entries(useAppSelector(selectors.app.cookies));

  useEffect(() => {
    // Without a result the items stay at "N/A".
    readFactsOfPhone()
      .then((found) => setFacts((known) => ({ ...known, ...found })))
      .catch(() => undefined);
  }, []);

  return (
    <ScrollViewWithHeaderView
      scrollY={scrollY}
      footerSize={Size.SafeArea.Bottom + Size.Padding.Base}
      style={styles.page}
      testID={testID()}
    >
      <NavigationHeaderView grey title={texts.title.debug} />
      <Experiments />
      <Group title="Feature Flags">
        {flags.map((flag) => (
          <Card key={flag.label} {...flag} />
        ))}
      </Group>
      {GROUPS.map(({ title, items }) => (
        <Group key={title} title={title}>
          {items.map((item) => (
            <Card key={item} label={textFor(labels, item) ?? item} value={facts[item]} />
          ))}
        </Group>
      ))}
      {cookies.length > 0 && (
        <Group title="Cookies">
          {cookies.map(([name, cookie]) => (
            <Card key={name} label={name} value={cookie.value} isHidden={isSecret(name, cookie)} />
          ))}
        </Group>
      )}
    </ScrollViewWithHeaderView>
  );
}

function Card({ label, value, isHidden }: CardProps) {
  const dispatch = useAppDispatch();
  const shown = isHidden ? MASK : String(value ?? NOT_AVAILABLE);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={isHidden}
      activeOpacity={uiConstants.OPACITY}
      onLongPress={() => dispatch(actions.app.copyToClipboard({ text: shown }))}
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
}

function Experiments() {
  const dispatch = useAppDispatch();
  return (
    <Group title={labels.experiments}>
      <Button
        secondary
        darkGrey
        smallText
        text={labels.changeExperimentVariationOverride}
        style={styles.override}
        onPress={() => dispatch(actions.app.changeExperimentOverride())}
      />
      <Card label="experimentOverride" value={useAppSelector(selectors.app.getExperimentOverride)} />
      {Object.values(EXPERIMENTS).map((experiment) => (
        <ExperimentCard key={experiment.name} experiment={experiment} />
      ))}
    </Group>
  );
}

const ExperimentCard = ({ experiment }: { experiment: Experiment }) => (
  <View style={styles.card}>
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

const { Grey, White } = Palette.Utility;

const styles = StyleSheet.create({
  page: { backgroundColor: Grey.color(100) },
  group: { gap: Size.Padding.Tiny, paddingTop: Size.Padding.Base, paddingHorizontal: Size.Padding.Small },
  box: {
    // Hides the first card's top border.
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
