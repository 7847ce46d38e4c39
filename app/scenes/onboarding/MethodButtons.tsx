import { useState } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { actions, actionsSettings } from '../../actions/actions';
import type { ActionOptions } from '../../actions/actionTypes';
import { Button, type ButtonProps } from '../../design/Button';
import { Palette, Size } from '../../design/tokens';
import { appleSignIn } from '../../platform/appleSignIn';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { images } from '../../texts/assets';

/** One way to sign in or to register. */
export type Method = { text: string; bold?: boolean; style?: ViewStyle } & (
  | { by: 'email' }
  | {
      by: 'google' | 'facebook' | 'apple';
      action: `${'authenticate' | 'createAccount'}With${'Google' | 'Facebook' | 'Apple'}`;
      /** Switches the method on. */
      flag?: string;
    }
);

type MethodButtonsProps = {
  methods: readonly Method[];
  /** What the providers' actions are told. */
  options?: ActionOptions;
  onEmailPress: () => void;
};

const isOffered = (method: Method) =>
  method.by === 'email' ||
  (method.by === 'apple' ? appleSignIn.isSupported : experiments.isFeatureEnabled(method.flag ?? ''));

/** The methods that this phone and the feature flags allow. */
export function MethodButtons({ methods, options, onEmailPress }: MethodButtonsProps) {
  // Asked once, so that no button comes or goes under a finger.
  const [offered] = useState(() => methods.filter(isOffered));
  return (
    <View style={styles.buttons}>
      {offered.map((method) => (
        <View key={method.by} style={method.style}>
          {method.by === 'email' ? (
            <Button {...looks.email} text={method.text} onPress={onEmailPress} />
          ) : (
            <ProviderButton {...method} options={options} />
          )}
        </View>
      ))}
    </View>
  );
}

type ProviderButtonProps = Exclude<Method, { by: 'email' }> & Pick<MethodButtonsProps, 'options'>;

/** Busy from the press until the provider and the marketplace have answered; the others stay free meanwhile. */
function ProviderButton({ by, action, options, text, bold }: ProviderButtonProps) {
  const dispatch = useDispatch();
  const { isRunning } = useSelector((state: RootState) =>
    selectors.app.actionsRunningStatus(state, { isRunning: [actionsSettings.app[action]] }),
  );
  return (
    <Button
      {...looks[by]}
      text={text}
      bold={bold}
      disabled={isRunning}
      isLoading={isRunning}
      onPress={() => dispatch(actions.app[action]({ ...options, forceReload: true }))}
    />
  );
}

const styles = StyleSheet.create({
  buttons: { gap: Size.Padding.Base },
  google: { alignItems: 'stretch' },
  googleLogo: { width: Size.Icon.Base, height: Size.Icon.Base, marginRight: Size.Padding.Tiny },
  apple: { backgroundColor: Palette.Utility.Black.color() },
});

const pictureFirst = { centered: true, spaceBetweenChildren: false } as const;
const iconFirst = { ...pictureFirst, leftIcon: true, iconSpace: Size.Padding.Tiny } as const;

const looks: Record<Method['by'], Partial<ButtonProps>> = {
  google: {
    ...pictureFirst,
    left: true,
    secondary: true,
    grey: true,
    darkGreyText: true,
    style: styles.google,
    children: <Image source={images.googleSignInLogo} style={styles.googleLogo} />,
  },
  facebook: { ...iconFirst, facebookBlue: true, whiteText: true, icon: 'facebookLetter' },
  apple: { ...iconFirst, style: styles.apple, icon: 'apple' },
  email: { ...iconFirst, primaryColor: true, icon: 'email' },
};
