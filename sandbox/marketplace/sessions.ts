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
  /** Member → the tokens begun since all earlier ones ran out. */
  private fresh = new Map<string, Set<string>>();

  constructor(private readonly members: Table<Member>) {}

  begin(member: Member): { token: string } {
    this.issued += 1;
    const content = `${member.id}.${member.passwordChanges}.${Date.now().toString(36)}${this.issued}`;
    const token = `${content}.${seal(content)}`;
    this.fresh.get(member.id)?.add(token);
    return { token };
  }

  /** The member's tokens are good for nothing but their own renewal from now on. */
  expire({ id }: Member): void {
    this.fresh.set(id, new Set());
  }

  memberOf(token: string | undefined): Member | undefined {
    const holder = this.holderOf(token);
    const fresh = holder && this.fresh.get(holder.id);
    return !fresh || fresh.has(String(token)) ? holder : undefined;
  }

  /** Whom the token may be renewed for. */
  holderOf(token: string | undefined): Member | undefined {
    const [id, passwordChanges, moment, sealed] = token?.split('.') ?? [];
    if (sealed !== seal(`${id}.${passwordChanges}.${moment}`)) return undefined;
    const member = this.members.find(id);
    return member && !member.isRedacted && String(member.passwordChanges) === passwordChanges
      ? member
      : undefined;
  }
}
