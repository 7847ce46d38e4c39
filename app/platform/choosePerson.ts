import { askOnPhoneSheet } from './phoneSheet';
import { type SandboxPerson, sandbox } from './sandbox';

const KINDS: Record<string, string> = {
  homeowner: 'owner',
  housesitter: 'sitter',
  combined: 'owner and sitter',
};

/** A provider's own sign-in page, for the members of the sandbox; null when it was cancelled. */
export async function choosePerson(provider: string): Promise<SandboxPerson | null> {
  const { members } = await sandbox.read<{ members: SandboxPerson[] }>('members');
  const email = await askOnPhoneSheet(
    `Continue with ${provider} as`,
    members.map((person) => ({
      name: person.email,
      label: `${person.firstName} ${person.lastName}`,
      hint:
        person.state === 'new'
          ? `${person.email} · no account yet`
          : `${person.email} · ${person.state} ${KINDS[person.membershipType ?? ''] ?? ''}`,
    })),
  );
  return members.find((person) => person.email === email) ?? null;
}
