/** Warnings that come from libraries, not from the app's code. */
const HARMLESS = /InteractionManager has been deprecated/;

const noted = new Set<string>();

/** Notes something that must not happen on a phone. The current test then fails at its end. */
export function complain(text: string): void {
  if (!HARMLESS.test(text)) noted.add(text);
}

/** The complaints since the last call, each once. */
export function takeComplaints(): string[] {
  const complaints = [...noted];
  noted.clear();
  return complaints;
}
