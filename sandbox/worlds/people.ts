/**
 * Sitters, one a line:
 * name [& partner] | town | age | occupation | verification | animals | headline | what they say first
 */
export const SITTERS = `
Nora Lindqvist & Emil | Gothenburg | 34 | Illustrator | enhanced | dog, cat, horse | Two sketchbooks, endless patience for old dogs | We draw for a living, so we can do it next to your cat.
Hugo Mercer | Bath | 29 | Vet nurse | enhanced | dog, cat, small pet, bird | A vet nurse on his days off | Tablets, drops, nervous rescues: nothing your pet needs is new to me.
Hanna Weiss & Jonas | Freiburg | 41 | Teacher | standard | dog, cat, poultry | School holidays are for other people's gardens | We leave homes cleaner than we find them, and animals happier.
Marcus Bell | London | 52 | Piano tuner | standard | cat, bird | Quiet, tidy and musical | Cats like me because I sit still. I like them for the same reason.
Poppy Ellison | Bristol | 26 | Writer | basic | dog, cat | First novel, first class with spaniels | I write in the mornings and walk in the afternoons.
Beatrix Stone & Olive | Edinburgh | 38 | Gardener | enhanced | dog, cat, poultry, farm animal | Your tomatoes are in good hands | One of us plants things, the other one cooks them.
Ravi Menon | Manchester | 31 | Software developer | standard | dog, cat, fish | Works from your home as if it were his own | I need a desk, a socket and somebody to throw a ball for.
Clara Duval | Nice | 47 | Translator | enhanced | cat, dog, small pet | At home in four languages and with every cat | I have looked after thirty homes, and I still write to most of the pets.
Stellan Berg | Bergen | 64 | Retired ferry captain | standard | dog, cat, bird | Calm in any weather | Forty years at sea have taught me to check the locks twice.
Rosalind Pike & Arthur | York | 65 | Retired librarian | enhanced | dog, cat, poultry, horse | Early risers with time for long walks | We are retired, careful and rather good at jigsaws.
Zainab Osei | London | 28 | Physiotherapist | standard | dog, small pet | Strong arms for strong dogs | I grew up with two mastiffs. Yours cannot surprise me.
Felix Hartmann | Berlin | 36 | Photographer | basic | cat, reptile | You will get the best pictures of your pet | Mostly I photograph buildings. They don't purr.
Maeve Gallagher | Galway | 44 | Potter | enhanced | dog, horse, farm animal | Muddy boots welcome | Donkeys, goats and one very proud goose: I have kept them all.
Lorenzo Gatti & Mia | Florence | 33 | Chef | standard | dog, cat | We cook, your dog hopes | Good food, clean kitchen, happy animals, in that order or any other.
Yuki Tanabe | Kyoto | 30 | Botanist | standard | cat, fish, bird | Plants thrive, cats approve | I will know what your fern wants.
Odette Blanc | Annecy | 58 | Mountain guide | enhanced | dog, cat, horse | Your dog will sleep very well | We begin with a short walk. My short walks are long.
Silas Greene | Portland | 39 | Carpenter | standard | dog, cat, poultry | Fixes the squeaking door while you are away | Only if you want me to. Some doors should squeak.
Carys Howell | Cardiff | 24 | Student of animal behaviour | basic | dog, small pet, reptile | Studies animals, adores them anyway | My notes on your hamster will be thorough.
Bjarne Holt & Liv | Aarhus | 55 | Architect | standard | dog, cat | Respectful guests of good houses | We treat a house as the work of somebody we like.
Amara Diallo | Paris | 37 | Jazz singer | basic | cat, bird | Sings to plants and parrots | I travel light and stay gladly.
Tobias Kern | Vienna | 43 | Watchmaker | standard | cat, dog, fish | Meals on time, to the second | Routine is comfort, for pets as for people.
Georgia Watts & Ned | Melbourne | 35 | Nurse | enhanced | dog, cat, bird, poultry | A nurse, a baker and a great love of dogs | You come home to fresh bread and a brushed dog.
Ignacio Lugo | Barcelona | 32 | Marine biologist | standard | fish, cat, dog | Knows what your fish is thinking | Mostly it is thinking of dinner.
Willa Pruitt | Asheville | 49 | Quilter | enhanced | dog, cat, horse, farm animal | Slow mornings, warm blankets | I was raised on a farm and never quite left.
Kofi Asante | Bristol | 27 | Cycling courier | basic | dog | Energy for the dog that never tires | Finally somebody who wants to run as much as I do.
Lena Fischer | Hamburg | 46 | Radio producer | standard | cat, small pet | A calm voice in the house | Your cat may already know me from the breakfast show.
Ewan McRae & Isla | Edinburgh | 30 | Park ranger | enhanced | dog, cat, farm animal, horse | Home by dusk, boots by the door | We can tell your dog from a red deer at three hundred metres.
Paloma Rivas | Granada | 53 | Flamenco teacher | standard | cat, dog, bird | Light feet, warm heart | I promise to dance only when the neighbours are out.
Dexter Lowe | Austin | 34 | Sound engineer | basic | dog, reptile | Good ears for strange noises | Boiler, fridge or gecko: I will know which one it was.
Saskia Vermeer | Utrecht | 29 | Paper conservator | standard | cat, small pet, bird | Handles everything with care | I repair old maps. Your vase will be fine.
Henrik Aalto | Gothenburg | 61 | Retired cook | standard | dog, cat | Soup on the stove, dog at my feet | The house will smell good when you come back.
Chiara Neri | Lecce | 40 | Restorer | enhanced | cat, poultry, dog | Patience is my trade | If your cat needs three days to come out, I have four.
Jasper Nolan | Dublin | 38 | Storyteller | basic | dog, cat | Bedtime stories for all species | They like the one about the salmon best.
Minh Tran & Julie | Montréal | 36 | Designer | standard | dog, cat, fish | Neat, friendly and never late | We send one picture a day, two if something cute happened.
Agnieszka Wolska | Prague | 45 | Violin teacher | standard | cat, bird | Practises softly | The parrot learnt the scales before my pupils did.
Tui Parata | Wellington | 33 | Boat builder | enhanced | dog, cat, farm animal | Handy around house and harbour | If it floats, barks or leaks, I can help.
Mabel Thornton | Oxford | 70 | Retired judge | enhanced | cat, dog | Fair but firm with terriers | Every dog gets a hearing. Appeals are seldom granted.
Luca Steiner | Lucerne | 25 | Ski instructor | basic | dog | Free from April to November | In summer I need somebody to climb with. Four legs preferred.
Ingrid Solberg & Nils | Bergen | 50 | Marine engineer | standard | dog, cat, bird | Practical people with soft voices | We read the whole welcome guide. Twice.
`;
