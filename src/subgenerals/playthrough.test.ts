/*
 * Plays the sub-general screens by tapping what is on stage in an entered world, and checks what
 * the managers, the notices and the visible texts then hold. `until` waits for a state that an
 * answer must bring, while `settle` lets loading and animation go on before the next tap. The
 * first test is one long story: attaching, levelling, awakening, skills and equipment build on
 * each other, so its helpers rely on that order. The other tests enter the world anew and cover
 * the windows, light records, a reconnect and the limits of awakening.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { WebSocket } from '#core/net/WebSocket';
import { type Box, clock, resources, stage } from '#engine';
import { BuildAdvanceManager } from '#equipment/forge/advance/BuildAdvanceManager';
import { BuildStrengthManager } from '#equipment/forge/strength/BuildStrengthManager';
import { ExpBar } from '#equipment/shared/ExpBar';
import { LevelDesBox } from '#equipment/shared/LevelDesBox';
import { SubMasterTabType } from '#generals/data/SubMasterTabType';
import { MasterEquipItem } from '#generals/panel/equip/MasterEquipItem';
import { MasterEquipSubView } from '#generals/panel/equip/MasterEquipSubView';
import { MasterSubMasterGrid } from '#generals/shared/MasterSubMasterGrid';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { CountSlider } from '#items/shared/CountSlider';
import { SubMasterSkillTips } from '#items/shared/SubMasterSkillTips';
import { BUILD_SKIN, UNLOAD_SKIN } from '#items/tips/menu/MuneBtnListBase';
import { SubMasterTipsEquipGrid } from '#items/tips/subgeneral/SubMasterTipsEquipGrid';
import { PropsEquipSubType, SubGeneralPreInfoSocketVo } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { firstShown, openGeneralPanel } from '#testing/generals';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { Effect } from '#ui/effect/Effect';
import { DownMenu } from '#ui/menu/DownMenu';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SubMasterFlagManager } from './equipment/SubMasterFlagManager';
import { SubMasterWearItem } from './equipment/SubMasterWearItem';
import { SubMasterWearView } from './equipment/SubMasterWearView';
import { SubRoleEquipManager } from './equipment/SubRoleEquipManager';
import { SubBuildAdvanceGrid } from './forge/advance/SubBuildAdvanceGrid';
import { SubBuildAdvanceMaterialPanel } from './forge/advance/SubBuildAdvanceMaterialPanel';
import { SubBuildAdvanceView } from './forge/advance/SubBuildAdvanceView';
import { SubBuildManager } from './forge/SubBuildManager';
import { SubBuildPanel } from './forge/SubBuildPanel';
import { SubMasterAwakenSelGrid } from './growth/awaken/SubMasterAwakenSelGrid';
import { SubMasterAwakenShowGrid } from './growth/awaken/SubMasterAwakenShowGrid';
import { SubMasterAwakenSucPanel } from './growth/awaken/SubMasterAwakenSucPanel';
import { SubMasterAwakenView } from './growth/awaken/SubMasterAwakenView';
import { SubMasterAwakenManager } from './growth/SubMasterAwakenManager';
import { SubMasterSkillGrid } from './growth/skills/SubMasterSkillGrid';
import { SubMasterSkillUpPanel } from './growth/skills/SubMasterSkillUpPanel';
import { SubMasterManager } from './roster/SubMasterManager';
import { SubMasterVo } from './roster/SubMasterVo';
import { SubMasterGrid } from './shared/SubMasterGrid';
import { SubMasterListItem } from './window/SubMasterListItem';
import { SubMasterListItem2 } from './window/SubMasterListItem2';
import { SubMasterPanel } from './window/SubMasterPanel';
import { SubMasterPanel2 } from './window/SubMasterPanel2';
import { SubMasterShowView } from './window/SubMasterShowView';

/** Of the sample player: a general without a sub-general, and one with. */
const [LONER, LEADER] = [1004, 1001];
/**
 * Ids of records in the roster, not of templates. `SPARE_SAGE` and the id after it are the two
 * candidates for sacrifice, and awakening uses up the first.
 */
