/** Star ratings from 1 to 5; 0 or absent when a criterion was not rated. */
export interface Ratings {
  organised?: number;
  reliable?: number;
  selfSufficient?: number;
  tidy?: number;
  petCare?: number;
}

/** A member's request that the other member write about a sit. */
export interface ReviewRequest {
  id?: string;
  message?: string;
  sentAt?: string;
  completedDate?: string;
  rejectedDate?: string;
}

interface Opinion {
  id?: string;
  description?: string;
  sentAt?: string;
  reply?: string;
  replySentAt?: string;
  request?: ReviewRequest;
}

/** The owner's review of the sitter after a sit. */
export interface Review extends Opinion, Ratings {}

/** The sitter's feedback about a sit. */
export interface Feedback extends Opinion {
  /** Stars, 1 to 5. */
  recommended?: number;
}

/**
 * A reference for the sitter from somebody outside the marketplace. Without a text it was requested, but
 * not written yet.
 */
export interface Reference extends Ratings {
  id?: string;
  firstName?: string;
  type?: 'character' | 'employment' | 'house' | 'landlord';
  reference?: string;
  sentAt?: string;
}
