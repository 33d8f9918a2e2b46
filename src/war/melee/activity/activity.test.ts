/*
 * Plays the activeness boxes and the donation, strike and centre activities in the running game,
 * by pressing icons and buttons as a player would. Each test enters the melee first, and
 * openActivity then switches the activity by a GM command before its panel is opened. The checks
 * compare what the widgets show with the data of MeleeManager, and some also with the server.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, stage } from '#engine';
import { C_MELEE_ACTIVITY_PANEL, M_MELEE_ACTIVE_INFO, MELEE_ACT_ID } from '#protocol';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { HelpTipView } from '#ui/base/HelpTipView';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { StateButton } from '#ui/widgets/StateButton';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityMenu } from '../map/MeleeCityMenu';
import { MeleeAcivityRankItem } from './MeleeAcivityRankItem';
import { MeleeActiveBoxItem } from './MeleeActiveBoxItem';
import { MeleeActiveBoxPanel } from './MeleeActiveBoxPanel';
import { MeleeCenterPanel } from './MeleeCenterPanel';
import { MeleeDonateOperate } from './MeleeDonateOperate';
import { MeleeDonatePanel } from './MeleeDonatePanel';
import { MeleeStrikeAwardPanel } from './MeleeStrikeAwardPanel';
import { MeleeStrikeCityItem } from './MeleeStrikeCityItem';
import { MeleeStrikePanel } from './MeleeStrikePanel';

const { ICON_MELEE_BOX, ICON_MELEE_TASK } = ActivityIconConst;
const melee = () => MeleeManager.getInstance();

async function enterMelee() {
  const player = await enterHud();
  GameDispatcher.getInstance().emit(EventName.ENTER_MELEE_SCENE);
  // The scene changes some time after the event, so the test waits for the map type before it
  // looks for any icon.
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.MELEE);
  await settle(2000);
  return player;
}

function tabLabelled(root: Box, label: string): Box {
  const tab = shownIn(root, StateButton).find((button) => button.label === label);
  // Fails with the missing label in the message instead of pressing undefined later.
  if (!tab) throw new Error(`No tab says "${label}"`);
  return tab;
}

/** By the icon, while that activity runs. */
async function openActivity(actId: number): Promise<void> {
  sendGm(`set melee act ${actId}`);
  // The icon opens whatever activity is running, so it is pressed only once the client has learned
  // of the new one.
  await playUntil(() => melee().actId === actId);
  await press(hudIcon(ICON_MELEE_TASK));
}

test('the boxes show how far the activeness reaches, and the chest claims what it has reached', async () => {
  const player = await enterMelee();
  await press(hudIcon(ICON_MELEE_BOX));
  const panel = singleton(MeleeActiveBoxPanel);
  const boxes = shownIn(panel, MeleeActiveBoxItem);
  // Takes the digit before "_png" from the picture's name: "meleeCountry_4_png" gives 4, and a
  // name without such a digit gives NaN.
  const numberOf = ({ source }: SimpleButton) => Number(/_(\d)_png/.exec(source)?.[1]);
  // The three boxes from left to right, then the chest. Boxes use 1 for reached, 2 for claimed and
  // 3 for pending; the chest uses 4, 5 and 6 in the same order.
  const pictures = () => [...boxes.map((box) => numberOf(shownIn(box, SimpleButton)[0])), numberOf(panel.chest)];
  await screenshot('melee-boxes');
  expect([boxes.map(({ x }) => x), pictures()]).toEqual([
    [180, 416, 770],
    [1, 3, 3, 4],
  ]);
  await press(boxes[2]);
  await screenshot('melee-box-tip');
  expect(textsOf(RequestTipBaseView.getInstance()).join()).toContain('活躍度達到600可領取');
  RequestTipBaseView.close();
  await settle();

  // Recording starts before the first press, so the single claim expected below covers both
  // presses on the chest.
  const claims = recordData(EventName.SEND_GET_MELEE_ACTIVE_BOX);
  await press(panel.chest);
  expect(numberOf(panel.chest)).toBe(5);
  await takeRewards();
  await press(panel.chest);
  // The first box has gone from reached to claimed, the other two are still pending, and the
  // second press has sent nothing.
  expect([claims.length, pictures()]).toEqual([1, [2, 3, 3, 5]]);
  await expectServerAgrees(player, () => [melee().curlVal, melee().maxBox]);

  // Closes the panel before the message is taken in, so the picture returned is the one chosen on
  // opening and not left over from the claim.
  const chestAfter = async (curlVal: number, maxBox: number) => {
    panel.close();
    melee().parseMeleeActiveInfoMsg(M_MELEE_ACTIVE_INFO.of({ curlVal, maxBox }));
    panel.open();
    await settle();
    return numberOf(panel.chest);
  };
  // With maxBox at 1, an activeness of 100 leaves the chest pending and 300 makes it claimable;
  // 600 with maxBox at 3 shows it claimed.
  expect([await chestAfter(100, 1), await chestAfter(600, 3), await chestAfter(300, 1)]).toEqual([6, 5, 4]);
  // Midnight, with the panel open.
  melee().parseMeleeActiveInfoMsg(M_MELEE_ACTIVE_INFO.of({}));
  // The empty message resets both values, and the chest must go from 4 to 6 without being
  // reopened.
  expect(numberOf(panel.chest)).toBe(6);
});

