/*
 * Plays the mount window as a player would, by tapping what is on the stage of the running client
 * and waiting for the server's answers. The helpers find buttons by label or picture and wait for
 * texts, since an answer arrives some time after the tap. One test takes mounts through every kind
 * of growth and compares the result with the server; the others cover selection and tabs, loading
 * after a reconnect, and the guide for beginners.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { type Box, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { ViewFigure } from '#generals/shared/ViewFigure';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { HorseTips } from '#items/tips/HorseTips';
import { PropsEquipSubType } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { raiseTo } from '#testing/levelUp';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { DownMenu } from '#ui/menu/DownMenu';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { HorseAdvanceMaterialGrid } from './advance/HorseAdvanceMaterialGrid';
import { HorseAdvanceMaterialItem } from './advance/HorseAdvanceMaterialItem';
import { HorseFlyUpSelGrid } from './flyUp/HorseFlyUpSelGrid';
import { HorseFlyUpShowGrid } from './flyUp/HorseFlyUpShowGrid';
import { HorseConst } from './HorseConst';
import { HorseFlyUpManager } from './HorseFlyUpManager';
import { HorseManager } from './HorseManager';
import { HorseDanItem } from './pills/HorseDanItem';
import { HorseStrengthView } from './strength/HorseStrengthView';
import { HorseListItem } from './window/HorseListItem';
import { HorsePanel } from './window/HorsePanel';

const { HORSE } = PropsEquipSubType;
/** Generals of the rich player: with an orange mount, a red one that is ready to fly, a flown one, and none. */
const [ORANGE, READY, FLOWN, ON_FOOT] = [1010, 1004, 1001, 1002];

const manager = HorseManager.getInstance;
const panel = () => singleton(HorsePanel);
const mount = () => manager().selecteEquip;
const shownText = (root: Box = stage) => textsOf(root).join('|');
const open = (page: number, roleId?: number) =>
  GameDispatcher.getInstance().emit(EventName.OPEN_HORSE, { page, roleId });
const tapTab = (label: string) => tap(buttonLabelled(panel(), label));

/**
 * The last match is taken, so that a window opened later wins over one beneath it with the same
 * picture. The dot before the name keeps a longer name with the same ending from matching. A
 * missing button throws here, where the cause is still plain.
 */
function tapPicture(name: string, root: Box = stage): void {
  const button = shownIn(root, SimpleButton).findLast(({ source }) => source.includes(`.${name}_png`));
  if (!button) throw new Error(`No button shows ${name}`);
  tap(button);
}

async function untilShown(text: string): Promise<void> {
  await until(() => shownText().includes(text));
}

/**
 * The arrow shows that the panel has its attribute gains, so the text is read after that. The tap
 * near the upper edge closes the panel, and the last check makes sure none is left to catch the
 * next tap.
 */
async function closeSuccess(text: string): Promise<void> {
  await until(() => shownIn(stage, SucBasePanel).some((it) => shownText(it).includes('↑')));
  await settle();
  expect(shownText(firstShown(SucBasePanel))).toContain(text);
  tap({ x: 640, y: 30 });
  expect(shownIn(stage, SucBasePanel)).toEqual([]);
}

/**
 * requirement is the position of a cost cell on the page. The first count cells of the list it
 * opens are tapped and confirmed, so the order of the candidates decides which mounts are used up.
 */
function choose(requirement: number, count: number): void {
  tap(shownIn(stage, HorseFlyUpShowGrid)[requirement]);
  for (const cell of shownIn(stage, HorseFlyUpSelGrid).slice(0, count)) tap(cell);
  tapPicture('okBtn');
}

