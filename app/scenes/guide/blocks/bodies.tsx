/*
 * Renders the content that sits below a block's heading: word pills, a contact's card or a
 * recommended place. The cards list every field they could show and rely on `Line` to render
 * nothing for an absent or empty one, so callers needn't filter the records first.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import type { Side } from '../../../model/records/common';
import type { Contact, PlaceOfInterest } from '../../../model/records/welcomeGuide';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';
import { FeatureLabels } from '../../../widgets/FeatureLabel';

const { titles, listItems } = texts.scene.welcomeGuide;

/** A word for which the app has no text is shown as the owner entered it. */
export const Pills = ({ words }: { words: readonly (string | undefined)[] }) => (
  <FeatureLabels
    labels={[...new Set(words)].map((word) => ({ text: textFor(listItems, word) ?? word }))}
    style={styles.pills}
  />
);

/** Selectable, because a sitter may want to copy the text to dial, find or enter it elsewhere. */
const Line = ({ text }: { text?: string }) =>
  text ? (
    <Body darkGrey selectable>
      {text}
    </Body>
  ) : null;

/**
 * The order of the lines on the card; the two sides differ only in whether the email or the
 * website comes first. The constant assertion keeps the field names as literals, so that
 * `contact[field]` is typed as a text.
 */
const CONTACT_LINES = {
  owner: ['address', 'notes', 'phoneNumber', 'email', 'website', 'openingTimes', 'emergencyPhone'],
  sitter: ['address', 'notes', 'phoneNumber', 'website', 'email', 'openingTimes', 'emergencyPhone'],
} as const;

type ContactCardProps = { side: Side; contact: Contact; withName?: boolean };

/**
 * The name is left out unless asked for, which suits a block whose heading is already the name.
 * The note about an account is a fixed label, so unlike the lines it isn't selectable.
 */
export const ContactCard = ({ side, contact, withName }: ContactCardProps) => (
  <>
    {withName && <Line text={contact.name} />}
    {CONTACT_LINES[side].map((field) => (
      <Line key={field} text={contact[field]} />
    ))}
    {contact.hasAccount && <Body grey>{titles.hasAccountSetUp}</Body>}
  </>
);

/**
 * Unlike `Line`, this doesn't check for an empty text and would leave a blank gap, so the caller
 * has to check first.
 */
const Aside = ({ text }: { text: string }) => (
  <Spacer top={Size.Padding.Small}>
    <Body grey selectable>
      {text}
    </Body>
  </Spacer>
);

/**
 * The website is tested with a conditional instead of `&&`, because an empty text would otherwise
 * be rendered as a bare string outside a text component, which React Native doesn't allow.
 */
export const PlaceCard = ({ place }: { place: PlaceOfInterest }) => (
  <>
    <Title darkGrey>{place.name}</Title>
    {place.petFriendly && <Aside text={listItems.petFriendly} />}
    <Spacer top={Size.Padding.Small} />
    <Line text={place.whyRecommended} />
    <Line text={place.phoneNumber} />
    {place.website ? <Aside text={place.website} /> : null}
  </>
);

const styles = StyleSheet.create({ pills: { paddingTop: 0, paddingBottom: Size.Padding.Small } });