test('food is given while the donation runs; each activity has its panel, and none the rules', async () => {
  const player = await enterMelee();
  // No activity has been started by this test yet, so the icon is expected to bring up the rules.
  await press(hudIcon(ICON_MELEE_TASK));
  await screenshot('melee-rules');
  expect(isShown(HelpTipView)).toBe(true);
  HelpTipView.getInstance().close();

  await openActivity(MELEE_ACT_ID.donate);
  const panel = singleton(MeleeDonatePanel);
  await playUntil(() => isShown(MeleeAcivityRankItem));
  await screenshot('melee-donation');
  const { roleInfo } = RoleManager.getInstance();
  // Both amounts are read before the gift, because the checks below compare differences. Number()
  // makes sure that the 200,000 is added as a number and not joined to a text.
  const [food, given] = [roleInfo.foodGrass, Number(melee().donateGrassNum)];
  await press(panel.donateButton);
  const dialog = singleton(MeleeDonateOperate);
  dialog.stepper.text = 200_000;
  await settle();
  await screenshot('melee-donate');
  await press(dialog.confirmButton);
  // The dialog's press returns before the donation is booked, so the new total is awaited before
  // the food is compared.
  await playUntil(() => Number(melee().donateGrassNum) === given + 200_000);
  expect(food - roleInfo.foodGrass).toBe(200_000);
  // The second text of a ranking row is the name of the country or player.
  const ranked = () => shownIn(panel, MeleeAcivityRankItem).map((row) => textsOf(row)[1]);
  // The order of the countries is left open, since it depends on what each has given.
  expect(ranked()).toEqual(expect.arrayContaining(['魏', '蜀', '吳']));
  await press(tabLabelled(panel, '個人排名'));
  // The player who has just given must lead the ranking of the players.
  expect(ranked()[0]).toBe(roleInfo.playerName);
  await screenshot('melee-donated');
  await press(panel.awardButton);
  const awards = singleton(MeleeStrikeAwardPanel);
  await screenshot('melee-rank-awards');
  await press(tabLabelled(awards, '個人獎勵'));
  await screenshot('melee-player-awards');
  expect(textsOf(awards)).toContain('第2至5名');
  awards.close();
  panel.close();
  await expectServerAgrees(player);
});

test('the strike activity leads to its cities, and the centre activity counts down', async () => {
  const player = await enterMelee();
  await openActivity(MELEE_ACT_ID.strike);
  await playUntil(() => isShown(MeleeStrikeCityItem));
  await screenshot('melee-strike-activity');
  await press(buttonLabelled(shownIn(stage, MeleeStrikeCityItem)[1], '前往'));
  // One tap has two effects: the panel closes, and the menu of the second city opens on the map.
  expect([isShown(MeleeStrikePanel), MeleeCityMenu.vo?.cityId]).toEqual([false, melee().strikeCityList[1].cityId]);

  // The panel asks again after the cut.
  await player.control({ do: 'cutAt', at: C_MELEE_ACTIVITY_PANEL.CMD });
  await openActivity(MELEE_ACT_ID.centre);
  // The end time must have arrived before there is a countdown to read.
  await playUntil(() => melee().centerEndTime > 0);
  await settle();
  await screenshot('melee-center-activity');
  const timeLeft = () => textsOf(singleton(MeleeCenterPanel)).find((text) => text.startsWith('距離結束'));
  const before = timeLeft();
  await settle(2000);
  // Two seconds are enough for the written time to change at least once.
  expect(timeLeft()).not.toBe(before);
});