test('from its card a mount gains a level, a step and a pill, and another flies up twice', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const slot = openGeneralPanel({ masterId: ORANGE }).infoView?.gearSlots.getSlot(HORSE);
  await settle();
  tap(slot ?? stage);
  // The figure on the card loads its clip by itself, so the test waits for it before going on.
  await until(() => firstShown(ViewFigure, firstShown(HorseTips)).clip.movieClipData);
  await settle();
  tapPicture('build', firstShown(HorseTips));
  await untilShown('↑');
  await settle();

  const grass = BagManager.getInstance().getPropsCountByTid(110011);
  tapPicture('strengBtn');
  await untilShown('14級');
  // The level reached is 13; the 14 awaited above is the one announced next. It cost exactly 8
  // grass and left no experience over.
  expect(mount()).toMatchObject({ generalId: ORANGE, strengthenLv: 13, exp: 0 });
  expect(BagManager.getInstance().getPropsCountByTid(110011)).toBe(grass - 8);

  tapTab('進階');
  // The bare call drops the notices gathered so far, so the next reading holds just the refusal.
  notices();
  tapPicture('stepBtn');
  expect(notices()).toEqual(['請先選擇進階材料']);
  tap(firstShown(HorseAdvanceMaterialGrid));
  // The first copy is left out and the second and third are taken. The question that follows warns
  // that strengthened material is among them.
  for (const copy of shownIn(stage, HorseAdvanceMaterialItem).slice(1, 3)) tap(copy);
  tapPicture('okBtn');
  await settle();
  tapPicture('stepBtn');
  expect(shownText(firstShown(Alert))).toContain('已強化');
  tap(buttonLabelled(stage, '確定'));
  await closeSuccess('踏雪烏騅 +2');
  expect(shownIn(stage, HorseAdvanceMaterialGrid).map(({ data }) => data)).toEqual([undefined, undefined, undefined]);

  tapTab('內丹');
  await settle();
  const pill = shownIn(stage, HorseDanItem)[3];
  tapPicture('danBtn', pill);
  // The second tap falls into the wait for the first answer and must not eat another pill, so the
  // count is 1 of 50.
  tapPicture('danBtn', pill);
  await untilShown('生命內丹 (1/50)');
  expect(mount()?.danList.map(({ value }) => value)).toEqual([100]);

  tapTab('飛昇');
  open(HorseConst.VIEW_INDEX_FLY_UP, READY);
  await settle();
  // Only the second requirement is filled at first, so the button must refuse; filling the first
  // one as well brings up the question.
  choose(1, 1);
  notices();
  tapPicture('flyUpBtn');
  expect(notices()).toEqual(['材料不足']);
  choose(0, 1);
  tapPicture('flyUpBtn');
  expect(shownText(firstShown(Alert))).toContain('是否讓LV.20赤焰駒飛昇至1重？');
  tap(buttonLabelled(stage, '確定'));
  await closeSuccess('赤焰駒·追風');
  choose(0, 2);
  tapPicture('flyUpBtn');
  // The second fly-up is the last, and its question says so. Its box is ticked too, which must set
  // todayNoTipsUp.
  expect(shownText(firstShown(Alert))).toContain('最高境界（飛昇2）');
  tap(firstShown(CheckBox, firstShown(Alert)));
  tap(buttonLabelled(stage, '確定'));
  await closeSuccess('踏焰');
  expect(HorseFlyUpManager.getInstance().todayNoTipsUp).toBe(true);
  // Two fly-ups have changed the template and the fly-up level, while step 5 and level 20 are
  // kept.
  expect(mount()).toMatchObject({ tid: 160023, flyUpLv: 2, step: 5, strengthenLv: 20 });

  // The mounts are cloned, so that a later update cannot alter a list already taken, and sorted by
  // id below, because the order in the store is not what is compared.
  const mounts = () =>
    RoleEquipManager.getInstance()
      .getEquipListBySubType(HORSE)
      .map((it) => it.clone());
  await expectServerAgrees(player, () => mounts().sort((a, b) => a.id - b.id));
}, 120_000);

