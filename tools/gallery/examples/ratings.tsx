import { useState } from 'react';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { BodyWithReadMore } from '../../../app/widgets/BodyWithReadMore';
import { Meta } from '../../../app/widgets/Meta';
import { StarRating } from '../../../app/widgets/StarRating';
import type { StarRatingProps } from '../../../app/widgets/StarRating/StarRating';
import { long } from './texts';
import type { Examples } from './types';

function Rated(props: StarRatingProps) {
  const [rating, setRating] = useState(props.rating ?? 0);
  return (
    <>
      <StarRating interactive label="Communication" valueChanged={setRating} {...props} />
      <Body darkGrey center>{`Rated ${rating}`}</Body>
    </>
  );
}

export const ratings: Examples = {
  'StarRating 3.4, 3.5, none': (
    <>
      <StarRating rating={3.4} />
      <StarRating rating={3.5} starSize={20} interItemSpacing={4} />
      <StarRating starSize={20} selectIcon="reference" unSelectIcon="reference-outline" />
    </>
  ),
  'interactive, over the whole width': <Rated starSize={48} interItemSpacing={4} />,
  'interactive, indented, of feedback': (
    <Spacer left={100} style={{ alignItems: 'flex-start' }}>
      <Rated
        rating={2}
        selectIcon="feedback"
        unSelectIcon="feedback-outline"
        selectIconColor={Palette.Primary.color()}
        unSelectIconColor={Palette.Primary.color()}
      />
    </Spacer>
  ),
  Meta: (
    <>
      <Meta grey>2 hours ago</Meta>
      <Meta grey center color={Palette.Accent.color()}>
        Yesterday
      </Meta>
    </>
  ),
  'BodyWithReadMore: long, short, cut at 40': (
    <Spacer horizontal={24}>
      <BodyWithReadMore darkGrey>{`${long}. `.repeat(4)}</BodyWithReadMore>
      <Spacer top={16} />
      <BodyWithReadMore darkGrey>{long}</BodyWithReadMore>
      <Spacer top={16} />
      <BodyWithReadMore small grey maxLength={40} moreProps={{ small: true }}>
        {long}
      </BodyWithReadMore>
    </Spacer>
  ),
};
