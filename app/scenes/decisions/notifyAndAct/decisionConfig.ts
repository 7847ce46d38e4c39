import type { ComponentType } from 'react';
import type { ApiAction, AppAction, Change } from '../../../actions/actionTypes';
import type { ApplicationIds, SitIds } from '../../../actions/app/marketplaceData';
import type { SitParams } from '../../../model/navigation/params/common';
import type { SceneName } from '../../../model/navigation/scenes';
import type { DateRange, Id } from '../../../model/records/common';
import type { RootState } from '../../../store/types';
import type { ConfirmationPopupProps } from '../../../widgets/ConfirmationPopup';

/** The params of both pages. A decision about a whole sit may have no application. */
export type DecisionParams = SitParams & {
  applicationId?: Id | null;
  callerScene?: string;
  message?: string;
};

export type DecisionData = ApplicationIds & { message?: string };

/** The application or sit that is decided on. */
type Subject = DateRange & { id?: Id; profileName?: string; sitterId?: Id };

type Popup = ComponentType<ConfirmationPopupProps>;

/**
 * Describes the two pages on which a member declines, cancels or calls something off. The first page asks whether to add
 * a message, the second is the editor for it. Both send the decision after a confirmation.
 */
export interface DecisionConfig {
  /** The screen name of the first page. That of the editor has "Message" appended. */
  screenName: string;
  /** Reads the application or sit that is decided on from the store. */
  getRecord?: (state: RootState, ids: ApplicationIds) => Subject | null;
  /** More fields to send besides the ids and the message. An `id` replaces that of the application. */
  getExtraData?: (params: DecisionParams, record: Subject | null | undefined) => object;
  decide: (payload: { data: DecisionData }) => ApiAction & Change;

  question: {
    /** Loads the record. The page waits for it. */
    load?: (ids: ApplicationIds) => ApiAction | AppAction<object>;
    title: string;
    text: string | ((record: Subject) => string);
    withoutMessage: string;
    Popup: Popup;
    testIDs?: { page: boolean; withMessage: string; withoutMessage: string };
  };

  editor: {
    scene: SceneName<'decisions'>;
    /** Replaces the usual placeholder. */
    placeholder?: string;
    mayBeEmpty?: boolean;
    saveDraft: (payload: { data: SitIds & { applicationId: Id; message: string } }) => AppAction<object>;
    /** `id` is the application's id or, if the decision has no application, the sit's. */
    getDraft: (state: RootState, id: Id, assignmentId: Id) => { message?: string } | undefined;
    Popup: Popup;
  };
}

export const getApplicationIds = ({
  applicationId,
  assignmentId,
  listingId,
}: DecisionParams): ApplicationIds => ({
  id: applicationId ?? '',
  assignmentId,
  listingId,
});
