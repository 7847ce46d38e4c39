import { townNamed } from './places';

/** The calling code and a typical street of each country. The number of the house replaces "#". */
const LOCAL: Partial<Record<string, readonly [callingCode: number, street: string]>> = {
  AR: [54, 'Calle del Puerto #'],
  AT: [43, 'Lindengasse #'],
  AU: [61, '# Wattle Street'],
  BE: [32, 'Molenstraat #'],
  CA: [1, '# Maple Street'],
  CH: [41, 'Seeweg #'],
  CR: [506, 'Calle del Mar #'],
  CZ: [420, 'Lipová #'],
  DE: [49, 'Lindenweg #'],
  DK: [45, 'Skovvej #'],
  ES: [34, 'Calle del Agua #'],
  FR: [33, '# rue des Tilleuls'],
  GR: [30, 'Elaion #'],
  IE: [353, '# Chapel Road'],
  IT: [39, 'Via degli Ulivi #'],
  JP: [81, 'Nishijin #'],
  MX: [52, 'Calle del Sol #'],
  NL: [31, 'Molenstraat #'],
  NO: [47, 'Fjellveien #'],
  NZ: [64, '# Harbour Road'],
  PT: [351, 'Rua do Sol #'],
  SE: [46, 'Björkgatan #'],
  TH: [66, '# Temple Lane'],
  US: [1, '# Maple Street'],
  ZA: [27, '# Kloof Road'],
};

/** Returns a fictional telephone number. Britain reserves a range for fiction; elsewhere the numbers begin with 555. */
export const phoneIn = (town: string, number: number): string => {
  const [code] = LOCAL[townNamed(town).countryCode] ?? [];
  if (!code) return `+44 1632 960 ${number}`;
  return `+${code} 555 010 ${code === 1 ? '0' : ''}${number}`;
};

export const streetIn = (town: string, number: number): string =>
  (LOCAL[townNamed(town).countryCode]?.[1] ?? '# Mill Lane').replace('#', String(number));

export const isInBritain = (town: string): boolean => townNamed(town).countryCode === 'GB';
