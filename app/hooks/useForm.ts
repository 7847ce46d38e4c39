import { useMemo, useState } from 'react';
import { Form } from '../design/form/Form';

export type FormState<Values> = {
  /** Ties an input to the form: `<Checkbox id="agreed" {...form.binding} />`. */
  binding: { form: Form<unknown>; onStateChange: () => void };
  /** What was entered, by the inputs' ids; `null` before the first change, and while an input is invalid. */
  values: Values | null;
};

/** Phone keyboards add a blank behind an address that they complete. */
function withCleanAddress<Values>(values: Values): Values {
  const { email, username } = values as { email?: string; username?: string };
  return {
    ...values,
    ...(email && { email: email.trim() }),
    ...(username && { username: username.trim() }),
  };
}

/** Holds what the inputs of one form say. `FormFields` and `SubmitButton` draw it. */
export function useForm<Values>(): FormState<Values> {
  const [form] = useState(() => new Form<Values>());
  const [values, setValues] = useState<Values | null>(null);
  const binding = useMemo(
    () => ({
      form,
      onStateChange() {
        const { valid, data } = form.validate();
        setValues(valid ? withCleanAddress(data) : null);
      },
    }),
    [form],
  );
  return { binding, values };
}
