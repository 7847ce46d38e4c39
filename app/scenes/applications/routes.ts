import type { SceneRoutes } from '../sceneRoutes';
import { ApplicationEdit } from './ApplicationEdit';
import { ApplicationGuidance } from './ApplicationGuidance';
import { ApplicationMessage } from './ApplicationMessage';
import { ApplicationPreview } from './ApplicationPreview';
import { AssignmentMyDates } from './AssignmentMyDates';
import { PastAssignments } from './PastAssignments';
import { SitterAssignment } from './SitterAssignment/SitterAssignment';
import { SitterSitConfirmed } from './SitterSitConfirmed';

export const applicationsRoutes: SceneRoutes<'applications'> = {
  AssignmentMyDates: () => AssignmentMyDates,
  ApplicationGuidance: () => ApplicationGuidance,
  ApplicationMessage: () => ApplicationMessage,
  ApplicationPreview: () => ApplicationPreview,
  ApplicationEdit: () => ApplicationEdit,
  SitterAssignment: () => SitterAssignment,
  SitterSitConfirmed: () => SitterSitConfirmed,
  PastAssignments: () => PastAssignments,
};
