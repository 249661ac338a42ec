import { write } from '../../../base/write.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer } from '../../../sim/records/project.ts';
import { playerEconomyContext } from '../../../world/economy/building-terms.ts';
import { listedPlots } from '../../../world/economy/plots-for-sale.ts';
import { planningRng } from '../../../world/own-house.ts';
import type { World } from '../../../world/records/world.ts';
import { isOpenTo, placeBid } from '../../../world/rivals/auction.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { foldActiveProject } from '../../common/autosave.ts';
import { cityDevelopers, currentProject } from '../../common/player-company.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { keepFocus } from '../../common/widgets/keep-focus.ts';
import { sliderBid, wireBidSlider } from './bid-slider.ts';
import { fillProfitLabels, wireLotChoice } from './lot-choice.ts';
import { cashAfterBid, lotPanel, marginLine } from './lot-panel.ts';
import { lotOutlook, type Outlook } from './outlook.ts';
import { showBidding } from './split-screen.ts';
import { showVerdict } from './verdict.ts';

/** Every plot that the company may bid on, city by city. */
export function listedLots(): Plot[] {
  const { career } = session;
  return career ? listedPlots(career).filter(isOpenTo(career)) : [];
}

/** One house at a time; and what is sold is sold. */
const mayBid = (world: World, plot: Plot): boolean => !plot.owner && !currentProject() && isOpenTo(world)(plot);

const showMap = (): void => screens.showHeadquarters('map');

/** What the map of the city shows beside its plots. */
const cityState = (city: string) => ({
  devs: cityDevelopers(city),
  lots: listedLots().filter((plot) => plot.city === city),
});

function openRound(world: World, plot: Plot): void {
  const { city = '' } = plot;
  const { devs, lots } = cityState(city);
  session.headquarters.currentCity = city;
  session.round = {
    mode: 'company',
    screen: () => screens.showLotAuction(plot),
    world,
    map: world.cities[city]?.map ?? [plot],
    devs,
    lots: lots.length > 0 ? lots : [plot],
    mods: playerEconomyContext(world),
  };
}

export function showLotAuction(plot: Plot): void {
  const { career } = session;
  // The last drawing may be older than the last bid.
  if (!career || !mayBid(career, plot)) {
    showMap();
    return;
  }
  openRound(career, plot);
  setAct(0);
  const outlook = lotOutlook(career, plot);
  const lots = listedLots();
  const panel = showBidding(lotPanel(career, lots, plot, outlook), {
    highlight: plot,
    showPrices: true,
    building: true,
    focus: plot,
    zoom: 1.45,
    zoomLift: 10,
  });
  wireBid(panel, career, plot, outlook);
  wireLotChoice(panel, lots, plot, (next) => {
    playCue('select');
    keepFocus(() => screens.showLotAuction(next));
  });
  fillProfitLabels(panel, career, lots, plot);
  screens.buildHeaderBar();
}

function wireBid(panel: HTMLElement, world: World, plot: Plot, { scale }: Outlook): void {
  const chips = [...panel.querySelectorAll<HTMLElement>('[data-qb]')];
  const [margin, cashAfter] = [panel.querySelector('#bidmargin'), panel.querySelector('#cashafter')];
  const setBid = wireBidSlider(panel, scale, (bid) => {
    if (margin) write(margin, marginLine(world, plot, bid));
    if (cashAfter) write(cashAfter, cashAfterBid(world, bid));
    for (const chip of chips) {
      const isOn = Number(chip.dataset.qb) === bid;
      chip.classList.toggle('on', isOn);
      chip.setAttribute('aria-pressed', String(isOn));
    }
  });
  for (const chip of chips) chip.onclick = () => setBid(Number(chip.dataset.qb));
  panel.querySelector('#dobid')?.addEventListener('click', () => placeCompanyBid(panel, plot));
  panel.querySelector<HTMLElement>('#back')?.addEventListener('click', ({ detail }) => {
    // The second half of a double click was meant for the bid: its button may have been in this place.
    if (detail <= 1) goOn();
  });
}

/** Where the player goes from here: to the house, once there is a plot for it. */
function goOn(): void {
  if (currentProject()) screens.showPreparation();
  else showMap();
}

/** Hands in the bid of the slider. All bids are opened at once, and the highest takes the plot. */
function placeCompanyBid(panel: HTMLElement, plot: Plot): void {
  const { world } = session.round;
  if (!world || !mayBid(world, plot)) return;
  playCue('stamp');
  const bid = sliderBid(panel);
  // As the player knew them: the winner has its money elsewhere now.
  const outlook = lotOutlook(world, plot);
  const moneyLeft = cashAfterBid(world, bid);
  const { bids, win, won } = placeBid(world, plot, bid);
  const isWon = won !== undefined;
  // Whoever goes just above everybody's range has done nothing wrong, whatever they bid in the end.
  const enoughBid = Math.max(plot.startPrice, outlook.beatAll);
  if (isWon) beginProject(world, plot, { ...won, enoughBid });
  else leaveAuction(world, plot);

  showVerdict(panel, { plot, bid, moneyLeft, isWon, bids, win, outlook, others: listedLots().length });
  playCue(isWon ? 'coin' : 'bad');
  screens.buildHeaderBar();
}

function beginProject(world: World, plot: Plot, player: Developer): void {
  const { city = '' } = plot;
  session.round = {
    mode: 'company',
    screen: goOn,
    world,
    seed: world.rs,
    r: planningRng(world),
    map: world.cities[city]?.map ?? [plot],
    player,
    devs: cityDevelopers(city, player),
    lots: [],
    act: 1,
    speed: 1,
    timer: null,
    paused: false,
    mods: playerEconomyContext(world, plot),
  };
  foldActiveProject();
}

function leaveAuction(world: World, plot: Plot): void {
  Object.assign(session.round, { ...cityState(plot.city ?? ''), screen: showMap });
  saveCareer(world);
}
