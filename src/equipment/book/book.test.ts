/*
 * Plays the collection book in the running game: the tests enter the HUD, open windows by event,
 * tap tabs and judge by the cells found on the stage. Which cells are lit follows from what the
 * test player holds, so the names expected below depend on that player's items.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterTabType } from '#generals/data/MasterTabType';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { M_RIDE_MANUAL } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterGrid } from '#subgenerals/shared/SubMasterGrid';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { reconnect, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ItemTips } from '#ui/util/ItemTips';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { GodGridBase } from '../godgear/cells/GodGridBase';
import { HorseBookManager } from '../mounts/book/HorseBookManager';
import { HorseBookView } from '../mounts/book/HorseBookView';
import { HorseConst } from '../mounts/HorseConst';
import { BookConst } from './BookConst';
import { BookManager } from './BookManager';
import { BookPanel } from './BookPanel';
import { BookMasterView } from './pages/BookMasterView';
import { BookSectionBase } from './sections/BookSectionBase';

const bus = GameDispatcher.getInstance;
/**
 * A cell with any filter counts as grey, so a filter put on for another purpose would make it look
 * uncollected here.
 */
const isLit = (cell: Box) => !cell.filters?.length;
/**
 * Takes the last text of each lit cell as its name. A cell without texts adds nothing, since
 * `slice(-1)` of an empty array is empty.
 */
const litNames = (type: abstract new () => Box) =>
  shownIn(stage, BookSectionBase)
    .flatMap((it) => shownIn(it, type))
    .filter(isLit)
    .flatMap((it) => textsOf(it).slice(-1));
/**
 * The title label is built with the section, before any cell, and so its text comes first.
 */
const titles = () => shownIn(stage, BookSectionBase).map((section) => textsOf(section)[0]);

test('the five pages light what the player holds', async () => {
  const player = await enterHud();
  // Recording starts before the book opens, so that the first reply cannot be missed.
  const replies = recordEvents([BookManager.UPDATE_DATA], BookManager.getInstance());
  // `splice(0)` empties the record as it counts it. Each call therefore waits for a reply of its
  // own and is not satisfied by the one before.
  const arrive = async (name: string) => {
    await until(() => replies.splice(0).length > 0);
    await settle();
    await screenshot(`book-${name}`);
  };
  bus().emit(EventName.OPEN_BOOK_PANEL);
  // Nothing has been awaited since the opening, so no reply is in yet and every head must be grey.
  expect(litNames(MasterHeadGrid)).toEqual([]);
  await arrive('generals');
  const heads = () => shownIn(stage, MasterHeadGrid);
  const held = MasterManager.getInstance()
    .getMasterList()
    .map(({ tid }) => tid);
  // Checks one direction only: each general held must be lit, while others may be lit as well.
  expect(
    heads()
      .filter(isLit)
      .map(({ tid }) => tid),
  ).toEqual(expect.arrayContaining(heads().flatMap(({ tid = 0 }) => (held.includes(tid) ? tid : []))));
  // Without this, a page that lit everything would pass.
  expect(heads().some((head) => !isLit(head))).toBe(true);

  // The type is used as a position, which needs the tabs to stand in the order of the type
  // numbers, from 0.
  tap(firstShown(BookMasterView).typeTabs.getTabBtns()[MasterTabType.INTELLECT]);
  await settle();
  const typeOf = ({ tid = 0 }) => MasterManager.getInstance().getMasterConfigVo(tid)?.masterType;
  // Comparing sets shows both that other types are gone and that the list is not empty.
  expect(new Set(heads().map(typeOf))).toEqual(new Set([MasterTabType.INTELLECT]));
  // The mock keeps the real tip from opening over the window that the test goes on tapping.
  const open = vi.spyOn(ItemTips, 'open').mockReturnValue();
  tap(heads()[0]);
  expect(open).toHaveBeenCalledWith('master', expect.objectContaining({ tid: heads()[0].tid }));

  // `index` is the position of the tab, one less than the page number while all five tabs are
  // there.
  const turnTo = (index: number, name: string) => {
    tap(firstShown(BookPanel).gTabBtns.getTabBtns()[index]);
    return arrive(name);
  };
  await turnTo(1, 'subGenerals');
  const heldSubs = SubMasterManager.getInstance()
    .getSubMasterList()
    .map(({ tid }) => tid);
  const subs = shownIn(stage, SubMasterGrid);
  // Stricter than for the generals: a cell is lit exactly when its sub-general is held.
  expect(subs.map(isLit)).toEqual(subs.map(({ tid = 0 }) => heldSubs.includes(tid)));
  // Two empty lists would be equal above, so at least one lit cell is required.
  expect(subs.some(isLit)).toBe(true);
  await turnTo(2, 'mounts');
  expect(litNames(PropsGrid)).toEqual(['踏雪烏騅', '黃驃馬']);
  await turnTo(3, 'godEquipment');
  expect([titles(), litNames(GodGridBase)]).toEqual([
    ['橙色神兵', '紫色神兵'],
    ['落日神弓', '斷水神劍'],
  ]);
  await turnTo(4, 'godArmour');
  expect(litNames(GodGridBase)).toEqual(['麒麟神盔', '追雲神靴']);
  // Nothing is tapped after the reconnect; the new item has to light up without the test's help.
  sendGm('add item 180005 1');
  await reconnect(player);
  await until(() => litNames(GodGridBase).includes('白虎神盔'));
});

test('a closed gate leaves its tab out, and a reopened book asks for its own page only', async () => {
  await enterHud();
  const gates = vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen');
  // Closes one gate and opens the others, whatever the player has reached.
  gates.mockImplementation((id) => id !== FunctionOpenConst.FUNOPEN_SUB_MASTER);
  const asked: number[] = [];
  BookManager.getInstance().addEventListener(BookManager.BOOK_REQ, ({ data }) => asked.push(data));
  bus().emit(EventName.OPEN_BOOK_PANEL, { page: BookConst.PAGE_HORSE });
  const panel = firstShown(BookPanel);
  expect(panel.gTabBtns.length).toBe(4);
  panel.close();
  gates.mockRestore();
  bus().emit(EventName.OPEN_BOOK_PANEL, { page: BookConst.PAGE_SUB_MASTER });
  // The second opening must add only its own page; a further request for the mounts would show up
  // here.
  expect(asked).toEqual([BookConst.PAGE_HORSE, BookConst.PAGE_SUB_MASTER]);
});

test('the mount window has a book page of its own', async () => {
  await enterHud();
  bus().emit(EventName.OPEN_HORSE, { page: HorseConst.VIEW_INDEX_BOOK });
  await until(() => litNames(PropsGrid).length === 2);
  await settle();
  await screenshot('book-mountWindow');
  const [first, second] = shownIn(firstShown(HorseBookView), BookSectionBase);
  // The sections rise from below, so their places are final only after `settle`. With one row of
  // cells the first is 217 high, which puts the second at 6 + 217 + 25 = 248.
  expect([first.y, second.y]).toEqual([6, 6 + first.height + 25]);
  // A reply made by hand replaces the earlier one: the mount it leaves out turns grey, and 42,
  // which no lit cell answers to, changes nothing.
  HorseBookManager.getInstance().parseMsgData(M_RIDE_MANUAL.of({ rideTidList: [160001, 42] }));
  expect(litNames(PropsGrid)).toEqual(['黃驃馬']);
});
