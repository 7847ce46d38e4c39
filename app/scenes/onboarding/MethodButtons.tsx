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

/** One way to sign in or to register. */
export type Method = {
  style?: ViewStyle;
  /** Switches the method on. */
  flag?: string;
} & ({ by: 'email'; text: string } | Omit<ProviderButtonProps, 'options'>);

type MethodButtonsProps = {
  methods: readonly Method[];
  /** What the providers' actions are told. */
  options?: ActionOptions;
  onEmailPress: () => void;
};

/** Whoever has registered with Google gets in also where the service of the flags is out of reach, as behind a filter. */
const isOffered = ({ by, flag }: Method) =>
  (by !== 'apple' || appleSignIn.isSupported) &&
  (by !== 'facebook' || facebookSignIn.isSupported) &&
  (!flag || experiments.isFeatureEnabled(flag, true));

/** The methods that this phone and the feature flags allow. */
export function MethodButtons({ methods, options, onEmailPress }: MethodButtonsProps) {
  // Asked once, so that no button comes or goes under a finger.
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
