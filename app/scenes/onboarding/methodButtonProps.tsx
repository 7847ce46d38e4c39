import { Image, StyleSheet } from 'react-native';
import type { ButtonProps } from '../../design/Button';
import { Palette, Size } from '../../design/tokens';
import type { RegistrationMethod } from '../../model/registrationMethods';
import { images } from '../../texts/assets';

const styles = StyleSheet.create({
  google: { alignItems: 'stretch' },
  googleLogo: { width: Size.Icon.Base, height: Size.Icon.Base, marginRight: Size.Padding.Tiny },
  apple: { backgroundColor: Palette.Utility.Black.color() },
});

const pictureFirst = { centered: true, spaceBetweenChildren: false } as const;
const iconFirst = { ...pictureFirst, leftIcon: true, iconSpace: Size.Padding.Tiny } as const;

export const methodButtonProps: Record<RegistrationMethod, Partial<ButtonProps>> = {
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
