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

/** The values of the fields. A detail that the server lacks is an empty text. */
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
  { ...EMAIL_FIELD, autoComplete: 'username' },
  { id: 'phone', label: label.phoneNumber, keyboardType: 'numeric', autoComplete: 'tel' },
];

/** Name, e-mail address and phone number. The button is enabled only if one of them has changed. */
export function Details() {
  const testID = useViewTestID('Details');
  const form = useForm<PersonalDetails>();

  // The details as they were last saved here. The store may have others: the server may format a text differently, or the
  // member may have changed it on the website.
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
