/*
 * Supplies the places that a home's owner recommends, chosen by town and by the number of the
 * home. A town that is a key of TIPS gets its hand-written list, the same array on each call, and
 * the number plays no part. For other towns placesIn builds a new list of four places, one each
 * for shop, café, restaurant or pub, and walk, from the small general lists below. Since the known
 * lists are shared, callers must copy entries before changing them.
 */
import type { PlaceOfInterest } from '../marketplace/records';
import { pickText } from './texts';

/**
 * Category, name and reason are required, while the other fields of a place may be absent. Code
 * that reads a Tip therefore has to cope with a missing phone number, website or petFriendly.
 */
type Tip = Pick<PlaceOfInterest, 'category' | 'name' | 'whyRecommended'> & Partial<PlaceOfInterest>;

/**
 * Spread into the entries that welcome dogs. Entries without it leave petFriendly undefined rather
 * than false, as Nonna Lucia does in Bath.
 */
const dogsToo = { petFriendly: true };

/** The recommended places of some towns. Some categories have several places, and the app has no page for "gym". */
const TIPS: Record<string, readonly Tip[]> = {
  Bath: [
    {
      category: 'shop',
      name: 'The Seed Cupboard',
      whyRecommended: 'Flour, lentils and gossip by weight. Biscuit is known to the staff.',
      ...dogsToo,
    },
    {
      category: 'shop',
      name: 'Saturday Market',
      whyRecommended:
        'In the old station. Cheese first, then bread, then nothing, because your hands are full.',
      ...dogsToo,
    },
    {
      category: 'cafe',
      name: 'Second Cup',
      whyRecommended: 'The scones are warm till eleven. Sit at the back with a wet dog.',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'The Lamplighter',
      whyRecommended: 'A log fire, a quiz on Wednesdays and a jar of dog biscuits on the bar.',
      phoneNumber: '+44 1632 960 622',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'Nonna Lucia',
      whyRecommended: 'Six tables and handmade pasta. Book a day ahead.',
      phoneNumber: '+44 1632 960 610',
      website: 'www.nonna-lucia.example',
    },
    {
      category: 'walk',
      name: 'The canal to Bathampton',
      whyRecommended:
        'Forty minutes there, a pub in the middle, forty minutes back. Flat, so you’ve no excuse.',
      ...dogsToo,
    },
    {
      category: 'walk',
      name: 'Beacon Hill',
      whyRecommended: 'Steep for ten minutes and then you see three valleys.',
      ...dogsToo,
    },
    {
      category: 'attraction',
      name: 'The Roman Baths',
      whyRecommended: 'Go at opening time or after supper. At noon you’ll see backs.',
    },
    { category: 'gym', name: 'The Old Baths', whyRecommended: 'Quiet lanes before eight.' },
  ],
  Keswick: [
    {
      category: 'shop',
      name: 'Braithwaite’s',
      whyRecommended:
        'Boots, string, Kendal mint cake. He’ll tell you whether to go up today, and he’s right.',
      ...dogsToo,
    },
    {
      category: 'cafe',
      name: 'The Slate Tea Room',
      whyRecommended: 'Where all our walks end. Fell has a bowl there with his name on it.',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'The Dripping Ram',
      whyRecommended: 'Pies on Thursdays. Hang your coat by the fire with everybody else’s.',
      phoneNumber: '+44 1632 960 630',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'Lucia’s by the Lake',
      whyRecommended: 'Proper Italian, five tables. Ring before you change your shoes.',
      phoneNumber: '+44 1632 960 631',
      website: 'www.lucias-lake.example',
    },
    {
      category: 'walk',
      name: 'Round the lake, the short half',
      whyRecommended: 'Out by boat and back on foot. Two hours at an old collie’s pace.',
      ...dogsToo,
    },
    {
      category: 'walk',
      name: 'Latrigg',
      whyRecommended: 'The smallest hill with the biggest view. Leave Fell at home for this one.',
    },
    {
      category: 'attraction',
      name: 'The stone circle',
      whyRecommended: 'Nobody knows what it was for. Best in bad weather, when you have it to yourself.',
      ...dogsToo,
    },
    {
      category: 'gym',
      name: 'Village hall',
      whyRecommended: 'Badminton on Mondays. They’ll lend you a racket and beat you.',
    },
  ],
  Tavira: [
    {
      category: 'shop',
      name: 'Mercado da Ribeira',
      whyRecommended: 'Fish at the back, figs at the front. Dona Fátima’s stall is the one with the queue.',
    },
    {
      category: 'cafe',
      name: 'Pastelaria Ria',
      whyRecommended: 'Almond tarts. They’re gone by eleven and so are we.',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'Três Degraus',
      whyRecommended: 'Three steps down, four tables, whatever came in on the boat.',
      phoneNumber: '+351 555 010 210',
      ...dogsToo,
    },
    {
      category: 'restaurant_or_pub',
      name: 'O Polvo',
      whyRecommended: 'Octopus, or octopus. We have the octopus.',
      phoneNumber: '+351 555 010 233',
    },
    {
      category: 'walk',
      name: 'The salt pans',
      whyRecommended: 'At sunset, for the flamingos. Keep Sol on the lead, he’d like to meet them.',
      ...dogsToo,
    },
    {
      category: 'attraction',
      name: 'Ilha de Tavira',
      whyRecommended: 'Ten minutes on the ferry, then eleven kilometres of sand. Walk left and you’re alone.',
    },
  ],
};

