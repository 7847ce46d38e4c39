/*
 * Holds the homes from Germany, the Low Countries and Scandinavia as literal records in one list.
 * Town alone places a home here, as no record sets a quarter; where the district matters, the area
 * text names it. Surroundings varies more than in a single-city list, with five 'city' homes, two
 * 'mountain' and two 'beach'. The records run roughly country by country, and that order carries
 * over unchanged when the list is spread into a larger one.
 */
import type { CommunityHome } from './home';

/**
 * Car flags are two separate facts: carRequired says the place needs one, carIncluded that one
 * comes with the house. Freiburg and Bergen set just the first, so a sitter must bring a car,
 * while Aarhus sets both and its area text speaks of "the car". The Ghent home stays in the list
 * with hasNoOpenDates set to true, so code that offers dates has to look at that flag and not take
 * presence in the list as availability. With two pets, feeding rules live in the care text: in
 * Bergen blue tins are for Fossil, whose kidneys are weak, and green for Troll.
 */
export const northernEurope: readonly CommunityHome[] = [
  {
    owner: 'Greta Vogel',
    town: 'Berlin',
    surroundings: 'city',
    title: 'Old-building flat with a basset',
    pets: [
      [
        'golden-basset',
        'Kurt',
        5,
        'totallyChilled lovable',
        'Long, low and loud',
        'Kurt’s ears go in his bowl. There is a deep narrow one for dinner and a towel for afterwards.',
      ],
    ],
    introduction: 'Kurt is long, low and loved by the entire neighbourhood.',
    home: 'Third floor, high ceilings, a bath on feet. The second bedroom looks into the chestnut tree.',
    area: 'Schillerkiez. Tempelhof field is five minutes away, and you have never seen so much sky in a city.',
    care: 'Out at eight, one, five and ten. Kurt sits down when he has had enough and weighs thirty-one kilos, so turn round in time.',
    stays: [
      {
        sitter: 'Tobias Kern',
        days: 7,
        review:
          'Tobias was exactly on time with everything, and he repaired the kitchen clock. It had said ten past four since my divorce.',
        feedback:
          'Kurt sat down on the old runway and we watched the kites for an hour. Nobody was late for anything.',
      },
    ],
  },
  {
    owner: 'Anselm Brandt',
    town: 'Freiburg',
    surroundings: 'mountain',
    title: 'Wooden house at the forest’s edge',
    carRequired: true,
    pets: [
      [
        'black-dog',
        'Moos',
        4,
        'happy independent',
        'Knows every path',
        'Moos comes back to two whistles. One whistle means “look”, and he will only look.',
      ],
      [
        'rabbit',
        'Haselnuss',
        2,
        'sensitive lovable',
        'Under the stairs',
        'Haselnuss is a house rabbit and uses a tray like a cat. Mind the phone charger.',
      ],
    ],
    introduction: 'The forest begins where the garden ends, and Moos knows every path.',
    home: 'I built it with my father and you can see which corners were his. A tiled stove, three bedrooms, no straight shelf.',
    area: 'The tram starts at the bottom of the valley. Up here there are deer, and a neighbour with honey.',
    care: 'Moos needs an hour in the forest, morning and evening, and dinner after the second. Haselnuss has hay all day, a bowl of greens at six, and the run of the hall while you watch television.',
    stays: [
      {
        sitter: 'Clara Duval',
        days: 8,
        review:
          'She had learnt the whistles by the first evening. Haselnuss now expects to be spoken to in Italian.',
        feedback:
          'I have translated two hundred pages about forests and never knew what they smelt like at six in the morning.',
      },
    ],
  },
  {
    owner: 'Wiebke Jansen',
    town: 'Hamburg',
    surroundings: 'city',
    title: 'Houseboat with two ship’s cats',
    familyFriendly: false,
    pets: [
      [
        'grey-cat',
        'Boje',
        6,
        'calm confident',
        'Can swim, won’t',
        'Boje can swim. She did it once and was furious.',
      ],
      [
        'white-cat',
        'Anker',
        4,
        'playful excited',
        'Fishes by paw',
        'Anker may go on deck with you but not alone. Look behind you when you close the hatch.',
      ],
    ],
    introduction: 'Life on the water is gentle. The cats have never fallen in twice; the keys have.',
    home: 'A flat-roofed houseboat with real rooms, real heating and a sofa that faces the ducks. Your cabin has the round window.',
    area: 'On the Eilbek canal, with a rowing boat you may use. Shops are on land, first left.',
    care: 'The cats eat at seven and at six, below deck. Pump the bilge on Wednesdays, it’s a green button. Keys live on the cork.',
    stays: [
      {
        sitter: 'Lena Fischer',
        days: 5,
        review:
          'Lena read us the harbour news as a voice message every evening. Anker was weighed and has gained a herring.',
        feedback: 'I live ten streets away and it was the furthest that I’ve ever been from the office.',
      },
      {
        sitter: 'Stellan Berg',
        days: 9,
        review: 'I’ve never had the ropes coiled like that. He says it’s nothing. It isn’t nothing.',
      },
    ],
  },
  {
    owner: 'Femke de Wit',
    town: 'Amsterdam',
    surroundings: 'city',
    title: 'Narrow house, steep stairs, one cat',
    pets: [
      [
        'ginger-cat',
        'Stroopwafel',
        8,
        'friendly totallyChilled',
        'Known in shops',
        'If Stroopwafel isn’t in by ten he’s in the cheese shop. They ring.',
      ],
    ],
    introduction: 'Borrow the bicycles; everybody in this street does.',
    home: 'One room per floor, five floors. Take your book, your glasses and your tea in one go, you’ll thank me.',
    area: 'The Jordaan, on a canal that the tour boats skip. Saturday market on the Lindengracht.',
    care: 'Breakfast for Stroopwafel at eight. He asks for a second one next door, and they know to say no. Flap locked at ten.',
    stays: [
      {
        sitter: 'Saskia Vermeer',
        days: 4,
        review: 'The cheese man says that she is welcome back and so, I suppose, are we.',
        feedback: 'My calves have never been stronger. Stroopwafel introduced me to eleven shopkeepers.',
      },
    ],
  },
  {
    owner: 'Joost Bakker',
    town: 'Utrecht',
    surroundings: 'city',
    title: 'Garden house by the old canal',
    disabledAccess: true,
    pets: [
      [
        'guinea-pig',
        'Pluis',
        3,
        'excited friendly',
        'Hears the fridge',
        'Pluis can’t make vitamin C, hence all that red pepper.',
      ],
      [
        'canary',
        'Piet',
        5,
        'calm independent',
        'Hums to himself',
        'Piet moults now and then and goes quiet. It passes in a few weeks.',
      ],
    ],
    introduction: 'Pluis the guinea pig whistles when the fridge opens, and Piet joins in.',
    home: 'All on one floor behind the big house, with glass doors to the lawn. It was a printer’s shed once, and the floor still has the letters in it.',
    area: 'Follow the water for ten minutes and you’re under the Dom. Cafés are down by the quay.',
    care: 'Red pepper and hay for Pluis in the morning, and the lawn under the wire frame if it’s dry. Seed and a bath for Piet. Cloth on at nine.',
    stays: [
      {
        sitter: 'Hugo Mercer',
        days: 6,
        review:
          'He trimmed Pluis’s nails without a sound from anybody. I usually need two people and a plaster.',
        feedback: 'I opened the fridge very quietly once, as an experiment. She knew.',
      },
    ],
  },
  {
    owner: 'Lotte Claes',
    hasNoOpenDates: true,
    town: 'Ghent',
    surroundings: 'city',
    title: 'Painter’s house, glass studio, cat',
    familyFriendly: false,
    pets: [
      [
        'black-cat',
        'Magritte',
        10,
        'aloof confident',
        'Not a cat, he says',
        'Keep Magritte out of the studio when there’s wet paint. He’s signed two of mine already.',
      ],
    ],
    introduction: 'This is not a cat, we say. He disagrees and would like his dinner.',
    home: 'The studio takes the light and half the house. The bedroom behind it is dark and you’ll sleep like a stone.',
    area: 'Over the bridge from the Patershol. There’s a fry shop that I won’t describe, because I miss it already.',
    care: 'Magritte has dinner at six, only dinner, and picks at biscuits for the rest of the day. Turn the two big cacti a little on Sundays.',
    stays: [
      {
        sitter: 'Felix Hartmann',
        days: 8,
        review:
          'Felix’s portrait of Magritte hangs in the hall now. He’s looking away, of course, but he sat for it.',
        feedback:
          'North light and a model who never holds still. I used four hundred frames and liked three.',
      },
    ],
  },
  {
    owner: 'Signe Dahl',
    town: 'Aarhus',
    surroundings: 'beach',
    title: 'Wooden house among the dunes',
    carRequired: true,
    carIncluded: true,
    pets: [
      [
        'white-dog',
        'Havet',
        3,
        'happy playful',
        'Digs for crabs',
        'Havet drinks sea water if she’s thirsty, so take the bottle with you.',
      ],
    ],
    introduction: 'Bring a jumper, leave your watch at home.',
    home: 'Pine walls, wool blankets and a stove in the middle. The outdoor shower is for the brave; there’s one indoors too.',
    area: 'Sand on three sides. The car will get you to the shop in ten minutes and to Aarhus in forty.',
    care: 'Havet runs on the beach in the morning and swims if she wants to. Dinner at five. Brush the sand out before she gets on the bed, since she’ll get on the bed.',
    stays: [
      {
        sitter: 'Bjarne Holt',
        days: 7,
        review:
          'Bjarne drew us a plan of how the house ought to face, and he is right, and it’s forty years too late.',
        feedback: 'A house that knows what it’s for. Havet found one crab and apologised to it.',
      },
    ],
  },
  {
    owner: 'Astrid Nygaard',
    town: 'Bergen',
    surroundings: 'mountain',
    title: 'Red wooden house above the fjord',
    carRequired: true,
    pets: [
      [
        'grey-cat',
        'Fossil',
        14,
        'calm sensitive',
        'Old and dignified',
        'Fossil needs the kidney food in the blue tins, and only that.',
        {
          healthInformation:
            'Weak kidneys, so she drinks a lot and the tray fills up. That’s as it should be.',
        },
      ],
      [
        'black-cat',
        'Troll',
        2,
        'playful excited',
        'In the woodpile',
        'Troll will try to eat Fossil’s dinner. Stand between them and look at the view.',
      ],
    ],
    introduction: 'It rains a lot. That is what the window seat is for.',
    home: 'Two bedrooms up, one big room down, and a porch full of boots in all sizes. Take a pair.',
    area: 'The fjord is below and the mountain behind. The ferry to town goes on the hour, or you drive round.',
    care: 'Blue tins for Fossil, green for Troll, half past seven and half past five. Bring in wood before it’s dark, and shake it first in case there’s a cat.',
    stays: [
      {
        sitter: 'Ingrid Solberg',
        days: 10,
        review: 'They wrote down every gram that Fossil ate, in a table. Our vet would like to hire them.',
        feedback: 'Ten days of rain, one window seat, two of us and two cats. We took turns.',
      },
    ],
  },
  {
    owner: 'Elin Sandberg',
    town: 'Gothenburg',
    surroundings: 'beach',
    title: 'Island cottage, ferry at the door',
    pets: [
      [
        'golden-dog',
        'Salta',
        6,
        'peopleFriendly happy',
        'Meets every ferry',
        'Salta won’t get on the ferry, she only meets it. You can let her go down by herself.',
      ],
    ],
    introduction: 'Salta meets every ferry in case it brings somebody nice.',
    home: 'A yellow cottage with a glass veranda and a bunk room. Water comes from our own well and tastes of stone.',
    area: 'There are no cars on the island. Groceries come on Tuesdays and you fetch them with the wheelbarrow.',
    care: 'Once round the island with Salta, that’s fifty minutes, and down for the ferries if she asks. Food at seven and five. Cover the well.',
    stays: [
      {
        sitter: 'Nora Lindqvist',
        days: 12,
        review:
          'There’s a drawing of Salta on the waiting-room wall now, done by Nora, and the ferry crew salute it.',
        feedback: 'We met fourteen ferries. On the ninth there was somebody nice.',
      },
      {
        sitter: 'Henrik Aalto',
        days: 6,
        feedback: 'Fish soup on the veranda, a wet dog on my feet, nothing to report.',
      },
    ],
  },
];
