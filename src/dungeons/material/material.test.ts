/*
 * Drives the material hub through its visible buttons and checks what players see and which
 * requests go out. The tests cover buying and sweeping, the order of the refusals, the limit of
 * the sweep count, and the way tabs and page follow the records. They enter the hud first, then
 * put records in place where a certain state is needed. The notices function returns what came
 * since its last call, while arrays from recordData go on growing, so the two are compared
 * differently.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { RoleManager } from '#core/role/RoleManager';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { giveRecord, giveRecords, isShown, openMaterialHub, playUntil, press, recordOf } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupChallengeMainView } from '../challenge/DupChallengeMainView';
import { DupConst } from '../DupConst';
import { DupMainManager } from '../main/DupMainManager';
import { DupDanView } from './DupDanView';
import { DupExpBaseItem } from './DupExpBaseItem';
import { DupMainPanel } from './DupMainPanel';
import { DupPropItem } from './DupPropItem';
import { DupSweepSelectPanel } from './DupSweepSelectPanel';

const { TYPE_EXP, TYPE_TU } = DupConst;
const WINE = 110001;
/**
 * Months count from 0, so 2 is March. The kind TYPE_TU is closed on the first of these days and
 * open on the second.
 */
const [SATURDAY, SUNDAY] = [new Date(2026, 2, 7), new Date(2026, 2, 8)];

const page = () => firstShown(DupDanView);
const sweepPanel = () => firstShown(DupSweepSelectPanel);
const texts = (...ids: number[]) => ids.map((id) => LanguageUtil.getLanguage(id));
/**
 * Finds the cell by its sort and taps its button, since the cell itself takes no touches.
 */
const chooseStage = (sort: number) =>
  tap(shownIn(page(), DupExpBaseItem).filter(({ data }) => data?.sort === sort)[0].button);

/**
 * Without a type the hub opens at its first tab.
 */
async function openAt(type?: number): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.OPEN_DUP_PANEL, type);
  await settle();
}

function countUp(times: number): void {
  // The second button of the stepper raises the count.
  const [, plus] = shownIn(sweepPanel().stepper, SimpleButton);
  for (let count = 0; count < times; count++) tap(plus);
}

test('two sweeps and two bought fights, of which only the first asks', async () => {
  const player = await enterHud();
  const wine = () => BagManager.getInstance().getPropsCountByTid(WINE);
  const gold = () => RoleManager.getInstance().roleInfo.goldCoin;
  const [wineBefore, goldBefore] = [wine(), gold()];
  await openMaterialHub();

  await press(page().buyButton);
  expect(textsOf(Alert.getInstance()).join()).toContain('20元寶');
  // Ticking the box stops later questions, so the second purchase below goes through without an
  // answer.
  tap(firstShown(CheckBox, Alert.getInstance()));
  await selection.answer('確定');
  await playUntil(() => recordOf(TYPE_EXP).passTimes === 6);
  await press(page().buyButton);
  // Two purchases at 20 make 40, and each adds a fight: 5 become 6 and then 7.
  expect([recordOf(TYPE_EXP).passTimes, gold()]).toEqual([7, goldBefore - 40]);

  chooseStage(1);
  await press(page().sweepButton);
  // The count starts at 1, so a single tap makes two sweeps, which bring the 7 fights down to 5.
  countUp(1);
  await press(sweepPanel().okButton);
  // Watching starts after the purchases, so the list holds just what the sweeps announce.
  const notices = watchNotices();
  selection.confirm();
  await playUntil(() => isShown(ShowRewardPropPanel));
  expect(notices()).toEqual(['主公經驗+400', '武將經驗+600']);
  expect(wine()).toBe(wineBefore + 8);
  expect(textsOf(page())).toContain('剩餘次數：5');
  // The record that follows the sweeps has put the choice back from stage 601 to the current 602,
  // which is not passed and so offers the fight button.
  expect([DupMainManager.getInstance().selectId, page().fightButton.visible]).toEqual([602, true]);
  await expectServerAgrees(player, () => recordOf(TYPE_EXP));
});

