/*
 * Plays through the HUD over the defense map on the real stage: the life of a team, the folding
 * panel, the title in both phases and the room that the parts leave each other. Each test enters
 * the map first and then drives it by taps, events and messages handed to the socket proxy as if
 * they had been received. Time is moved by the test clock or by waiting for a condition, and
 * results are read from the shown texts, positions and recorded events. Within a test the steps
 * build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { LayerManager } from '#core/app/LayerManager';
import { allAnswered } from '#core/app/openScreen';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import {
  DefenseStateType,
  M_DEFENSE_FIGHT_SUCC,
  M_DEFENSE_START,
  M_DEFENSE_SUCC_KILLS,
  M_DEFENSE_TABLE_INFO,
} from '#protocol';
import { ChatSimplePanel } from '#social/chat/panel/ChatSimplePanel';
import { playUntil, press } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { sendGm } from '#testing/property';
import { isInReach, screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { DefenseKillsItem } from './DefenseKillsItem';
import { DefenseLogItem } from './DefenseLogItem';
import { DefenseSceneFormationItem } from './DefenseSceneFormationItem';
import { DefenseSceneInfoView } from './DefenseSceneInfoView';
import { DefenseSceneRankItem } from './DefenseSceneRankItem';
import { DefenseSceneTitle } from './DefenseSceneTitle';
import { DefenseSceneUI } from './DefenseSceneUI';
import { DefenseTipPaopao } from './DefenseTipPaopao';
import { PaopaoType } from './PaopaoType';

/**
 * The helpers are functions because managers and shown objects must be looked up at the moment of
 * use; a bubble or panel found earlier may be gone.
 */
const bus = () => GameDispatcher.getInstance();
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const defense = () => DefenseManager.getInstance();
const bubbles = () => shownIn(stage, DefenseTipPaopao);
const panel = () => firstShown(DefenseSceneInfoView);
const firstTeam = () => textsOf(firstShown(DefenseSceneFormationItem)).join('');

/**
 * It waits until the player's country is known as well as the HUD shown, since the tests choose
 * cities by that country.
 */
async function enterMap(): Promise<void> {
  await enterHud();
  bus().emit(EventName.ENTER_DEFENSE_SCENE);
  await playUntil(() => defense().country > 0 && shownIn(stage, DefenseSceneUI).length > 0);
  await settle(2000);
}

// The stations are: not formed, ready, stationed in a city, resting after its loss, and ready
// again.
test('a team is followed into a city, out of it and through its rest', async () => {
  await enterMap();
  expect(firstTeam()).toBe('一隊: 尚未編隊編隊');
  await selection.open(21, { cityId: 0 });
  selection.pick(...FIVE);
  selection.confirm();
  await playUntil(() => firstTeam() === '一隊: 待命查看');
  // A city of the player's own country that nobody defends, as `playerId` 0 tells.
  const [home] = defense()
    .getCityListByCountry(defense().country)
    .filter(({ playerId }) => playerId === '0');
  bus().emit(EventName.SEND_DEFENSE_CITY_PROTECT, { cityId: home.cityId, teamId: 1 });
  await playUntil(() => firstTeam() === `一隊: 駐守${home.cityName}查看`);
  const looks = recordData(EventName.DEFENSE_FOCUS_TO_CITY);
  // The point lies left of the button, which begins at x 209, so the tap meets the row and looks
  // at the city.
  await press(firstShown(DefenseSceneFormationItem).localToStage(120, 20));
  expect(looks).toEqual([home.cityId]);

  // As in a battle.
  MainUIManager.getInstance().closeAllUI();
  sendGm('lose defense city');
  // The message comes while the HUD is closed. The banner is put into its layer all the same and
  // plays only once it comes on stage.
  receive(M_DEFENSE_SUCC_KILLS.of({ killTypes: 1, playerName: '甲', playerAvatar: FIVE[0] }));
  await playUntil(() => defense().getFormationInfo(1)?.cityId === 0);
  const { country } = defense();
  // The lost city is reported as empty and of the player's own country, which is the case for the
  // hint about a city to hold.
  receive(M_DEFENSE_TABLE_INFO.of({ defenseCityList: [{ cityId: home.cityId, country, playerId: '0' }] }));
  MainUIManager.getInstance().setUIShow();
  await settle();
  expect([firstTeam(), bubbles().map((bubble) => textsOf(bubble))]).toEqual([
    '一隊: 休整中查看',
    [['一隊正在休整，本國有空城可以駐守']],
  ]);
  expect(shownIn(stage, DefenseKillsItem).length).toBe(1);
  await screenshot('defense-hud-rest');
  // Long enough for the bubble to fade, while the rest goes on.
  clock.advance(50_000);
  expect([firstTeam(), bubbles().length]).toEqual(['一隊: 休整中查看', 0]);
  // The rest ends within these 14 seconds, and the bubble about it is still in its ten seconds of
  // standing.
  clock.advance(14_000);
  expect([firstTeam(), bubbles().map((bubble) => textsOf(bubble))]).toEqual([
    '一隊: 待命查看',
    [['一隊休整完畢，可以出戰']],
  ]);
  const opened = recordData(EventName.OPEN_DEFENSE_FORMATION_PANEL);
  await press(bubbles()[0]);
  // The tap opens the panel for team 1 with type 2, and the bubble stays where it is.
  expect([opened, bubbles().length]).toEqual([[{ type: 2, id: 1 }], 1]);

  // The answer comes when a battle has begun.
  FightManager.getInstance().isAllFighting = true;
  bus().emit(EventName.SEND_DEFENSE_CITY_INFO, home.cityId);
  await allAnswered();
  // An answer that arrives during a battle must not bring up the city's info.
  expect(defense().showCityInfoVo).toBeUndefined();
});

