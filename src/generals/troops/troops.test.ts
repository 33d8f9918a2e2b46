/*
 * Plays the troop tab and the formation panel as a test player would: it taps buttons, waits for
 * answers with until, and advances the engine clock by hand to finish a roll. beforeEach enters
 * the HUD and replaces Message.show with a recorder, so that refusals can be compared as texts.
 * openTab and openPanel return once the slot view is filled. The expected names, levels and
 * amounts belong to the three generals below and change with their data.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsVo } from '#items/PropsVo';
import { fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { type TestPlayer, until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { layoutFaults, STAGE_SIZES } from '#testing/layout';
import { expectNoLeftovers } from '#testing/leftovers';
import { reconnect } from '#testing/property';
import { doubleTap, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { FormationConst } from './FormationConst';
import { FormationBaseTabView } from './formation/FormationBaseTabView';
import { FormationPanel } from './formation/FormationPanel';
import type { SlotBaseView } from './slots/SlotBaseView';
import { FORMATIONS, TROOPS } from './slots/slotKinds';
import { BingZhongTabView } from './tab/BingZhongTabView';
import { FormationTabSubView } from './tab/FormationTabSubView';
import { RestraintSubView } from './tab/RestraintSubView';
import { TroopTabSubView } from './tab/TroopTabSubView';
import { troopWord } from './troopTexts';

/** Level 78, with two slots of each kind. */
const VETERAN = 1010;
/** Level 90, whose first slots are at his own level and refined to the top. */
const HERO = 1001;
/**
 * The refusal test needs his second slot ready to learn, his third waiting for the second, and his
 * fourth closed until level 60.
 */
const LEVEL_42 = 1056;
const REFINE_ITEM = 131003;

const text = LanguageUtil.getLanguage;
const bus = () => GameDispatcher.getInstance();
/**
 * The learned area shows once the attributes are there, so its visibility tells that the answer
 * has come.
 */
const filled = (view: SlotBaseView) => until(() => view.learnedArea.visible);
let messages: string[];
let player: TestPlayer;

async function shoot(name: string): Promise<void> {
  await settle(0);
  await screenshot(`troops-${name}`);
}

async function openTab(masterId = VETERAN): Promise<BingZhongTabView> {
  openGeneralPanel({ masterId, masterFunType: MasterFunType.BINGZHONG });
  // The view may not be on the stage at first; the optional chaining then gives undefined and the
  // wait goes on.
  await until(() => shownIn(stage, TroopTabSubView)[0]?.learnedArea.visible);
  await settle();
  return firstShown(BingZhongTabView);
}

async function openPanel(masterId: number, pos = 0, type = FormationConst.FORMATION_STUDY) {
  // A general may still be held as preliminary data, so his details are requested and awaited
  // before the panel gets the record.
  if (general(masterId).isPreData) bus().emit(EventName.REQ_MASTER_DETAIL_DATA, { masterId });
  await until(() => !general(masterId).isPreData);
  bus().emit(EventName.OPEN_FORMATION_STUDY_PANEL, { masterVo: general(masterId), pos, type });
  const page = firstShown(FormationBaseTabView);
  // An empty slot, such as position 2 of the veteran, does not fill the learned area, so either
  // area counts as ready.
  await until(() => page.learnedArea.visible || page.emptyArea.visible);
  await settle();
  return { panel: firstShown(FormationPanel), page };
}

/** The message that a tap gives in place of a request. */
function refusalOf(button: Box): string | undefined {
  // Covers the requests of both kinds and the refine request, which is in neither table; a tap
  // that sends one of them fails the test.
  const sent = recordEvents([
    ...Object.values(TROOPS.requests),
    ...Object.values(FORMATIONS.requests),
    EventName.REQ_MASTER_FORMATION_REFINE,
  ]);
  // Messages of earlier taps are dropped, so that the first entry belongs to this tap. The result
  // is undefined if the tap gives no message.
  messages.length = 0;
  tap(button);
  expect(sent).toEqual([]);
  return messages[0];
}

beforeEach(async () => {
  player = await enterHud();
  messages = [];
  // A call without a text is kept as an empty string, so it still counts in comparisons of the
  // whole array.
  vi.spyOn(Message, 'show').mockImplementation((message) => void messages.push(message ?? ''));
});

