/*
 * Drives the player's pop-ups through a running game by taps, typed text and jump links, and
 * checks the labels on screen, the managers and the recorded events. Panels are found as
 * singletons and their parts by class, picture name or button label, so a test first opens a panel
 * and lets it settle before it looks inside. Server answers are awaited with `until`, while
 * cool-downs and expiry times are passed by moving the game clock. Two tests replace the feedback
 * request with fixed replies, and one feeds messages straight to the socket without entering the
 * main screen.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { RandomName } from '#core/login/RandomName';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, clock, stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { M_PLAYER_FRAME_PANEL, M_PLAYER_TITLE_PANEL, SettingType } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AppearanceManager } from '../AppearanceManager';
import { WorldAddTipPanel } from '../hud/popups/WorldAddTipPanel';
import { MainUIManager } from '../MainUIManager';
import { GameTipPanel } from '../shared/GameTipPanel';
import { AppearanceController } from './appearance/AppearanceController';
import { ChangeAppearancePanel } from './appearance/ChangeAppearancePanel';
import { ChangeHeadItem } from './appearance/ChangeHeadItem';
import { ChangeTitleItem } from './appearance/ChangeTitleItem';
import { FeedBackPanel } from './feedback/FeedBackPanel';
import { ChangeNamePanel } from './info/ChangeNamePanel';
import { RolePanel } from './info/RolePanel';
import { playerScreens } from './playerLinks';

const role = () => RoleManager.getInstance().roleInfo;
const press = (root: Box, label: string) => tap(buttonLabelled(root, label));
/**
 * Waits for a message by its language id, so a change of wording doesn't break the test.
 */
const said = (textId: number) => until(() => textsOf().includes(LanguageUtil.getLanguage(textId)));
/**
 * Matches any part of the picture's name and gives a list, from which callers pick by position.
 */
const pictured = (root: Box, part: string) => shownIn(root, SimpleButton).filter(({ source }) => source.includes(part));

/**
 * Settles before the picture is taken, so that it shows the panel at rest.
 */
async function look(name: string): Promise<void> {
  await settle();
  await screenshot(`player-${name}`);
}

/**
 * The event is emitted by hand after the text is set, so that whatever listens for edits finds the
 * new text in place.
 */
function type(input: EditableText, text: string): void {
  input.text = text;
  input.emit(EditableText.CHANGE);
}

test('the own screen switches the sound and leads to the tips', async () => {
  await enterHud();
  // Recording has to start before the taps, as the list is compared in full at the end.
  const saved = recordData(EventName.SAVE_SYSTEM_SETTING_INFO);
  tap({ x: 50, y: 50 });
  const panel = singleton(RolePanel);
  await look('info');
  // Changed while the panel is open, to show that an open panel follows the world level.
  MainUIManager.getInstance().worldLevel = 61;
  expect(textsOf(panel)).toContain('61');
  tap(pictured(panel, 'help')[0]);
  expect(singleton(WorldAddTipPanel).isPop).toBe(true);
  singleton(WorldAddTipPanel).close();

  press(panel, '設定');
  await settle();
  const [music, , world] = pictured(panel, 'systemSkin');
  tap(music);
  // Music is off and effects are still at full volume: the two switches don't affect each other.
  expect([SoundUtil.musicSoundVolume, SoundUtil.effectSoundVolume]).toEqual([0, 1]);
  await look('settings');
  tap(music);
  tap(world);
  await said(447);
  // Two taps on music save 0 and then 100. The tap on the world switch must add no record of its
  // own here.
  expect(saved).toEqual([0, 100].map((value) => ({ type: SettingType.music_control, value })));

  press(panel, '錦囊');
  await settle(3000);
  await look('tips');
  tap(pictured(panel, 'tipIcon_1')[0]);
  await look('tip');
  expect(textsOf(singleton(GameTipPanel))).toContain(LanguageUtil.getLanguage(655));
});

