/*
 * Plays each kind of battle from the city to a win and checks that the player returns one stage
 * further. A table holds what differs between the kinds: the taps that lead to the fight, the
 * screen to come back to and the number that must rise. One shared test body walks through each
 * row in the same order. Kinds with the same route are generated from a short list instead of
 * being written out.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { resources, stage } from '#engine';
import { DupConst } from '#protocol';
import {
  isShown,
  leaveResult,
  openCard,
  openMaterialHub,
  playToResult,
  playUntil,
  press,
  recordOf,
  type ViewClass,
} from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { selection } from '#testing/selection';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { DupCompetitionInfoPanel } from './competition/DupCompetitionInfoPanel';
import { DupCompetitionManager } from './competition/DupCompetitionManager';
import { DupCompetitionView } from './competition/DupCompetitionView';
import { DupCompetitonItem } from './competition/DupCompetitonItem';
import { DupCruSadeStagePanel } from './crusade/DupCruSadeStagePanel';
import { DupCruSadeView } from './crusade/DupCruSadeView';
import { DupCutAreaChapterView } from './cutArea/DupCutAreaChapterView';
import { DupCutAreaStagePanel } from './cutArea/DupCutAreaStagePanel';
import { DupEliteView } from './elite/DupEliteView';
import { DupExpeditionDefensePanel } from './expedition/DupExpeditionDefensePanel';
import { DupExpeditionView } from './expedition/DupExpeditionView';
import { DupGeneralChapterPanel } from './general/DupGeneralChapterPanel';
import { DupGeneralItem } from './general/DupGeneralItem';
import { DupGeneralPartItem } from './general/DupGeneralPartItem';
import { DupGossipManager } from './gossip/DupGossipManager';
import { DupGossipView } from './gossip/DupGossipView';
import { DupHeroView } from './hero/DupHeroView';
import { DupExpView } from './material/pages/DupExpView';
import { DupMilitaryItem } from './military/DupMilitaryItem';
import { DupMilitaryView } from './military/DupMilitaryView';
import { DupStepView } from './step/DupStepView';
import { SuddenDupItem } from './sudden/SuddenDupItem';
import { SuddenDupPanel } from './sudden/SuddenDupPanel';
import { SuddenItem } from './sudden/SuddenItem';
import { SuddenManager } from './sudden/SuddenManager';
import { DupTrialPanel } from './trial/DupTrialPanel';

/** One kind of battle. */
interface Journey {
  /**
   * Fills `$name` in the test title.
   */
  name: string;
  /** Taps from the city up to the army selection; where a kind has none, up to the start of the battle. */
  setOut(): Promise<void>;
  /** The screen that the player comes back to. */
  screen: ViewClass;
  /** A number that the win raises by one. */
  progress(): number;
}

/**
 * Gives back a function, so the record is looked up anew at each call. A number or list taken once
 * would not show the win.
 */
const stagesPassed = (type: number) => () => recordOf(type).hasPassList.length;

