/** Star ratings from 1 to 5; 0 or absent when a criterion was not rated. */
export interface Ratings {
  organised?: number;
  reliable?: number;
  selfSufficient?: number;
  tidy?: number;
  petCare?: number;
}

/** One member's request that the other write about a sit. */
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

/** What the owner wrote about the sitter after a sit. */
export interface Review extends Opinion, Ratings {}

/** What the sitter wrote about a sit. */
export interface Feedback extends Opinion {
  /** Stars, 1 to 5. */
  recommended?: number;
}

/** What someone the sitter asked says about them; one without a text has not been given yet. */
export interface Reference extends Ratings {
  id?: string;
  firstName?: string;
  type?: 'character' | 'employment' | 'house' | 'landlord';
  reference?: string;
  sentAt?: string;
}
