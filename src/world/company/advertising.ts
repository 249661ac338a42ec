import { ownRow } from '../../base/lookup.ts';
import { toTenths } from '../../base/numbers.ts';
import { decimalComma } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { spend } from '../../sim/project/ledger.ts';
import { writeLog } from '../../sim/project/log.ts';
import type { Project } from '../../sim/records/project.ts';
import { type Campaign, campaigns } from '../tables/campaigns.ts';

/** What a campaign would bring now: the better a house is known, the less another poster tells anybody. */
export const campaignPoints = ({ mkt = 0 }: Pick<Project, 'mkt'>, { pts }: Campaign, multiplier = 1): number =>
  toTenths(pts * multiplier * Math.max(0.2, 1 - mkt / 50));

/** Advertises a house with the house's money and returns the points that it brought. */
export function runCampaign(project: Project, key: string, multiplier = 1): number | false {
  project.mktReady ??= {};
  const campaign = ownRow(campaigns, key);
  if (!campaign || project.done || (ownRow(project.mktReady, key) ?? 0) > project.month) return false;
  if (campaign.when && !campaign.when(project)) return false;

  const points = campaignPoints(project, campaign, multiplier);
  project.mkt = toTenths(project.mkt + points);
  project.mktReady[key] = project.month + campaign.cd;
  spend(project, campaign.cost, 'mkt');
  writeLog(project, translate('Маркетинг: {0} (очки +{1})', [translate(campaign.name), decimalComma(points)]));
  return points;
}
