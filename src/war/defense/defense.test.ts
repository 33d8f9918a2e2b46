/*
 * Drives the city defense through its screens, pressing what a player would press and using
 * sendGm() to change the event or lose a city. The first test is one long story: teams set early
 * on later fight, rest and defend, so its steps depend on their order. The second covers who is
 * let onto the map and how the same event leads off it. The helpers look up the panel that is
 * shown at that moment, so it has to be open before they are called.
 */
import { expect, test } from 'vitest';
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { PrepFightSelectPanel } from '#battle/prebattle/round/PrepFightSelectPanel';
import { FightTalk } from '#battle/screens/opening/FightTalk';
import { ChoseAdviserItem } from '#battle/shared/ChoseAdviserItem';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { OtherMasterPanel } from '#generals/other/OtherMasterPanel';
import { MonsterHeadGrid } from '#generals/shared/MonsterHeadGrid';
import { DefenseStateType, M_DEFENSE_SUCC_KILLS, ReceiveState } from '#protocol';
import { isShown, leaveResult, playToResult, playUntil, press, type ViewClass } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { firstShown, general } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseCenterCityPanel } from './cities/DefenseCenterCityPanel';
import { DefenseCityAwardItem } from './cities/DefenseCityAwardItem';
import { DefenseCityAwardPanel } from './cities/DefenseCityAwardPanel';
import { DefenseCityInfoPanel } from './cities/DefenseCityInfoPanel';
import { DefenseSelectCityPanel } from './cities/DefenseSelectCityPanel';
import type { DefenseCityVo } from './DefenseCityVo';
import { DefenseManager } from './DefenseManager';
import { DefenseKillsItem } from './hud/DefenseKillsItem';
import { DefenseSceneUI } from './hud/DefenseSceneUI';
import { DefenseTipPaopao } from './hud/DefenseTipPaopao';
import { DefenseCityItem } from './map/DefenseCityItem';
import { DefenseMiniMapItem } from './map/DefenseMiniMapItem';
import { DefenseMiniMapPanel } from './map/DefenseMiniMapPanel';
import { DefenseFightResultView } from './results/DefenseFightResultView';
import { DefenseChoseAdviserPanel } from './teams/DefenseChoseAdviserPanel';
import { DefenseEnterPanel } from './teams/DefenseEnterPanel';
import { DefenseFormationItem } from './teams/DefenseFormationItem';
import { DefenseFormationPanel } from './teams/DefenseFormationPanel';

/**
 * Pressed to close what lies on top: after the claim of an award and at the end of the event.
 */
const BESIDE_THE_RESULT = { x: 60, y: 680 };

const defense = () => DefenseManager.getInstance();
const bus = () => GameDispatcher.getInstance();
/**
 * Carries no data, so the controller takes isAutoClose as false.
 */
const enter = () => bus().emit(EventName.ENTER_DEFENSE_SCENE);
const isOnMap = () => MainUIManager.getInstance().curMapType === MAP_TYPE.DEFENSE;
const stateIcon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_DEFENSE);

const dismiss = (panel: ViewClass) => press(buttonPictured(firstShown(panel), 'btn_6_png'));

/** Through the list of the cities, which takes the map there. */
async function openCity(cityId: number): Promise<void> {
  await press(buttonLabelled(firstShown(DefenseSceneUI), '選擇城池'));
  const { list } = firstShown(DefenseSelectCityPanel);
  // The row is looked up by cityId, as its place in the list need not follow the ids, and scrolled
  // to before it is pressed.
  const index = list.items.findIndex((city) => city.cityId === cityId);
  list.scrollToIndex(index);
  await press(firstShown(SimpleButton, list.getItemByIndex(index)));
  expect([isShown(DefenseSelectCityPanel), defense().showCityInfoVo?.cityId]).toEqual([false, cityId]);
}

const openTeams = () => press(buttonPictured(firstShown(DefenseCityInfoPanel), 'defense_'));
/**
 * Team ids count from 1 and the rows from 0: team 2 is element 1.
 */
const teamRow = (teamId: number) => shownIn(stage, DefenseFormationItem)[teamId - 1];

/** The first five in the selection who are free and share no name. */
function freeFive(): number[] {
  const isFree = (id: number) => PrepFightDefenseManager.getInstance().otherFormationOf(id) === undefined;
  // Reversed, so that of two generals with one name the one listed first is written last and wins.
  // Listed as A1, B, A2, the map is filled with A2, B, A1; the key A keeps its first place, and
  // the values are A1, B.
  const byName = new Map(
    selection.listed
      .filter(isFree)
      .toReversed()
      .map((id) => [general(id).name, id]),
  );
  // Taken from the end, because the reversal put the start of the list there. With too few free
  // generals the result is shorter, and editTeam() would wait in vain for a full team.
  return [...byName.values()].slice(-FIVE.length);
}

