import { Button, type ButtonProps } from '../../design/Button';

export type SaveButton = Pick<ButtonProps, 'onPress' | 'isLoading'>;

/** A text button beside the search box, or in its place. */
export const HeaderButton = (props: ButtonProps & { testID?: string }) => (
  <Button secondary noBorder square smallText darkGreyText lines={1} width={80} {...props} />
);