const [SAGE, COMMANDER, SPARE_SAGE] = [7_000_001, 7_000_003, 7_000_004];
const [DAGGER, MAIL, LONG_SWORD] = [190001, 190002, 190005];
const LEVEL_FLASH = 10032;
const { SUB_WEAPON, SUB_CLOTH } = PropsEquipSubType;

const roster = () => SubMasterManager.getInstance();
const pills = () => BagManager.getInstance().getPropsCountByTid(PropsConst.SUB_MASTER_EXP_DAN);
/**
 * Looked up anew at each call, because a change puts a new record into the roster. The blank
 * record lets the conditions polled by `until` read fields even while there is none.
 */
const commander = () => roster().getSubMasterVo(COMMANDER) ?? new SubMasterVo();
const wornBy = (id: number) =>
  SubRoleEquipManager.getInstance()
    .getEquipByRoleId(id)
    .map(({ tid }) => tid);

/**
 * Builds a record from id, template and level alone, like those of a short roster message.
 * `selSubMasterVo` withholds such a record until its detail has come.
 */
const lighten = ({ id, tid, level }: SubMasterVo) =>
  new SubMasterVo().parsePreData(SubGeneralPreInfoSocketVo.of({ id, tid, level }));

/** The topmost that is shown and fits. */
function find<T extends Box>(type: abstract new (...args: never[]) => T, fits: (it: T) => boolean): T {
  const found = shownIn(stage, type).findLast(fits);
  if (!found) throw new Error(`No such ${type.name} is shown: ${fits}`);
  return found;
}

const tapPicture = (source: string) => tap(find(SimpleButton, (it) => it.source === source));
const tapLabel = (label: string) => tap(buttonLabelled(stage, label));

/**
 * Loading is awaited twice: what the clock's step of 600 brings up may ask for further pictures,
 * and a screenshot must not miss them.
 */
async function settle(shot?: string): Promise<void> {
  await resources.idle();
  clock.advance(600);
  await resources.idle();
  if (shot) await screenshot(`sub-${shot}`);
}

async function attach(): Promise<void> {
  openGeneralPanel({ masterId: LONER });
  await settle();
  tap(firstShown(MasterSubMasterGrid));
  await settle('choice');
  tap(find(SubMasterWearItem, ({ data }) => data.id === COMMANDER).button);
  // The carrier changes with the server's answer, not with the tap. By then the choice must have
  // closed itself.
  await until(() => commander().generald === LONER);
  expect(singleton(SubMasterWearView).onStage).toBe(false);
}

/**
 * Taps the same slot as `attach`, but now that somebody is carried it opens his card instead of
 * the choice.
 */
async function openCard(): Promise<void> {
  await settle();
  tap(firstShown(MasterSubMasterGrid));
  await settle();
}

async function gainLevel(): Promise<void> {
  await settle('level');
  const effects = vi.spyOn(Effect, 'createEffect');
  // 1300 are missing, and a pill gives 1000.
  tapPicture('subMaster_json.upBtn_png');
  await until(() => commander().level === 16);
  // Two pills go in at one tap: 2 × 1000 − 1300 leaves 700 towards the next level.
  expect(commander().exp).toBe(700);
  expect(effects.mock.calls.filter(([id]) => id === LEVEL_FLASH)).toHaveLength(1);
}

