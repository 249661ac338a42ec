import type { Project } from '../records/project.ts';
import type { SoftwareEffect } from '../records/software.ts';
import { CFG, deadlinePerQueue } from '../rules.ts';
import { productRow } from '../software/catalogue.ts';
import { fx } from '../software/effects.ts';

/** Puts a sum onto the loan. */
export function borrow(project: Project, amount: number): void {
  project.debt += amount;
  project.debtPeak = Math.max(project.debtPeak ?? 0, project.debt);
}

/** How a project pays: from its cash first, then from the loan. A negative amount comes in as cash. */
export function spend(project: Project, amount: number, category = 'other'): void {
  project.spent += amount;
  project.costs[category] = (project.costs[category] ?? 0) + amount;
  if (project.cash >= amount) {
    project.cash -= amount;
  } else {
    borrow(project, amount - project.cash);
    project.cash = 0;
  }
}

/** The month's wages and rent, where the company has any. */
export function payStaff(project: Project): void {
  if (project.fxm.staff) spend(project, project.fxm.staff, 'staff');
}

/** The month's interest on the loan. */
export function payInterest(project: Project): void {
  const interest = (project.debt * project.rate) / 12;
  spend(project, interest, 'interest');
  project.interestPaid += interest;
}

/** What so many months come to in a company with its own way of dealing with delays. */
export function realDelay(project: Project, months: number, cause: string): number {
  const change = cause === 'gp' ? months * (fx(project, 'ksp').delayMult ?? 1) : months;
  return change > 0 ? change * project.fxm.delay : change;
}

/** Months to be lost, booked by cause; negative months give time back and are not booked. */
export function addDelay(project: Project, months: number, cause: string): void {
  const change = realDelay(project, months, cause);
  project.delay += change;
  if (change <= 0) return;
  project.delays[cause] = (project.delays[cause] ?? 0) + change;
  project.delayCause = cause;
}

/** Changes the residents' rating of the house. */
export function rateHit(project: Project, change: number): void {
  project.ratingAdj = (project.ratingAdj ?? 0) + change;
}

/** Changes the company's reputation when the house is settled. */
export function repHit(project: Project, change: number): void {
  project.repAdj = (project.repAdj ?? 0) + change;
}

/** Months allowed for a house of so many queues. */
export const deadlineFor = (queues: number): number => CFG.deadline + deadlinePerQueue * (Math.max(1, queues) - 1);

export const deadline = (project: Pick<Project, 'phases'>): number => deadlineFor(project.phases.length);

/** What the document system does; nothing before it is rolled out, or once it has broken down. */
export function workingDocuments(project: Project): SoftwareEffect | undefined {
  const documents = fx(project, 'sod');
  return project.sodBroken || project.month < (documents.rollout ?? 0) ? undefined : documents;
}

/** Months that one approval takes. Without a working system papers travel by mail. */
export function approvalTime(project: Project): number {
  const { approve = 1 } = workingDocuments(project) ?? productRow('sod', 'excel');
  return approve * (fx(project, 'ai').approveMult ?? 1);
}
