import { expect, test } from 'vitest';
import { PrepFightSelectPanel } from '#battle/prebattle/round/PrepFightSelectPanel';
import { FightTalk } from '#battle/screens/opening/FightTalk';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { DefenseStateType, M_DEFENSE_SUCC_KILLS } from '#protocol';
import { isShown, leaveResult, playToResult, playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { DefenseManager } from './DefenseManager';
import { DefenseKillsItem } from './hud/DefenseKillsItem';
import { DefenseSceneUI } from './hud/DefenseSceneUI';
import { DefenseTipPaopao } from './hud/DefenseTipPaopao';
import { DefenseCityItem } from './map/DefenseCityItem';
import { DefenseMiniMapItem } from './map/DefenseMiniMapItem';
import { DefenseMiniMapPanel } from './map/DefenseMiniMapPanel';
import { DefenseFightResultView } from './results/DefenseFightResultView';

const KIND = 21;
const REST_SECONDS = 61;
const BESIDE_THE_RESULT = { x: 60, y: 680 };

const defense = () => DefenseManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const enter = () => bus().emit(EventName.ENTER_DEFENSE_SCENE);
const isOnMap = () => MainUIManager.getInstance().curMapType === MAP_TYPE.DEFENSE;
const stateIcon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_DEFENSE);

async function attack(cityId: number): Promise<void> {
  bus().emit(EventName.SEND_DEFENSE_CITY_FIGHT, { cityId, teamId: 1 });
  await playUntil(() => isShown(PrepFightSelectPanel));
  tap(firstShown(PrepFightSelectPanel).beginButton);
  await playUntil(() => isShown(FightTalk));
  expect(isShown(DefenseSceneUI)).toBe(false);
}

test('a team takes a city and loses it; the event ends in its next battle', { timeout: 300_000 }, async () => {
  const player = await enterHud();
  const [entries, opened] = [
    recordEvents([EventName.OPEN_DEFENSE_ENTER_PANEL]),
    recordEvents([EventName.OPEN_DEFENSE_CITY_INFO_PANEL]),
  ];
  expect(textsOf(stateIcon())).toContain('激戰中');
  await press(stateIcon() ?? stage);
  expect(entries.length).toBe(1);
  enter();
  await playUntil(() => isOnMap() && defense().country > 0);
  await settle(2000);
  await screenshot('defense-map');

  const [target, next] = [...defense().cityDic.values()].filter(
    ({ country, isFighting }) => country !== defense().country && !isFighting,
  );
  await press(hudIcon(ActivityIconConst.ICON_DEFENSE_MINI_MAP));
  await screenshot('defense-mini-map');
  await press(shownIn(stage, DefenseMiniMapItem)[target.cityId - 1]);
  expect(isShown(DefenseMiniMapPanel)).toBe(false);
  await press(shownIn(stage, DefenseCityItem).filter(({ vo }) => vo === target)[0]);
  expect([opened.length, defense().showCityInfoVo?.cityId]).toEqual([1, target.cityId]);
  defense().showCityInfoVo = undefined;

  await selection.open(KIND, { cityId: 0 });
  selection.pick(...FIVE);
  selection.confirm();
  await playUntil(() => defense().getFormationInfo(1)?.generalList.length === FIVE.length);
  await attack(target.cityId);
  await playToResult();
  await leaveResult();
  expect([target.country, defense().getFormationInfo(1)?.cityId]).toEqual([defense().country, target.cityId]);
  expect(textsOf(firstShown(DefenseSceneUI)).join()).toContain('攻下了');
  await expectServerAgrees(player, () => [defense().getFormationInfo(1), target.playerId, target.country]);

  sendGm('lose defense city');
  await playUntil(() => shownIn(stage, DefenseTipPaopao).length === 2);
  await settle();
  await screenshot('defense-hud');
  const asked = recordData(EventName.SEND_DEFENSE_CITY_INFO);
  await press(shownIn(stage, DefenseTipPaopao)[1]);
  expect(defense().getCityVo(asked[0])).toMatchObject({ country: defense().country, playerId: '0' });
  defense().showCityInfoVo = undefined;

  await player.control({ do: 'advanceClock', seconds: REST_SECONDS });
  await attack(next.cityId);
  sendGm(`set defense state ${DefenseStateType.UnOpen}`);
  await playUntil(() => defense().actState === DefenseStateType.UnOpen);
  await playToResult();
  expect(isShown(DefenseFightResultView)).toBe(false);
  await leaveResult();
  await settle(2000);
  await screenshot('defense-end');
  await press(BESIDE_THE_RESULT);
  expect([isShown(DefenseFightResultView), isShown(DefenseSceneUI), stateIcon()]).toEqual([false, true, undefined]);
});

test('the way in is refused by the state and then the qualification, and leads out again', async () => {
  await enterHud();
  const said = watchNotices();
  sendGm('set defense qualified 0');
  await playUntil(() => defense().isHadQualifications === 0);
  enter();
  sendGm(`set defense state ${DefenseStateType.UnOpen}`);
  await playUntil(() => !defense().isOpen);
  enter();
  expect(said()).toEqual(expect.arrayContaining(['沒有參戰資格，可以參加競猜', '活動尚未開啟']));
  sendGm(`set defense state ${DefenseStateType.Ready}`);
  sendGm('set defense qualified 1');
  await playUntil(() => defense().isOpen && defense().isHadQualifications === 1);
  expect(textsOf(stateIcon())).toContain('備戰中');
  enter();
  await playUntil(isOnMap);
  const { playerAvatarId: playerAvatar } = RoleManager.getInstance().roleInfo;
  const kills = M_DEFENSE_SUCC_KILLS.of({ killTypes: 2, playerName: '<b>甲', gameId: 5, playerAvatar });
  SocketProxy.getInstance().receiveMsg(kills.MSG, kills);
  await settle(2500);
  await screenshot('defense-kills');
  expect(textsOf(firstShown(DefenseKillsItem))).toEqual(['[5]<b>甲']);
  bus().emit(EventName.ENTER_DEFENSE_SCENE, { isAutoClose: true });
  expect([isOnMap(), isShown(DefenseSceneUI)]).toEqual([false, false]);
});