async function awaken(notices: () => string[]): Promise<void> {
  tapLabel('覺醒');
  await settle('awaken');
  tapPicture('subMaster_json.awakenBtn_png');
  tap(firstShown(SubMasterAwakenShowGrid));
  await settle();
  const candidates = shownIn(stage, SubMasterAwakenSelGrid);
  expect(candidates.map(({ data }) => data.id)).toEqual([SPARE_SAGE, SPARE_SAGE + 1]);
  // The first tap fills the single place, so the second is refused and `SPARE_SAGE` stays the
  // chosen one.
  for (const candidate of candidates) tap(candidate);
  expect(notices()).toEqual(['材料不足', '最多只能選擇1名副將']);
  await settle('material');
  tapPicture('horseSkin_json.okBtn_png');
  tapPicture('subMaster_json.awakenBtn_png');
  await until(() => commander().awakenLv === 1);
  await settle('awakened');
  expect(textsOf(singleton(SubMasterAwakenSucPanel))).toEqual(expect.arrayContaining(['武力：70', '武力：74 ↑4']));
  expect([roster().getSubMasterVo(SPARE_SAGE), commander().skillPoint]).toEqual([undefined, 5]);
  tap({ x: 20, y: 700 });
}

/**
 * Reckons with the 5 points that `awaken` leaves: 13 books bring 130, ten levels of the first
 * skill cost 10, and 125 remain.
 */
async function learn(notices: () => string[]): Promise<void> {
  tapLabel('技能');
  await settle();
  tapPicture('subMaster_json.bookBtn_png');
  await settle();
  tapPicture('smeltSkin_json.useBtn_png');
  // One tap more than the 14 that fit: the count stays at 14, so one step back gives 13/14.
  for (let taps = 0; taps < 15; taps++) tap(firstShown(CountSlider).plusButton);
  expect(notices()).toEqual(['請選擇數量', '技能點已達上限', '技能點已達上限']);
  tap(firstShown(CountSlider).minusButton);
  await settle('books');
  expect(textsOf()).toContain('13/14');
  tapPicture('smeltSkin_json.useBtn_png');
  await until(() => notices().includes('獲得技能點×130'));

  // Reversed, the list starts with the root of the skill tree. A tap on the branch shows only its
  // tips, while the root opens the panel for learning.
  const [root, branch] = shownIn(stage, SubMasterSkillGrid).reverse();
  tap(branch);
  expect([SubMasterSkillTips.getInstance().onStage, singleton(SubMasterSkillUpPanel).onStage]).toEqual([true, false]);
  SubMasterSkillTips.close();
  await settle();
  tap(root);
  await settle('skill-new');
  // Each round waits for its level, because the label to look for depends on it: 學習 for the first
  // level, 升級 for the other nine.
  for (let level = 1; level <= 10; level++) {
    tap(buttonLabelled(singleton(SubMasterSkillUpPanel), level === 1 ? '學習' : '升級'));
    await until(() => commander().getSkillLvById(101) === level);
    if (level === 3) await settle('skill-up');
  }
  await settle('skill-top');
  expect(() => buttonLabelled(singleton(SubMasterSkillUpPanel), '升級')).toThrow();
  tapPicture('btnSkin_json.btn_6_png');
  await settle('skills');
  expect(commander().skillPoint).toBe(125);
}

async function forgeMail(): Promise<void> {
  const mail = () => SubBuildManager.getInstance().selecteEquip;
  // Listens to the generals' own forge: neither the answers nor the materials chosen here may end
  // up in its managers.
  const heardByOtherForge = recordEvents([BuildStrengthManager.STRENG_BACK], BuildStrengthManager.getInstance());
  await until(() => textsOf().includes('消耗：銀兩x600'));
  await settle('forge');
  tapPicture('buildSkin_json.strengKeyBtn_png');
  await until(() => (mail()?.strengthenLv ?? 0) > 15);
  tapLabel('進階');
  await settle();
  tap(firstShown(SubBuildAdvanceGrid));
  await settle();
  tap(singleton(SubBuildAdvanceMaterialPanel).autoBox);
  tapPicture('buildSkin_json.okBtn_png');
  await settle('forge-advance');
  expect([heardByOtherForge, BuildAdvanceManager.getInstance().getSelectList()]).toEqual([[], []]);
  tapPicture('buildSkin_json.advanceBtn_png');
  const { marker } = firstShown(SubBuildAdvanceView);
  // Time goes on in single steps here, so that the moment in which the marker shows is not jumped
  // over, as `settle` could do.
  await until(() => {
    clock.advance(1);
    return marker.picture.onStage;
  });
  // The sub-general's new record has emptied and refilled his slots by now.
  const { cells } = singleton(SubBuildPanel).column;
  // The mail is still selected and has reached step 2. Only the dagger and the mail are worn,
  // hence two filled cells of four.
  expect([mail()?.step, cells.map(({ id }) => id > 0)]).toEqual([2, [true, true, false, false]]);
  tapPicture('btnSkin_json.btn_6_png');
  await settle();
}

