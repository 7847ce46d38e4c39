/*
 * Turns fixed lists of first and last names into numbered full names, and maps a first name back
 * to a sex. Even numbers draw on the women's list and odd ones on the men's, so nameNumber(4) asks
 * pickText for index 14 of WOMEN and 4 of LAST_NAMES.
 */
import { pickText } from './texts';

/**
 * Without the trim, the line breaks inside the backticks would leave an empty string at both ends
 * of the list.
 */
const words = (text: string) => text.trim().split(/\s+/);

const WOMEN = words(`
Ada Agnes Agnieszka Amara Aroha Astrid Beatrix Beatriz Bronte Bruna Calendula Camille Carmen Carys Chiara
Clara Dorothy Edith Elena Eleni Elin Elodie Femke Fern Freya Georgia Greta Hanna Harriet Hazel Imogen Ines
Ingrid Iris Isla Josie Julie June Kirra Lena Liv Lotte Lucia Mabel Maeve Malee Margot Marisol Marlene
Matilda Mia Morag Nadia Nell Niamh Nora Odette Olive Olivia Opal Ottavia Paloma Peggy Petra Poppy Priscilla
Priya Rosalind Saskia Signe Skylar Stella Thandi Tui Valentina Wiebke Willa Winifred Xochitl Yuki Zainab
Bridget Cora Delphine Dolores Frances Leila Manon Pippa Rosie Solène Sylvie Tessa Yasmine
`);

const MEN = words(`
Anselm Archie Arthur Bastien Bjarne Callum Conor Dexter Douglas Duarte Emil Ewan Ezra Felix Finlay Graham
Gus Haruto Henrik Hugo Ignacio Jasper Joaquin Jonas Joost Karel Kofi Leopold Linus Lorenzo Luca Lucien
Marcus Mateo Minh Ned Nils Pavel Percy Quincy Rafael Ravi Renzo Rhys Rory Rupert Sam Silas Stellan Theo
Tobias Tomas Urs Wendell Wilf
Dennis Desmond Ellis Etienne Gaspard Jack Jin Julien Malcolm Octave Wes
`);

/**
 * Position matters in these lists: inserting or moving an entry can change the name that an
 * existing number gets.
 */
const LAST_NAMES = words(`
Abara Ashby Baptiste Castell Dacosta Eriksen Fairley Haddad Iqbal Kowal Larkin Mistry Novello Okafor
Pemberton Rowntree Sato
`);

/** The sex that a first name suggests, so that profile and portrait fit it. Undefined for unknown names. */
export const sexOf = (firstName: string): 'female' | 'male' | undefined => {
  // The match is exact and case-sensitive, so a full name gives undefined.
  if (WOMEN.includes(firstName)) return 'female';
  return MEN.includes(firstName) ? 'male' : undefined;
};

/** Returns a different name for each number up to well over a thousand. */
export const nameNumber = (nth: number): string =>
  `${pickText(nth % 2 === 0 ? WOMEN : MEN, Math.floor(nth / 2) * 7)} ${pickText(LAST_NAMES, nth)}`;
