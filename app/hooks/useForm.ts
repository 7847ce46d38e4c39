import { useMemo, useState } from 'react';
import { Form } from '../design/form/Form';

export type FormState<Values> = {
  /** Connects an input to the form: `<Checkbox id="agreed" {...form.binding} />`. */
  binding: { form: Form<unknown>; onStateChange: () => void };
  /** The entered values by input id. `null` before the first change, and while an input is invalid. */
  values: Values | null;
};

/** Trims the e-mail address, because phone keyboards add a blank after an address that they complete. */
function withTrimmedEmail<Values>(values: Values): Values {
  const { email, username } = values as { email?: string; username?: string };
  return {
    ...values,
    ...(email && { email: email.trim() }),
    ...(username && { username: username.trim() }),
  };
}

/** The state of one form. Render it with `FormFields` and `SubmitButton`. */
export function useForm<Values>(): FormState<Values> {
  const [form] = useState(() => new Form<Values>());
  const [values, setValues] = useState<Values | null>(null);
  const binding = useMemo(
    () => ({
      form,
      onStateChange() {
        const { valid, data } = form.validate();
        setValues(valid ? withTrimmedEmail(data) : null);
      },
    }),
    [form],
  );
  return { binding, values };
}