/** Sets a team from its row, with the first adviser who is free. */
async function editTeam(teamId: number): Promise<void> {
  await press(teamRow(teamId).editButton);
  const generals = freeFive();
  selection.pick(...generals);
  selection.tapAdviser();
  await settle();
  await screenshot(`defense-advisers-${teamId}`);
  await press(firstShown(ChoseAdviserItem, firstShown(DefenseChoseAdviserPanel)).gBtnChose);
  selection.confirm();
  // Later steps read the team from DefenseManager, so it counts as set when its generals have
  // arrived there.
  await playUntil(() => defense().getFormationInfo(teamId)?.generalList.length === FIVE.length);
}

async function attackWith(teamId: number): Promise<void> {
  await screenshot(`defense-teams-${teamId}`);
  // Two taps with no await between them, so no answer to the first can be handled before the
  // second. The attack must still go ahead normally.
  tap(teamRow(teamId).sendButton);
  tap(teamRow(teamId).sendButton);
  await playUntil(() => isShown(PrepFightSelectPanel));
  expect([isShown(DefenseFormationPanel), isShown(DefenseCityInfoPanel)]).toEqual([false, false]);
  tap(firstShown(PrepFightSelectPanel).beginButton);
  await playUntil(() => isShown(FightTalk));
  // The battle takes the main screen away, and the controller removes the HUD with it.
  expect(isShown(DefenseSceneUI)).toBe(false);
}

test('a city is taken and lost, another protected; the event ends in a battle', { timeout: 400_000 }, async () => {
  const player = await enterHud();
  const said = watchNotices();
  expect(textsOf(stateIcon())).toContain('激戰中');
  await press(stateIcon() ?? stage);
  await screenshot('defense-entry');
  await press(buttonPictured(firstShown(DefenseEnterPanel), 'defense_1_png'));
  // The country has to be known first: the filters below compare cities with it.
  await playUntil(() => isOnMap() && defense().country > 0);
  await settle(2000);
  await screenshot('defense-map');

  const isOwnTeamIn = (city: DefenseCityVo) => city.playerId === RoleManager.getInstance().roleInfo.playerID;
  // Counts on the centre being the first city in cityDic that another country holds and nobody is
  // fighting for; the next such city becomes the foreign one.
  const [center, foreign] = [...defense().cityDic.values()].filter(
    ({ country, isFighting }) => country !== defense().country && !isFighting,
  );
  // A playerId of '0' marks a city that nobody defends.
  const [home] = defense()
    .getCityListByCountry(defense().country)
    .filter(({ playerId }) => playerId === '0');
  await press(hudIcon(ActivityIconConst.ICON_DEFENSE_MINI_MAP));
  await screenshot('defense-mini-map');
  // The items follow the city ids, which start at 1.
  await press(shownIn(stage, DefenseMiniMapItem)[home.cityId - 1]);
  expect(isShown(DefenseMiniMapPanel)).toBe(false);
  // Compared by identity: the item holds the manager's own object. That object is updated in
  // place, so home and center show later changes without being fetched again.
  await press(shownIn(stage, DefenseCityItem).filter(({ vo }) => vo === home)[0]);
  await screenshot('defense-city-empty');
  await openTeams();
  // A team without generals gets a notice and the panel stays open, so the editing below can use
  // the same rows.
  await press(teamRow(1).sendButton);
  expect(said()).toEqual(['這支隊伍還沒有武將，請先編隊']);
  await editTeam(1);
  // Draws on the generals left over, since freeFive() passes over those in another team.
  await editTeam(2);
  await dismiss(DefenseFormationPanel);
  await dismiss(DefenseCityInfoPanel);

  await press(hudIcon(ActivityIconConst.ICON_DEFENSE_ADDITION));
  await screenshot('defense-center');
  await press(buttonPictured(firstShown(DefenseCenterCityPanel), 'defense_7_png'));
  await press(shownIn(stage, DefenseCityItem).filter(({ vo }) => vo === center)[0]);
  await openTeams();
  await attackWith(2);
  await playToResult();
  await leaveResult();
  // A win shows in three places: the city's player, its country, and the cityId of the team that
  // now stands there.
  expect([isOwnTeamIn(center), center.country, defense().getFormationInfo(2)?.cityId]).toEqual([
    true,
    defense().country,
    center.cityId,
  ]);
  expect(textsOf(firstShown(DefenseSceneUI)).join()).toContain('攻下');

  // Set by updateBonus() in DefenseIcon, now that the country holds the centre.
  expect(textsOf(hudIcon(ActivityIconConst.ICON_DEFENSE_ADDITION))).toContain('加成中');
  for (const city of [foreign, center]) {
    await openCity(city.cityId);
    await screenshot(`defense-city-${city.cityId}`);
    await press(shownIn(stage, MonsterHeadGrid)[1]);
    await dismiss(OtherMasterPanel);
    await dismiss(DefenseCityInfoPanel);
  }

  await press(hudIcon(ActivityIconConst.ICON_DEFENSE_CITY_AWARD));
  await screenshot('defense-awards');
  const [tier] = shownIn(stage, DefenseCityAwardItem);
  await press(tier.claimButton);
  await press(BESIDE_THE_RESULT);
  // The claimed tier has moved from the front to the end, behind the two that are still open.
  expect(shownIn(stage, DefenseCityAwardItem).map(({ data }) => data.state)).toEqual([
    ReceiveState.UnReceive,
    ReceiveState.UnReceive,
    ReceiveState.HasReceive,
  ]);
  await screenshot('defense-awards-claimed');
  await dismiss(DefenseCityAwardPanel);
  // The client's picture of the teams, the centre and the claimed tiers has to match the server's.
  await expectServerAgrees(player, () => [
    defense().getFormationInfo(1),
    defense().getFormationInfo(2),
    center.playerId,
    defense().cityAwardIdList,
  ]);

  sendGm('lose defense city');
  await playUntil(() => shownIn(stage, DefenseTipPaopao).length === 2);
  await settle();
  await screenshot('defense-hud');
  // This bubble leads to home, where no team has been sent yet, hence the playerId '0' below.
  await press(shownIn(stage, DefenseTipPaopao)[1]);
  expect(defense().showCityInfoVo).toMatchObject({ cityId: home.cityId, playerId: '0' });
  await openTeams();
  // Drops the notices so far, so that the check below sees just the refusal.
  said();
  // Team 2 stood in the city that was lost and has to rest.
  await press(teamRow(2).sendButton);
  expect(said()).toEqual(['這支隊伍正在休整']);
  await screenshot('defense-team-rests');
  // Home belongs to the player's own country and is empty, so team 1 moves in without a battle.
  await press(teamRow(1).sendButton);
  expect([isOwnTeamIn(home), isShown(DefenseFormationPanel), isShown(DefenseCityInfoPanel)]).toEqual([
    true,
    false,
    false,
  ]);

  await openCity(foreign.cityId);
  await screenshot('defense-city-hidden');
  await openTeams();
  await attackWith(1);
  // The event closes while the battle is running. In that case onEventEnd() in DefenseController
  // holds the end view back, so it must not be there together with the battle's result.
  sendGm(`set defense state ${DefenseStateType.UnOpen}`);
  await playUntil(() => defense().actState === DefenseStateType.UnOpen);
  await playToResult();
  expect(isShown(DefenseFightResultView)).toBe(false);
  await leaveResult();
  await settle(2000);
  await screenshot('defense-end');
  await press(BESIDE_THE_RESULT);
  // The player stays on the map after the end, HUD included, while the entry icon is gone because
  // isOpen is false.
  expect([isShown(DefenseFightResultView), isShown(DefenseSceneUI), stateIcon()]).toEqual([false, true, undefined]);
});

