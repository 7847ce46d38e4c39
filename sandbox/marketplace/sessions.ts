import { createHmac } from 'node:crypto';
import type { Member } from './records';
import type { Table } from './table';

/**
 * Tokens carry a seal in place of a list of sessions, so a browser stays signed in when the sandbox is
 * started again. The key opens nothing outside this computer.
 */
const seal = (content: string) =>
  createHmac('sha256', 'kindlewick-sandbox').update(content).digest('base64url').slice(0, 22);

export class Sessions {
  private issued = 0;

  constructor(private readonly members: Table<Member>) {}

  begin(member: Member): { token: string } {
    this.issued += 1;
    const content = `${member.id}.${member.passwordChanges}.${Date.now().toString(36)}${this.issued}`;
    return { token: `${content}.${seal(content)}` };
  }

  memberOf(token: string | undefined): Member | undefined {
    const [id, passwordChanges, moment, sealed] = token?.split('.') ?? [];
    if (sealed !== seal(`${id}.${passwordChanges}.${moment}`)) return undefined;
    const member = this.members.find(id);
    return member && !member.isRedacted && String(member.passwordChanges) === passwordChanges
      ? member
      : undefined;
  }
}
