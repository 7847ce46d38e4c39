import type { ReactNode } from 'react';
import { Body } from '../design/Body';
import { Button, type ButtonProps } from '../design/Button';
import { Component } from '../design/base/Component';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { Size } from '../design/tokens';
import { defaultButtonProps, FullScreenDialog } from './Dialog/FullScreenDialog';

export type ActionModalProps = {
  visible: boolean;
  /** Rendered above the title. */
  header?: ReactNode;
  title?: string;
  text?: string;
  /** A grey line under the text. */
  meta?: string;
  /** Without it there is no button. */
  buttonText?: string;
  /** Overrides any other prop of the button. */
  buttonProps?: Partial<ButtonProps>;
  onSuccess?: () => void;
  onClose: () => void;
  /** Has no effect: there is no logo. */
  hideLogo?: boolean;
};

/** A message on the full screen, with one button. */
export class ActionModal extends Component<ActionModalProps> {
  static componentName = 'ActionModal';

  override render() {
    const { visible, header, title, text, meta, buttonText, buttonProps, onSuccess, onClose } = this.props;
    return (
      <FullScreenDialog
        closeIndent={Size.Padding[0.5]}
        label={title}
        onClose={onClose}
        testID={this.testID()}
        visible={visible}
      >
        {header}
        <Title darkGrey>{title}</Title>
        <Spacer top={Size.Padding.Small}>
          <Body darkGrey>{text}</Body>
        </Spacer>
        {meta ? (
          <Spacer top={Size.Padding.Small}>
            <Body grey>{meta}</Body>
          </Spacer>
        ) : null}
        {buttonText ? (
          <Spacer top={Size.Padding.Big}>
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
      </FullScreenDialog>
    );
  }
}
