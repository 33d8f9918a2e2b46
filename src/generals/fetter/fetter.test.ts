/*
 * Plays the fetter screens through in a running game: activation from the list, the endings of the
 * panel, both tutorials and the clean-up. The helpers open the tab or panel, set a fetter's level
 * directly in the player's data and read back what is shown. Each test enters the HUD first.
 * Server answers are awaited with `until`, while `settle` comes before screenshots and taps so
 * that the layout is in place.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideConst, INDEX_MACHAO_UP } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ImageFront } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { opened } from '../controllers/opened';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { DescriptionList } from '../shared/DescriptionList';
import { MasterHeadGrid } from '../shared/MasterHeadGrid';
import { FetterItem } from './FetterItem';
import { MasterFetterPanel } from './MasterFetterPanel';
import { MasterFetterSucPanel } from './MasterFetterSucPanel';

/**
 * Holds the function itself, not the dispatcher, so it is called as `bus()` at each use.
 */
const bus = GameDispatcher.getInstance;
const openTab = (masterId: number) => openGeneralPanel({ masterId, masterFunType: MasterFunType.FETTER });
/**
 * An empty label becomes an empty array, which `flatMap` drops, so only buttons with a caption
 * count.
 */
const captions = (panel: MasterFetterPanel) => shownIn(panel, SimpleButton).flatMap(({ label }) => label || []);
/**
 * Gives the templates of the heads that carry a filter, which is how `FetterHeadRow` marks
 * generals the player lacks.
 */
const greyHeads = (panel: MasterFetterPanel) =>
  shownIn(panel, MasterHeadGrid).flatMap(({ filters, tid }) => (filters?.length ? tid : []));

function fetterOf(masterId: number, fetterId: number) {
  const fetter = general(masterId).fetterList.find(({ id }) => id === fetterId);
  if (!fetter) throw new Error(`General ${masterId} has no fetter ${fetterId}`);
  return fetter;
}

/**
 * Writes the level into the live fetter object before drawing, so a state can be tested without a
 * request. Further calls reuse the same panel, which lets the tests compare one state with the
 * next.
 */
function show(masterId: number, fetterId: number, level: number): MasterFetterPanel {
  singleton(MasterFetterPanel).setData(general(masterId), Object.assign(fetterOf(masterId, fetterId), { level }));
  return opened(MasterFetterPanel);
}

function followHoles() {
  const hole = { x: 0, y: 0, width: 0, height: 0 };
  // The same `hole` object is updated in place, so the reference a test took at the start stays
  // current. An event without a rectangle leaves the last one standing.
  bus().addEventListener(EventName.SHOW_GUIDE, ({ data }) => Object.assign(hole, data?.rect));
  const tapHole = async () => {
    await settle();
    tap(hole);
  };
  return { hole, tapHole };
}

beforeEach(async () => {
  await enterHud();
});

test('a fetter is activated from the tab, and panel and tab follow', async () => {
  const tab = openTab(1010);
  await settle();
  await screenshot('fetter-tab');
  tap(shownIn(tab, FetterItem).find(({ data }) => data.fetter.id === 8) ?? tab);
  const panel = firstShown(MasterFetterPanel);
  await settle();
  tap(buttonLabelled(panel, '激活'));
  await until(() => singleton(MasterFetterSucPanel).isPop);
  await settle();
  await screenshot('fetter-success');
  expect(textsOf(singleton(MasterFetterSucPanel))).toContain('生命提升2%');
  // A tap away from the content closes the success panel and uncovers the fetter panel below it.
  tap({ x: 60, y: 660 });
  await settle();
  await screenshot('fetter-panel');
  // Activation leads from -1 to level 0, so the button now offers a raise. The tab's row must
  // follow too, without being reopened.
  expect([fetterOf(1010, 8).level, captions(panel)]).toEqual([0, ['升級']]);
  expect(textsOf(tab)).toContain('同袍之誼  0級');
  tab.close();
  expect(panel.isPop).toBe(false);
});

