/*
 * Plays two campaign battles through the real screens, by taps alone: the first is won and the
 * second lost. The helpers wait in two ways: `tickUntil` steps the battle itself, while
 * `playUntil` also lets replies and loads come in between. Events recorded from the start are
 * compared with what was tapped, and the state left by one battle is the starting point of the
 * next. The order of the steps therefore matters throughout.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityInfoPanel } from '#city/cityMap/CityInfoPanel';
import { CityMapBuild } from '#city/cityMap/CityMapBuild';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { allAnswered } from '#core/app/openScreen';
import { LogLines } from '#core/lib/log';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, type Point, resources, stage } from '#engine';
import { bodyOf, skipTalk, tick, tickUntil } from '#testing/battle';
import { pressBelowIcons } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { CDManager } from './control/CDManager';
import { FightManager } from './FightManager';
import { FightState } from './FightState';
import { SceneItemManager } from './field/SceneItemManager';
import { PrepFightNomalManager } from './prebattle/campaign/PrepFightNomalManager';
import { MasterTroopGrid } from './prebattle/round/MasterTroopGrid';
import { PrepFightSelectManager } from './prebattle/round/PrepFightSelectManager';
import { PrepFightSelectPanel } from './prebattle/round/PrepFightSelectPanel';
import { PrepFightTroopView } from './prebattle/round/PrepFightTroopView';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';
import { FightUI } from './screens/hud/FightUI';
import { OrderControl } from './screens/hud/HudControl';
import { FightTalk } from './screens/opening/FightTalk';
import { ChoseAdviserItem } from './shared/ChoseAdviserItem';
import { FightEndFailPanel } from './shared/FightEndFailPanel';
import { FightEndPanel } from './shared/FightEndPanel';
import { PrepFightItem } from './shared/PrepFightItem';
import { PrepFightShowItem } from './shared/PrepFightShowItem';

const ADVISER_SLOT = { x: 250, y: 580 };
/**
 * Serves for whatever a tap anywhere closes: the result panel, and later the show of the opened
 * city.
 */
const BESIDE_THE_RESULT = { x: 60, y: 680 };
const ATTACKER = 1;

const fight = () => FightManager.getInstance();
const map = () => CityMapManager.getInstance();
const army = () => PrepFightNomalManager.getInstance();
const isShown = (type: abstract new (...args: never[]) => Box) => shownIn(stage, type).length > 0;
/**
 * Undefined while the map does not show the city, so it also serves as a condition to wait for.
 */
const cityOnMap = (cityId: number) => shownIn(stage, CityMapBuild).filter(({ data }) => data.id === cityId)[0];

/**
 * For taps whose outcome the next line needs. Where several taps follow each other, or a condition
 * is awaited anyway, a bare `tap` is enough.
 */
async function press(target: Box | Point): Promise<void> {
  tap(target);
  await allAnswered();
  await settle();
}

/** Lets the game run, replies and loads included. */
const playUntil = (condition: () => unknown) =>
  until(async () => {
    await allAnswered();
    // Time passes only while the condition fails, so a state that is already reached is not played
    // past.
    if (!condition()) await settle(300);
    return condition();
  });

async function openSelection(): Promise<void> {
  await pressBelowIcons(cityOnMap(map().currCityId));
  await press(firstShown(CityInfoPanel).fightBtn);
}

/**
 * Must come before the ticks: the battle counts as fighting only after the talk, which appears
 * once the loads are done.
 */
async function playOpening(): Promise<void> {
  await playUntil(() => isShown(FightTalk));
  skipTalk();
  tickUntil(() => fight().isFighting);
}

/** Leaves all rounds to the auto-fight and the countdown, up to the battle's result. */
async function watchUntil(result: abstract new (...args: never[]) => Box): Promise<void> {
  // Each pass plays one round. After it comes either the talk of the next round, which is skipped
  // to go round again, or a result panel, which ends the loop.
  for (;;) {
    tickUntil(() => !fight().isFighting);
    await playUntil(() => isShown(FightTalk) || isShown(FightEndPanel) || isShown(FightEndFailPanel));
    if (!isShown(FightTalk)) break;
    await playOpening();
  }
  await settle(4000);
  // The loop stops at either panel, so this is where a victory is told from a defeat.
  expect(isShown(result)).toBe(true);
}

async function leaveResult(): Promise<void> {
  await press(BESIDE_THE_RESULT);
  // The current city is looked up anew at each try, since a victory moves it on.
  await playUntil(() => cityOnMap(map().currCityId));
  await settle(3000);
  expect(fight()).toMatchObject({ isAllFighting: false, isShowResultOver: true });
  // Neither bodies nor the battle's controls may outlive the result, or the next battle would
  // start among them.
  expect([SceneItemManager.getInstance().livethingDic.size, isShown(FightUI)]).toEqual([0, false]);
}