test('a head is taken, and a title is unlocked, worn, renewed and runs out', async () => {
  await enterHud();
  OpenLinkUtil.open(OpenLinkUtil.CODE_GO_APPEARANCE_HEAD);
  const panel = singleton(ChangeAppearancePanel);
  await settle();
  const head = shownIn(panel, ChangeHeadItem)[2];
  tap(head);
  press(panel, '確定');
  // The role takes the new head some time after the press, so the test waits for the id instead of
  // reading it at once.
  await until(() => role().playerAvatarId === head.data.tid);
  // Another head is chosen but not confirmed, so the picture shows a choice that differs from the
  // head in use.
  tap(shownIn(panel, ChangeHeadItem)[4]);
  await settle(3000);
  await look('heads');

  // The item's `tid` chooses the entry, so the buttons below act on title 2 without a tap on its
  // cell.
  OpenLinkUtil.open(OpenLinkUtil.CODE_GO_APPEARANCE_TITLE, { tid: 135022 });
  await settle();
  const title = AppearanceManager.getInstance().getTitleVo(2);
  // Pressed while the title is still locked. The title of the role is still 0 after the unlocking,
  // so neither this press nor the unlocking itself puts it on.
  press(panel, '佩戴');
  press(panel, '激活');
  await until(() => textsOf().includes('成功激活稱號運籌帷幄'));
  expect(role().title).toBe(0);
  press(panel, '佩戴');
  await until(() => role().title === 2);
  press(panel, '續期');
  await until(() => textsOf().includes('稱號運籌帷幄的有效期已延長'));
  await settle(3000);
  await look('titles');

  const cell = shownIn(panel, ChangeTitleItem).find(({ id }) => id === 2);
  // The title now ends 2 seconds ahead: the cell still counts as active at the next check, and
  // 3500 ms carry it past the end.
  AppearanceManager.getInstance().updateTitle(2, GameManager.getInstance().clientTime + 2);
  expect(textsOf(cell)).not.toContain('未激活');
  clock.advance(3500);
  // Nothing but time has passed, so both the record and the open cell must notice the expiry by
  // themselves.
  expect([title?.isActive, textsOf(cell).includes('未激活')]).toEqual([false, true]);

  OpenLinkUtil.open(OpenLinkUtil.CODE_GO_APPEARANCE_HEAD_FRAME, { tid: 135013 });
  await look('frames');
  press(panel, '頭像');
  expect(shownIn(panel, ChangeHeadItem)).not.toEqual([]);
});

test('a new player is renamed in the third step, and hears why a name is refused', async () => {
  await enterHud('new~steps0-2,5-17');
  FilterDirtyUtil.setWords(['壞']);
  // The first name holds the forbidden word and must be passed over, so the second draw is the one
  // that fills the input.
  vi.spyOn(RandomName, 'getRandomName').mockReturnValueOnce('壞人').mockReturnValueOnce('好人');
  GameDispatcher.getInstance().emit(EventName.CLOSE_STORY, 3);
  const panel = singleton(ChangeNamePanel);
  const [input] = shownIn(panel, EditableText);
  expect(input.text).toBe('');
  await look('name');
  expect(input.text).toBe('好人');

  // An empty name and the name already in use are refused, each with its own message.
  for (const [name, textId] of [
    ['', 505],
    [role().playerName, 101166],
  ] as const) {
    input.text = name;
    press(panel, '確定');
    await said(textId);
    clock.advance(1000);
  }
  // One sign and five random hex digits make a name of six characters that differs from run to
  // run.
  input.text = `名${crypto.randomUUID().slice(0, 5)}`;
  press(panel, '確定');
  await until(() => !panel.isPop);
  expect(role().playerName).toBe(input.text);
  // Renaming also has to finish the guide step that opened the panel.
  expect(GuideManager.getInstance().needToGuide(3)).toBe(false);
});