test('the bottom line, the dots and the scrolling go by the state of the fetter', async () => {
  const panel = show(1010, 2, 3);
  await settle();
  await screenshot('fetter-missing');
  // All buttons are gone although the level is 3, because general 1015 is missing and his head is
  // the only grey one.
  expect([captions(panel), greyHeads(panel)]).toEqual([[], [1015]]);
  expect(captions(show(1010, 4, 5))).toEqual([]);
  const effects = firstShown(DescriptionList, panel);
  // At level 5 the effects stand at the very end of their scroll range; the inactive state further
  // down must bring them back to the top.
  expect(effects.scrollV).toBe(effects.maxScrollV);
  expect(buttonLabelled(show(1010, 4, -1), '激活').hasBubble).toBe(true);
  expect(effects.scrollV).toBe(0);
  // Lowers the general's colour so that the raise button stays but loses its bubble.
  general(1010).color = 4;
  expect(buttonLabelled(show(1010, 4, 1), '升級').hasBubble).toBe(false);

  // A general counts by its template, whatever its id.
  const roster = MasterManager.getInstance();
  // General 1006 leaves the roster and 1046 takes on template 1015. The head that was grey before
  // must then count as owned, although the id is a different one.
  roster.delMasterMsg([1006]);
  Object.assign(general(1046), { tid: 1015 });
  // The number shown is that of the next level, so level 8 draws a 9 at 287 and level 9 draws a 10
  // at 277.
  const numberX = (level: number) => shownIn(show(1010, 2, level), ImageFront).at(-1)?.x;
  expect([numberX(8), numberX(9), greyHeads(panel)]).toEqual([287, 277, []]);
});

test("the tutorial leads through two generals' fetters and ends", async () => {
  const guide = GuideManager.getInstance();
  const { hole, tapHole } = followHoles();
  const panel = openGeneralPanel();
  guide.setSpecialGuide(GuideConst.GUIDE_MACHAO_UP);
  guide.specialIndex = INDEX_MACHAO_UP.index_8;
  panel.guide.nomalGuideMachaoFetter();
  await tapHole();
  await tapHole();
  // The hole has the measures of the panel's button, 164 by 67, so two taps have led from the tab
  // to the panel.
  expect(hole).toEqual({ x: 640, y: 565.5, width: 164, height: 67 });
  await tapHole();
  await until(() => singleton(MasterFetterSucPanel).isPop);
  await settle();
  tap({ x: 60, y: 660 });
  // The success panel has to be closed before the guide goes on; three more taps then bring the
  // second general to his own success panel.
  for (let step = 0; step < 3; step++) await tapHole();
  await until(() => singleton(MasterFetterSucPanel).isPop);
  expect([panel.masterId, guide.specialGuideId]).toEqual([GuideConst.MASTER_TID_2, 0]);
});

test("the function's guide ends with the button, or at once where no fetter can be raised", async () => {
  const { tapHole } = followHoles();
  const ended = recordEvents([EventName.SEND_NOMAL_GUIDE_ID]);
  // Answers yes for the fetter function alone, so no other function's guide can step in.
  vi.spyOn(GuideManager.getInstance(), 'checkGuideByFunId').mockImplementation(
    (funId) => funId === FunctionOpenConst.FUNOPEN_MASTER_FETTER,
  );
  const panel = openTab(1046);
  // General 1046 has nothing to raise, with one of two generals gathered, so the guide ends as
  // soon as the tab opens.
  expect(ended).toHaveLength(1);
  expect(textsOf()).toContain('已集齊 1/2');
  panel.onClickCloseHandler();
  openTab(1010);
  await tapHole();
  // The first tap only opens the panel, so the count stays at one; the tap on its button ends the
  // guide.
  expect(ended).toHaveLength(1);
  await tapHole();
  expect(ended).toHaveLength(2);
});

// Covers the tab, the panel and the success panel separately, as each has its own listeners or
// heads to give back.
test('leaves nothing behind', async () => {
  await expectNoLeftovers(() => openTab(1010));
  await expectNoLeftovers(() => show(1010, 4, 1));
  await expectNoLeftovers(() => {
    opened(MasterFetterSucPanel).setData(4, 2);
    return singleton(MasterFetterSucPanel);
  });
});
