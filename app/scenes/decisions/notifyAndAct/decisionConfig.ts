import type { ComponentType } from 'react';
import type { ApiAction, AppAction, Change } from '../../../actions/actionTypes';
import type { ApplicationIds, SitIds } from '../../../actions/app/marketplaceData';
import type { SitParams } from '../../../model/navigation/params/common';
import type { SceneName } from '../../../model/navigation/scenes';
import type { DateRange, Id } from '../../../model/records/common';
import type { RootState } from '../../../store/types';
import type { ConfirmationPopupProps } from '../../../widgets/ConfirmationPopup';

/** What both pages are opened with. A decision about a whole sit may name no application. */
export type DecisionParams = SitParams & {
  applicationId?: Id | null;
  callerScene?: string;
  message?: string;
};

export type DecisionData = ApplicationIds & { message?: string };

/** An application or a sit. */
type Subject = DateRange & { id?: Id; profileName?: string; sitterId?: Id };

type Popup = ComponentType<ConfirmationPopupProps>;

/** A "no" that one member tells another: a question page, then a popup at once or an editor first. */
export interface DecisionConfig {
  /** That of the question page; the editor's ends in "Message". */
  screenName: string;
  /** The stored record that is decided on. */
  getRecord?: (state: RootState, ids: ApplicationIds) => Subject | null;
  /** What is sent beside the address and the message. */
  getExtraData?: (params: DecisionParams, record: Subject | null | undefined) => object;
  decide: (payload: { data: DecisionData }) => ApiAction & Change;

  question: {
    /** Brings the record, for which the page waits. */
    load?: (ids: ApplicationIds) => ApiAction | AppAction<object>;
    title: string;
    text: string | ((record: Subject) => string);
    withoutMessage: string;
    Popup: Popup;
    testIDs?: { page: boolean; withMessage: string; withoutMessage: string };
  };

  editor: {
    scene: SceneName<'decisions'>;
    /** In place of the usual one. */
    placeholder?: string;
    mayBeEmpty?: boolean;
    saveDraft: (payload: { data: SitIds & { applicationId: Id; message: string } }) => AppAction<object>;
    /** `id` is the application's, or the sit's where the decision names none. */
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
