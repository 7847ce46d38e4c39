import { showPhoneSheet } from './phoneSheet';
import { type SandboxPerson, sandbox } from './sandbox';

/** A provider's own sign-in page, for the members of the sandbox; null when it was cancelled. */
export async function choosePerson(provider: string): Promise<SandboxPerson | null> {
  const { members } = await sandbox.read<{ members: SandboxPerson[] }>('members');
  const email = await showPhoneSheet(
    `Continue with ${provider} as`,
    members
      .filter(({ kind }) => kind)
      .map(({ email: name, firstName, lastName, kind }) => ({
        name,
        label: `${firstName} ${lastName}`,
        hint: `${name} · ${kind}`,
      })),
  );
  return members.find((person) => person.email === email) ?? null;
}