async function dress(notices: () => string[]): Promise<void> {
  // A tap on an empty slot brings the pick list, on a filled one the tips with their buttons; the
  // caller knows which to expect.
  const tapSlot = async (type: number) => {
    tap(find(SubMasterTipsEquipGrid, ({ equipType }) => equipType === type));
    await settle();
  };
  const pick = (tid: number) => tap(shownIn(stage, MasterEquipItem).filter(({ data }) => data.tid === tid)[0].button);
  await tapSlot(SUB_WEAPON);
  pick(LONG_SWORD);
  // At level 16 the long sword, which asks for 20, is refused. The list stays open, so the dagger
  // can be picked straight away.
  expect(notices()).toEqual(['副將達到20級才能穿戴']);
  pick(DAGGER);
  await until(() => notices().includes('護衛短劍穿戴成功'));
  expect(shownIn(stage, MasterEquipSubView)).toEqual([]);

  await tapSlot(SUB_CLOTH);
  // This page lists what others wear. The mail must move over from `SAGE`, not be worn twice.
  tapLabel('已穿戴');
  await settle();
  pick(MAIL);
  await until(() => notices().includes('鎖子甲穿戴成功'));
  expect([wornBy(COMMANDER), wornBy(SAGE).includes(MAIL)]).toEqual([[DAGGER, MAIL], false]);
  await settle('card');

  await tapSlot(SUB_CLOTH);
  tapPicture(BUILD_SKIN);
  await forgeMail();
  await tapSlot(SUB_CLOTH);
  const mails = BagManager.getInstance().getPropsCountByTid(MAIL);
  tapPicture(UNLOAD_SKIN);
  await until(() => notices().includes('鎖子甲已卸下'));
  expect([wornBy(COMMANDER), BagManager.getInstance().getPropsCountByTid(MAIL)]).toEqual([[DAGGER], mails + 1]);
}

test('a sub-general is attached, grown and dressed', async () => {
  const player = await enterWorld('rich');
  const notices = watchNotices();
  await attach();
  expect(SubMasterFlagManager.getInstance().getFlagValue(COMMANDER)).toBe(1);
  await openCard();
  tapPicture(BUILD_SKIN);
  await gainLevel();
  await awaken(notices);
  await learn(notices);
  tapPicture('btnSkin_json.btn_6_png');
  await openCard();
  await dress(notices);
  // Compares the whole roster, not just `COMMANDER`, so that side effects on the other
  // sub-generals count as well.
  await expectServerAgrees(player, () =>
    roster()
      .getSubMasterList()
      .map(({ id, level, exp, awakenLv, skillPoint, generald }) => [
        level,
        exp,
        awakenLv,
        skillPoint,
        generald,
        wornBy(id),
      ]),
  );
});

