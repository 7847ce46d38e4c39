import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { useViewTestID } from '../../../design/base/useTestID';
import { minimumCharactersLongValidatorHelper } from '../../../design/form/validators';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useForm } from '../../../hooks/useForm';
import { useSend } from '../../../hooks/useSend';
import { changedFields } from '../../../model/changedFields';
import type { AccountSettings } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import type { Field } from '../../../widgets/FormFields';
import { EMAIL_FIELD } from '../emailField';
import { FormBlock } from '../FormBlock';

/** As the fields hold them: what the server lacks is an empty text. */
const detailsOf = ({ firstName, lastName, email, phone }: AccountSettings) => ({
  firstName: firstName ?? '',
  lastName: lastName ?? '',
  email: email ?? '',
  phone: phone ?? '',
});

type PersonalDetails = ReturnType<typeof detailsOf>;

const { label, error } = texts.scene.account.form;
const validator = (name: string) => minimumCharactersLongValidatorHelper(name, 1);

const FIELDS: readonly Field<PersonalDetails>[] = [
  {
    id: 'firstName',
    label: label.firstName,
    errorLabel: error.firstName,
    autoComplete: 'given-name',
    validator,
  },
  {
    id: 'lastName',
    label: label.lastName,
    errorLabel: error.lastName,
    autoComplete: 'family-name',
    validator,
  },
  { ...EMAIL_FIELD, autoComplete: 'email' },
  { id: 'phone', label: label.phoneNumber, keyboardType: 'numeric', autoComplete: 'tel' },
];

/** Name, address and phone number. Only a real change can be sent. */
export function Details() {
  const testID = useViewTestID('Details');
  const form = useForm<PersonalDetails>();

  // Not what is stored now: the server may keep a text otherwise than it was typed, or learn another on the site.
  const [saved, setSaved] = useState(detailsOf(useAppSelector(selectors.getAccountSettings)));
  const [sent, setSent] = useState(saved);
  const { onPress: send, isLoading } = useSend(
    (data: Partial<PersonalDetails>) => actions.api.account.updateSettings({ data }),
    { onSuccess: () => setSaved(sent) },
  );
  const changes = changedFields(form.values ?? saved, saved);

  function save(typed: PersonalDetails) {
    setSent(typed);
    send(changes);
  }

  return (
    <FormBlock
      buttonText={texts.button.updateDetails}
      disabled={Object.keys(changes).length === 0}
      fields={FIELDS.map((field) => ({ ...field, value: saved[field.id] }))}
      form={form}
      isLoading={isLoading}
      onSubmit={save}
      testID={testID}
      title={texts.title.personalInformation}
    />
  );
}
