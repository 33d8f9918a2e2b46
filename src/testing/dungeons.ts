// What the tests of the dungeons share: the ways in, by taps, and a battle played to its end.
import { expect } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { PrepFightSelectPanel } from '#battle/prebattle/round/PrepFightSelectPanel';
import { RATE } from '#battle/RATE';
import { SceneManager } from '#battle/SceneManager';
import { FightUI } from '#battle/screens/hud/FightUI';
import { FightTalk } from '#battle/screens/opening/FightTalk';
import { FightResultBasePanel } from '#battle/shared/FightResultBasePanel';
import { MainUIManager } from '#city/MainUIManager';
import { MainCity } from '#city/mainCity/MainCity';
import { MainCityBuildItem } from '#city/mainCity/MainCityBuildItem';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { allAnswered } from '#core/app/openScreen';
import type { PlainFields } from '#core/codec/index';
import { RoleManager } from '#core/role/RoleManager';
import { DupChallengeItem } from '#dungeons/challenge/DupChallengeItem';
import { DupChallengeMainView } from '#dungeons/challenge/DupChallengeMainView';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import type { DupVo } from '#dungeons/main/DupVo';
import { type Box, type Point, stage } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { type DupInfoSocketVo, M_DUP_DATA, M_DUP_UPDATE } from '#protocol';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { skipTalk, tickUntil } from './battle';
import { shownIn } from './find';
import { type TestPlayer, until } from './game';
import { firstShown } from './generals';
import { enterHud, settle } from './hud';
import { raiseTo } from './levelUp';
import { isInReach, screenshot, tap } from './screen';
import { selection } from './selection';
import { Pupil } from './tutorial';

export type ViewClass = abstract new (...args: never[]) => Box;

const BESIDE_THE_RESULT = { x: 60, y: 680 };
const CARDS_IN_VIEW = 3;

export const isShown = (type: ViewClass) => shownIn(stage, type).length > 0;

/** It throws before the server has sent it. */
export function recordOf(type: number): DupVo {
  const record = DupMainManager.getInstance().getDupVoByType(type);
  if (!record) throw new Error(`Dungeon ${type} has no record`);
  return record;
}

type RecordFields = Partial<PlainFields<DupInfoSocketVo>>;

/** As if the server had sent these, and only these, records. */
export const giveRecords = (...dupInfo: RecordFields[]) =>
  DupMainManager.getInstance().parseDupData(M_DUP_DATA.of({ dupInfo }));

export const giveRecord = (dupInfo: RecordFields) =>
  DupMainManager.getInstance().parseDupUpdate(M_DUP_UPDATE.of({ dupInfo }));

/** A tap, the server's answers and the slides that follow. */
export async function press(target: Box | Point): Promise<void> {
  tap(target);
  await allAnswered();
  await settle();
}

/** Lets the game run, replies and loads included. */
export const playUntil = (condition: () => unknown) =>
  until(async () => {
    await allAnswered();
    if (!condition()) await settle(300);
    return condition();
  });

/** Presses a box of the scene, and folds the activity icons away first if they cover it. */
export async function pressBelowIcons(box: Box): Promise<void> {
  if (!isInReach(box)) {
    MainUIManager.getInstance().switchUI(false);
    await settle();
  }
  await press(box);
}

export async function pressBuilding(id: number): Promise<void> {
  await playUntil(() => isShown(MainCity));
  firstShown(MainCity).setCameraByBuild(id);
  await settle();
  await pressBelowIcons(shownIn(stage, MainCityBuildItem).filter((item) => item.getConfigVo().id === id)[0]);
}

export const openMaterialHub = () => pressBuilding(MainCityBuildId.Dub);

/** From the city: the challenge building, the hub's right arrow as often as it takes, and the kind's card. */
export async function openCard(type: number): Promise<void> {
  await pressBuilding(MainCityBuildId.ChallengeDup);
  const { list, rightArrow } = firstShown(DupChallengeMainView);
  const place = list.items.findIndex((card) => card.type === type);
  for (let last = CARDS_IN_VIEW - 1; last < place; last++) await press(firstShown(SimpleButton, rightArrow));
  await press(shownIn(list, DupChallengeItem).filter(({ data }) => data.type === type)[0]);
}

/** After an army is confirmed: leaves all rounds to the auto-fight, until the result shows. */
export async function playToResult(): Promise<void> {
  const fight = FightManager.getInstance();
  for (;;) {
    await playUntil(() => [PrepFightSelectPanel, FightTalk, FightResultBasePanel].some(isShown));
    if (isShown(FightResultBasePanel)) break;
    if (isShown(PrepFightSelectPanel)) tap(firstShown(PrepFightSelectPanel).beginButton);
    await playUntil(() => isShown(FightTalk));
    skipTalk();
    tickUntil(() => fight.isFighting);
    if (!fight.isAutoFight) tap(FightUI.getInstance().autoButton);
    SceneManager.getInstance().rate = RATE.X3;
    tickUntil(() => !fight.isFighting);
  }
  await settle(4000);
}

/** Lets a replay run to its end, with a picture of its beginning. */
export async function watchReplay(picture: string): Promise<void> {
  const fight = FightManager.getInstance();
  await playUntil(() => isShown(FightTalk) || fight.isFighting);
  if (isShown(FightTalk)) skipTalk();
  tickUntil(() => fight.isFighting);
  await screenshot(picture);
  tickUntil(() => !fight.isFighting);
}

export async function leaveResult(): Promise<void> {
  await press(BESIDE_THE_RESULT);
  await playUntil(() => FightManager.getInstance().isShowResultOver);
  await settle();
}

/** A new player, raised to the level that opens a dungeon; its guide has begun when this returns. */
export async function beginGuideAt(level: number): Promise<{ player: TestPlayer; pupil: Pupil }> {
  const player = await enterHud(`new~steps0-20~level${level - 1}`);
  const pupil = new Pupil();
  await raiseTo(level);
  await playUntil(() => GuideManager.getInstance().nomalGuideId !== 0);
  return { player, pupil };
}

/** With the team that the selection offers, and without a level-up, which would start the next gate's guide. */
export async function expectGuidedTeamWins(pupil: Pupil, battleType: number, cityId: number): Promise<void> {
  const { roleInfo } = RoleManager.getInstance();
  const level = roleInfo.playerLvl;
  await selection.open(battleType, { cityId });
  await playUntil(() => selection.chosen.length > 0);
  selection.confirm();
  await playToResult();
  expect([pupil.stop?.name, roleInfo.playerLvl]).toEqual([`won ${cityId}`, level]);
}

export function isGuideOver(): boolean {
  const { nomalGuideId, guideType } = GuideManager.getInstance();
  return nomalGuideId === 0 && guideType === GuideType.NoGuide && !FightManager.getInstance().isBattleRunning;
}
