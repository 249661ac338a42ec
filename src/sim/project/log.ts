import type { Project } from '../records/project.ts';

/** Writes a line of the present month into the project's log. */
export function writeLog(project: Pick<Project, 'log' | 'month'>, text: string): void {
  project.log.push({ m: project.month, text });
}