test('the panel shows the ranking, folds away and comes back with the main screen', async () => {
  await enterMap();
  await press(buttonLabelled(panel(), '國家排行'));
  const { country } = defense();
  // Ranks count from one, rows from zero. The emblem is a picture, so only rank and number of
  // cities appear among the texts.
  const ownRow = shownIn(panel(), DefenseSceneRankItem)[defense().myCountryRank - 1];
  expect(textsOf(ownRow)).toEqual([
    String(defense().myCountryRank),
    `佔領${defense().getCityListByCountry(country).length}城`,
  ]);
  await screenshot('defense-hud-ranks');
  await press(buttonPictured(stage, 'main_chat'));
  await screenshot('defense-hud-chat');
  // The open chat covers the row, so it cannot be tapped until the small chat panel is back.
  expect(isInReach(ownRow)).toBe(false);
  bus().emit(EventName.OPEN_CHAT_SIMPLE_PANEL);
  await settle();
  // The part `defense_2` fits both pictures of the arrow, `defense_24` and `defense_25`, so one
  // lookup serves either state.
  const arrow = () => buttonPictured(panel(), 'defense_2');
  await press(arrow());
  expect([panel().x, arrow().source]).toEqual([-315, 'defenseSkin_json.defense_25_png']);
  await screenshot('defense-hud-folded');
  await press(arrow());
  expect(panel().x).toBe(0);
  // It is folded once more before the main screen closes, to show that the return opens it without
  // a tap.
  await press(arrow());
  MainUIManager.getInstance().closeAllUI();
  MainUIManager.getInstance().setUIShow();
  await settle();
  expect([panel().x, arrow().source]).toEqual([0, 'defenseSkin_json.defense_24_png']);
});

test('the title names the holder of the centre, and before the fight only the time until then', async () => {
  await enterMap();
  const looks = recordData(EventName.DEFENSE_FOCUS_TO_CITY);
  const title = () => firstShown(DefenseSceneTitle);
  const holder = { country: 2, playerId: '5', playerName: '<b>乙', gameId: 3 };
  receive(M_DEFENSE_TABLE_INFO.of({ defenseCityList: [{ cityId: DefenseConst.CENTER_CITY_ID, ...holder }] }));
  // The first text is the countdown and is left out here. The name keeps its `<b>` as written,
  // behind the number of its game.
  expect(textsOf(title()).slice(1)).toEqual(['佔領國：蜀國', '守將：[3]<b>乙']);
  await press(title());
  expect(looks).toEqual([DefenseConst.CENTER_CITY_ID]);
  const endTime = GameManager.getInstance().clientTime + 65;
  receive(M_DEFENSE_START.of({ state: DefenseStateType.Ready, endTime }));
  // Only two texts are left, since the line of the defender is hidden before the fight.
  expect(textsOf(title())).toEqual(['距離開戰：01分05秒', '編排隊伍，駐守本國城池']);
  clock.advance(10_000);
  // Of 65 seconds 55 should remain; one more or less is allowed for the moment of the tick.
  expect(textsOf(title())[0]).toMatch(/：00分5[4-6]秒$/);
  expect(isInReach(title())).toBe(false);
});

test('four bubbles and five lines of news leave all controls free on every stage', async () => {
  await enterMap();
  const hud = firstShown(DefenseSceneUI);
  // Five messages overfill the news, which has room for three lines.
  for (const oldCountry of [1, 2, 3, 4, 1]) {
    receive(M_DEFENSE_FIGHT_SUCC.of({ playerName: '七個字的長名字', gameId: 1234, oldCountry }));
  }
  for (const [width, height] of [
    [1280, 720],
    [1560, 720],
    [1280, 960],
  ]) {
    stage.fit(width, height);
    // The bubbles come at once, so the fourth pushes out the first without any waiting.
    for (const id of [1, 2, 3, 4]) hud.showPaopao(`${id}`, PaopaoType.LOST_CITY, [id]);
    await settle();
    // The distances from the bottom are 2, 3 and 4 times the bubble's height of 153, whatever the
    // height of the stage.
    expect(bubbles().map((bubble) => [textsOf(bubble)[0], height - bubble.y])).toEqual([
      ['2', 612],
      ['3', 459],
      ['4', 306],
    ]);
    await screenshot(`defense-hud-${width}-${height}`);
    // Only the last three lines are in view; the earlier ones are scrolled out and would give
    // rectangles that nobody sees.
    const news = shownIn(hud, DefenseLogItem).slice(-3);
    const parts = [firstShown(DefenseSceneTitle), ...shownIn(panel(), SimpleButton), ...news, ...bubbles()];
    const buttons = shownIn(LayerManager.mainUILayer, SimpleButton).filter((button) => !hud.contains(button));
    // The order matters for the slice below: buttons, chat, then the parts. Each rectangle is
    // shrunk by 2, so that parts which merely touch do not count as covering each other.
    const rects = [...buttons, firstShown(ChatSimplePanel), ...parts].map((box) => box.getStageRect().grown(-2));
    for (const [index, part] of parts.entries()) {
      const rect = part.getStageRect().grown(-2);
      // A part is compared with all buttons, the chat and the parts before it. So no part meets
      // itself, and each pair of parts is tested once.
      const covered = rects.slice(0, buttons.length + 1 + index).filter((other) => other.intersects(rect));
      expect(covered, `${part.constructor.name} on ${width} x ${height}`).toEqual([]);
    }
  }
});
