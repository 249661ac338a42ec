/*
 * Shows the company's skills by branch and lets the player spend research points on them.
 * Rendering sorts each skill into learned, learnable or locked by level and gives its button the
 * skill's id. The wiring, which needs the finished markup in the page, turns that id back into a
 * skill and asks for two presses. Learning then changes the world, posts the news and draws the
 * section again, so the states are worked out afresh.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { withArticle } from '../../../i18n/company-names.ts';
import { translate } from '../../../i18n/translate.ts';
import { canLearnSkill, learnSkill } from '../../../world/company/skills.ts';
import { skillUnlockLevel } from '../../../world/company/unlocks.ts';
import { postNews } from '../../../world/news/sink.ts';
import type { World } from '../../../world/records/world.ts';
import { branchNames, type Skill, type SkillBranch, skillById, skillTree } from '../../../world/tables/skills.ts';
import { careerLevel, levelLockTag } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { subTabStrip } from '../../common/widgets/sub-tabs.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';

/**
 * The presence of the id is what counts, not the value stored under it. Asking for an own property
 * keeps names inherited from Object from passing as skills.
 */
const isLearned = ({ player }: World, { id }: Skill) => Object.hasOwn(player.skills, id);

/**
 * Compares levels only; points and the order within the branch are left to canLearnSkill.
 */
const isTooEarly = (skill: Skill) => careerLevel() < skillUnlockLevel(skill);

/**
 * One skill as a button, which is active only when canLearnSkill agrees and the level is high
 * enough.
 */
function skillButton(world: World, skill: Skill): Markup {
  const learned = isLearned(world, skill);
  // A learned skill is never shown as locked, even if the company's level has since dropped below
  // the gate.
  const locked = !learned && isTooEarly(skill);
  // The level is tested apart from canLearnSkill, so that a skill closed only by its level gets
  // the tag with the level it needs.
  const can = !locked && canLearnSkill(world, skill.id);
  const state = [learned && 'done', can && 'can', locked && 'locked'].filter(Boolean).join(' ');
  return html`<button type="button" class="skill ${state}" data-skill="${skill.id}" ${!can && html`disabled`}
    ><b>${translate(skill.name)}</b><span>${translate(skill.text)}</span>${
      learned
        ? html`<span class="price">${translate('✓ изучен')}</span>`
        : html`<span class="price num">${translate('{0} очк.', [skill.cost])}</span>`
    }${locked && levelLockTag(skillUnlockLevel(skill))}</button>`;
}

/** A branch shows what was learned, the next skill and the one after it; the rest is folded. */
function branchBlock(world: World, branch: SkillBranch): Markup {
  const skills = skillTree.filter((skill) => skill.branch === branch);
  // Position of the first skill not yet learned, or -1 when the branch is complete.
  const next = skills.findIndex((skill) => !isLearned(world, skill));
  const buttons = skills.map((skill) => skillButton(world, skill));
  // With 6 skills and the first 2 learned, next is 2 and 4 buttons are shown: two learned, the
  // next and the one after. The other 2 go into the fold. The minimum matters near the end, where
  // next + 2 would pass the last skill and spoil the count of those left.
  const shown = next < 0 ? skills.length : Math.min(skills.length, next + 2);
  // Counted by itself and not taken from next, which only tells where the first gap is.
  const learned = skills.filter((skill) => isLearned(world, skill)).length;
  return html`<section class="branch">
    <div class="branchhead">
      <h3>${translate(branchNames[branch])}</h3>
      <span class="muted">${translate('{0} из {1}', [learned, skills.length])}</span>
    </div>
    ${buttons.slice(0, shown)}
    ${
      shown < skills.length &&
      html`<details class="fold further">
        <summary><span class="more">${translate('Дальше в ветке: ещё {0}', [skills.length - shown])}</span
          ><span class="less">${translate('Свернуть')}</span></summary>
        ${buttons.slice(shown)}
      </details>`
    }
  </section>`;
}

/** The mark says where points can be spent, whatever the company's level. */
function branchLabel(world: World, branch: SkillBranch): string {
  // One learnable skill is enough for the mark. The space before the dot doesn't break, so the dot
  // can't slip to a line of its own.
  const isOpen = skillTree.some((skill) => skill.branch === branch && canLearnSkill(world, skill.id));
  return translate(branchNames[branch]) + (isOpen ? '\u00a0•' : '');
}

export function renderResearchTab(): Markup {
  const { career: world } = session;
  if (!world) return html``;
  // The order of the keys in branchNames is the order of the tabs.
  const branches = Object.keys(branchNames) as SkillBranch[];
  // Points can be fractions, and rounding down keeps the panel from promising one that isn't
  // complete: 7.8 is shown as 7.
  const points = Math.floor(world.player.rp);
  return html`<section class="panel tree">
    <div class="row between">
      <h2>${translate('Навыки компании')}</h2>
      <span><span class="muted">${translate('Очки исследований')}</span> <b class="num points">${points}</b></span>
    </div>
    <p class="hint">${translate('Очки исследований копятся каждый месяц стройки и за сданный дом: чем выше оценка, тем больше. Навыки в ветке открываются по порядку.')}</p>
    ${subTabStrip(
      'skills',
      branches.map((branch) => ({
        id: branch,
        label: branchLabel(world, branch),
        content: branchBlock(world, branch),
      })),
    )}
  </section>`;
}

/**
 * Both checks come before any effect: when the level is too low or learnSkill refuses, there is no
 * sound, no news and no redraw.
 */
function learn(world: World, skill: Skill): void {
  // The level may have fallen since the first press.
  if (isTooEarly(skill) || !learnSkill(world, skill.id)) return;
  playCue('learn');
  // The name is translated before it goes into the news, because the sentence around it is
  // translated separately.
  const values = [withArticle(world.player.company, 'Die'), translate(skill.name)];
  postNews(world, 'skill', translate('{0} освоила: {1}.', values), { mine: true });
  screens.showHeadquarters('skills');
}

export function wireResearchTab(): void {
  // A button with a missing or unknown id gives undefined, which the callbacks below have to allow
  // for.
  const skillOf = (button: HTMLElement) => ownRow(skillById, button.dataset.skill);
  // The selector is limited to the skill tree, so other elements with the same attribute elsewhere
  // in the page are left alone.
  armTwoTapButtons(
    '.tree [data-skill]',
    (button) => translate('Изучить · {0} очк.', [skillOf(button)?.cost]),
    (button) => {
      // Skill and career are read at the time of the press and not when the buttons are wired, so
      // the points are spent in the career that is open then.
      const skill = skillOf(button);
      if (session.career && skill) learn(session.career, skill);
    },
  );
}
