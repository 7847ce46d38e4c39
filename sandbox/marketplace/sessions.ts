import { createHmac } from 'node:crypto';
import type { Member } from './records';
import type { Table } from './table';

/**
 * Signs the content of a token. The sandbox stores no list of sessions, so a browser stays signed in when the sandbox is
 * restarted. The key isn't secret: it only protects the sandbox's invented data.
 */
const seal = (content: string) =>
  createHmac('sha256', 'kindlewick-sandbox').update(content).digest('base64url').slice(0, 22);

export class Sessions {
  private issued = 0;
  /** By member id: the tokens created since `expire`, which are the only valid ones. Other members have no entry. */
  private tokensSinceExpiry = new Map<string, Set<string>>();

  constructor(private readonly members: Table<Member>) {}

  begin(member: Member): { token: string } {
    this.issued += 1;
    const content = `${member.id}.${member.passwordChanges}.${Date.now().toString(36)}${this.issued}`;
    const token = `${content}.${seal(content)}`;
    this.tokensSinceExpiry.get(member.id)?.add(token);
    return { token };
  }

  /** Makes the member's tokens expire. They can then only be renewed. */
  expire({ id }: Member): void {
    this.tokensSinceExpiry.set(id, new Set());
  }

  memberOf(token: string | undefined): Member | undefined {
    const holder = this.holderOf(token);
    const valid = holder && this.tokensSinceExpiry.get(holder.id);
    return !valid || valid.has(String(token)) ? holder : undefined;
  }

  /** The member of the token, even if it has expired. */
  holderOf(token: string | undefined): Member | undefined {
    const [id, passwordChanges, moment, sealed] = token?.split('.') ?? [];
    if (sealed !== seal(`${id}.${passwordChanges}.${moment}`)) return undefined;
    const member = this.members.find(id);
    return member && !member.isRedacted && String(member.passwordChanges) === passwordChanges
      ? member
      : undefined;
  }
}
