import type { Sitter } from './sitter';

/** Single sitters from Britain and Ireland. */
export const britishSitters: readonly Sitter[] = [
  {
    name: 'Hugo Mercer',
    age: 29,
    town: 'Bath',
    occupation: 'Vet nurse',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'small pet', 'bird'],
    title: 'A vet nurse on his days off',
    introduction:
      'Tablets, drops, stitches, nervous rescues: none of it worries me, and I won’t bore you with what I’ve seen.',
    motivation:
      'At work I meet animals on their worst day. It’s a treat to meet them on an ordinary one, asleep on something.',
    experience:
      'Six years at a small-animal practice, the last two on nights. I can give injections and I can tell “off her food” from “fussy”.',
    countries: ['United Kingdom', 'Netherlands', 'Portugal'],
    references: [
      [
        'Anita',
        'employment',
        'Hugo has nursed at our practice for six years. The difficult ones are given to him, and I include the clients.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, I have that time off from the practice. Is it only {pets}, or is there a hamster that nobody’s mentioned? It happens. Glad to do any medicine.',
      'Hello {owner}! No plans, no car, no allergies. I’d come by the evening before so that {pets} could get used to my voice. It saves a day.',
    ],
  },
  {
    name: 'Marcus Bell',
    age: 52,
    town: 'London',
    occupation: 'Piano tuner',
    verificationLevel: 'standard',
    animals: ['cat', 'bird'],
    title: 'Quiet, tidy and musical',
    introduction:
      'Cats like me because I sit still. I like them for the same reason. If you have a piano I’ll see to it, no charge.',
    motivation:
      'I spend my days in strangers’ front rooms for an hour at a time, and always leave just as the cat comes in.',
    experience:
      'Shared a flat with two Burmese for seventeen years, and before that with my aunt’s cockatoo, who had perfect pitch.',
    countries: ['Portugal', 'Austria'],
    references: [
      [
        'Philippa',
        'character',
        'He’s tuned for us since 1998 and has had a key since 2003. I can’t say fairer than that.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I am a quiet man of fifty-two with a tuning fork. {pets} would have somebody in the house most of the day, since I do my paperwork at home and there is a lot of it.',
      'Good evening {owner}. May I ask whether there’s a piano? Either way I should be delighted to look after {pets}.',
    ],
  },
  {
    name: 'Poppy Ellison',
    age: 26,
    town: 'Bristol',
    occupation: 'Writer',
    verificationLevel: 'basic',
    animals: ['dog', 'cat'],
    title: 'First novel, first class with spaniels',
    introduction:
      'I write in the mornings and walk in the afternoons. I don’t have parties, I have chapters.',
    motivation:
      'My housemate has taken up the drums. Also I write better when somebody is waiting to be let out.',
    experience:
      'We had spaniels at home, three in a row, all called Biro. I’ve also kept my brother’s cat alive through his finals.',
    countries: ['Greece', 'United Kingdom'],
    references: [
      [
        'Mr Dacre',
        'employment',
        'Poppy worked Saturdays in my bookshop. She was good with customers and excellent with their dogs.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}! I’m on chapter nineteen and it needs somewhere new. I’d be at the table till one, and after that {pets} could have all of me.',
      'Hello {owner}, may I come? I don’t drive or smoke, I’ve no fixed hours, and I already talk to myself, so {pets} would only have to listen.',
    ],
  },
  {
    name: 'Ravi Menon',
    age: 31,
    town: 'Manchester',
    occupation: 'Software developer',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'fish'],
    title: 'Works from your home as if it were his own',
    introduction:
      'I need a desk, a socket and somebody to look at while I think. My team has met a lot of your cats.',
    motivation: 'My job fits in a rucksack. It seemed silly to keep doing it in the same room.',
    experience:
      'A tank of tetras since I was twelve, and the office dog on Wednesdays and Fridays. He is called Merge.',
    countries: ['Thailand', 'United Kingdom', 'Spain'],
    references: [['Chloe', 'landlord', 'Ravi asked before putting up a hook. One hook.']],
    applicationTexts: [
      'Hi {owner}, quick one from me: free on all your dates, at home all day, and I take proper breaks if {pets} would like to make me.',
      'Hello {owner}! What’s the upload speed, and what are the feeding times? In the other order of importance, of course. I’d love to look after {pets}.',
    ],
  },
  {
    name: 'Zainab Osei',
    age: 28,
    town: 'London',
    occupation: 'Physiotherapist',
    verificationLevel: 'standard',
    animals: ['dog', 'small pet'],
    title: 'Strong arms for strong dogs',
    introduction:
      'I grew up with two mastiffs. Yours cannot surprise me. I run, I lift, and I’m in bed by ten.',
    motivation: 'My building doesn’t allow dogs and my heart isn’t in goldfish.',
    experience:
      'The mastiffs, Ruby and Tank, then a friend’s Great Dane while she was in hospital. I also do hip exercises for older dogs, if you’d like that.',
    countries: ['South Africa', 'United Kingdom'],
    references: [
      [
        'Grace',
        'house',
        'Zainab took our Dane for five weeks without a word of complaint. He’d pulled me over twice. He has never pulled her anywhere.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}! I’ve moved my patients around and can be there on the first morning. What do I need to know about {pets} that isn’t on the page? There’s always one thing.',
      'Hi {owner}, Zainab here. I’d treat {pets} like my own clients: kindly, and no skipping the exercises.',
    ],
  },
  {
    name: 'Tessa Wren',
    age: 41,
    town: 'London',
    occupation: 'Dressmaker',
    verificationLevel: 'enhanced',
    animals: ['cat', 'dog', 'small pet'],
    title: 'Brings her own sewing and a thermos',
    introduction:
      'I can work anywhere with a table and a window. Pins are counted in and counted out, I’m strict about pins.',
    motivation: 'Since my daughter went to university the flat has been very tidy. I don’t care for it.',
    experience:
      'Eleven years of guinea pigs, a one-eyed cat called Button, and my sister’s terrier whenever she has had enough of him.',
    countries: ['United Kingdom', 'France'],
    references: [
      [
        'Maureen',
        'employment',
        'She made every costume for our theatre on time and under budget, and the theatre cat sleeps in her hats.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I’d arrive with one bag and one sewing machine. Somebody would be at home with {pets} nearly all the time. And if there’s a hem that wants doing, leave it on the chair.',
      'Hello {owner}. Your page made me laugh on the 38 bus. I’m free on those dates and would love to meet {pets} first, if you have ten minutes.',
    ],
  },
  {
    name: 'Carys Howell',
    age: 24,
    town: 'Cardiff',
    occupation: 'Student of animal behaviour',
    verificationLevel: 'basic',
    animals: ['dog', 'small pet', 'reptile'],
    title: 'Studies animals, adores them anyway',
    introduction:
      'My notes on your hamster will be thorough. I’m in my last year and I’ve never missed a feed or a deadline.',
    motivation:
      'Books tell you what rabbits do. Rabbits do something else. I’d like to be there when it happens.',
    experience:
      'Two summers at a reptile rescue in Swansea, cleaning mostly, which is how you learn. A corn snake of my own, Gareth, who stays with Mam.',
    countries: ['United Kingdom'],
    references: [['Dr Pugh', 'employment', 'The only volunteer we’ve had who labelled the crickets.']],
    applicationTexts: [
      'Hi {owner}! I study animals and I’m also quite fun. I’d write you a page a day about {pets}, or three lines if you’d rather have a holiday.',
      'Helo {owner}, I’ve no lectures on your dates. Could you tell me what {pets} would do if nobody was watching? I’d love to find out.',
    ],
  },
  {
    name: 'Kofi Asante',
    age: 27,
    town: 'Bristol',
    occupation: 'Cycling courier',
    verificationLevel: 'basic',
    animals: ['dog'],
    title: 'Energy for the dog that never tires',
    introduction:
      'Finally somebody who wants to run as much as I do. I’m out in all weathers anyway, that’s the job.',
    motivation:
      'I share a flat with three people and eleven bikes. You can’t fit a dog in there, we’ve measured.',
    experience:
      'My uncle’s huskies, every weekend from when I was ten. After huskies you’re ready for most things.',
    countries: ['United Kingdom', 'Spain'],
    references: [
      ['Bex', 'employment', 'Never late, never lost a parcel. Every dog on his round knows his whistle.'],
    ],
    applicationTexts: [
      'Hi {owner}! How far would {pets} like to run? Whatever you say, I’m in. I can start on the first day at seven.',
      'Alright {owner}, Kofi here. I’ve got the time off and a new pair of trainers. {pets} would come home tired, I can promise that much.',
    ],
  },
  {
    name: 'Jasper Nolan',
    age: 38,
    town: 'Dublin',
    occupation: 'Storyteller',
    verificationLevel: 'basic',
    animals: ['dog', 'cat'],
    title: 'Bedtime stories for all species',
    introduction:
      'They like the one about the salmon best. By day I tell stories in schools, so I’m patient and I’m never hoarse.',
    motivation: 'There’s a story in every house and it’s usually the dog who knows it.',
    experience:
      'A greyhound, a lurcher, and a cat who came with the second flat and left with the third girlfriend.',
    countries: ['Ireland', 'United Kingdom'],
    references: [
      [
        'Sister Bernadette',
        'character',
        'He has held a hall of two hundred children with nothing but a spoon. I should think that he can manage a cat.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, once upon a time there was a man with no plans for exactly your dates. Would {pets} care to hear how it goes on?',
      'Hello {owner}, I’d mind your house as if I’d have to tell people about it after. How late can {pets} stay up?',
    ],
  },
  {
    name: 'Maeve Gallagher',
    age: 44,
    town: 'Galway',
    occupation: 'Potter',
    verificationLevel: 'enhanced',
    animals: ['dog', 'horse', 'farm animal'],
    title: 'Muddy boots welcome',
    introduction:
      'Donkeys, goats and one very proud goose: I have kept them all. I’m not afraid of mud, mornings or geese.',
    motivation: 'I sold the smallholding after the divorce. I kept the wellies.',
    experience:
      'Sixteen years with four donkeys, a dozen goats and whatever dog turned up. I can do feet, teeth up to a point, and fences.',
    countries: ['Ireland', 'Austria', 'France'],
    references: [
      [
        'Padraig',
        'character',
        'I’m the farrier. I’ve met every animal in the county and a fair few of the people, and I’d leave mine with Maeve.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}. I’m between two kiln firings on your dates, which is the best time to get me out of the house. I’d love to mind {pets}. Who’s the boss in the house? There’s always one.',
      'Hi {owner}, Maeve, potter, own boots. Tell me what time {pets} would like me up and I’ll be up.',
    ],
  },
  {
    name: 'Mabel Thornton',
    age: 70,
    town: 'Oxford',
    occupation: 'Retired judge',
    verificationLevel: 'enhanced',
    animals: ['cat', 'dog'],
    title: 'Fair but firm with terriers',
    introduction:
      'Every dog gets a hearing. Appeals are seldom granted. I’m an early riser with sensible shoes and a great many novels.',
    motivation:
      'I retired on a Friday and was bored by the Monday. My doctor suggested a dog; my calendar suggested other people’s.',
    experience:
      'Five terriers, consecutively, and a cat named Appeal. I am used to being looked at reproachfully.',
    countries: ['Austria', 'Italy', 'United Kingdom'],
    references: [
      [
        'Cedric',
        'character',
        'We shared chambers for twelve years. She’s the kindest person I have ever been afraid of.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I have read your particulars and find nothing to object to. I should be at home with {pets} all day, and would take instructions from you and from nobody on four legs.',
      'Dear {owner}, I am seventy, fit, and free on the dates in question. May I telephone to hear more about {pets}? I prefer a voice.',
    ],
  },
];
