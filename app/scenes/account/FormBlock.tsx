import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { TestID } from '../../design/base/useTestID';
import type { FormState } from '../../hooks/useForm';
import { type Field, FormFields } from '../../widgets/FormFields';
import { SubmitButton } from '../../widgets/SubmitButton';
import { Block } from './Block';

type Props<Values> = {
  title: string;
  form: FormState<Values>;
  fields: readonly Field<Values>[];
  buttonText: string;
  onSubmit: (values: Values) => void;
  disabled?: boolean;
  isLoading?: boolean;
  testID: TestID;
  /** Shown between the heading and the fields. */
  children?: ReactNode;
};

/** A form of the account pages: heading, fields and button. The test ID of each field is made from its `id`. */
export function FormBlock<Values>(props: Props<Values>) {
  const { title, form, fields, buttonText, onSubmit, disabled, isLoading = false, testID, children } = props;
  return (
    <Block testID={testID()} title={title}>
      {children}
      <View>
        <FormFields fields={fields.map((field) => ({ ...field, testID: testID(field.id) }))} form={form} />
      </View>
      <SubmitButton
        small
        primaryColor
        {...{ form, disabled, isLoading, onSubmit }}
        testID={testID('Submit')}
        text={buttonText}
      />
    </Block>
  );
}