describe('the troop tab', () => {
  it('raises a troop, flashes only for that, and stays on the slot', async () => {
    const { troops, restraintButton } = await openTab();
    // The slot in use is marked on opening, without a tap.
    expect(troops.cells.map((cell) => cell.selected)).toEqual([true, false, false, false]);
    const effects = vi.spyOn(Effect, 'createEffect');
    // Counts the calls with this one effect id, so other effects do not disturb the result.
    const flashes = () => effects.mock.calls.filter(([id]) => id === 10024).length;
    // Going to and fro shows that a mere change of slot brings no flash. The round ends on slot 1,
    // which is raised next.
    for (const pos of [1, 0, 1]) {
      tap(troops.cells[pos]);
      await filled(troops);
    }
    expect(flashes()).toBe(0);
    tap(troops.lvlUpGroup.button);
    await until(() => textsOf(troops).includes('遊騎兵：Lv12'));
    expect(flashes()).toBe(3);
    // 44 is the present value and 48 that of the next level; the arrow carries the difference of
    // 4.
    expect(textsOf(troops)).toEqual(expect.arrayContaining(['統帥：44', '統帥：48 ↑4']));

    tap(troops.useButton);
    // Slot 1, chosen above, holds troop 5, which becomes the current one. showSlot then hides the
    // use button for it.
    await until(() => general(VETERAN).curTroopId === 5);
    await filled(troops);
    expect(troops.useButton.visible).toBe(false);
    tap(restraintButton);
    await settle();
    // setData sorts the rows by id, so the list begins with the lowest ids.
    expect(textsOf(firstShown(RestraintSubView)).slice(0, 2)).toEqual(['長槍兵 剋制 鐵騎兵', '鐵騎兵 剋制 弓箭兵']);
    await shoot('restraint');
  });

  it('rolls to what the server drew, for learning and for a reset, and blocks touches meanwhile', async () => {
    const { troops } = await openTab();
    // The veteran has two troops, which makes position 2 his next slot to learn.
    tap(troops.cells[2]);
    await shoot('empty');
    tap(troops.learnGroup.button);
    // Falls into the roll: it must not change the slot, and it brings the stillRolling text that
    // heads the messages at the end.
    tap(troops.cells[0]);
    await until(() => general(VETERAN).getTroopByPos(2));
    // By now the record holds the new troop, yet the cell must not give it away before the roll
    // has stopped.
    clock.advance(500);
    expect(troops.cells[2].learnVo).toBeUndefined();
    await shoot('rolling');
    clock.advance(6000);
    // The draw is the server's, so the test reads the id and compares the icon with it instead of
    // expecting a fixed troop.
    const learned = troops.cells[2].learnVo?.id ?? 0;
    expect(troops.roll.selectedIcon).toBe(TROOPS.getIcon(learned));
    await filled(troops);

    tap(troops.resetGroup.button);
    // The reset has to bring a troop other than the one just learned, or this wait would not be
    // met.
    await until(() => general(VETERAN).getTroopByPos(2)?.id !== learned);
    clock.advance(6000);
    expect(messages).toEqual([text(157), text(158), text(287)]);
  });

  it('gives the touches back when no result comes', async () => {
    const { troops } = await openTab();
    // send reports success but passes nothing on, so no answer can end the roll; only the two ends
    // below can.
    vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
    for (const end of [() => clock.advance(5000), () => bus().emit(EventName.SOCKET_CLOSE)]) {
      tap(troops.cells[2]);
      tap(troops.learnGroup.button);
      expect(troops.learnGroup.visible).toBe(false);
      end();
      // Selecting another cell works only if touches are no longer blocked.
      tap(troops.cells[3]);
      expect(troops.cells[3].selected).toBe(true);
    }
    // Two rounds but a single message: just one of the two ends tells the player that no result
    // came.
    expect(messages).toEqual([troopWord('noResult')]);
  });

  it('fetches the attributes again after a reconnect, whose records lack them', async () => {
    const { troops } = await openTab();
    await reconnect(player);
    // Filling the area again takes a new request, as the records of the reconnect come without
    // attributes.
    await filled(troops);
  });

  it('refuses slots out of order, below their level, and without the gold', async () => {
    const { troops } = await openTab(LEVEL_42);
    // The slot before this one is empty as well, so the answer also proves that the level is
    // judged ahead of the order.
    tap(troops.cells[3]);
    expect(refusalOf(troops.learnGroup.button)).toBe(text(1258, 60));
    tap(troops.cells[2]);
    expect(refusalOf(troops.learnGroup.button)).toBe(text(617));
    tap(troops.cells[1]);
    // 99 has to stay below the gold price of learning for this slot to be refused.
    RoleManager.getInstance().roleInfo.goldCoin = 99;
    // Called here to prove that nothing is sent; the lack of gold shows as a button on the stage,
    // checked next.
    refusalOf(troops.learnGroup.button);
    expect(buttonLabelled(stage, text(103)).onStage).toBe(true);
  });

  it("refuses a troop at the general's level or without the silver, and stamps one at its top", async () => {
    const { troops } = await openTab(HERO);
    // His first troop is at level 90 like himself, so the tap stops at the level check, before the
    // price.
    expect(refusalOf(troops.lvlUpGroup.button)).toBe(troopWord('troopAtGeneralLevel'));
    tap(troops.cells[1]);
    await filled(troops);
    // This troop passes the level check, so with no silver left judgePrice refuses and names the
    // currency.
    RoleManager.getInstance().roleInfo.silverCoin = 0;
    expect(refusalOf(troops.lvlUpGroup.button)).toContain('銀兩');

    // The record is changed in place and redrawn by hand, to reach the top without raising the
    // troop step by step. The empty nextLvlAttr is what hides the button.
    Object.assign(troops.cells[1].learnVo ?? {}, { level: 100, nextLvlAttr: [] });
    troops.updateView();
    await shoot('troop-top');
    expect([troops.lvlUpGroup.visible, textsOf(troops).join().includes('↑')]).toEqual([false, false]);
  });

  it('is reached by its two jump codes, and leaves nothing behind, even in the middle of a roll', async () => {
    // Formations go first, so that the code for troops has to switch the tab back and not merely
    // find it open.
    OpenLinkUtil.open(OpenLinkUtil.CODE_MASTER_TAB_FORMATION);
    await until(() => shownIn(stage, FormationTabSubView).length);
    OpenLinkUtil.open(OpenLinkUtil.CODE_MASTER_BINGZHONG);
    await until(() => shownIn(stage, TroopTabSubView).length);
    // Loads what the tab needs while requests are still answered; once send is stubbed, nothing
    // more would arrive.
    await openTab();
    openGeneralPanel().close();
    vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
    await expectNoLeftovers(async () => {
      const panel = openGeneralPanel({ masterId: VETERAN, masterFunType: MasterFunType.BINGZHONG });
      await settle();
      const { troops } = firstShown(BingZhongTabView);
      // Starts a roll that no answer can end. The visible empty area proves that it has begun, and
      // the panel is handed over in the middle of it.
      tap(troops.resetGroup.button);
      expect(troops.emptyArea.visible).toBe(true);
      return panel;
    });
  });
});

