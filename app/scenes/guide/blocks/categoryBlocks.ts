/*
 * Turns a guide's contact, transport and emergency details, and the vet of the pets tab, into flat
 * lists of blocks. The functions only compute: `when` drops what is unfilled, while `text` and
 * `contact` look at the fields that follow to decide whether a line is needed. The order of the
 * arguments is the order on the screen.
 */
import type { Side } from '../../../model/records/common';
import type {
  Contact,
  EmergencyDetails,
  HomeDetails,
  TransportDetails,
} from '../../../model/records/welcomeGuide';
import type { Block } from './block';
import { anyOf, contact, groups, heading, text, when, withLinesBetween } from './building';

/*
 * The blocks of the tabs that show all their content at once, instead of rows that open further pages. An empty list means
 * that the owner has filled in nothing that the tab could show.
 */

const contactUnderName = (data: Contact): Block => ({ type: 'contact', subtitleRaw: data.name, data });

/**
 * Directions alone give an empty list, since the tab needs a contact or an address. Every contact
 * has a line below it, even the last: Ann and Bob give "Ann_ Bob_".
 */
export function contactBlocks({ contacts, address, howToGetThere }: HomeDetails): Block[] {
  // The arguments of `when` are evaluated before it checks the condition, so absent contacts need
  // the empty list here or `map` would throw.
  return when(
    anyOf(contacts, address),
    (contacts ?? []).map((person) => ({ ...contactUnderName(person), hasBorder: true })),
    when(address, { type: 'text', subtitle: 'homeAddress', data: address, withBottomSpacer: true }),
    when(howToGetThere, {
      type: 'text',
      subtitle: 'howToGetThere',
      data: howToGetThere,
      withBottomSpacer: true,
    }),
  );
}

/**
 * The name is part of the card here, whereas `contactUnderName` uses it as the heading.
 */
export const vetBlocks = (vet: Contact | undefined) => contact('veterinaryInformation', vet);

/**
 * Insurance and parking don't count towards showing the tab, so without any of the fields in the
 * outer condition they give an empty list.
 */
export function transportBlocks(transport: TransportDetails, side: Side): Block[] {
  const { carNeeded, useOfCar, carDetails, busDetails, trainDetails, taxiDetails, carHireDetails } =
    transport;
  // These are keys of texts, not the texts themselves. With neither flag set the list is empty,
  // which `anyOf` treats as unfilled, so the heading "car" goes too.
  const car = [...(carNeeded ? ['carNeeded'] : []), ...(useOfCar ? ['useOfCarIncluded'] : [])];
  // A sitter sees the details of the car only if they may use it.
  const showsCarDetails = carDetails && (side === 'owner' || useOfCar);
  return when(
    anyOf(car, busDetails, trainDetails, taxiDetails, carHireDetails),
    when(car, { type: 'list', title: 'car', data: car, hasBorder: useOfCar }),
    when(showsCarDetails, { type: 'text', subtitle: 'carDetails', data: carDetails }),
    text('carInsuranceDetails', transport.carInsuranceDetails),
    text('parking', transport.carParking),
    when(busDetails || trainDetails, heading('publicTransport')),
    text('buses', busDetails, trainDetails),
    text('trains', trainDetails),
    when(taxiDetails, { type: 'text', title: 'taxi', data: taxiDetails, newSection: true }),
    when(carHireDetails, { type: 'text', title: 'carHire', data: carHireDetails, newSection: true }),
  );
}

export function emergencyBlocks(emergency: EmergencyDetails): Block[] {
  const { hospitalDetails: hospital, pharmacyDetails: pharmacy, dentistDetails: dentist } = emergency;
  // This vet comes from the emergency details; the pets tab reads its own from `petsDetails`.
  const {
    veterinaryInformation: vet,
    repairsContactDetails: repairs,
    policeContactDetails: police,
  } = emergency;
  const people = emergency.nominatedPeople ?? [];
  // The vet is chosen with a conditional, not with `when`, because `contactUnderName` would read
  // the name of an absent vet before `when` could drop the block. A hospital's line depends on
  // both the pharmacy and the dentist, so it is still drawn if only the dentist follows.
  return groups(
    when(people, heading('emergencyContact'), withLinesBetween(people.map(contactUnderName))),
    when(
      anyOf(hospital, pharmacy, dentist),
      heading('medicalSurgery'),
      contact('hospitalInformation', hospital, pharmacy, dentist),
      contact('pharmacyInformation', pharmacy, dentist),
      contact('dentistInformation', dentist),
    ),
    vet ? [heading('veterinarySurgery', { hasBorder: true }), contactUnderName(vet)] : [],
    when(repairs, { type: 'text', title: 'repairs', data: repairs, newSection: true }),
    when(police, { type: 'text', title: 'localPolice', data: police, newSection: true }),
  );
}