test('each button refuses in its order, and nothing is asked for', async () => {
  await enterHud();
  // The server's date is replaced, so the test decides which weekday the dungeon sees.
  const today = vi.spyOn(GameManager.getInstance(), 'getServerDate');
  const fights = recordData(EventName.START_DUP_PRE_FIGHT);
  const notices = watchNotices();
  await openAt(TYPE_TU);
  // Stage 1 is passed and stage 2 is current, so both the fight and the sweep button can be
  // reached.
  const begun = { type: TYPE_TU, curlDup: 1202, maxDup: 1201, passDup: [1201] };
  const refusals = (day: Date, passTimes: number) => {
    today.mockReturnValue(day);
    // All purchases are used up, so that buying is refused on the open day as well.
    giveRecord({ ...begun, passTimes, buyTimes: DupConst.getFightMaxNum(TYPE_TU) });
    // The record has just chosen the unpassed stage 2, which shows the fight button; choosing
    // stage 1 then brings up the sweep button.
    tap(page().fightButton);
    chooseStage(1);
    tap(page().sweepButton);
    tap(page().buyButton);
    return notices();
  };
  // No fights are left on this day either, yet fight and sweep name the closed day, because that
  // check comes first.
  expect(refusals(SATURDAY, 0)).toEqual(texts(100615, 100615, 100626));
  expect(textsOf(page())).toContain('開放時間：週一、週三、週五、週日');
  expect(refusals(SUNDAY, 0)).toEqual(texts(100616, 100616, 100589));

  // The day is still the open one and a fight is left, so the checks further down get their turn:
  // first the level that stage 5 asks, then the choice 0 after the last stage.
  giveRecord({ type: TYPE_TU, curlDup: 1205, maxDup: 1204, passTimes: 1 });
  tap(page().fightButton);
  giveRecord({ type: TYPE_TU, curlDup: 0, maxDup: 1205, passTimes: 1 });
  tap(page().fightButton);
  expect(notices()).toEqual(texts(100570, 1237));
  expect(shownIn(page(), DupPropItem)).toHaveLength(2);
  // The refused taps have sent no request and opened neither the sweep panel nor a question.
  expect([fights, isShown(DupSweepSelectPanel), isShown(Alert)]).toEqual([[], false, false]);
});

test('the sweep count keeps to the fights left, and to its own stage when a record comes meanwhile', async () => {
  await enterHud();
  const sweeps = recordData(EventName.START_DUP_PRE_FIGHT);
  const notices = watchNotices();
  // Stage 601 is passed and 602 is current. Giving this record also moves the choice to 602, even
  // while the sweep panel is open.
  const leave = (passTimes: number) =>
    giveRecord({ type: TYPE_EXP, curlDup: 602, maxDup: 601, passDup: [601], passTimes });
  const openPanel = async () => {
    leave(5);
    chooseStage(1);
    await press(page().sweepButton);
  };
  await openAt();
  await openPanel();
  // The fights run out while the panel is open, so confirming must refuse although the panel was
  // opened with 5.
  leave(0);
  await press(sweepPanel().okButton);
  expect([notices(), sweeps]).toEqual([texts(100616), []]);

  await openPanel();
  // Five taps from 1 would reach 6; the count stays at 5 and the message comes once.
  countUp(5);
  expect([sweepPanel().stepper.value, notices()]).toEqual([5, ['今日最多還可掃蕩5次']]);
  // The choice moves to 602 and 3 fights remain, but the request must keep stage 601 and lower its
  // count from 5 to 3.
  leave(3);
  tap(sweepPanel().okButton);
  expect(sweeps).toEqual([{ dupId: 601, isSweep: true, sweepTimes: 3 }]);
});

test('the tabs follow the records, and each jump code opens its kind with the tab in view', async () => {
  await enterHud();
  const kinds: number[] = [];
  // The jump codes are consecutive numbers, so the loop runs through the whole range and notes the
  // page that each one shows.
  for (let code = OpenLinkUtil.CODE_DUP_HALL; code <= OpenLinkUtil.CODE_GOD_CLOTH; code++) {
    OpenLinkUtil.open(code);
    kinds.push(page().type);
  }
  expect(kinds).toEqual([6, 1, 2, 3, 4, 5, 11, 12, 6, 7, 13, 22]);
  const hub = firstShown(DupMainPanel);
  // Eleven tabs of height 67 make 737; less the visible 550, that leaves 187, the end of the list
  // with the last tab in view.
  expect(hub.gTabBtns.scrollPos).toBe(11 * 67 - 550);

  // The login's list, which comes after a lost connection too, leaves the player where he is, with what he has chosen.
  await openAt(TYPE_EXP);
  chooseStage(1);
  // The money kind now stands first, so staying on TYPE_EXP shows that the page is kept and not
  // just reset to the first tab.
  giveRecords({ type: DupConst.TYPE_MONEY }, { type: TYPE_EXP, curlDup: 602, maxDup: 601, passDup: [601] });
  expect([page().type, DupMainManager.getInstance().selectId]).toEqual([TYPE_EXP, 601]);

  OpenLinkUtil.open(OpenLinkUtil.CODE_DUP_CHALLENGE);
  // The kind on show is missing from this list, so the hub falls back to the money tab. TYPE_HERO
  // gets no tab, as it is no material kind.
  giveRecords({ type: DupConst.TYPE_HERO }, { type: DupConst.TYPE_MONEY, passTimes: 1 }, { type: DupConst.TYPE_DAN });
  const tabs = hub.gTabBtns.getTabBtns().map(({ page, hasBubble }) => [page, hasBubble]);
  expect(tabs).toEqual([
    [7, true],
    [1, false],
  ]);
  expect(page().type).toBe(DupConst.TYPE_MONEY);
  // The hub changes its page underneath, and the challenge view must still lie on top.
  expect(hub.parent?.children.at(-1)).toBe(firstShown(DupChallengeMainView));
  hub.close();
  // No material kind is left, so the hub finds no page and must stay closed.
  giveRecords({ type: DupConst.TYPE_HERO });
  await openAt(DupConst.TYPE_HERO);
  expect(hub.isPop).toBe(false);
});
