/*
 * Plays one long story: an empty team is filled with eight generals, they march on an enemy gate,
 * one of the wounded is healed, and a battle is replayed from its report. Each stage needs the one
 * before it, since there are no wounded without the march and no reports without a fight. The test
 * moves the server's clock itself, forward to bring the fights about and back to bring a pause.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { MeleeGeneralState } from '#protocol';
import { isShown, playUntil, press, watchReplay } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { expectServerAgrees } from '#testing/property';
import { screenshot } from '#testing/screen';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { MeleeDisposeItem } from '../army/MeleeDisposeItem';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityMenu } from '../map/MeleeCityMenu';
import { MeleeMovePanel } from '../map/MeleeMovePanel';
import { MeleeScene } from '../map/MeleeScene';
import { MeleeReportItem } from '../reports/MeleeReportItem';
import { MeleeReportPanel } from '../reports/MeleeReportPanel';
import { MeleeDisposePanel } from './MeleeDisposePanel';

const { ICON_MELEE_DISPOSE, ICON_MELEE_REPORT } = ActivityIconConst;
/**
 * The order counts: the cells are later expected to show these ids in just this order.
 */
const EIGHT = [1001, 1010, 1004, 1002, 1006, 1007, 1056, 1016];
const ENEMY_GATE = 27;

const melee = () => MeleeManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const panel = () => singleton(MeleeDisposePanel);
const cells = () => shownIn(panel(), MeleeDisposeItem);
const food = () => RoleManager.getInstance().roleInfo.foodGrass;
/**
 * A general who is still in a fight is left out, however low his health, so the healing below is
 * tried on one who is out of it.
 */
const isWounded = ({ state, nowHp, maxHp }: { state: number; nowHp: number; maxHp: number }) =>
  state !== MeleeGeneralState.FIGHT && nowHp < maxHp;

test('eight generals are placed, fight and are healed; a replay of their battle leads back to the map', {
  timeout: 400_000,
}, async () => {
  const player = await enterHud();
  bus().emit(EventName.ENTER_MELEE_SCENE);
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.MELEE);
  await settle(2000);

  await press(hudIcon(ICON_MELEE_REPORT));
  await screenshot('melee-reports-none');
  singleton(MeleeReportPanel).close();

  await press(hudIcon(ICON_MELEE_DISPOSE));
  await screenshot('melee-dispose-empty');
  // The last cell, still empty here, opens the selection as well. It is closed without a choice,
  // so that the change button can be tried next.
  await press(cells()[7]);
  expect(selection.isOpen).toBe(true);
  selection.close();
  await settle();
  await press(panel().changeButton);
  selection.pick(...EIGHT);
  await settle();
  await screenshot('melee-dispose-select');
  selection.confirm();
  // The panel is filled from generalList, so the cells are compared only after the manager holds
  // all eight.
  await playUntil(() => melee().generalList.length === EIGHT.length);
  await settle();
  await screenshot('melee-dispose');
  expect(cells().map(({ generalId }) => generalId)).toEqual(EIGHT);
  panel().close();

  bus().emit(EventName.MELEE_FOCUS_TO_CITY, ENEMY_GATE);
  await settle();
  await press(MeleeCityMenu.getInstance().marchButton);
  await press(singleton(MeleeMovePanel).okButton);
  // Each round moves the server's clock by 3 s, the time of one stride, until a general is wounded
  // and out of the fight.
  await playUntil(async () => {
    await player.control({ do: 'advanceClock', seconds: 3 });
    return melee().generalList.some(isWounded);
  });

  await press(hudIcon(ICON_MELEE_DISPOSE));
  await screenshot('melee-dispose-wounded');
  // Cells and generalList have the same order, so the index found in the list also picks the cell.
  const wounded = melee().generalList.findIndex(isWounded);
  const general = melee().generalList[wounded];
  // Noted before the healing, which must cost food.
  const before = food();
  await press(buttonPictured(cells()[wounded], 'meleeGeneral_4'));
  await press(buttonLabelled(stage, '確定'));
  // Watches the object found above, so it relies on the manager updating a general in place. A new
  // object for each push would leave this one wounded and the wait without an end.
  await playUntil(() => general.nowHp === general.maxHp);
  expect(food()).toBeLessThan(before);
  panel().close();

  // A second duel, and then a pause: the spoils of a third would come between client and server below.
  const { time } = await player.control({ do: 'advanceClock', seconds: 5 });
  await player.control({ do: 'setClock', time: time - 60 });
  await press(hudIcon(ICON_MELEE_REPORT));
  // Two reports are needed, because the second row is tapped further down.
  await playUntil(() => shownIn(stage, MeleeReportItem).length > 1);
  await press(shownIn(stage, MeleeReportItem)[0]);
  await screenshot('melee-reports');
  await press(buttonLabelled(singleton(MeleeReportPanel), '觀看戰鬥'));
  await watchReplay('melee-replay');
  await playUntil(() => isShown(MeleeReportItem));
  await settle();
  await screenshot('melee-replayed');
  expect(textsOf(shownIn(stage, MeleeReportItem)[0])[0]).toBe('武關之戰');
  // The replay must lead back to the melee map with the reports still shown, not to another map.
  expect([isShown(MeleeScene), MainUIManager.getInstance().curMapType]).toEqual([true, MAP_TYPE.MELEE]);
  // Gives the report's id and not its row, so the comparison would also hold if the rows changed
  // places.
  const chosen = () => shownIn(stage, MeleeReportItem).find(({ selected }) => selected)?.data.id;
  await press(shownIn(stage, MeleeReportItem)[1]);
  const read = chosen();
  await expectServerAgrees(player);
  await allAnswered();
  // The exchange with the server in between must not lose the player's choice of a report.
  expect(chosen()).toBe(read);
  singleton(MeleeReportPanel).close();
  await settle();
  await screenshot('melee-back');
});
