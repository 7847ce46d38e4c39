import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';
import { ApplicationEdit } from './ApplicationEdit';
import { ApplicationGuidance } from './ApplicationGuidance';
import { ApplicationMessage } from './ApplicationMessage';
import { ApplicationPreview } from './ApplicationPreview';
import { AssignmentMyDates } from './AssignmentMyDates';

export const applicationsRoutes: SceneRoutes<'applications'> = {
  ...notHereYet('applications'),
  AssignmentMyDates: () => AssignmentMyDates,
  ApplicationGuidance: () => ApplicationGuidance,
  ApplicationMessage: () => ApplicationMessage,
  ApplicationPreview: () => ApplicationPreview,
  ApplicationEdit: () => ApplicationEdit,
};
