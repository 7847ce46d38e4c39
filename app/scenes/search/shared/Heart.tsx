import type { StyleProp, ViewStyle } from 'react-native';
import { IconButton } from '../../../design/IconButton';
import { Palette, Size } from '../../../design/tokens';
import { useFavourite } from '../../../hooks/useFavourite';
import type { Id, Side } from '../../../model/records/common';
import { texts } from '../../../texts/texts';

/** Called as soon as the request has been sent, before the server has replied. */
export type FavouriteToggle = (change: { data: { id: Id }; newValue: boolean }) => void;

type Props = {
  /** The side of the members who can save this as a favourite. Others see no heart. */
  side: Side;
  id: Id;
  outlineColor: string;
  onToggle?: FavouriteToggle;
  style: StyleProp<ViewStyle>;
  testID?: string;
};

/** The heart of a card. It reads the store itself, so that a change doesn't re-render the rest of the card. */
export function Heart({ side, id, outlineColor, onToggle, style, testID }: Props) {
  const { isFavourite, canFavourite, toggleFavourite } = useFavourite(side, id);
  if (!canFavourite) return null;

  function toggle() {
    toggleFavourite();
    onToggle?.({ data: { id }, newValue: !isFavourite });
  }

  return (
    <IconButton
      transparent
      icon={isFavourite ? 'favourite' : 'favourite-outline'}
      iconSize={Size.Icon.Base}
      iconStyle={{ color: isFavourite ? Palette.Accent.color() : outlineColor }}
      onPress={toggle}
      style={style}
      testID={testID}
      testLabel={isFavourite ? texts.button.removeFromFavourites : texts.button.saveToFavourites}
    />
  );
}
