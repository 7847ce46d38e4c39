import { StyleSheet, View } from 'react-native';
import { Body } from '../../design/Body';
import { Row } from '../../design/Row';
import { Size } from '../../design/tokens';
import type { Ratings } from '../../model/records/reviews';
import { texts } from '../../texts/texts';
import { Score } from '../../widgets/StarRating';

/** The scores of a sitter, in the order in which they are asked for and shown. */
export const STEPS = ['organised', 'reliable', 'selfSufficient', 'tidy', 'petCare'] as const;

type ScoreRowsProps = { scores: Ratings; kind?: 'review' | 'reference'; starSize?: number };

/** One row for each score that was given. */
export function ScoreRows({ scores, kind = 'review', starSize = Size.Icon.Small }: ScoreRowsProps) {
  return (
    <View style={styles.rows}>
      {STEPS.filter((step) => scores[step]).map((step) => (
        <Row key={step} middle>
          <Body small darkGrey style={styles.label}>
            {texts.label[step]}
          </Body>
          <Score kind={kind} rating={scores[step]} starSize={starSize} label={texts.label[step]} />
        </Row>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: Size.Padding.Tiny }, label: { width: 120 } });