test('the window follows list and tabs, and a page comes alive once, with the new selection', async () => {
  await enterHud();
  const asked: number[] = [];
  manager().addEventListener(HorseManager.REQ_DAN_INFO, ({ data }) => asked.push(data.generalId));
  open(HorseConst.VIEW_INDEX_NEI_DAN, ORANGE);
  panel().close();
  open(HorseConst.VIEW_INDEX_NEI_DAN, FLOWN);
  // One request for each opening: a page that woke twice would ask twice, and one that kept the
  // old selection would ask for ORANGE again.
  expect(asked).toEqual([ORANGE, FLOWN]);
  await untilShown('武力內丹 (8/60)');

  tapTab('飛昇');
  tap(firstShown(HorseFlyUpShowGrid));
  // Every cell on offer is tapped, yet two mounts are chosen in the end.
  for (const cell of shownIn(stage, HorseFlyUpSelGrid)) tap(cell);
  tapPicture('okBtn');
  expect(HorseFlyUpManager.getInstance().getSelectIds()).toHaveLength(2);
  await settle();
  const other = shownIn(stage, HorseListItem).filter(({ data }) => data.id !== FLOWN)[1];
  tap(other);
  // Choosing another general in the list also empties the materials picked for the former mount.
  expect([manager().roleSelId, HorseFlyUpManager.getInstance().getSelectIds()]).toEqual([other.data.id, []]);

  open(HorseConst.VIEW_INDEX_FLY_UP, ON_FOOT);
  await settle();
  tapTab('強化');
  // A general without a mount stays selected when the tab changes. The page itself is then blank,
  // and the window tells why.
  expect([manager().roleSelId, shownText(panel().currentView)]).toEqual([ON_FOOT, '']);
  expect(shownText()).toContain('該武將尚未配備坐騎');

  const menu = firstShown(DownMenu, panel());
  const notices = watchNotices();
  // The next lookup finds no generals of the chosen type, so the menu must jump back to 0 and keep
  // the selection. Being mocked once, it leaves index 2 with the real list.
  vi.spyOn(MasterManager.getInstance(), 'getMasterListByType').mockReturnValueOnce([]);
  menu.index = 1;
  expect([menu.index, manager().roleSelId, notices()]).toEqual([0, ON_FOOT, ['沒有這一類的武將']]);
  menu.index = 2;
  expect(manager().roleSelId).toBe(firstShown(HorseListItem).data.id);
  expect(new Set(shownIn(stage, HorseListItem).map(({ data }) => data.masterType))).toEqual(new Set([2]));

  panel().close();
  const isOpen = vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen');
  // Every function counts as open except advancing. Its link must then leave the window shut,
  // while the link to the book opens it without the tab for advancing.
  isOpen.mockImplementation((id) => id !== Fun.FUNOPEN_HORSE_ADVANCE);
  OpenLinkUtil.open(OpenLinkUtil.CODE_HORSE_ADVANCE);
  expect([panel().isPop, isOpen.mock.lastCall]).toEqual([false, [Fun.FUNOPEN_HORSE_ADVANCE, true]]);
  OpenLinkUtil.open(OpenLinkUtil.CODE_HORSE_BOOK);
  expect(new Set(textsOf(panel().gTabBtns))).toEqual(new Set(['強化', '內丹', '圖鑑', '飛昇']));
});

test('with a light roster the window fetches the mounts, and all again after a reconnect', async () => {
  const player = await enterHud('rich~light');
  open(HorseConst.VIEW_INDEX_NEI_DAN, FLOWN);
  await untilShown('武力內丹 (8/60)');
  // Recording starts after the first fetch, so an event counted here can only belong to the
  // reconnect.
  const counts = recordEvents([HorseManager.DAN_INFO_COMPLETE], manager());
  await reconnect(player);
  // Both are awaited, because the event alone does not prove that the selected mount is back in
  // the store.
  await until(() => counts.length > 0 && mount());
  expect(shownText()).toContain('赤焰駒·追風');
});

test.each([true, false])(
  'the guide leads from the opening to a tap on the button (mounted: %s)',
  async (isMounted) => {
    const pupil = new Pupil();
    await enterHud('new~steps0-20~level24');
    const bag = BagManager.getInstance();
    const store = RoleEquipManager.getInstance();
    const roleId = GuideConst.MASTER_TID_2;
    sendGm(`add new general ${roleId}`);
    sendGm('add item 110011 5');
    if (isMounted) {
      sendGm('add item 160002 1');
      // The mount's id is known only once the server has put it into the bag, and it is needed for
      // the request to wear it.
      await until(() => bag.getPropsVoByTid(160002));
      const equipId = bag.getPropsVoByTid(160002)?.id ?? 0;
      GameDispatcher.getInstance().emit(EventName.BUILD_ITEM_EQUIP, { roleId, equipId });
      await until(() => store.getEquipByPos(roleId, HORSE));
    }
    await raiseTo(25);
    await pupil.follow(() => mount()?.strengthenLv === 1);
    // With a mount already worn the guide leaves out stops 3 and 4; both ways share the last three
    // stops and end with the first strengthening.
    const holes = isMounted ? [1, 5, 6, 7] : [1, 3, 4, 5, 6, 7];
    expect([...pupil.trail].filter((stop) => stop.startsWith('hole'))).toEqual(holes.map((index) => `hole .${index}`));
    // The general who started without a mount ends on 160001, the other still on the 160002 he was
    // given.
    expect(mount()).toMatchObject({ generalId: roleId, tid: isMounted ? 160002 : 160001 });
    expect(GuideManager.getInstance().checkGuideEndByFunId(Fun.FUNOPEN_HORSE_STRENG)).toBe(true);
    expect([pupil.hole, shownIn(stage, HorseStrengthView).length]).toEqual([undefined, 1]);
  },
  90_000,
);
