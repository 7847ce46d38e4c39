import { useState } from 'react';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Form } from '../../../app/design/form/Form';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { CheckboxGroup } from '../../../app/widgets/CheckboxGroup';
import type { CheckboxGroupProps } from '../../../app/widgets/CheckboxGroup/CheckboxGroup';
import { InputSelect } from '../../../app/widgets/InputSelect';
import type { InputSelectProps } from '../../../app/widgets/InputSelect/InputSelect';
import { RadioGroup, type RadioGroupProps } from '../../../app/widgets/RadioGroup';
import { ToggleSwitch } from '../../../app/widgets/ToggleSwitch';
import { long } from './texts';
import type { Examples } from './types';

const items = [
  { id: 'all', text: 'All' },
  { id: 'dogs', text: 'Dogs' },
  { id: 'cats', text: 'Cats' },
  { id: 'long', text: long },
];

function Radios(props: Partial<RadioGroupProps<string>>) {
  const [selected, select] = useState<string>();
  return (
    <Spacer horizontal={24}>
      <RadioGroup
        primaryColor
        greyText
        selectedBorderColor="primaryBorderColor"
        unSelectedBorderColor="greyBorder"
        viewProps={{ bottom: 12 }}
        items={items}
        selected={selected}
        onStateChange={select}
        {...props}
      />
    </Spacer>
  );
}

function Boxes(props: Partial<CheckboxGroupProps<string>>) {
  const [checked, check] = useState<string[]>([]);
  return (
    <Spacer horizontal={24}>
      <CheckboxGroup
        accentColor
        lightGreyBorder
        darkGreyText
        viewProps={{ bottom: 12 }}
        items={items}
        checked={checked}
        onStateChange={check}
        {...props}
      />
    </Spacer>
  );
}

function Switches() {
  const [resets, setResets] = useState(0);
  return (
    <Row middle spaceAround>
      <ToggleSwitch label="Wifi" name="wifi" resetCount={resets} onPress={console.log} />
      <ToggleSwitch label="Car" defaultValue resetCount={resets} backgroundActive={Palette.Accent.color()} />
      <ToggleSwitch label="Pool" defaultValue disabled />
      <Button secondary primaryColor width={100} text="Reset" onPress={() => setResets(resets + 1)} />
    </Row>
  );
}

const ages = [{ label: 'Any' }, ...['18', '30', '64'].map((value) => ({ value, label: value }))];

function Select(props: Partial<InputSelectProps>) {
  const [form] = useState(() => new Form());
  const [value, setValue] = useState<unknown>(props.value);
  return (
    <Spacer flex>
      <InputSelect
        small
        id="minimum"
        label="From"
        androidPrompt="Minimum age"
        form={form}
        options={ages}
        onStateChange={() => setValue(form.getElementValue(props.id ?? 'minimum'))}
        {...props}
      />
      <Body xSmall grey>{`Holds ${value ?? 'nothing'}`}</Body>
    </Spacer>
  );
}

export const choices: Examples = {
  RadioGroup: <Radios border />,
  'RadioGroup, left': <Radios left viewProps={{ vertical: 6 }} rowProps={{ middle: true, center: true }} />,
  'CheckboxGroup with one for all': <Boxes toggleAllItemIndex={0} />,
  'CheckboxGroup, left, one disabled': <Boxes left disabledItemsIds={['cats']} />,
  ToggleSwitch: <Switches />,
  'InputSelect, two small ones': (
    <Spacer horizontal={24}>
      <Row>
        <Select />
        <Spacer left={16} />
        <Select label="To" value="30" />
      </Row>
    </Spacer>
  ),
  'InputSelect, long text': (
    <Spacer horizontal={24}>
      <Select small={false} label={long} value="long" options={[{ value: 'long', label: long }]} />
    </Spacer>
  ),
  'InputSelect, large, must not be "Any"': (
    <Spacer horizontal={24}>
      <Select
        small={false}
        large
        value="64"
        validateOnChange
        validator={Boolean}
        errorLabel="Please choose an age"
      />
    </Spacer>
  ),
};
