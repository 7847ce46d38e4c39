/*
 * Describes the visits in which owners and sitters decline, cancel, confirm or invite. Most
 * entries come from small builders: visitOf picks the record for a member and a state, question
 * adds the choice to go on without a message, and editor adds the sending of one. The remaining
 * entries are written out because they need a sit with others waiting, a pair, or an invitation
 * drafted through store actions.
 */
import { actions } from '../../../app/actions/actions';
import type { SceneTarget } from '../../../app/model/navigation/params';
import type { Phone } from '../phone/phone';
import type { Visits } from '../visit';
import type { World } from '../world';

/**
 * Taken from the second parameter of World's application, so a state that the world does not know
 * fails to compile here.
 */
type State = Parameters<World['application']>[1];

/**
 * Turns a list of texts into an andThen step, so that entries can name what to press without
 * writing a function.
 */
const pressing =
  (...texts: (string | RegExp)[]) =>
  async (phone: Phone) => {
    // Pressed one at a time and in the order given, since a later text may appear only after an
    // earlier press.
    for (const text of texts) await phone.press(text);
  };

/** The id of an invitation looks like that of an application. So the app may request it as one, which fails. */
const TRIED_AS_APPLICATION = /^GET \/api\/v3\/.*\/applications\/\d+\//;

/**
 * The common part of questions and editors. Only a sitter looking at an invitation lists a failing
 * request: visitOf('sitter', 'invited') carries the pattern, while visitOf('owner', 'invited')
 * carries an empty list.
 */
const visitOf = (as: string, state: State) => ({
  as,
  params: ({ application }: World) => application(as, state),
  failing: as === 'sitter' && state === 'invited' ? [TRIED_AS_APPLICATION] : [],
});

/**
 * In the pattern, ^ belongs to the first alternative and $ to the second. So it matches a label
 * that starts with "No thanks" as well as one that ends in "without a message".
 */
const question = (as: string, state: State) => ({
  ...visitOf(as, state),
  sees: ["Yes, I'll drop them a line"],
  andThen: pressing(/^No thanks|without a message$/),
});

/** An editor needs the record that the page before it has loaded. */
const editor = (as: string, state: State, scene: SceneTarget['scene']) => ({
  ...visitOf(as, state),
  // Asks for the record with the same member and state as visitOf does, so the page below loads
  // the very record that the editor opens. The cast is needed because scene is a variable, and the
  // compiler cannot tie it to the matching params.
  scenesBelow: ({ application }: World) => [{ scene, params: application(as, state) } as SceneTarget],
  sees: ['Send'],
  andThen: pressing('Send'),
});

/**
 * Renames applicationId to id and keeps the other fields: { applicationId: 7, listingId: 3 }
 * becomes { listingId: 3, id: 7 }.
 */
function confirmed({ application }: World) {
  const { applicationId, ...sit } = application('owner', 'confirmed');
  return { ...sit, id: applicationId };
}

/**
 * The combined member plays the sitter here, as the second of the pair.
 */
const ownerAndSitter = ({ pair }: World) => pair('owner', 'combined');

/**
 * Each question is followed by its editor, which names the question's scene as the one below. The
 * two must use the same member and state, so change them together.
 */
export const decisionsVisits: Visits<'decisions'> = {
  ApplicationDecline: [question('owner', 'applied')],
  ApplicationDeclineMessage: [editor('owner', 'applied', 'ApplicationDecline')],
  ApplicationUnconfirm: [question('theo', 'ownerConfirmed')],
  ApplicationUnconfirmMessage: [editor('theo', 'ownerConfirmed', 'ApplicationUnconfirm')],
  AssignmentUnconfirm: [question('owner', 'confirmed')],
  AssignmentUnconfirmMessage: [editor('owner', 'confirmed', 'AssignmentUnconfirm')],
  InvitationCancel: [question('owner', 'invited')],
  InvitationCancelMessage: [editor('owner', 'invited', 'InvitationCancel')],
  ApplicationCancel: [question('sitter', 'applied')],
  ApplicationCancelMessage: [editor('sitter', 'applied', 'ApplicationCancel')],
  SitConfirmationDecline: [question('sitter', 'ownerConfirmed')],
  SitConfirmationDeclineMessage: [editor('sitter', 'ownerConfirmed', 'SitConfirmationDecline')],
  InvitationDecline: [question('sitter', 'invited')],
  InvitationDeclineMessage: [editor('sitter', 'invited', 'InvitationDecline')],
  DateChangeDecline: [question('combined', 'datesChanged')],
  DateChangeDeclineMessage: [editor('combined', 'datesChanged', 'DateChangeDecline')],

  ApplicationsBatchDecline: [
    { ...question('owner', 'confirmed'), params: ({ sit }) => sit('owner', 'withOthersWaiting') },
  ],
  ApplicationsBatchDeclineMessage: [
    {
      as: 'owner',
      // Written out instead of using editor, because it needs callerScene and a sit with other
      // applicants waiting.
      params: ({ sit }, callerScene) => ({ ...sit('owner', 'withOthersWaiting'), callerScene }),
      sees: ['Send'],
    },
  ],
  AssignmentConfirmed: [{ as: 'owner', params: confirmed, sees: ["You've found your sitter!"] }],
  AssignmentConfirmedNotification: [
    { as: 'owner', params: confirmed, sees: ['Notification message for'], andThen: pressing('Notify all') },
  ],
  AssignmentConfirmedNotificationMessage: [
    {
      as: 'owner',
      // The message travels as a scene parameter here, not through store actions as in the
      // invitation preview.
      params: ({ sit }) => ({ ...sit('owner', 'withOthersWaiting'), message: 'Thank you for applying.' }),
      sees: ['Save'],
    },
  ],

  AssignmentSitterDates: [
    {
      as: 'theo',
      params: ({ pair }) => pair('theo', 'combined'),
      sees: ['My requests', 'Decline'],
    },
  ],

  InvitationAssignmentsSelect: [
    { as: 'owner', params: ownerAndSitter, sees: ['Inviting the sitter', /applicants?$/] },
    {
      as: 'owner',
      variant: 'without dates',
      // Adds one more listing for the owner and makes no sit for it, which is what leaves it
      // without dates.
      given: ({ make, member }) => make.listing(member('owner')),
      // listingId stands after the spread so that it replaces the one from the pair. It takes the
      // last of the owner's listings, which relies on the listing made in given being added at the
      // end.
      params: (world) => ({
        ...ownerAndSitter(world),
        listingId: world.control.marketplace.listingsOf(world.member('owner').id).at(-1)?.id ?? '',
      }),
      sees: ['Oops, you need to add your dates'],
    },
  ],
  InvitationMessage: [{ as: 'owner', params: ownerAndSitter, sees: ['Clear all'] }],
  InvitationPreview: [
    {
      as: 'owner',
      params: ownerAndSitter,
      // Both actions start from the same data, the pair's ids and the owner's open sit, so they
      // fill one draft. Only the second adds the message, which the preview is then expected to
      // show.
      actionsBefore: (world) => {
        const data = { ...ownerAndSitter(world), assignments: [world.sit('owner', 'open').assignmentId] };
        const { updateInvitation, updateInvitationMessage } = actions.app.owner;
        return [
          updateInvitation({ data }),
          updateInvitationMessage({ data: { ...data, message: 'Do come!' } }),
        ];
      },
      sees: ['My invitation', 'Do come!'],
      andThen: pressing('Send the invite'),
    },
  ],
  InvitationEdit: [
    {
      as: 'sitter',
      params: ({ listing }) => ({ listingId: listing('owner').id }),
      sees: ['Save & continue'],
    },
  ],
};
