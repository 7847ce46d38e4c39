import { keswickGuide } from './guides';
import type { CommunityHome } from './home';

/** Britain outside London, and Ireland. */
export const britain: readonly CommunityHome[] = [
  {
    owner: 'Tomas Reed',
    town: 'Brighton',
    surroundings: 'beach',
    title: 'Sea-view flat with a tall lurcher',
    pets: [
      [
        'golden-greyhound',
        'Comet',
        5,
        'friendly independent',
        'Tall for a thief',
        'Comet can take a pie off a high shelf without moving his feet.',
      ],
    ],
    introduction: 'Comet looks fast and is not. His favourite place is whichever sofa you are sitting on.',
    home: 'Second floor of a big old seafront house. The bay window has the sea in it and two armchairs, one of them yours.',
    area: 'Kemptown is behind you for coffee, the beach is in front for everything else. Hold on to your chips.',
    care: 'Beach first thing, before the ice-cream crowd, and a stroll up to Queen’s Park after lunch. Comet has one bowl at eight and one at five, on the stool: he’s too tall for the floor.',
    stays: [
      {
        sitter: 'Kofi Asante',
        days: 6,
        review:
          'Kofi ran with him along the front every morning. Comet pretends that he hated it and has been waiting by the door since.',
        feedback: 'Tall dog, big sky, brilliant flat. I lost one pie, my own fault.',
      },
      { sitter: 'Poppy Ellison', days: 5, feedback: 'Wrote two chapters in that window. Comet is in both.' },
    ],
  },
  {
    owner: 'Imogen Vale',
    town: 'Keswick',
    surroundings: 'mountain',
    title: 'Lakeland cottage, one sleepy collie',
    carRequired: true,
    wifiAvailable: 'basic',
    pets: [
      [
        'black-dog',
        'Fell',
        12,
        'calm friendly',
        'Retired from sheep',
        'Fell rounds up visitors if they stand about. Sit down and he relaxes.',
      ],
      [
        'grey-cat',
        'Tarn',
        5,
        'independent aloof',
        'In when it rains',
        'Tarn is out most of the day, and out all night if you let her. Please don’t.',
      ],
    ],
    introduction: 'Walks begin at the garden gate and end, with luck, at the tea room.',
    home: 'Thick walls, small windows, a log burner that heats all of it. There’s a drying rack over the bath and you will need it.',
    area: 'Derwentwater is twenty minutes on foot. You’ll want the car for the shops and for the vet in town.',
    guide: keswickGuide,
    reminders: [
      { id: 'supper', day: 'daily', time: '17:00', text: 'Supper for Fell, and a pouch for Tarn' },
      { id: 'tarn', day: 'daily', time: '21:00', text: 'Tarn in for the night, whatever she says' },
      { id: 'bin', day: 'thursday', text: 'Bin down to the lane. Stone on the lid!' },
    ],
    care: 'Fell manages an hour a day these days, on the flat, and sleeps it off till supper at five. Tarn gets a pouch at the same time so that neither feels left out. Ashes go in the metal bucket.',
    stays: [
      {
        sitter: 'Ewan McRae',
        days: 10,
        review:
          'Fell has always had opinions about men in boots and he followed Ewan round like a puppy. Isla left us a cake, most of it.',
        feedback: 'An old dog who still checks the gate at dusk. We checked it with him.',
      },
    ],
  },
  {
    owner: 'Rupert Lane',
    hasNoOpenDates: true,
    town: 'Oxford',
    surroundings: 'city',
    title: 'Book-lined house, talkative parrot',
    familyFriendly: false,
    pets: [
      [
        'parrot',
        'Professor',
        31,
        'confident demanding',
        'Speaks in class',
        'If the Professor says “Oh dear, oh dear”, nothing is wrong. It’s how I used to open my post.',
      ],
    ],
    introduction: 'The Professor knows forty words and uses all of them before breakfast.',
    home: 'Four floors, one staircase, books on every step; keep to the left. The guest room is the one without a globe.',
    area: 'North Oxford, a short walk from the river and a longer one from a parking space.',
    care: 'Cover off at eight, fruit at ten, out on his perch from four until the news. Please speak to him in whole sentences. The Professor notices.',
    stays: [
      {
        sitter: 'Saskia Vermeer',
        days: 9,
        review:
          'Saskia mended the spine of my Dutch atlas, unasked, and taught the Professor to say “lekker”. I am in her debt on the first count.',
        feedback: 'I came for the parrot and stayed up for the library. He wished me good night by name.',
      },
    ],
  },
  {
    owner: 'Freya Marsh',
    town: 'Whitby',
    surroundings: 'beach',
    title: 'Harbour cottage with two cats',
    pets: [
      [
        'grey-cat',
        'Kipper',
        8,
        'confident demanding',
        'First to the kitchen',
        'Kipper will tell you that he hasn’t been fed. Kipper lies.',
      ],
      [
        'brown-cat',
        'Sprat',
        3,
        'playful sensitive',
        'Chases her tail',
        'Sprat doesn’t like the foghorn. Put a jumper in the wardrobe for her.',
      ],
    ],
    introduction: 'You fall asleep to the sea and wake up to two cats who have opinions about breakfast.',
    home: 'One of the old fishermen’s cottages, so it’s two rooms on top of two rooms and you’ll bump your head once. Only once.',
    area: 'A hundred and ninety-nine steps to the abbey, a good deal fewer to the smokehouse.',
    care: 'Two bowls, seven o’clock and five o’clock, at opposite ends of the kitchen. The cats stay in after dark because of the gulls, who are bigger than they are.',
    stays: [
      {
        sitter: 'Sam Whitlock',
        days: 10,
        review:
          'Sam planed the back door so that it shuts, and Nell wrote down how she did the mackerel. Kipper has put on weight and I blame nobody.',
        feedback:
          'We’d never met a cat who sulks at the tide table. Thank you for the fire laid ready and the note about the foghorn!',
      },
      {
        sitter: 'Rosalind Pike',
        days: 6,
        review: 'They sent a proper letter, with a drawing of Sprat in the wardrobe.',
      },
    ],
  },
  {
    owner: 'Douglas Kerr',
    town: 'Edinburgh',
    surroundings: 'city',
    title: 'Top-floor flat near the Meadows',
    pets: [
      [
        'ginger-cat',
        'Haggis',
        6,
        'confident peopleFriendly',
        'Waits on the stairs',
        'Haggis slips out when the door is open and sits on the landing below. He’ll be back when he’s been admired.',
      ],
    ],
    introduction: 'Ninety-one stairs, one splendid view and a ginger cat who thinks that he owns both.',
    home: 'A tenement flat with a box bed in the kitchen, which guests fight over. There’s a normal bedroom too.',
    area: 'The Meadows for a run, Marchmont Road for rolls, Arthur’s Seat if you’re feeling strong.',
    care: 'Haggis has half a tin at eight and the other half at six. Don’t leave the skylight open wider than a hand. Bins go down on Thursday, and so do you, ninety-one stairs.',
    stays: [
      {
        sitter: 'Beatrix Stone',
        days: 5,
        review:
          'My window box was dead when we left and in flower when we came back. I’ve asked no questions.',
        feedback: 'Olive slept in the box bed, I got the real one. Haggis took turns.',
      },
    ],
  },
  {
    owner: 'Morag Blair',
    town: 'Edinburgh',
    surroundings: 'city',
    title: 'Garden flat, gentle old Labrador',
    hasNoOpenDates: true,
    disabledAccess: true,
    pets: [
      [
        'golden-dog',
        'Tattie',
        12,
        'calm lovable',
        'Takes life slowly',
        'Tattie is stiff in the mornings. Give her ten minutes and a biscuit and she’ll get going.',
        {
          healthInformation:
            'Arthritis in both hips. The powder helps, and so does a warm floor. No jumping into cars, please; there’s a ramp.',
        },
      ],
    ],
    introduction: 'Tattie is twelve and takes life slowly. You are welcome to join her.',
    home: 'Level all through, with a walk-in shower that went in for my hip. Your room opens on to the garden.',
    area: 'Stockbridge: the Water of Leith to walk along and too many cake shops on the way home.',
    care: 'Tattie likes twenty minutes in the morning and the same at four, at her own speed. Her joint powder goes on the evening meal. Please wipe her feet, she’ll give you each one.',
    stays: [
      {
        sitter: 'Ewan McRae',
        days: 8,
        review:
          'They carried her over the stile on Corstorphine Hill so that she could see the view. I cried a bit.',
        feedback: 'She walks slowly and notices everything. We started doing it too.',
      },
      {
        sitter: 'Beatrix Stone',
        days: 12,
        review:
          'Tattie’s coat shone, the beans were staked and there was soup in the freezer with a label on it. What can I say?',
      },
    ],
  },
  {
    owner: 'Rhys Morgan',
    town: 'Cardiff',
    surroundings: 'city',
    title: 'Family house by the park, rabbits',
    pets: [
      [
        'rabbit',
        'Nibbles',
        4,
        'confident independent',
        'Runs the garden',
        'Nibbles thumps when she’s cross. It’s usually about the hoover.',
      ],
      [
        'rabbit',
        'Clover',
        4,
        'calm lovable',
        'Follows Nibbles',
        'Clover will eat from your hand, but check her teeth are working: she should finish a carrot top.',
      ],
      [
        'brown-dog',
        'Taff',
        7,
        'excited lovable',
        'Thinks he’s boss',
        'Taff and the rabbits are friends through the fence. Let’s keep the fence.',
      ],
    ],
    introduction: 'Our rabbits run the garden, the terrier believes that he does.',
    home: 'Four bedrooms, three of them full of teenagers’ things. Yours is the tidy one at the back.',
    area: 'Roath Park is over the road with its lake and its lighthouse. Bute Park is better for long throws.',
    care: 'Let the rabbits out at eight with a full rack of hay, greens at five, and shut them in at dusk. Taff needs the park twice a day and his ball put away afterwards, or you’ll be throwing it till midnight.',
    stays: [
      {
        sitter: 'Carys Howell',
        days: 8,
        review:
          'We got a page a day on rabbit politics. It turns out that Clover has been in charge all along.',
        feedback:
          'My dissertation should have been about this garden. Taff is a very poor shepherd and a very good friend.',
      },
    ],
  },
  {
    owner: 'Winifred Oakes',
    town: 'York',
    surroundings: 'countryside',
    title: 'Old rectory with two proud hens',
    carRequired: true,
    carIncluded: true,
    pets: [
      [
        'hen',
        'Dotty',
        3,
        'friendly confident',
        'Lays by nine',
        'Dotty comes into the kitchen if the door is open. She isn’t allowed, and she knows.',
      ],
      [
        'hen',
        'Hetty',
        4,
        'demanding independent',
        'Rules the compost',
        'Hetty goes broody. Lift her off the nest, say sorry, and take the egg.',
      ],
      [
        'brown-dog',
        'Monty',
        9,
        'calm friendly',
        'Guards the Aga',
        'Monty is a hearthrug who gets up for toast.',
      ],
    ],
    introduction: 'Fresh eggs every morning are yours, as long as you say thank you to the hens.',
    home: 'Draughty, I won’t lie to you, but there’s a warm kitchen and your bed has two eiderdowns. Fourteen rooms and I use five.',
    area: 'Fields on three sides and a church on the fourth. The village shop keeps the hours it likes.',
    care: 'Hens out at seven, corn at four, in at dusk and the bolt across, because we have a fox. Monty has one walk to the church and back and his supper at six.',
    stays: [
      {
        sitter: 'Rosalind Pike',
        days: 11,
        review:
          'Twenty-one eggs, each with the date in Rosalind’s lovely handwriting. Arthur found the leak that three builders couldn’t.',
        feedback:
          'Hetty pecked Arthur once, and he says he’d earned it. We were sorry to hand back the keys.',
      },
    ],
  },
  {
    owner: 'Callum Frost',
    town: 'Manchester',
    surroundings: 'city',
    title: 'Loft in an old cotton mill, one cat',
    disabledAccess: true,
    pets: [
      [
        'brown-cat',
        'Loom',
        4,
        'independent calm',
        'Watches the trams',
        'Loom sits on the high sill and you’ll think that she’s gone. Look up.',
      ],
    ],
    introduction: 'High windows, brick walls and a cat who watches the trams go by.',
    home: 'One huge room with a bed at the far end. There’s a lift big enough for a loom, which is how the cat got her name.',
    area: 'Ancoats. You could eat out for a month and not repeat yourself, and the canal takes you into town.',
    care: 'Loom gets a measured scoop from the machine, so all you do is fill it on Mondays and talk to her daily. Ten minutes with the feather before bed.',
    stays: [
      {
        sitter: 'Ravi Menon',
        days: 12,
        review: 'Ravi took calls with Loom on his shoulder and, I hear, she got a job offer.',
        feedback:
          'Fast wifi, silent cat, best desk view in the north. I shipped a whole release from that sill.',
      },
    ],
  },
  {
    owner: 'Josie Penrose',
    town: 'St Ives',
    surroundings: 'beach',
    title: 'White cottage close to the sand',
    pets: [
      [
        'white-dog',
        'Pasty',
        5,
        'excited playful',
        'Barks at waves',
        'Pasty rolls in seaweed. There’s an outside tap, warm-ish.',
      ],
    ],
    introduction: 'Pasty the terrier has never met a wave that he did not bark at.',
    home: 'Whitewashed and about as wide as a van. Sand gets in everywhere, we’ve stopped minding and so should you.',
    area: 'Porthmeor beach is at the end of the lane. Get to the bakery by nine.',
    care: 'Down to the beach early and again once the families have gone. Pasty eats at eight and six, and not before he’s been rinsed.',
    stays: [
      { sitter: 'Sam Whitlock', days: 7 },
      {
        sitter: 'Kofi Asante',
        days: 5,
        review:
          'First time I’ve come home to a tired Pasty. Kofi found the tap, too, which not everybody does.',
        feedback: 'He barked at two thousand waves, give or take. I swam in a few of them.',
      },
    ],
  },
  {
    owner: 'Harriet Cole',
    town: 'Bristol',
    surroundings: 'city',
    title: 'Yellow terrace above the harbour',
    pets: [
      [
        'ginger-cat',
        'Basil',
        9,
        'lovable totallyChilled',
        'Smells of thyme',
        'Basil has flattened the parsley. We’ve given up on parsley.',
      ],
      [
        'white-cat',
        'Sage',
        9,
        'sensitive calm',
        'Slow blinks at you',
        'Sage needs sun cream on her ears when she’s on the balcony. The tube says “SAGE”.',
      ],
    ],
    introduction: 'The view over the harbour is the best reason to get up; the cats will find you others.',
    home: 'Bright yellow outside, still being painted inside. Your room is finished, and so is the bathroom.',
    area: 'Cliftonwood, so everything is downhill on the way out. Take the little ferry to the market.',
    care: 'Half a tin each at seven and at six. Water the balcony herbs in the evening and lift Basil out first.',
    stays: [
      {
        sitter: 'Hugo Mercer',
        days: 7,
        review:
          'Hugo noticed a lump on Basil’s leg that we had missed. It was nothing in the end, but what a relief to have had him there.',
        feedback:
          'Slow mornings with two old cats and the boats going past. I’ve written the sun cream trick down for work.',
      },
    ],
  },
  {
    owner: 'Niamh Doyle',
    town: 'Galway',
    surroundings: 'beach',
    title: 'Stone house on the bay, two donkeys',
    carRequired: true,
    pets: [
      [
        'donkey',
        'Seamus',
        17,
        'lovable demanding',
        'Brays at seven',
        'Seamus has a bad knee and a good memory. Bring him a ginger biscuit on the first day.',
      ],
      [
        'donkey',
        'Molly',
        15,
        'calm sensitive',
        'Shy but loyal',
        'Don’t separate them, not even for a minute at the gate.',
      ],
      [
        'red-dog',
        'Finn',
        6,
        'friendly petFriendly',
        'Sleeps in the hay',
        'Finn will show you the way round. He’s done the job for years.',
      ],
    ],
    introduction: 'The donkeys bray at seven. After that it is the most peaceful place on earth.',
    home: 'My grandmother’s house with my brother’s bathroom in it. There’s turf for the fire and a kettle that never gets cold.',
    area: 'The bay is over the wall and the pub is a mile down the road. Galway’s half an hour by car on a good day.',
    care: 'Hay at seven and five, clean water, pick out eight hooves. Finn’s walk is the length of the strand and he eats when you do. Close both gates, even if you’re only going to be a second.',
    stays: [
      {
        sitter: 'Maeve Gallagher',
        days: 14,
        review:
          'She knows donkeys, which is to say that she knows when to let them be right. Molly let her do her ears.',
        feedback:
          'Two weeks of rain and I’d have stayed for a third. Seamus got through a packet and a half of ginger biscuits.',
      },
    ],
  },
  {
    owner: 'Conor Byrne',
    town: 'Dublin',
    surroundings: 'city',
    title: 'Canal basement and a shaggy terrier',
    pets: [
      [
        'brown-dog',
        'Joyce',
        7,
        'lovable independent',
        'No full stops',
        'Joyce picks her own route. It always passes the butcher.',
      ],
    ],
    introduction: 'Joyce needs her stroll by the canal and somebody to lean on in the evening.',
    home: 'Low and warm, under a tall house. The front room has a fire and the back one has you in it.',
    area: 'Portobello. The swans have right of way on the towpath and they know it.',
    care: 'Along the canal to the second lock and back, twice. Joyce has a small breakfast and a bigger dinner at six. She doesn’t care for umbrellas, so bring a hat.',
    stays: [
      {
        sitter: 'Jasper Nolan',
        days: 9,
        review:
          'I rang on the Sunday and was asked to call back, because they were in the middle of a story.',
        feedback: 'A dog who listens to the end. The butcher sends his regards.',
      },
    ],
  },
];
