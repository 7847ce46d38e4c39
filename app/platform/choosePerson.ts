import { showPhoneSheet } from './phoneSheet';
import { type SandboxPerson, sandbox } from './sandbox';

/** Stands in for a provider's sign-in page: lets the member choose one of the sandbox's members. Null if they cancel. */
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
