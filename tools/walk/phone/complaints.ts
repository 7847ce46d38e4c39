/** What libraries say by themselves. */
const HARMLESS = /InteractionManager has been deprecated/;

const heard = new Set<string>();

/** Notes something that must not happen on a phone; the test in which it happens fails at its end. */
export function complain(text: string): void {
  if (!HARMLESS.test(text)) heard.add(text);
}

/** The complaints since the last call, each once. */
export function takeComplaints(): string[] {
  const complaints = [...heard];
  heard.clear();
  return complaints;
}
