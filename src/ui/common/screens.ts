import type { Plot } from '../../sim/records/plan.ts';
import type { HqSection } from './session.ts';

/** The ways from one screen to another that no import may take, because the other one stands in a later folder. */
export interface Screens {
  // The ways into a game
  showHomeScreen(): void;
  showCompanyIntro(): void;
  openSingleMode(): void;

  // A round, act by act
  showLotAuction(plot: Plot): void;
  showSingleAuction(): void;
  showPreparation(): void;
  startBuild(): void;
  drawConstructionScreen(): void;
  showResult(): void;
  /** Opens the career's running project. False when there is none. */
  resumeActiveProject(): boolean;

  // While a house is being built
  startClock(): void;
  monthTick(): void;
  /** Back to the speed from before. */
  stopFastForward(): void;
  refreshBuildPanels(): void;
  /** Marks the section that is open over the building site. */
  showBuildSection(section: HqSection | 'build'): void;
  openDecisionDialog(): void;
  /** The player's site, large, over the screen. */
  openSiteView(): void;
  closeSiteView(): void;

  // Headquarters; without a section it shows the last one
  showHeadquarters(section?: HqSection): void;
  openHeadquartersOverlay(section: HqSection): void;
  closeHeadquartersOverlay(): void;
  refreshOverlayBar(): void;
  openStaffSheet(): void;
  closeStaffSheet(): void;
  openPersonSheet(id: string): void;

  // Around every screen
  buildHeaderBar(): void;
  closeNewsPanels(): void;
  /** One that is not seen to the end shows again. */
  closeTour(isSeen?: boolean): void;
  openHelp(): void;
  openAbout(): void;
  requestSupportPrompt(kind: SupportKind): void;
}

/** What the support prompt may follow: twenty minutes of play, a success, the end of a career. */
export type SupportKind = 'timer' | 'emo' | 'end';

const registered: Partial<Screens> = {};

/** Called at start-up, once everything is loaded. */
export function registerScreens(operations: Partial<Screens>): void {
  Object.assign(registered, operations);
}

/**
 * Screens call each other only through this table. A screen also records its redraw operation from here
 * (`session.round.screen = screens.showResult`), so that drawing it again does all that the first drawing did.
 */
export const screens = new Proxy(registered, {
  get(operations, name: keyof Screens) {
    const operation = operations[name];
    if (!operation) {
      throw new Error(`Nobody offers ${String(name)}: src/page/start.ts has to pass it to registerScreens.`);
    }
    return operation;
  },
}) as Screens;

/**
 * A drawing with something to follow it once the screen stands: the offer of its tour, a save.
 * Whatever goes wrong there is reported, but never costs the player the screen.
 */
export function followed<A extends unknown[], R>(draw: (...args: A) => R, follow: () => void): (...args: A) => R {
  return (...args) => {
    const result = draw(...args);
    try {
      follow();
    } catch (error) {
      console.error(error);
    }
    return result;
  };
}
