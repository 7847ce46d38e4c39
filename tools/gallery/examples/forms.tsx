import { Body } from '../../../app/design/Body';
import { Checkbox } from '../../../app/design/Checkbox';
import { Form } from '../../../app/design/form/Form';
import {
  emailValidatorHelper,
  passwordValidatorHelper,
  toBeTruthyValidatorHelper,
} from '../../../app/design/form/validators';
import { InputText } from '../../../app/design/InputText';
import { KeyboardView } from '../../../app/design/KeyboardView';
import { Spacer } from '../../../app/design/Spacer';
import { noop } from '../../../app/design/utilities';
import { useForm } from '../../../app/hooks/useForm';
import { type Field, FormFields } from '../../../app/widgets/FormFields';
import { SubmitButton } from '../../../app/widgets/SubmitButton';
import { long } from './texts';
import type { Examples } from './types';

type Values = { email: string; password: string; policyAgreement: boolean };

const FIELDS: readonly Field<Values>[] = [
  {
    id: 'email',
    label: 'Email address',
    errorLabel: 'Please enter valid email address',
    keyboardType: 'email-address',
    autoComplete: 'username',
    validator: emailValidatorHelper,
  },
  {
    id: 'password',
    label: 'Password',
    errorLabel: 'Password should be at least 7 letters long',
    secureTextEntry: true,
    autoComplete: 'new-password',
    validator: passwordValidatorHelper,
  },
];

function Registration() {
  const form = useForm<Values>();
  return (
    <KeyboardView>
      <Spacer padding={24}>
        <FormFields form={form} fields={FIELDS} />
        <Checkbox
          {...form.binding}
          validateOnChange
          id="policyAgreement"
          left
          primaryColor
          lightGreyBorder
          greyText
          text="I agree to the terms"
          validator={toBeTruthyValidatorHelper}
        />
        <Spacer top={16} />
        <SubmitButton primaryColor form={form} isLoading={false} text="Join" onSubmit={noop} />
      </Spacer>
    </KeyboardView>
  );
}

export const forms: Examples = {
  Registration: <Registration />,
  'Check boxes': (
    <Spacer padding={24} style={{ gap: 24 }}>
      <Checkbox id="dogs" form={new Form()} accentColor lightGreyBorder darkGreyText text="Dogs" />
      <Checkbox id="cats" form={new Form()} accentColor lightGreyBorder darkGreyText text="Cats" checked />
      <Checkbox id="long" form={new Form()} accentColor lightGreyBorder darkGreyText text={long} />
      <Checkbox
        id="view"
        form={new Form()}
        left
        noActionLabel
        primaryColor
        view={
          <Spacer left={16}>
            <Body grey>Only the box</Body>
          </Spacer>
        }
        text="Only the box"
      />
    </Spacer>
  ),
  'Placeholder and initial value': (
    <Spacer padding={24}>
      <InputText id="name" form={new Form()} placeholder="First name" />
      <InputText id="city" form={new Form()} label="City" value="Bergen" />
      <InputText id="long" form={new Form()} label={long} value={long} />
    </Spacer>
  ),
};