describe('the formation panel', () => {
  it('opens from the tab, studies, refines, and hands its slot back', async () => {
    const tab = await openTab();
    const { formations } = tab;
    // Formations are the second tab in setTabs.
    tap(tab.tabs.getTabBtns()[1]);
    await filled(formations);
    // The refine effect is put after the attributes, so it is the last text.
    expect(textsOf(formations.attrLines).at(-1)).toBe('精煉效果：剋制減傷2%');
    tap(formations.lvlUpGroup.button);
    await settle();
    const panel = firstShown(FormationPanel);
    const study = firstShown(FormationBaseTabView);
    // The panel stays open while the stage changes, so its layout has to adapt and not just start
    // out right.
    for (const [width, height] of STAGE_SIZES) {
      stage.fit(width, height);
      await shoot(`study-${width}x${height}`);
      expect(layoutFaults(panel)).toEqual([]);
    }
    // The taps below need a known size again, whatever the last one in the loop was.
    stage.fit(1280, 720);
    tap(panel.list.cells[1]);
    await filled(study);
    tap(study.growButton);
    await until(() => textsOf(study).includes('魚鱗陣：Lv11'));
    // Both views have asked for the attributes.
    expect(textsOf(study.comparison)).toHaveLength(8);
    // 2% now and 2.2% at the next level leave 0.2% for the arrow.
    expect(textsOf(study.comparison)).toEqual(expect.arrayContaining(['剋制增傷:2%', '剋制增傷:2.2% ↑0.2%']));
    expect(textsOf(panel.list)).toContain('Lv10');

    tap(panel.gTabBtns.getTabBtns()[1]);
    const refine = firstShown(FormationBaseTabView);
    await filled(refine);
    const isInPlace: boolean[] = [];
    // Looks at the view at the very moment of each update; a check after the wait would miss an
    // area that was hidden and filled again in between.
    GameDispatcher.getInstance().addEventListener(EventName.UPDATE_MASTER_FORMATION_DATA, () => {
      isInPlace.push(refine.learnedArea.visible);
    });
    // Two quick taps must count as two refine steps, hence the two updates expected below, both
    // with the learned area still in place.
    doubleTap(refine.growButton);
    await until(() => textsOf(refine).includes('魚鱗陣：精煉3階'));
    expect(isInPlace).toEqual([true, true]);
    await filled(refine);
    await settle(200);
    await shoot('refine');
    panel.close();
    // The slot picked in the panel's list is now the tab's as well, since the tab listens for
    // CHANGE_FORMATION_POS.
    expect(formations.cells[1].selected).toBe(true);
  });

  it('learns into an empty slot, which the list shows only once the roll has stopped', async () => {
    const { panel, page } = await openPanel(VETERAN, 2);
    await shoot('panel-empty');
    tap(page.learnGroup.button);
    await until(() => general(VETERAN).getFormationByPos(2));
    // The record has the formation already, but list and preview have to hold it back while the
    // roll runs.
    expect([panel.list.cells[2].learnVo, page.preview.figures.length]).toEqual([undefined, 0]);
    clock.advance(4000);
    await filled(page);
    // Slot 2 bears the name that was drawn, known only to contain 陣. Slot 3 has become learnable,
    // as the one before it is now filled.
    expect(panel.list.cells.slice(2).map((cell) => cell.nameLabel.text)).toEqual([
      expect.stringContaining('陣'),
      troopWord('learnable'),
    ]);
    expect(page.preview.figures.length).toBeGreaterThan(0);
  });

  it("stops at the general's level and at the top step, and has no tab for a closed function", async () => {
    const study = await openPanel(HERO);
    // His first formation is at his own level. The button stays and answers with a message, but it
    // gets no dot, as the next check shows.
    expect(refusalOf(study.page.growButton)).toBe(text(657));
    expect(study.page.growButton.hasBubble).toBe(false);
    const { panel, page } = await openPanel(HERO, 0, FormationConst.FORMATION_REFINE);
    // At the top refine step there is nothing left to buy, so the button is gone, unlike at the
    // level limit above.
    expect(page.growButton.visible).toBe(false);
    tap(panel.helpButton);
    await settle();
    await shoot('top');
    panel.close();

    // Refining is the one function that counts as closed. The panel is still asked for the refine
    // tab and must fall back to study, with a single tab left.
    vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockImplementation(
      (id) => id !== FunctionOpenConst.FUNOPEN_FORMATION_REFINE,
    );
    await openPanel(HERO, 0, FormationConst.FORMATION_REFINE);
    expect([panel.gTabBtns.length, panel.gCurPage]).toEqual([1, FormationConst.FORMATION_STUDY]);
  });

  it('names the item that a refine step lacks, and stamps a formation at its top level', async () => {
    const refine = (await openPanel(VETERAN, 0, FormationConst.FORMATION_REFINE)).page;
    // With 2 in the bag the message asks for 4 more, so this step costs 6.
    fillBag([{ id: 1, tid: REFINE_ITEM, count: 2 }]);
    expect(refusalOf(refine.growButton)).toBe(troopWord('lacksItem', new PropsVo(REFINE_ITEM).colorName, 4));

    // Changes the manager's own record, so that the panel opened next reads the top level from it.
    // Without a next level there is no arrow either.
    Object.assign(general(VETERAN).getFormationByPos(0) ?? {}, { level: 100, nextLvlAttr: [] });
    const { page } = await openPanel(VETERAN);
    await shoot('study-top');
    expect([page.growButton.visible, textsOf(page).join().includes('↑')]).toEqual([false, false]);
  });

  it('shows what the server drew when its answer was lost with the connection', async () => {
    const { panel, page } = await openPanel(VETERAN, 2);
    const roster = MasterManager.getInstance();
    // Both ways by which the new formation could reach the roster are cut: the answer to learning
    // here, and the detail record below.
    vi.spyOn(roster, 'updateFormationLearnMsg').mockImplementation(() => {});
    const records = vi.spyOn(roster, 'updateMasterDataMsg').mockImplementation(() => {});
    tap(page.learnGroup.button);
    // Asks for the general as the server now holds him, with the formation drawn. The spy catches
    // that record without applying it.
    bus().emit(EventName.REQ_MASTER_DETAIL_DATA, { masterId: VETERAN });
    await until(() => records.mock.calls.length);
    // The connection closes while the view still waits for its result.
    bus().emit(EventName.SOCKET_CLOSE);
    // As the next login brings it.
    roster.setFullRoster([records.mock.calls[0][1]]);
    // The formation arrived with the roster alone, so the list must read it from there and not
    // wait for a roll to finish.
    expect(panel.list.cells[2].learnVo).toBeDefined();
    expect(page.emptyArea.visible).toBe(false);
  });

  it('leaves nothing behind', async () => {
    await expectNoLeftovers(async () => (await openPanel(VETERAN)).panel);
  });
});
