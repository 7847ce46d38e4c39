import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';
import { AssignmentMyDates } from './AssignmentMyDates';

export const applicationsRoutes: SceneRoutes<'applications'> = {
  ...notHereYet('applications'),
  AssignmentMyDates: () => AssignmentMyDates,
};
