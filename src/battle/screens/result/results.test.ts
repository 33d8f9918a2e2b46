/*
 * Checks the result panels, the banner of a decided fight and the general's cell, with sample
 * content loaded and time moved on by each test. The panel tests go through one helper, which
 * shows a result and collects what the closing tells in a single list, so that order and
 * repetition can be compared at once. Managers are stubbed where a case depends on open functions,
 * running guides or a general's data.
 */
import { describe, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { type Box, clock } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { GuideDupExpeditionView } from '#guide/shared/GuideDupExpeditionView';
import { M_BATTLE_CALC } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { buttonLabelled, shownIn } from '#testing/find';
import { settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Effect } from '#ui/effect/Effect';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { PrepFightBattleConst as Kind } from '../../prebattle/PrepFightBattleConst';
import { FightEndFailPanel } from '../../shared/FightEndFailPanel';
import { FightEndPanel } from '../../shared/FightEndPanel';
import { FightWinBasePanel } from '../../shared/FightWinBasePanel';
import type { IFightResult } from '../../shared/IFightResult';
import { FightEndFailExpPanel } from './FightEndFailExpPanel';
import { FightEndHeadItem } from './FightEndHeadItem';
import { FightResult } from './FightResult';

const CITY = 7;
const OUTSIDE = { x: 30, y: 690 };
/**
 * Matches a part of the source, so a name such as `_icon_png` can find several images.
 */
const picture = (root: Box, name: string) => shownIn(root, Image).filter(({ source }) => source.includes(name));

/** Shows a result, and gives all that its closing tells, in order. */
async function show(Panel: new () => IFightResult, cityType: number = Kind.BATTLE_TYPE_NOMAL, awards = 0) {
  await loadSampleContent();
  clock.freeze();
  const panel = new Panel();
  // The event's data and the 'closed' mark go into one list, which shows that the event comes
  // before the close and that neither comes twice.
  const told: unknown[] = recordData(EventName.FIGHT_RESULT_PANEL_OVER);
  panel.addEventListener(FightWinBasePanel.EVENT_CLOSE, () => told.push('closed'));
  const award = Array.from({ length: awards }, () => ({ tid: 110001, count: 2 }));
  panel.show(M_BATTLE_CALC.of({ cityType, cityId: CITY, award }));
  return { panel, told };
}

test.each([
  ['win', FightEndPanel],
  ['defeat', FightEndFailPanel],
])('a %s closes only after its entry, and tells so once', async (_, Panel) => {
  // The first tap and close() come too early: the panel stays up and nothing is told.
  const { panel, told } = await show(Panel);
  await settle(1000);
  tap(OUTSIDE);
  panel.close();
  expect([panel.isPop, told]).toEqual([true, []]);
  // After 200 ms more the panel can go. The tap and the close() after it still yield one notice,
  // since the list is compared as a whole.
  clock.advance(200);
  tap(picture(panel, 'drum')[0]);
  panel.close();
  expect([panel.isPop, told]).toEqual([false, [{ type: Kind.BATTLE_TYPE_NOMAL, id: CITY }, 'closed']]);
});

// Places are 130 apart both ways. Three awards make a short row that starts further in, at 147; of
// seven, five fill the row from 5 to 525 and the other two begin again at 5, one row lower.
test.each([
  [3, ['147,0', '277,0', '407,0']],
  [7, ['5,0', '135,0', '265,0', '395,0', '525,0', '5,130', '135,130']],
])('%i awards stand five to a row', async (count, places) => {
  const { panel } = await show(FightEndPanel, Kind.BATTLE_TYPE_NOMAL, count);
  await settle(1300);
  await screenshot(`fight-awards-${count}`);
  expect(shownIn(panel, PropsGrid).map(({ x, y }) => `${x},${y}`)).toEqual(places);
});

test('a defeat links to what is open, and a link is told in place of the kind', async () => {
  // Just these two functions count as open, so two links are expected, and the second one leads to
  // the kind told below.
  const open: number[] = [FunctionOpenConst.FUNOPEN_JINJIE, FunctionOpenConst.FUNOPEN_XIULIAN];
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockImplementation((funId) => open.includes(funId));
  const { panel, told } = await show(FightEndFailPanel);
  await settle(1300);
  const links = picture(panel, '_icon_png');
  expect(links.map(({ x, y }) => `${x},${y}`)).toEqual(['455,400', '655,400']);
  tap(links[1]);
  expect(told).toEqual([{ type: Kind.TYPE_MATSER_XIULIAN, id: CITY }, 'closed']);
});

// The columns are the kind of battle lost, the function whose guide is running, the number of
// guide reports, and whether the expedition's guide view opens. A normal battle and a hero battle
// report nothing, even with a guide running.
test.each([
  [Kind.BATTLE_TYPE_NOMAL, FunctionOpenConst.FUNOPEN_DUP_MONEY, 0, false],
  [Kind.BATTLE_TYPE_DUP, FunctionOpenConst.FUNOPEN_DUP_MONEY, 1, false],
  [Kind.BATTLE_TYPE_HERO, FunctionOpenConst.FUNOPEN_DUP_GENERAL, 0, false],
  [Kind.BATTLE_TYPE_DUP_EXPEDITION, FunctionOpenConst.FUNOPEN_DUP_EXPEDITION, 1, true],
])('a defeat of kind %i under the guide of function %i reports %i steps', async (kind, guided, steps, explains) => {
  vi.spyOn(GuideManager.getInstance(), 'checkGuideByFunId').mockImplementation((funId) => funId === guided);
  const reports = recordData(EventName.SEND_NOMAL_GUIDE_ID);
  await show(FightEndFailPanel, kind);
  await settle(1300);
  tap(OUTSIDE);
  // With 0 steps the expected list is empty, so those rows also prove that no report was sent.
  expect([reports, GuideDupExpeditionView.getInstance().isPop]).toEqual([Array(steps).fill({ finishId: 0 }), explains]);
});

test("the tutorial's defeat has one way out: to the campaign", async () => {
  const { panel, told } = await show(FightEndFailExpPanel, Kind.BATTLE_TYPE_DUP);
  // Records into the same list as the closing, so the last expectation also fixes the order: the
  // panel tells its end first, and the city map is asked for afterwards.
  GameDispatcher.getInstance().addEventListener(EventName.OPEN_CITY_MAP, ({ data }) => told.push(data));
  await settle(1300);
  await screenshot('fight-lose-exp');
  // A tap outside, which closes the ordinary defeat, must leave this panel open.
  tap(OUTSIDE);
  expect(panel.isPop).toBe(true);
  tap(buttonLabelled(panel, '前往征戰'));
  expect(told).toEqual([{ type: Kind.BATTLE_TYPE_DUP, id: CITY }, 'closed', { isOpenInfo: true }]);
});

test('the first victory zooms its picture in; once the effect is loaded that alone shows', async () => {
  await loadSampleContent();
  const banner = FightResult.getInstance();
  // Counts the announcements: three shows give three events, and the closings between them add
  // none.
  const raised = recordEvents([EventName.SHOW_FIGHT_RESULT]);
  // Gives the banner's horizontal scale, the number of win pictures shown and the number of
  // effects it holds.
  const look = () => [
    banner.scaleX,
    picture(banner, 'win_png').length,
    banner.children.filter((it) => it instanceof Effect).length,
  ];
  FightResult.show(true);
  // No effect is ready yet, so the picture stands at five times its size, at the start of its
  // zoom.
  expect(look()).toEqual([5, 1, 0]);
  await settle(100);
  FightResult.close();
  FightResult.show(true);
  // The effect has loaded meanwhile: the scale is back at 1, the picture is hidden and one effect
  // plays.
  expect(look()).toEqual([1, 0, 1]);
  await settle(500);
  await screenshot('fight-victory');
  FightResult.close();
  FightResult.show(false);
  clock.advance(1200);
  expect([banner.y, banner.alpha, picture(banner, 'lose_png').length, raised.length]).toEqual([320, 1, 1, 3]);
});

describe("a general's cell", () => {
  // The columns after the name are the gain, the general as updated, the bar's value at each
  // completion, and the number of effects created. The general starts at level 5 with 100 of 300.
  // A gain of 250 makes 350, so the bar completes at 300 and then at 50 in the new level. At the
  // cap it completes twice at 300, without an effect.
  test.each([
    ['no level', 95, { level: 5, exp: 195, maxExp: 300 }, [195], 0],
    ['one level', 250, { level: 6, exp: 50, maxExp: 400 }, [300, 50], 1],
    ['two levels', 650, { level: 7, exp: 50, maxExp: 500 }, [300, 500, 50], 1],
    ['the cap', 900, { level: 5, exp: 300, maxExp: 300 }, [300, 300], 0],
  ])('fills its bar for %s, once started and updated', async (_, gain, after, stops, effects) => {
    await loadSampleContent();
    const general = Object.assign(new MasterVo(), { id: 9, tid: 1001, level: 5, exp: 100, maxExp: 300 });
    vi.spyOn(MasterManager.getInstance(), 'getMasterVoById').mockReturnValue(general);
    const played = vi.spyOn(Effect, 'createEffect');
    const cell = new FightEndHeadItem();
    const [bar] = shownIn(cell, UIProgressBar);
    const reached: number[] = [];
    // Before the cell's own listener, which empties the bar.
    bar.addEventListener(UIProgressBar.PROPGRESS_COMPLETE, () => reached.push(bar.current));
    LayerManager.popLayer.addChild(cell);
    cell.setData(general, gain);
    // The cell has copied the old values in setData(), so changing the same object now supplies
    // the new ones without losing the start.
    Object.assign(general, after);
    GameDispatcher.getInstance().emit(EventName.CHANGE_MASTER_EXP, { masterId: general.id });
    clock.advance(1000);
    // The new experience is there but the count has not been started, so the bar must still stand
    // at 100.
    expect(bar.current).toBe(100);
    cell.startResultTween();
    clock.advance(5000);
    expect([reached, played.mock.calls.length]).toEqual([stops, effects]);
    // The count goes up in steps, yet the text has to end on the exact gain.
    expect(textsOf(cell)).toContain(`經驗+${gain}`);
  });
});
