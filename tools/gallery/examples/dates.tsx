import { Body } from '../../../app/design/Body';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { DateBlock } from '../../../app/widgets/Date';
import { DateRange } from '../../../app/widgets/DateRange';
import { DateRangeListItem } from '../../../app/widgets/DateRangeListItem';
import { Label } from '../../../app/widgets/Label';
import type { Examples } from './types';

const march = { from: '2024-03-05', to: '2024-03-12' };
const newYear = { from: '2023-12-28', to: '2024-01-04' };
const sit = { startDate: '2024-03-05', endDate: '2024-03-12' };

export const dates: Examples = {
  'DateRange in a line': (
    <>
      <DateRange {...march} />
      <DateRange {...newYear} boldDayAndMonth />
      <DateRange {...march} forceYear small appendedText=" +" color={Palette.Accent.color()} />
    </>
  ),
  'DateRange split': <DateRange {...newYear} split center />,
  'DateRange big': (
    <>
      <DateRange {...march} big />
      <Spacer top={16} />
      <DateRange {...newYear} big dayNames={false} color={Palette.Primary.color()} />
    </>
  ),
  'Date: plain, labels on the left, as a counter': (
    <Row spaceAround>
      <DateBlock date="2024-09-30" />
      <DateBlock date="2024-09-30" dateOnLeft />
      <DateBlock bigLabel="12" topLabel="SITS" bottomLabel="so far" dayNames={false} />
    </Row>
  ),
  Label: (
    <Row spaceAround>
      <Label grey>Plain</Label>
      <Label background={Palette.Accent.color()} center bold>
        New
      </Label>
    </Row>
  ),
  'DateRangeListItem: icon, link, button, footer': (
    <Spacer horizontal={24}>
      <DateRangeListItem {...sit} withDateNames buttonIcon="chevron-right" onButtonPress={() => {}} />
      <Spacer top={16} />
      <DateRangeListItem {...sit} linkText="Edit" onLinkPress={() => {}} />
      <Spacer top={16} />
      <DateRangeListItem
        {...sit}
        buttonText="Cancel"
        buttonProps={{ secondary: true, noBorder: true, darkGrey: true }}
        footer={<Body grey>Footer</Body>}
      />
    </Spacer>
  ),
};
