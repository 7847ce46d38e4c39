/*
 * Describes the visits to a sitter's application and sit scenes. The application steps share two
 * helpers: theListing gives the scene that lies below, and theDraft gives the store actions that
 * fill in an application beforehand. Both read the same world as params does, so the scene below,
 * the draft and the opened scene all concern the owner's listing.
 */
import { actions } from '../../../app/actions/actions';
import type { SceneTarget } from '../../../app/model/navigation/params';
import type { Visits } from '../visit';
import type { World } from '../world';

/**
 * A function and not a constant, because the listing's id can only be read once there is a world.
 * This scene calls the parameter id, while the application scenes take the same value as
 * listingId.
 */
const theListing = ({ listing }: World): SceneTarget[] => [
  { scene: 'SitterOwnerListing', params: { id: listing('owner').id } },
];

/**
 * Builds a draft with one chosen assignment and a message, both under the listingId of the owner's
 * open sit. The visits open their scene with listing('owner').id, so the open sit must belong to
 * that listing for draft and scene to match. The preview looks for the message text, so change
 * both together.
 */
function theDraft({ sit }: World) {
  const { listingId, assignmentId } = sit('owner', 'open');
  return [
    actions.app.sitter.updateApplication({ data: { listingId, assignments: [assignmentId] } }),
    actions.app.sitter.updateApplicationMessage({ data: { listingId, message: 'Dear Olivia' } }),
  ];
}

export const applicationsVisits: Visits<'applications'> = {
  SitterSitConfirmed: [
    {
      as: 'sitter',
      params: ({ sit }) => ({ assignmentId: sit('sitter', 'upcoming').assignmentId }),
      sees: ['Open the assignment page'],
    },
  ],
  PastAssignments: [{ as: 'sitter', sees: ['sits complete', 'Bath, United Kingdom'] }],
  ApplicationGuidance: [
    {
      as: 'sitter',
      sees: [/^Get to know Olivia/, 'Continue'],
      scenesBelow: theListing,
      params: ({ listing }) => ({ listingId: listing('owner').id }),
    },
  ],
  ApplicationMessage: [
    {
      as: 'sitter',
      actionsBefore: theDraft,
      sees: ['Write your application'],
      // Leaves the page while a draft exists, which should bring up the question about discarding
      // it. The press is awaited first because sees is called without waiting.
      andThen: async (phone) => {
        await phone.press('Back');
        phone.sees('Discard your application?');
      },
      scenesBelow: theListing,
      params: ({ listing }) => ({ listingId: listing('owner').id }),
    },
  ],
  ApplicationPreview: [
    {
      as: 'sitter',
      actionsBefore: theDraft,
      sees: ['Dear Olivia', 'Confirm and send'],
      scenesBelow: theListing,
      // callerScene arrives as the second argument of params and is handed on to the scene
      // unchanged.
      params: ({ listing }, callerScene) => ({ listingId: listing('owner').id, callerScene }),
    },
  ],
  ApplicationEdit: [
    {
      as: 'sitter',
      actionsBefore: theDraft,
      sees: [/applicant/, 'Save & continue'],
      scenesBelow: theListing,
      // Both ids are read from one listing, so the owner named is the one who holds it.
      params: ({ listing }) => ({ listingId: listing('owner').id, ownerId: listing('owner').ownerId }),
    },
  ],
  SitterAssignment: [
    {
      as: 'sitter',
      params: ({ sit }) => sit('sitter', 'withGuide'),
      sees: [/^How exciting/, /Fell Lane/, 'Meet the pets'],
      andThen: (phone) => phone.press('Open sit page'),
    },
    {
      as: 'sitter',
      variant: 'past',
      params: ({ sit }) => sit('sitter', 'reviewed'),
      sees: ['Review of you'],
      // This owner shared no guide.
      failing: [/\/welcome-guide\//],
    },
  ],
  AssignmentMyDates: [
    {
      as: 'combined',
      // The pair names the owner first and the sitter second, so here the visitor is the sitter's
      // side.
      params: ({ pair }) => pair('theo', 'combined'),
      sees: ['Date change', 'Applying for'],
    },
  ],
};