const JOURNEYS: Journey[] = [
  {
    name: 'material',
    async setOut() {
      await openMaterialHub();
      await press(firstShown(DupExpView).fightButton);
    },
    screen: DupExpView,
    progress: stagesPassed(DupConst.TYPE_EXP),
  },
  {
    name: 'general',
    // Chapter and part are picked by their data and not by their position, so the order on screen
    // does not matter.
    async setOut() {
      await openCard(DupConst.TYPE_GENERAL);
      await press(shownIn(stage, DupGeneralItem).filter(({ data }) => data === 1010)[0]);
      await press(shownIn(stage, DupGeneralPartItem).filter(({ data }) => data.sort === 2)[0].button);
    },
    screen: DupGeneralChapterPanel,
    progress: stagesPassed(DupConst.TYPE_GENERAL),
  },
  {
    name: 'hero',
    async setOut() {
      await openCard(DupConst.TYPE_HERO);
      await press(firstShown(DupHeroView).details.fightButton);
    },
    screen: DupHeroView,
    progress: stagesPassed(DupConst.TYPE_HERO),
  },
  {
    name: 'step',
    async setOut() {
      await openCard(DupConst.TYPE_STEP);
      await press(firstShown(DupStepView).fightButton);
    },
    screen: DupStepView,
    progress: stagesPassed(DupConst.TYPE_STEP),
  },
  {
    name: 'elite',
    // The elite screen is entered from a button on the step screen, so the route opens the step
    // card first.
    async setOut() {
      await openCard(DupConst.TYPE_STEP);
      await press(firstShown(DupStepView).eliteButton);
      await press(firstShown(DupEliteView).fightButton);
    },
    screen: DupEliteView,
    progress: stagesPassed(DupConst.TYPE_ELITE),
  },
  {
    name: 'competition',
    // Two presses are needed: the first opens the info panel, the second, on that panel, sets out
    // to fight.
    async setOut() {
      await openCard(DupConst.TYPE_COMPETITION);
      await press(firstShown(DupCompetitonItem).fightButton);
      await press(firstShown(DupCompetitionInfoPanel).fightButton);
    },
    screen: DupCompetitionView,
    // Counts by the id reached in this fight record, not by a list of passed stages; a record that
    // does not exist yet counts as 0.
    progress: () => DupCompetitionManager.getInstance().getMasterFightById(1001)?.competitionId ?? 0,
  },
  {
    name: 'military',
    async setOut() {
      await openCard(DupConst.TYPE_MILITARY);
      await press(firstShown(DupMilitaryItem).fightButton);
    },
    screen: DupMilitaryView,
    progress: stagesPassed(DupConst.TYPE_MILITARY),
  },
  {
    name: 'gossip',
    async setOut() {
      await openCard(DupConst.TYPE_GOSSIP);
      await press(firstShown(DupGossipView).doors[1].picture);
    },
    screen: DupGossipView,
    // Progress here is the floor itself, which a win has to raise by one.
    progress: () => DupGossipManager.getInstance().floorId,
  },
  {
    name: 'emergency',
    // The only route that starts at an activity icon instead of a dungeon card.
    async setOut() {
      await press(activityIcon(ActivityIconConst.SORT_ID_SUDDEN));
      await press(firstShown(SuddenItem));
      await press(shownIn(stage, SuddenDupItem)[1].fightButton);
    },
    screen: SuddenDupPanel,
    // The state of one fixed stage serves as the number: the win has to raise it by exactly one.
    progress: () => SuddenManager.getInstance().getSuddenDupStateById(102),
  },
  ...(
    [
      ['expedition', DupConst.TYPE_EXPEDITION, DupExpeditionView, DupExpeditionDefensePanel],
      ['crusade', DupConst.TYPE_CRUSADE, DupCruSadeView, DupCruSadeStagePanel],
      ['cut-area', DupConst.TYPE_CUTAREA, DupCutAreaChapterView, DupCutAreaStagePanel],
    ] as const
  ).map(([name, type, screen, stagePanel]) => ({
    name,
    // The three kinds share this route: card, marker on the map, then the fight button of the
    // stage panel.
    async setOut() {
      await openCard(type);
      // The count of passed stages is also the index of the next one: with 2 passed, `cells[2]` is
      // the third marker.
      await press(firstShown<InstanceType<typeof screen>>(screen).markers.cells[stagesPassed(type)()].gFace);
      await press(firstShown<InstanceType<typeof stagePanel>>(stagePanel).fightButton);
    },
    screen,
    progress: stagesPassed(type),
  })),
  {
    name: 'trial',
    async setOut() {
      await openCard(DupConst.TYPE_TRIAL);
      // A box waits first.
      await press(firstShown(DupTrialPanel).fightButton);
      // The first press meets the waiting box, so its rewards have to be taken before the second
      // press can lead to the fight.
      await takeRewards();
      await press(firstShown(DupTrialPanel).fightButton);
    },
    screen: DupTrialPanel,
    progress: stagesPassed(DupConst.TYPE_TRIAL),
  },
];

// Each journey is a test of its own with a limit of four minutes, since a whole battle is played.
test.each(JOURNEYS)(
  '$name: from the city to a won fight, and back one stage further',
  { timeout: 240_000 },
  async ({ setOut, screen, progress }) => {
    const player = await enterHud();
    // Set before the journey begins, so that the battle runs under a known seed.
    await player.control({ do: 'setSeed', seed: 1 });
    // Has to be read before setting out, as the final check compares with it.
    const before = progress();
    await setOut();
    // Kinds without an army selection are already on their way to the battle, so there is nothing
    // to confirm.
    if (selection.isOpen) selection.confirm();
    await playToResult();
    // Makes sure that the player has really left the screen; otherwise the wait for its return
    // below would prove nothing.
    expect(isShown(screen)).toBe(false);
    await leaveResult();
    // The return takes some time after the result is left, so the screen is waited for and not
    // expected at once.
    await playUntil(() => isShown(screen));
    expect(progress()).toBe(before + 1);
    // Both collections are joined in one list, so a failure names the pictures and texts that were
    // not found.
    expect([...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
    // The same measure is passed on for the comparison with the server, so a gain that only the
    // client counted does not pass.
    await expectServerAgrees(player, progress);
  },
);
