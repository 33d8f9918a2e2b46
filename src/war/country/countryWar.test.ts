/*
 * Plays the country war through its real screens, with a server whose clock the tests can move,
 * and checks what is shown, what the manager holds and, in places, that the server agrees. The
 * helpers press buttons and emit the game's own events, then wait until the effect can be seen.
 * Each test enters the map anew, but inside a test every step builds on the state that the earlier
 * ones left, so their order matters.
 */
import { expect, test } from 'vitest';
import { ChoseAdviserItem } from '#battle/shared/ChoseAdviserItem';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { MallManager } from '#economy/mall/MallManager';
import { Stage, stage } from '#engine';
import { PropsConst } from '#items/PropsConst';
import {
  BattleSide,
  C_COUNTRY_WAR_QUIT,
  C_COUNTRY_WAR_QUIT_CITY,
  CityState,
  CountryWarBaseSocketVo,
  CountryWarGeneralSocketVo,
  WarGeneralState,
} from '#protocol';
import { enterCountryMap } from '#testing/countryWar';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import type { TestPlayer } from '#testing/game';
import { hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { Alert } from '#ui/base/Alert';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Army } from '../common/lanes/Army';
import { ReliveItem } from '../common/panels/ReliveItem';
import { CountryWarManager } from './CountryWarManager';
import { FightSceneUI } from './field/FightSceneUI';
import { CityItem } from './map/CityItem';
import { CityMenu } from './map/CityMenu';
import { CountryWarRelivePanel } from './panels/CountryWarRelivePanel';
import { CountryWarResultPanel } from './panels/CountryWarResultPanel';

/**
 * The tests lean on the sample content: the five generals take the gate, but are lost at the
 * county.
 */
const [GATE, COUNTY, FIGHTING_CITY] = [8, 4, 10];

const war = () => CountryWarManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const mapIs = (type: MAP_TYPE) => MainUIManager.getInstance().curMapType === type;
const cityItem = (id: number) => shownIn(stage, CityItem).filter(({ vo }) => vo.id === id)[0];

/** Presses the topmost button with this picture. */
async function pressPicture(name: string): Promise<void> {
  // The last match is taken, as what is drawn later lies on top. The dot before the name and
  // `_png` after it make the match exact: `relive` does not find the button `relive_all`.
  const button = shownIn(stage, SimpleButton).findLast(({ source }) => source.includes(`.${name}_png`));
  if (!button) throw new Error(`No button shows ${name}`);
  await press(button);
}

/** From the map, by the city's menu. */
async function enterCity(cityId: number): Promise<void> {
  // Moves the view first, so that the city's item is there to be pressed.
  bus().emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY, cityId);
  await press(cityItem(cityId));
  await screenshot('war-menu');
  await pressPicture('chengzhan');
  await playUntil(() => isShown(FightSceneUI));
}

/** The server's time and the client's run on together. */
async function fight({ control }: TestPlayer, isOver: () => unknown): Promise<void> {
  // At most 60 steps of 2 seconds, so 120 seconds of battle. The condition is checked before each
  // step, and the limit keeps a battle that does not end from hanging the test.
  for (let step = 0; step < 60 && !isOver(); step++) {
    await control({ do: 'advanceClock', seconds: 2 });
    await settle(2000);
  }
  // Fails here if the steps ran out, and not at some later line that only suffers from it.
  expect(isOver()).toBeTruthy();
}

async function sendArmy(): Promise<void> {
  await pressPicture('fightMap_3');
  selection.pick(...FIVE);
  selection.confirm();
  // Waits for the field and not just for the click, so the tests go on once the order has taken
  // effect.
  await playUntil(() => war().fightVo?.waitSide === BattleSide.ATTACK);
}

