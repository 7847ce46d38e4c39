/*
 * Declares the API actions for a member's verifications: e-mail, ID, criminal background, phone,
 * references and social accounts. Each row joins a name and an operation to a path. Rows may share
 * the name, as the three social ones do, so the operation is what tells them apart.
 */
import { generateApiActions, unusedRows } from '../generateApiAction';

/**
 * A phone takes two steps under different names: a `CREATE` for the request, then an `UPDATE`
 * whose path needs its `requestId`. Changing or removing a social verification needs `platform`
 * and `id`, creating one just `platform`.
 */
export const verifications = generateApiActions({
  ...unusedRows({
    loadStatus: ['VERIFICATIONS_STATUS', 'LOAD', 'verifications/status/'],
    createEmailVerification: ['EMAIL_VERIFICATION', 'CREATE', 'verifications/email/'],
    createIdVerification: ['ID_VERIFICATION', 'CREATE', 'verifications/id-check/'],
    createCBCVerification: ['CBC_VERIFICATION', 'CREATE', 'verifications/criminal-background-check/'],
    createPhoneVerification: ['PHONE_VERIFICATION_REQUEST', 'CREATE', 'verifications/phone/request/'],
    verifyPhoneVerification: ['PHONE_VERIFICATION_VERIFY', 'UPDATE', 'verifications/phone/:requestId:/'],
    createReferenceRequest: ['REFERENCE_VERIFICATION_REQUEST', 'CREATE', 'verifications/references/request/'],
    createSocialVerification: ['SOCIAL_VERIFICATION', 'CREATE', 'verifications/social/:platform:/'],
    updateSocialVerification: ['SOCIAL_VERIFICATION', 'UPDATE', 'verifications/social/:platform:/:id:/'],
    removeSocialVerification: ['SOCIAL_VERIFICATION', 'REMOVE', 'verifications/social/:platform:/:id:/'],
    loadReferences: ['REFERENCES_VERIFICATION', 'LOAD', 'verifications/references/', { replyKind: 'list' }],
  }),
});