test('the way in is refused by the state and then the qualification, and leads out again', async () => {
  await enterHud();
  const said = watchNotices();
  sendGm('set defense qualified 0');
  await playUntil(() => defense().isHadQualifications === 0);
  // The event is still open here, so the refusal comes from the qualification.
  enter();
  sendGm(`set defense state ${DefenseStateType.UnOpen}`);
  await playUntil(() => !defense().isOpen);
  // The qualification is still lacking, but the state is looked at first and decides the notice.
  enter();
  expect(said()).toEqual(expect.arrayContaining(['沒有參戰資格，可以參加競猜', '活動尚未開啟']));
  sendGm(`set defense state ${DefenseStateType.Ready}`);
  sendGm('set defense qualified 1');
  await playUntil(() => defense().isOpen && defense().isHadQualifications === 1);
  expect(textsOf(stateIcon())).toContain('備戰中');
  // Ready is enough to get in; of the states, UnOpen alone is refused.
  enter();
  await playUntil(isOnMap);
  const { playerAvatarId: playerAvatar } = RoleManager.getInstance().roleInfo;
  // The name contains markup, which the row has to print as plain characters.
  const kills = M_DEFENSE_SUCC_KILLS.of({ killTypes: 2, playerName: '<b>甲', gameId: 5, playerAvatar });
  SocketProxy.getInstance().receiveMsg(kills.MSG, kills);
  await settle(2500);
  await screenshot('defense-kills');
  expect(textsOf(firstShown(DefenseKillsItem))).toEqual(['[5]<b>甲']);
  // On the map already, so the refusal is not consulted and isAutoClose makes the same event lead
  // out. Nothing is awaited before the check: the map must be left by the time emit() returns.
  bus().emit(EventName.ENTER_DEFENSE_SCENE, { isAutoClose: true });
  expect([isOnMap(), isShown(DefenseSceneUI)]).toEqual([false, false]);
});
