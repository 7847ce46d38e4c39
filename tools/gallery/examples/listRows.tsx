import { ActionListItem, type ActionListItemProps } from '../../../app/design/ActionListItem';
import { Body } from '../../../app/design/Body';
import { long } from './texts';
import type { Examples } from './types';

const row = (props: ActionListItemProps) => (
  <ActionListItem
    id="terms"
    label="Terms and conditions"
    iconType="chevron-right"
    testID="terms"
    onPress={(id) => console.log(id)}
    {...props}
  />
);
const plain = (props: ActionListItemProps) => row({ ...props, onPress: undefined });

export const listRows: Examples = {
  pressable: (
    <>
      {row({})}
      {row({ textTag: 'NEW' })}
      {row({ color: '#AD005D', noBorder: true })}
    </>
  ),
  'disabled, softer, with its glyph kept': (
    <>
      {row({ disabled: true })}
      {row({ disabled: true, softer: true })}
      {row({ disabled: true, forceIcon: true })}
    </>
  ),
  'long label': (
    <>
      {row({ label: long })}
      {row({ label: long, textTag: 'NEW' })}
    </>
  ),
  plain: (
    <>
      {plain({})}
      {plain({ labelIconType: 'dog', bold: true })}
      {plain({ disabled: true })}
      {plain({ icon: <Body grey>4.9</Body> })}
      {plain({ label: long })}
      {plain({ label: undefined, iconType: null })}
    </>
  ),
};
