/*
 * Plays the melee from its icon to the way home in one long run, and checks the refusals in a
 * second. Both start from enterHud and wait for state in the shared MeleeManager. The steps of a
 * run build on each other: the march needs generals in place, the fight needs the march to arrive,
 * and the award is taken after the fight.
 */
import { expect, test } from 'vitest';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { type Box, stage } from '#engine';
import { C_ENTER_MELEE_TABLE, C_QUIT_MELEE_TABLE, MELEE_ACT_ID, MeleeGeneralState } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { playUntil, press } from '#testing/dungeons';
import { buttonPictured, shownIn } from '#testing/find';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityItem } from '../map/MeleeCityItem';
import { MeleeCityMenu } from '../map/MeleeCityMenu';
import { MeleeMiniMapPanel } from '../map/MeleeMiniMapPanel';
import { MeleeMovePanel } from '../map/MeleeMovePanel';

/** The rich player is of Shu. Behind its gate lies the gate of Wei. */
const SHU = 2;
/**
 * The refusals below rest on how these cities are linked: GATE belongs to SHU, while FAR and
 * ENEMY_CAPITAL lie beside neither an own city nor a general.
 */
const [GATE, ENEMY_GATE, ENEMY_CAPITAL, FAR] = [11, 27, 23, 13];
const { ICON_COUNTRY_WAR, ICON_MELEE_MAP, SORT_ID_MELEE } = ActivityIconConst;

const melee = () => MeleeManager.getInstance();
const mapType = () => MainUIManager.getInstance().curMapType;
/**
 * Looks at direct children only; a dot nested deeper is not found.
 */
const hasDot = (view: Box) => view.children.some((child) => child instanceof ThingTipIcon);
const statesOf = () => new Set(melee().generalList.map(({ state }) => state));

async function enterByIcon() {
  const player = await enterHud();
  // The icon may come late, so it is looked up again at each use. Once playUntil has seen it, the
  // fallback to the stage merely keeps the type a Box.
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(SORT_ID_MELEE);
  await playUntil(icon);
  expect([icon() ?? stage, hudIcon(ICON_COUNTRY_WAR)].map(hasDot)).toEqual([true, true]);
  await screenshot('melee-icon');
  await press(icon() ?? stage);
  await playUntil(() => mapType() === MAP_TYPE.MELEE);
  await settle(2000);
  return player;
}

test('from the icon to the map, a march, a fight that outlasts a cut socket, an award, and home', async () => {
  const player = await enterByIcon();
  const pass = async (seconds: number) => {
    await player.control({ do: 'advanceClock', seconds });
    await settle();
  };
  // Counts how often a command was received, so that a message sent twice shows as 2.
  const requests = async (type: { CMD: number }) =>
    (await player.control({ do: 'status' })).requests.filter((number) => number === type.CMD).length;

  await selection.open(PrepFightBattleConst.BATTLE_TYPE_MELEE_DISPOSE);
  selection.pick(...FIVE);
  selection.confirm();
  await playUntil(() => melee().generalList.length === FIVE.length);
  GameDispatcher.getInstance().emit(EventName.MELEE_FOCUS_TO_CITY, ENEMY_GATE);
  await settle();
  await press(MeleeCityMenu.getInstance().marchButton);
  await press(singleton(MeleeMovePanel).okButton);
  await playUntil(() => statesOf().has(MeleeGeneralState.MOVE));
  // Twelve seconds pass in four steps of 3, and the client settles after each.
  for (let step = 0; step < 4; step++) await pass(3);
  await playUntil(() => statesOf().has(MeleeGeneralState.FIGHT));
  await settle();
  await screenshot('melee-fight');

  await reconnect(player);
  // One entry comes from the icon's tap, the other was sent again after the reconnect.
  expect(await requests(C_ENTER_MELEE_TABLE)).toBe(2);
  // The condition moves the clock itself: each time it is asked, 5 more seconds pass, until the
  // city no longer fights.
  await playUntil(async () => {
    await pass(5);
    return !melee().getCityVo(ENEMY_GATE)?.isFighting;
  });
  await screenshot('melee-fought');

  await press(hudIcon(ICON_MELEE_MAP));
  await press(buttonPictured(singleton(MeleeMiniMapPanel), 'btn_3'));
  await takeRewards();
  expect(melee().leftTimes).toBe(2);
  await expectServerAgrees(player, () => melee().leftTimes);
  singleton(MeleeMiniMapPanel).close();
  await press(hudIcon(ICON_COUNTRY_WAR));
  await playUntil(() => mapType() === MAP_TYPE.MAIN_CITY);
  // No city is left on the stage, and the table was quit just once, so the reconnect did not count
  // as leaving.
  expect([shownIn(stage, MeleeCityItem).length, await requests(C_QUIT_MELEE_TABLE)]).toEqual([0, 1]);
});

test('who may not enter or march is told why, in this order', async () => {
  await enterHud();
  const notices = watchNotices();
  const guild = GuildManager.getInstance();
  const { guildId } = guild;
  const enter = () => GameDispatcher.getInstance().emit(EventName.ENTER_MELEE_SCENE);
  // An id of '0' counts as no guild. The real one is put back below, or the second entry would be
  // refused too.
  guild.guildId = '0';
  enter();
  expect([notices(), mapType()]).toEqual([['加入軍團後才能參加亂戰'], MAP_TYPE.MAIN_CITY]);
  guild.guildId = guildId;
  enter();
  // Waits for the cities as well as the map, because the link check compares their countries and
  // would find no own city before they arrive.
  await playUntil(() => mapType() === MAP_TYPE.MELEE && melee().getCityVo(GATE)?.country === SHU);

  const march = (cityId: number) => {
    GameDispatcher.getInstance().emit(EventName.OPEN_MELEE_MOVE, { cityId });
    return notices();
  };
  // FAR and ENEMY_CAPITAL fail the link check, which comes before the one for a foreign capital.
  // GATE is an own city and passes, but no idle general stands elsewhere.
  expect([FAR, ENEMY_CAPITAL, GATE].flatMap(march)).toEqual([
    '只能前往與己方城池相連的城池',
    '只能前往與己方城池相連的城池',
    '沒有可以前往此城的空閒武將',
  ]);
  sendGm(`set melee act ${MELEE_ACT_ID.donate}`);
  await playUntil(() => melee().actId === MELEE_ACT_ID.donate);
  // Drops what was said meanwhile, so that the next march returns its own notice alone.
  notices();
  expect(march(FAR)).toEqual(['捐糧期間不能行軍']);
  // An end time of 0 is past, so the melee no longer runs. moveRefusal asks this before it looks
  // at the donation, hence the other text although actId is still donate.
  melee().actEndTime = 0;
  expect(march(FAR)).toEqual(['亂戰尚未開始']);
});
