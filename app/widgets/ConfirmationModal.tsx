import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { Animation } from '../design/Animation';
import { Body } from '../design/Body';
import { Button, type ButtonProps } from '../design/Button';
import { Component } from '../design/base/Component';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { Size } from '../design/tokens';
import type { AnimationName } from '../texts/animations';
import { defaultButtonProps, FullScreenDialog } from './Dialog/FullScreenDialog';

export type ConfirmationModalProps = {
  visible: boolean;
  image?: ImageSourcePropType;
  animation?: AnimationName;
  /** Rendered above the title. */
  header?: ReactNode;
  title?: string;
  /** The name for screen readers, where the title is part of `header`. */
  label?: string;
  text?: string;
  buttonText?: string;
  /** Overrides any other prop of the single button. */
  buttonProps?: Partial<ButtonProps>;
  /** Further buttons, one below the other. */
  buttons?: readonly { id: string; text: string }[];
  /** Props of each of `buttons`, in the same order. */
  buttonsProps?: readonly Partial<ButtonProps>[];
  /** Receives the `id` of a pressed button of `buttons`, and nothing from the single button. */
  onSuccess?: (id?: string) => void;
  onClose: () => void;
  /** Has no effect: there is no logo. */
  hideLogo?: boolean;
};

const IMAGE_SIZE = { width: 128, height: 128 };

/** A message or question on the full screen, under a picture or an animation. */
export class ConfirmationModal extends Component<ConfirmationModalProps> {
  static componentName = 'ConfirmationModal';

  override render() {
    const { props } = this;
    const { image, animation, title, text, buttonText, buttonProps, buttons = [], onSuccess } = props;
    return (
      <FullScreenDialog
        middle
        closeIndent={Size.Padding.Tiny}
        label={props.label ?? title}
        onClose={props.onClose}
        testID={this.testID()}
        visible={props.visible}
      >
        {image ? (
          <Spacer center bottom={Size.Padding.Big}>
            <Image source={image} style={IMAGE_SIZE} />
          </Spacer>
        ) : null}
        {animation && (
          <Spacer center bottom={Size.Padding.Small}>
            <Animation delayed center {...{ [animation]: true }} />
          </Spacer>
        )}
        {props.header}
        {title ? (
          <Title center darkGrey>
            {title}
          </Title>
        ) : null}
        {text ? (
          <Spacer top={Size.Padding.Tiny}>
            <Body center darkGrey>
              {text}
            </Body>
          </Spacer>
        ) : null}
        {buttonText ? (
          <Spacer center top={Size.Padding.Big}>
            <Button
              left
              text={buttonText}
              icon="chevron-right"
              width={Size.ButtonWidth.Wide}
              onPress={() => onSuccess?.()}
              {...(buttonProps ?? defaultButtonProps)}
            />
          </Spacer>
        ) : null}
        {buttons.map((button, position) => (
          <Spacer key={button.id} center top={Size.Padding.Big}>
            <Button
              {...props.buttonsProps?.[position]}
              onPress={() => onSuccess?.(button.id)}
              text={button.text}
            />
          </Spacer>
        ))}
      </FullScreenDialog>
    );
  }
}
