import type { Builders } from './builders';

const TIPS = [
  {
    category: 'shop',
    name: 'Saturday Market',
    whyRecommended: 'Cheese, bread and the best apples. Bring a bag.',
    petFriendly: true,
  },
  {
    category: 'restaurant_or_pub',
    name: 'Nonna Lucia',
    whyRecommended: 'Six tables and handmade pasta. Book a day ahead.',
    phoneNumber: '+44 1632 960 610',
    website: 'www.nonna-lucia.example',
  },
  {
    category: 'restaurant_or_pub',
    name: 'The Lamplighter',
    whyRecommended: 'A log fire, a quiz on Wednesdays and a jar of dog biscuits on the bar.',
    phoneNumber: '+44 1632 960 622',
    petFriendly: true,
  },
  {
    category: 'walk',
    name: 'Beacon Hill',
    whyRecommended: 'Steep for twenty minutes, then you see three valleys.',
    petFriendly: true,
  },
  // A kind of place for which the app has no page.
  { category: 'gym', name: 'The Old Baths', whyRecommended: 'Quiet lanes before eight.' },
];

/** Homes whose guide has gone to a sitter, or soon will, recommend more than one place of a kind. */
export const insiderTips = (make: Builders) => {
  const { listings, sits } = make.marketplace;
  for (const listing of listings.where(({ id }) =>
    sits.all().some((sit) => sit.listingId === id && sit.guide),
  )) {
    listing.placesOfInterest.push(...TIPS.map((tip) => make.placeOfInterest(tip)));
  }
};