test('a city is taken by taps from the map, and the next one is lost', { timeout: 300_000 }, async () => {
  const errors: unknown[] = [];
  // Collects every line above plain information, to be held against an empty list at the very end.
  LogLines.getInstance().addEventListener(LogLines.LINE, ({ data }) => data.level !== 'info' && errors.push(data));
  const { control } = await enterHud();
  await control({ do: 'setSeed', seed: 1 });
  // Both recorders must be in place before the first battle. An entry of `losers` is true when the
  // attacker lost the round.
  const losers = recordData(EventName.FIGHT_FINISH);
  const starts = recordData(EventName.FIGHT_DATA_COMPLETE);
  const { roleInfo } = RoleManager.getInstance();
  // Read before anything is spent: the food that must remain is today's stock less the army's
  // cost.
  const [cityId, foodLeft] = [map().currCityId, roleInfo.foodGrass - army().costFood];

  await press(hudIcon(ActivityIconConst.ICON_CITY_MAP));
  await playUntil(() => cityOnMap(cityId));
  await settle(2000);
  await openSelection();
  await press(ADVISER_SLOT);
  await press(firstShown(ChoseAdviserItem).gBtnChose);
  await until(() => army().adviserId);
  for (const index of [0, 1, 3]) tap(shownIn(stage, PrepFightItem)[index]);
  // A copy, since it is compared with the selection offered after the victory.
  const team = [...army().getSeletedList()];
  await press(buttonLabelled(stage, '出戰'));

  // The panel alone is not enough; the food must also have been paid.
  await until(() => isShown(PrepFightSelectPanel) && roleInfo.foodGrass === foodLeft);
  const troopCell = firstShown(MasterTroopGrid);
  await press(troopCell);
  // Any troop but the one that the cell holds now, so that the change can be seen.
  const [other] = shownIn(firstShown(PrepFightTroopView), MasterTroopGrid).filter((it) => it.data !== troopCell.data);
  tap(other);
  await until(() => troopCell.data?.id === other.data?.id);
  tap(firstShown(PrepFightSelectPanel).beginButton);
  await playOpening();
  // The first round must start with what was tapped: the exchanged troop, the first general of the
  // team and an adviser with a skill.
  expect(starts[0].attack.troop.id.value).toBe(other.data?.id);
  expect([starts[0].attack.generalId, starts[0].attCounsellorSkillId > 0]).toEqual([team[0], true]);
  await resources.idle();
  await screenshot('campaign-start');

  const hud = FightUI.getInstance();
  const general = bodyOf(ATTACKER);
  const startX = general.pixelPos.x;
  tap(hud.getOrderButton(OrderControl.SOLDIER));
  tick(30);
  // The order to the soldiers leaves the general where he stands; only his own order, next, sends
  // him toward rising x.
  expect([fight().attackSoldierState, general.pixelPos.x]).toEqual([FightState.ATTACK, startX]);
  tap(hud.getOrderButton(OrderControl.HERO));
  tick(30);
  expect(general.pixelPos.x).toBeGreaterThan(startX);
  tap(hud.speedButton);
  expect(SceneManager.getInstance().rate).toBe(RATE.X2);

  const [{ mp }, [skill]] = [general.vo, starts[0].attack.skillList];
  // The cast is refused while the skill cools, so the battle is stepped until the attacker's
  // cooldown is over.
  tickUntil(() => !CDManager.getInstance().isCDing(true, skill.tid));
  tick();
  tap(hud.getSkillButton(0));
  tick(10);
  expect(general.vo.mp).toBeLessThan(mp);
  await resources.idle();
  await screenshot('campaign-thick');
  // The second tap on the speed button goes from X2 to X3. This and the auto-fight are still set
  // when the next battle opens, as is checked there.
  tap(hud.speedButton);
  tap(hud.autoButton);
  await watchUntil(FightEndPanel);
  await screenshot('campaign-won');
  const defenders = PrepFightSelectManager.getInstance().defenseList.length;
  // The attacker may lose rounds too, so only the defender's losses are counted: one for each
  // general on its list.
  expect(losers.filter((isAttacker) => !isAttacker)).toHaveLength(defenders);
  await leaveResult();
  await screenshot('campaign-next');
  expect(map().currCityId).toBe(cityId + 1);
  // The conquest has opened this city of the country war; a tap anywhere closes its show.
  expect(textsOf()).toContain('劍閣');
  await press(BESIDE_THE_RESULT);

  // The winners are offered again; a recruit of level 1 goes in their place.
  await openSelection();
  await until(() => army().getSeletedList().length);
  expect(army().getSeletedList()).toEqual(team);
  // The items are looked up again for each member, since every tap can change what is shown.
  for (const _ of team) tap(shownIn(stage, PrepFightShowItem)[1]);
  tap(shownIn(stage, PrepFightItem).filter(({ data }) => data.level === 1)[0]);
  tap(buttonLabelled(stage, '出戰'));
  await playOpening();
  expect([fight().isAutoFight, SceneManager.getInstance().rate]).toEqual([true, RATE.X3]);
  await watchUntil(FightEndFailPanel);
  await screenshot('campaign-lost');
  await leaveResult();
  // A defeat leaves the current city as it was, and the last round was lost by the attacker.
  expect([map().currCityId, losers.at(-1)]).toEqual([cityId + 1, true]);
  expect([...errors, ...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
});
