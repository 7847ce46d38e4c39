/*
 * Creates one member for each state of membership that people may want to sign in as. SIGN_INS
 * maps each address to a description, and defaultWorld creates exactly the members that it lists.
 * Only the addresses link the two, so a change to one needs the same change in the other. The
 * three active members come from signIns, which can also be used without the rest.
 */
import type { Builders } from './builders';

/** The members that stand for each kind: the addresses that people type most, and what each is. */
export const SIGN_INS: Record<string, string> = {
  'owner@example.com': 'pet parent',
  'sitter@example.com': 'sitter',
  'combined@example.com': 'combined',
  'expired-owner@example.com': 'pet parent, expired',
  'expired-sitter@example.com': 'sitter, expired',
  'expired-combined@example.com': 'combined, expired',
  'partial-owner@example.com': 'pet parent, never paid',
  'partial-sitter@example.com': 'sitter, never paid',
  'partial-combined@example.com': 'combined, never paid',
  'agreements@example.com': 'pet parent with every agreement open',
  'staff@example.com': 'staff',
};

/**
 * Returns the members by role, so that a caller can go on to give them homes, sits or messages. As
 * defaultWorld calls this too, using both with the same builders would create the three addresses
 * twice.
 */
export const signIns = (make: Builders) => ({
  owner: make.owner({ name: 'Olivia Hart', email: 'owner@example.com', town: 'Bath' }),
  sitter: make.sitter({ name: 'Sam Whitlock', email: 'sitter@example.com', town: 'Bristol' }),
  combined: make.combined({ name: 'Carmen Reyes', email: 'combined@example.com', town: 'Granada' }),
});

export const defaultWorld = (make: Builders) => {
  signIns(make);
  // A negative expiresIn means that the membership was paid for once and has ended, which is a
  // different state from never having been paid.
  make.owner({ name: 'Edith Moss', email: 'expired-owner@example.com', town: 'York', expiresIn: -30 });
  make.sitter({ name: 'Ezra Lind', email: 'expired-sitter@example.com', town: 'Bergen', expiresIn: -30 });
  make.combined({
    name: 'Elena Conti',
    email: 'expired-combined@example.com',
    town: 'Lecce',
    expiresIn: -30,
  });
  // Null stands for a membership that was never paid. Leaving expiresIn out isn't the same, as
  // signIns does so for its active members.
  make.owner({ name: 'Peggy Dunn', email: 'partial-owner@example.com', town: 'Galway', expiresIn: null });
  make.sitter({ name: 'Pavel Novak', email: 'partial-sitter@example.com', town: 'Prague', expiresIn: null });
  make.combined({
    name: 'Priya Shah',
    email: 'partial-combined@example.com',
    town: 'London',
    expiresIn: null,
  });
  make.owner({ name: 'Agnes Holm', email: 'agreements@example.com', town: 'Aarhus', hasAgreed: false });
  // The flag is set on the member after its creation, so this relies on the builder returning the
  // stored record itself and not a copy.
  make.combined({ name: 'Stella Frost', email: 'staff@example.com', town: 'Oxford' }).isStaff = true;
};
