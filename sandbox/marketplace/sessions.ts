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
  /** For members whose earlier tokens have expired, the tokens that were created since. */
  private fresh = new Map<string, Set<string>>();

  constructor(private readonly members: Table<Member>) {}

  begin(member: Member): { token: string } {
    this.issued += 1;
    const content = `${member.id}.${member.passwordChanges}.${Date.now().toString(36)}${this.issued}`;
    const token = `${content}.${seal(content)}`;
    this.fresh.get(member.id)?.add(token);
    return { token };
  }

  /** Makes the member's tokens expire. They can then only be renewed. */
  expire({ id }: Member): void {
    this.fresh.set(id, new Set());
  }

  memberOf(token: string | undefined): Member | undefined {
    const holder = this.holderOf(token);
    const fresh = holder && this.fresh.get(holder.id);
    return !fresh || fresh.has(String(token)) ? holder : undefined;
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