test('an army with its adviser takes a gate; its box and the award for the kills are claimed', async () => {
  const player = await enterCountryMap();
  await screenshot('war-map');
  await enterCity(GATE);
  await pressPicture('fightMap_3');
  selection.pick(...FIVE);
  selection.tapAdviser();
  await settle();
  await screenshot('war-advisers');
  await press(shownIn(stage, ChoseAdviserItem)[0].gBtnChose);
  selection.confirm();
  await playUntil(() => war().fightVo?.waitSide === BattleSide.ATTACK);
  await fight(player, () => shownIn(stage, Army).length > 1);
  await settle(500);
  await screenshot('war-battle');
  // Opens the question whether to withdraw and leaves it unanswered. The result that comes during
  // the next fight has to close it, which is checked afterwards.
  await pressPicture('fightMap_5');
  expect(isShown(Alert)).toBe(true);
  await fight(player, () => isShown(CountryWarResultPanel));
  expect(isShown(Alert)).toBe(false);
  await screenshot('war-result');
  // Closes the result, whose listener then closes the battle. That is why the field is gone in the
  // next check, while the gate has become the guild's.
  await press({ x: 40, y: 400 });
  await playUntil(() => !isShown(FightSceneUI));
  expect([war().fightVo, war().getCityVo(GATE)?.isMyCity]).toEqual([undefined, true]);
  // The box has a message of its own, apart from that of the city, so it needs a wait of its own.
  await playUntil(() => war().hasBoxAward(GATE));
  await screenshot('war-taken');
  bus().emit(EventName.GET_COUNTRY_WAR_CITY_BOX_AWARD, GATE);
  await playUntil(() => !war().hasBoxAward(GATE));
  expect(war().getCityVo(GATE)?.state).toBe(CityState.PROTECT);
  // The gate is protected now, yet its holder may enter: `mayEnter` bars a protected city only to
  // others.
  await enterCity(GATE);
  bus().emit(EventName.EXIT_COUNTRY_WAR_CITY);

  const silver = () => RoleManager.getInstance().roleInfo.silverCoin;
  // Both are read before the claim, which moves `achieveId` on to 2 and changes the silver.
  const [before, award] = [silver(), war().getAchieveAwardVoByIndex(1)?.award[0]];
  await press(hudIcon(ActivityIconConst.ICON_WAR_KILL_RANK));
  await press(buttonLabelled(stage, '擊殺獎勵'));
  await press(buttonLabelled(stage, '領取'));
  await playUntil(() => war().achieveId === 2);
  expect(silver() - before).toBe(award?.num);
  await expectServerAgrees(player, () => [war().achieveId, war().killNum]);
});

test('a lost army is revived, at last for gold, sent again and called back', async () => {
  const player = await enterCountryMap();
  await enterCity(COUNTY);
  await sendArmy();
  await fight(player, () => war().fightVo?.attCount === 0);
  await pressPicture('fightMap_3');
  // With the army fallen, the pick brings up the panel for revivals, with one item for each of the
  // five.
  selection.pick(FIVE[0]);
  await playUntil(() => shownIn(stage, ReliveItem).length === FIVE.length);
  await screenshot('war-relive');
  await press(shownIn(stage, ReliveItem)[0]);
  await pressPicture('relive');
  await playUntil(() => shownIn(stage, ReliveItem).length === FIVE.length - 1);
  // As if the last of them had no revival left.
  war().parseGeneralStates(
    war().generalStateList.map((general) =>
      CountryWarGeneralSocketVo.of({ ...general, times: general.generalId === FIVE.at(-1) ? general.maxTimes : 0 }),
    ),
  );
  // Of the four that are left, three still have a revival and leave the panel. The last has used
  // as many as `maxTimes` allows, so one item remains.
  await pressPicture('relive_all');
  await playUntil(() => shownIn(stage, ReliveItem).length === 1);
  const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
  const [before, price] = [gold(), MallManager.getInstance().getMallVoByTid(PropsConst.COUNTRYWAR_RELIVE)?.price];
  // The same button now finds only the general without a revival, and so asks for gold.
  await pressPicture('relive_all');
  await screenshot('war-relive-gold');
  await press(buttonLabelled(BuyByMoneyTipPanel.getInstance(), '確定'));
  await playUntil(() => !isShown(CountryWarRelivePanel));
  expect(before - gold()).toBe(price);
  // All five must end alike, with one revival counted for each, the one paid for in gold included.
  expect(war().generalStateList.map(({ state, reliveTimes }) => [state, reliveTimes])).toEqual(FIVE.map(() => [0, 1]));
  selection.close();
  await sendArmy();
  await pressPicture('fightMap_5');
  await selection.answer('確定');
  // Generals who are called back leave the list altogether and do not stay in it with another
  // state.
  await playUntil(() => war().generalStateList.length === 0);
  await expectServerAgrees(player);
});