test('a general’s window: the empty slot leads to the choice, and a new sub-general drops the chosen sacrifices', async () => {
  await enterWorld('rich');
  GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_PANEL, { roleId: LONER });
  await settle('empty');
  // The empty place is hit by its coordinates in the view, turned into those of the stage that
  // `tap` expects.
  tap(firstShown(SubMasterShowView).localToStage(166, 246));
  tapLabel('已上陣');
  await settle('choice-attached');
  tapLabel('調用');
  // Nobody picks `SAGE` in a roster list: the selection follows the chosen general, so it becomes
  // whomever he now carries.
  await until(() => roster().subRoleSelId === SAGE);
  await settle();
  expect(find(SubMasterListItem, ({ selected }) => selected).data.id).toBe(LONER);

  tapLabel('覺醒');
  await settle('awaken-two');
  tap(firstShown(SubMasterAwakenShowGrid));
  await settle();
  tap(find(SubMasterAwakenSelGrid, ({ data }) => data.id === SPARE_SAGE));
  expect(SubMasterAwakenManager.getInstance().getSelectIds()).toEqual([SPARE_SAGE]);
  // Raised as a view would do it. `SPARE_SAGE` is chosen as a sacrifice at this moment; once he is
  // the selection himself he must not remain one, so the choice is emptied and its list closed.
  roster().emit(SubMasterManager.REQ_LOAD_SUB_MASTER, { roleId: LONER, subRoleId: SPARE_SAGE });
  await until(() => roster().subRoleSelId === SPARE_SAGE);
  expect([SubMasterAwakenManager.getInstance().getSelectIds(), shownIn(stage, SubMasterAwakenSelGrid)]).toEqual([
    [],
    [],
  ]);

  tap(firstShown(SubMasterGrid, firstShown(SubMasterShowView)));
  await settle();
  tapPicture(UNLOAD_SKIN);
  await until(() => textsOf(singleton(SubMasterPanel)).includes('尚無副將'));
  GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_WEAR_PANEL, { masterId: LEADER });
  tapLabel('已上陣');
  await settle('choice-none');
  // With `COMMANDER` at `LONER`, one is offered to `LEADER` on the page of the attached; once he
  // is free, none.
  for (const [carrier, offered] of [
    [LONER, 1],
    [0, 0],
  ]) {
    roster().setCarrier(COMMANDER, carrier);
    await settle();
    expect(shownIn(stage, SubMasterWearItem)).toHaveLength(offered);
  }
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  tapPicture('master_2_json.subMasterBtn_png');
  expect([open.mock.calls, singleton(SubMasterWearView).onStage]).toEqual([[[OpenLinkUtil.CODE_SUB_PUB]], false]);
});

test('the roster’s window asks for a light record, and before experience is lost at the limit', async () => {
  await enterWorld('rich');
  const notices = watchNotices();
  const light = roster().getSubMasterList().map(lighten);
  roster().setRoster([]);
  OpenLinkUtil.open(OpenLinkUtil.CODE_SUB_MASTER_UP);
  expect(notices()).toEqual(['還沒有副將']);

  roster().setRoster(light);
  OpenLinkUtil.open(OpenLinkUtil.CODE_SUB_MASTER_UP);
  // Checked at once, before any answer: somebody is selected already, but his light record shows
  // no experience bar.
  expect([roster().subRoleSelId, shownIn(stage, ExpBar)]).toEqual([SAGE, []]);
  await until(() => shownIn(stage, ExpBar).length > 0);
  await settle('roster');
  tap(find(SubMasterListItem2, ({ data }) => data.id === COMMANDER));
  // `selSubMasterVo` is undefined for a light record, so this waits for the detail as well as for
  // the selection.
  await until(() => roster().selSubMasterVo?.id === COMMANDER);
  while (commander().level < 19) {
    // One tap need not gain a level, so the wait is for another record object, not for a higher
    // level.
    const before = commander();
    tapPicture('subMaster_json.upBtn_png');
    await until(() => commander() !== before);
  }
  // At level 19 the tap raises a question before it feeds. `whileAsked` can alter the state
  // between question and consent.
  const feedTillFull = async (whileAsked = () => {}) => {
    tapPicture('subMaster_json.upBtn_png');
    await settle();
    whileAsked();
    tap(buttonLabelled(Alert.getInstance(), '確定'));
  };
  const held = pills();
  // Answers to earlier taps come while the question stands.
  await feedTillFull(() => Object.assign(commander(), { exp: commander().maxExp - 1 }));
  await until(() => pills() < held);
  // One point was missing at consent, so one pill is enough: the number is reckoned from the
  // record of that moment, not of the question.
  expect(pills()).toBe(held - 1);
  // Only the client's record was altered; the server's still lacks experience, so the question
  // comes again before level 20.
  await feedTillFull();
  await until(() => commander().level === 20);
  await settle('level-top');
  expect(shownIn(stage, ExpBar)).toEqual([]);
});

