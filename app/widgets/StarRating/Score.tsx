import { Palette, Size } from '../../design/tokens';
import { StarRating, type StarRatingProps } from './StarRating';

/** An owner reviews a sitter, a sitter gives feedback on a home, and someone outside gives a reference. */
export type OpinionKind = 'review' | 'feedback' | 'reference';

export const opinionColor = (kind: OpinionKind) =>
  kind === 'feedback' ? Palette.Primary.color() : Palette.Quaternary.color();

/** A score from one to five, in the icons and the colour of its kind. */
export function Score({ kind, ...props }: StarRatingProps & { kind: OpinionKind }) {
  return (
    <StarRating
      selectIcon={kind}
      unSelectIcon={`${kind}-outline`}
      selectIconColor={opinionColor(kind)}
      unSelectIconColor={opinionColor(kind)}
      starSize={Size.Icon.Small}
      interItemSpacing={Size.Padding[0.5]}
      {...props}
    />
  );
}