test('feedback starts its cool-down only when the service accepts it', async () => {
  await enterHud();
  playerScreens.feedback();
  const panel = singleton(FeedBackPanel);
  await settle();
  const [title, content] = shownIn(panel, EditableText);
  press(panel, '確定');
  await said(1639);
  type(title, '城門');
  // Sixteen characters are too many. The input goes back to the former title as a whole and is not
  // cut to fit.
  type(title, '長'.repeat(16));
  type(content, '城門的旗子不會動');
  expect(title.text).toBe('城門');
  await settle(3000);
  await look('feedback');

  const post = vi.spyOn(WebInterfaceUtil, 'getDataXHRByPost');
  // Every reply here counts as a refusal, and the flag tells whether an alert appears. An empty
  // body and a status of 0 raise one; text that is no JSON and a status of 1 with other data than
  // success do not.
  const replies = [
    ['', true],
    ['{"status":0}', true],
    ['{"status":0,"message":[],"errorcode":{}}', true],
    ['<html>', false],
    ['{"status":1,"data":"x"}', false],
  ] as const;
  for (const [reply, isAlerted] of replies) {
    // Answers within the press itself, so the result can be checked on the next line. `?? true`
    // supplies a return value when the callback gives none.
    post.mockImplementationOnce((_url, callback, owner) => callback.call(owner, reply, undefined) ?? true);
    press(panel, '確定');
    // The title stays after each refusal, so the player can send the same text again.
    expect([Alert.getInstance().onStage, title.text], reply).toEqual([isAlerted, '城門']);
    Alert.close();
  }
  // The five one-time replies are used up, so this press reaches the real method again.
  press(panel, '確定');
  await said(1641);
  expect([title.text, content.text]).toEqual(['', '']);
  // Opening the panel anew must not end the cool-down.
  panel.close();
  panel.open();
  // Found by picture, because the label of this button changes during the cool-down.
  tap(pictured(panel, 'btn_2')[1]);
  expect(textsOf(stage).some((text) => text.startsWith('請在'))).toBe(true);
  clock.advance(301_000);
  expect(pictured(panel, 'btn_2')[1].label).toBe('確定');
});

test('no input takes the characters that would forge a signed report', async () => {
  await enterHud();
  for (const panel of [singleton(ChangeNamePanel), singleton(FeedBackPanel)]) {
    panel.open();
    await settle();
    const typed: string[] = [];
    for (const input of shownIn(panel, EditableText)) {
      // Emptied first, as the name panel fills in a random name by itself.
      input.text = '';
      tap(input);
      // Real key strokes are needed here, since text set by code would not go through the input's
      // filter. Of `a&b=<c>` only `abc` may remain.
      await userEvent.keyboard('a&b=<c>');
      typed.push(input.text);
    }
    // A set with one member proves that all inputs of the panel gave the same result.
    expect(new Set(typed)).toEqual(new Set(['abc']));
    panel.close();
  }
});

test('frames and titles that come before the tables are not lost', () => {
  // The order is the point: the controller listens, the messages arrive, and only then is the
  // table parsed.
  AppearanceController.getInstance().init();
  const owned = [{ id: 1, time: 0 }];
  for (const message of [
    M_PLAYER_FRAME_PANEL.of({ playerFrameList: owned }),
    M_PLAYER_TITLE_PANEL.of({ playerTitleList: owned }),
  ]) {
    SocketProxy.getInstance().receiveMsg(message.MSG, message);
  }
  const manager = AppearanceManager.getInstance();
  // Only id 1 is owned. Its time of 0 must count as active, and id 2 must stay inactive.
  const attr = { 1: { name: 'owned' }, 2: { name: 'not owned' } };
  manager.parseConfigData({ 1: { attr }, 2: { attr } });
  GameManager.getInstance().isDecodedConfig = true;
  for (const records of [manager.getHeadFrameDic(), manager.getTitleDic()]) {
    expect([...records.values()].map(({ isActive }) => isActive)).toEqual([true, false]);
  }
});

test('no screen leaves anything running', async () => {
  await enterHud();
  const { cityTaxResult: _, ...screens } = playerScreens;
  for (const show of Object.values(screens)) {
    await expectNoLeftovers((): PopPanel => {
      show();
      // Each screen has to put its panel first among the open ones, or the wrong panel would be
      // examined.
      return PopPanelManager.getInstance().openPanels[0];
    });
  }
}, 120_000);

test('a success of the feedback service counts whatever it has in the fields of a failure', async () => {
  await enterHud();
  // `message` and `errorcode` look just as in a refused reply above; status 1 with `success` has
  // to outweigh them.
  const reply = '{"status":1,"data":"success","message":[],"errorcode":{}}';
  vi.spyOn(WebInterfaceUtil, 'getDataXHRByPost').mockImplementation(
    (_url, callback, owner) => callback.call(owner, reply, undefined) ?? true,
  );
  playerScreens.feedback();
  const panel = singleton(FeedBackPanel);
  await settle();
  for (const field of shownIn(panel, EditableText)) type(field, '城門');
  press(panel, '確定');
  await said(1641);
});