/**
 * Each row is a name and a reason, in that order, because placesIn destructures them by position.
 * "as const" keeps the rows as pairs; without it they would be inferred as string[] and lose their
 * fixed length. The texts must suit whichever town has no entry in TIPS, so they name no real
 * place.
 */
const SHOPS = [
  ['The corner shop', 'Open late, and they know all the animals by name.'],
  ['The bakery', 'Go before nine. After that it’s only the brown ones.'],
  ['The market', 'Buy what the old ladies buy.'],
] as const;
/**
 * Read one position ahead of the shops: home 0 asks for index 1, the green awning.
 */
const CAFES = [
  ['The little café on the square', 'The best cinnamon buns for miles.'],
  ['The one with the green awning', 'Strong coffee, slow service, nice people.'],
  ['The station buffet', 'I know how it sounds. Try the soup.'],
] as const;
/**
 * Read two positions ahead of the shops: home 0 asks for index 2, The Two Ladders.
 */
const TABLES = [
  ['The Friendly Goat', 'Water bowls under every table.'],
  ['Uncle’s', 'There is no menu. You get what there is and it’s good.'],
  ['The Two Ladders', 'Sit outside if you can and stay till they put the chairs up.'],
] as const;
/**
 * Read at the same position as the shops, so home 0 asks for the corner shop together with the
 * mill path.
 */
const WALKS = [
  ['The mill path', 'An hour there and back, and dry whatever the weather.'],
  ['Up to the water tower', 'You can see our roof from there.'],
  ['Along the old railway', 'Flat and shady, with blackberries if you’re lucky.'],
] as const;

/** The places that the owner of the `nth` home recommends. */
export const placesIn = (town: string, nth: number): readonly Tip[] =>
  TIPS[town] ??
  (
    [
      ['shop', SHOPS, 0],
      ['cafe', CAFES, 1],
      ['restaurant_or_pub', TABLES, 2],
      ['walk', WALKS, 0],
    ] as const
  ).map(([category, choices, shift]) => {
    // The shift keeps the four lists from all being read at the same index. For nth = 2 the
    // indexes are 2, 3, 4 and 2, which already runs past three rows, so this relies on pickText to
    // accept an index beyond the end. The explicit type argument gives the differently typed
    // constant lists one common row type.
    const [name, whyRecommended] = pickText<readonly [string, string]>(choices, nth + shift);
    // General places welcome pets except for shops, which get an explicit false. This differs from
    // the hand-written towns, where a shop can be marked as pet friendly.
    return { category, name, whyRecommended, petFriendly: category !== 'shop' };
  });
