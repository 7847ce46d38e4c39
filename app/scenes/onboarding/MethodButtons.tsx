import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { ActionOptions } from '../../actions/actionTypes';
import { Button } from '../../design/Button';
import { Size } from '../../design/tokens';
import { appleSignIn } from '../../platform/appleSignIn';
import { experiments } from '../../platform/experiments';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { methodButtonProps } from './methodButtonProps';
import { ProviderButton, type ProviderButtonProps } from './ProviderButton';

/** One method to sign in or to register. */
export type Method = {
  style?: ViewStyle;
  /** The feature flag that enables the method. */
  flag?: string;
} & ({ by: 'email'; text: string } | Omit<ProviderButtonProps, 'options'>);

type MethodButtonsProps = {
  methods: readonly Method[];
  /** Passed to the actions of Google, Facebook and Apple. */
  options?: ActionOptions;
  onEmailPress: () => void;
};

/**
 * Flags default to true. Members who have registered with Google must be able to sign in even if the feature flags can't
 * be loaded, for example behind a firewall.
 */
const isOffered = ({ by, flag }: Method) =>
  (by !== 'apple' || appleSignIn.isSupported) &&
  (by !== 'facebook' || facebookSignIn.isSupported) &&
  (!flag || experiments.isFeatureEnabled(flag, true));

/** The buttons of the methods that this phone and the feature flags allow. */
export function MethodButtons({ methods, options, onEmailPress }: MethodButtonsProps) {
  // Evaluated only once, so that no button appears or disappears under a finger.
  const [offered] = useState(() => methods.filter(isOffered));
  return (
    <View style={styles.buttons}>
      {offered.map((method) => (
        <View key={method.by} style={method.style}>
          {method.by === 'email' ? (
            <Button {...methodButtonProps.email} text={method.text} onPress={onEmailPress} />
          ) : (
            <ProviderButton {...method} options={options} />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: Size.Padding.Base } });