test('the window and the forge ask again for a record that a reconnect has left light', async () => {
  await enterWorld('rich');
  const bus = GameDispatcher.getInstance();
  const returnLight = () => {
    // The roster comes before the player's data, while no request leaves.
    const dropping = vi.spyOn(WebSocket.getInstance(), 'sendCmd').mockReturnValue(false);
    // Same order as in the controller's handling of a short roster: the worn items go first, then
    // the light records come in.
    SubRoleEquipManager.getInstance().resetEquipDic();
    roster().setRoster(roster().getSubMasterList().map(lighten));
    // Must come before the event, so that the requests it sets off reach the server; those raised
    // by `setRoster` were lost.
    dropping.mockRestore();
    bus.emit(EventName.SOCKET_RECONNECT);
  };
  OpenLinkUtil.open(OpenLinkUtil.CODE_SUB_MASTER_UP);
  returnLight();
  await until(() => shownIn(stage, ExpBar).length > 0);
  // With the window gone, the forge has to ask for the record by itself.
  singleton(SubMasterPanel2).close();

  const [equip] = SubRoleEquipManager.getInstance().getEquipByRoleId(SAGE);
  bus.emit(EventName.OPEN_SUB_BUILD, { equip });
  returnLight();
  // The emptied store no longer has the chosen piece. It comes back with the detail, and is
  // recognised by its id.
  expect(SubBuildManager.getInstance().selecteEquip).toBeUndefined();
  await until(() => SubBuildManager.getInstance().selecteEquip?.id === equip.id);
});

test('a kind without sub-generals is refused; awakening at its top and without rows offers nothing', async () => {
  await enterWorld('rich');
  const notices = watchNotices();
  const awakening = SubMasterAwakenManager.getInstance();
  const fighters = roster().getMasterListByType(SubMasterTabType.FORCE);
  roster().updateRoster(
    [],
    fighters.map(({ id }) => id),
  );
  OpenLinkUtil.open(OpenLinkUtil.CODE_SUB_MASTER_AWAKEN);
  await settle();
  const menu = firstShown(DownMenu, singleton(SubMasterPanel2));
  menu.index = SubMasterTabType.COMMANDER;
  menu.index = SubMasterTabType.FORCE;
  // The change to the emptied type is refused with one notice, and both the menu and the selection
  // stay with the commanders.
  expect([notices().length, menu.index, roster().subRoleSelId]).toEqual([1, SubMasterTabType.COMMANDER, COMMANDER]);

  const page = firstShown(SubMasterAwakenView);
  commander().awakenLv = awakening.getMaxStepByTid(commander().tid);
  // In the first round the record stands at the top step. Emptying the table at its end leaves the
  // second round without rows. Neither state has a button.
  for (const [state, descriptions] of [
    ['stepMax', 1],
    ['stepNo', 0],
  ] as const) {
    // The record was altered in place, past the manager's events, so the page is refreshed by
    // hand.
    page.updateData();
    await settle(state);
    expect(shownIn(page, Image).map(({ source }) => source)).toContain(`subMaster_json.${state}_png`);
    expect([shownIn(page, LevelDesBox).length, shownIn(page, SimpleButton)]).toEqual([descriptions, []]);
    awakening.parseConfigData({});
  }
});