test('a cut connection brings the living back; another map ends the battle, or the load of the map', async () => {
  const player = await enterCountryMap();
  await enterCity(FIGHTING_CITY);
  await sendArmy();
  // Kept to show later that the battle goes on in the same object after the cut.
  const field = war().fightVo;
  const own = () => field?.armyList.filter(({ playerId }) => playerId === RoleManager.getInstance().roleInfo.playerID);
  // Waits until one of the player's armies has left cell 0, so the cut falls into a running
  // advance.
  await fight(player, () => own()?.some(({ cell }) => cell > 0));
  sendGm('war kill');
  // The command must have been answered before the connection is cut, or it might be lost with it.
  await allAnswered();
  await reconnect(player, 60);
  await playUntil(() => war().generalStateList.every(({ state }) => state === WarGeneralState.DEAD));
  await playUntil(() => field?.armyList.length === shownIn(stage, Army).length);
  // The field has outlived the cut, but the player's armies, killed before it, must not linger
  // there: their count is 0.
  expect([war().fightVo === field, own()?.length]).toEqual([true, 0]);

  // Emits only the change of map and not the war's own exit event, so the war has to clear up by
  // itself.
  const enterHome = () =>
    bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: MAP_TYPE.COUNTRY_WAR });
  enterHome();
  await settle();
  expect([isShown(FightSceneUI), isShown(CityItem), war().fightVo]).toEqual([false, false, undefined]);
  // The server must hear of both departures, from the city and from the map.
  const { requests } = await player.control({ do: 'status' });
  expect(requests).toEqual(expect.arrayContaining([C_COUNTRY_WAR_QUIT.CMD, C_COUNTRY_WAR_QUIT_CITY.CMD]));

  bus().emit(EventName.ENTER_COUNTRY_WAR_SCENE);
  // Follows the entry at once, while the map still loads. Three seconds later nothing of the map
  // may have appeared.
  enterHome();
  await settle(3000);
  expect([mapIs(MAP_TYPE.MAIN_CITY), isShown(CityItem), CityMenu.vo]).toEqual([true, false, undefined]);
});

test('a battle that has ended unseen is left, once the player has read a result that still comes', async () => {
  const player = await enterCountryMap();
  await enterCity(FIGHTING_CITY);
  const said = watchNotices();
  // The battle ends during the cut. Its result still has to be shown, and no notice about a closed
  // city may come with it.
  await reconnect(player, 310);
  await playUntil(() => isShown(CountryWarResultPanel));
  await settle();
  expect([said(), isShown(CountryWarResultPanel)]).toEqual([[], true]);
  await press({ x: 40, y: 400 });
  await playUntil(() => !isShown(FightSceneUI));

  await enterCity(GATE);
  // Changes the state on the client alone, as if the end of the battle had been missed: the gate
  // is protected, and no result arrives.
  war().updateCities([CountryWarBaseSocketVo.of({ cityId: GATE, cityState: CityState.PROTECT })]);
  stage.emit(Stage.ACTIVATE);
  // Checked without a wait: activating the stage must at once show the notice of `mayEnter`, close
  // the battle and bring back the map.
  expect([said(), isShown(FightSceneUI), isShown(CityItem), war().fightVo]).toEqual([
    ['此城正在保護中，只有佔領的軍團可以進入'],
    false,
    true,
    undefined,
  ]);
});
