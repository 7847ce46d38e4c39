/*
 * Lets the user choose a lowest and a highest age from two selects. The parent owns the age: a
 * select's change is read back from the shared form, merged into the `age` prop and handed to
 * `onChange`, which must pass the new value down again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Form } from '../../../design/form/Form';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { AGE_FROM_OPTIONS, AGE_TO_OPTIONS } from '../../../model/search/options';
import { texts } from '../../../texts/texts';
import { InputSelect } from '../../../widgets/InputSelect';

/**
 * Null means no bound. A bound may arrive as a number, so 30 is turned into "30" before it is
 * compared with the options' texts.
 */
type Age = Record<'minimum' | 'maximum', string | number | null>;

/**
 * Each `id` is at once a key of `Age`, the field's name in the form and the React key, so the
 * three must stay equal.
 */
const BOUNDS = [
  { id: 'minimum', title: 'ageFrom', values: AGE_FROM_OPTIONS },
  { id: 'maximum', title: 'ageTo', values: AGE_TO_OPTIONS },
] as const;

const labelOf = (years: string | null) =>
  years === null ? texts.text.iDontMind : texts.format(texts.text.ageInYears, years);

/** The two bounds are independent: the minimum may be above the maximum. */
export function AgeFilter({ age, onChange }: { age: Age; onChange: (age: Age) => void }) {
  // Created once through the initialiser, so both selects and their callbacks keep using the same
  // form across renders.
  const [form] = useState(() => new Form<Age>());
  return (
    <View style={styles.row}>
      {BOUNDS.map(({ id, title, values }) => (
        <View key={id} style={styles.column}>
          <Title darkGrey>{texts.title[title]}</Title>
          <InputSelect
            noBottomPadding
            noFlex
            androidPrompt={texts.title[title]}
            form={form}
            id={id}
            onStateChange={() => onChange({ ...age, [id]: form.validate().data[id] ?? null })}
            options={values.map((value) => ({ value, label: labelOf(value) }))}
            value={age[id]?.toString() ?? null}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Size.Padding.Small },
  // In a narrower column "I don’t mind" would be cut off. On the narrowest phones one column wraps below the other.
  column: { flexGrow: 1, flexBasis: 146, justifyContent: 'space-between', gap: Size.Padding.Small },
});
