import { courseLessons } from '../../../world/company/training.ts';
import { courseUnlockLevel } from '../../../world/company/unlocks.ts';
import type { Company } from '../../../world/records/company.ts';
import { type Course, trainingCourses } from '../../../world/tables/staff.ts';
import { buildUnderway, careerLevel } from '../../common/player-company.ts';

/** Courses that the company's office has the room for. */
export const offeredCourses = (company: Company): [string, Course][] =>
  Object.entries(trainingCourses).filter(([, course]) => courseLessons(company, course) > 0);

export const isCourseLocked = (key: string): boolean => careerLevel() < courseUnlockLevel(key);

/** Whether anybody could be sent on a course today. */
export const isTrainingOpen = (company: Company): boolean =>
  !buildUnderway() && offeredCourses(company).some(([key]) => !isCourseLocked(key));
