/*
 * Plays rebirth through the real windows in a running game: generals are chosen by taps on list
 * cells, questions are answered by button label, and results are read from the managers, the texts
 * on screen and the recorded events or requests. The helpers at the top carry the steps that the
 * tests share, and each test enters the game before it uses them. Server-side changes are awaited
 * with `until` before the next tap, since they arrive some time after they are asked for.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { C_GENERAL_REBORN, C_PURPLE_GENERAL_REBORN, ColorType, MasterUseCode } from '#protocol';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { PubHeadSubView } from '#recruit/shared/PubHeadSubView';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ZorScroller } from '#ui/base/ZorScroller';
import { RebirthMainConst } from '../hub/RebirthMainConst';
import { RebirthMainItem } from '../hub/RebirthMainItem';
import { RebirthMainManager } from '../hub/RebirthMainManager';
import { RebirthManager } from './RebirthManager';
import type { RebirthMasterListItem } from './RebirthMasterListItem';
import { RebirthNewManager } from './RebirthNewManager';
import { RebirthNewPanel } from './RebirthNewPanel';
import { RebirthPreview } from './RebirthPreview';
import { RebirthPreviewItem } from './RebirthPreviewItem';

const roster = () => MasterManager.getInstance();
const panel = () => singleton(RebirthNewPanel);
/**
 * Looked up anew at each call, so that after a change of tab it is the scroller then on show.
 */
const list = () => firstShown<ZorScroller<RebirthMasterListItem>>(ZorScroller, panel());
const press = (label: string) => tap(buttonLabelled(stage, label));

async function open(): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_REBIRTH_PANEL);
  await settle();
}

/**
 * Takes ids of generals, not template ids. Each one is scrolled to first, because the tap needs a
 * cell that holds him at that moment.
 */
function pick(...ids: number[]): void {
  for (const id of ids) {
    list().scrollToIndex(list().items.findIndex((general) => general.id === id));
    tap(list().cells.filter(({ data }) => data.id === id)[0]);
  }
}

/**
 * Goes from the rebirth button through the question to the result, and returns the texts of the
 * card, the first of which is the new general's name. The card is read before the last tap.
 */
async function confirmAndSeeCard(): Promise<string[]> {
  press('重生');
  await settle();
  press('確定');
  await until(() => shownIn(stage, PubGetDebrisPanel).length > 0);
  await settle(1500);
  await screenshot('rebirth-result');
  const card = textsOf(firstShown(PubHeadSubView));
  tap({ x: 20, y: 700 });
  return card;
}

test('a pair, then six violet generals are reborn by taps, each with its own request only', async () => {
  const player = await enterHud();
  const size = roster().masterListLen;
  // Three generals of one template, so any two of them make a valid pair.
  const [first, second, third] = roster().getIdListByTid(1006);
  await open();
  pick(1016, second, 1010, 1007);
  press('重生');
  // Of the four taps only the one on `second` is left in the choice, so the button asks for two
  // generals and sends nothing.
  expect(RebirthManager.getInstance().chosenIds).toEqual([second]);
  expect(textsOf()).toContain('請先選擇2名武將');
  pick(third, first);
  // The pair is full after `third`, so the later tap on `first` changes nothing. He stays in the
  // roster for the next part.
  expect(RebirthManager.getInstance()).toMatchObject({ masterId1: second, masterId2: third });
  await settle(2000);
  await screenshot('rebirth-pair');
  const card = await confirmAndSeeCard();
  expect(roster().getMasterList().at(-1)).toMatchObject({ name: card[0], color: ColorType.ORANGE });

  pick(first);
  press('紫將');
  // Going to the other tab empties the pair page's choice, here `first`.
  expect(RebirthManager.getInstance().chosenIds).toEqual([]);
  const violet = list().items.flatMap(({ id, color }) => (color === ColorType.VIOLET ? id : []));
  // Five violet generals are taken and the first is held back. The tap on `first`, who is not
  // violet, does not count, hence 5/6 rather than 6/6.
  pick(...violet.slice(1, 6), first);
  expect(textsOf(panel())).toContain('5/6');
  await settle(2000);
  await screenshot('rebirth-purple');
  pick(violet[0]);
  await confirmAndSeeCard();
  // The pair costs two generals and yields one, the six cost six and yield one: size - 2 + 1 - 6 +
  // 1 = size - 6.
  expect([roster().masterListLen, textsOf(panel()).includes('0/6')]).toEqual([size - 6, true]);
  const rebirths: number[] = [C_GENERAL_REBORN.CMD, C_PURPLE_GENERAL_REBORN.CMD];
  // Equality with the whole filtered list proves one request of each kind, in this order, and no
  // second one.
  expect((await player.control({ do: 'status' })).requests.filter((it) => rebirths.includes(it))).toEqual(rebirths);
  await expectServerAgrees(player);
});

test('a general who becomes busy leaves the choice, voids its question, and is freed by the next list', async () => {
  await enterHud();
  const [first, second] = roster().getIdListByTid(1006);
  // Recording starts before the window opens, so that an empty list later means no rebirth was
  // asked for at any point.
  const requests = recordEvents([EventName.SEND_MASTER_REBIRTH]);
  await open();
  pick(first, second);
  press('重生');
  sendGm(`set busy ${first} 99`);
  // The question is still open here. The wait makes sure that the client knows of the busy state
  // before the confirm button is tapped.
  await until(() => RebirthManager.getInstance().getCannotGeneralError(first) === 99);
  await settle();
  press('確定');
  pick(first);
  // Confirming sends nothing, because the pair it asked about is broken, and the tap on `first`
  // does not bring him back while he is busy. `second` keeps his place, so one tap completes the
  // pair later on.
  expect([RebirthManager.getInstance().chosenIds, requests]).toEqual([[second], []]);
  expect(textsOf()).toContain('該武將另有要務，暫時無法使用');
  sendGm(`set busy ${first} 0`);
  await until(() => RebirthNewManager.getInstance().getCannotGeneralError(first) === MasterUseCode.OKAY);
  pick(first);
  expect(RebirthManager.getInstance().isComplete).toBe(true);
  panel().close();
  expect(RebirthManager.getInstance().chosenIds).toEqual([]);
});

test('the preview shows one camp, the best first, without lower or scripted templates', async () => {
  await enterHud();
  // Integer keys are enumerated in rising order whatever order they are written in. 2002 coming
  // before 1002 below therefore shows the sort by colour, and 9000 is the lowest tid that counts
  // as scripted.
  RebirthManager.getInstance().parseConfigData({ 1002: {}, 1016: {}, 1039: {}, 1004: {}, 2002: {}, 9000: {} });
  const shown = () => shownIn(singleton(RebirthPreview), RebirthPreviewItem).map(({ data }) => data.tid);
  await open();
  press('預覽');
  await settle();
  await screenshot('rebirth-preview');
  expect(shown()).toEqual([2002, 1002]);
  press('蜀國');
  expect(shown()).toEqual([1004, 1039]);
});

test('the hub opens its only entry at once, nothing without one, and itself for several', async () => {
  await enterHud();
  const opened = recordEvents([EventName.OPEN_SMELT_PANEL, EventName.OPEN_MASTER_REBIRTH_PANEL]);
  const openHub = () => GameDispatcher.getInstance().emit(EventName.OPEN_REBIRTH_PANEL);
  // Only the first call is answered with false; later ones reach the real method, so the second
  // `openHub` gets through and goes straight to smelting.
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValueOnce(false);
  openHub();
  expect(opened).toEqual([]);
  openHub();
  const { SMELT, REBIRTH, ALCHEMY } = RebirthMainConst;
  // With three entries the hub itself appears, and only the tap on its second item adds the
  // rebirth event to the record.
  vi.spyOn(RebirthMainManager.getInstance(), 'baseList', 'get').mockReturnValue([SMELT, REBIRTH, ALCHEMY]);
  openHub();
  await settle();
  await screenshot('rebirth-hub');
  tap(shownIn(stage, RebirthMainItem)[1]);
  expect(opened).toEqual([EventName.OPEN_SMELT_PANEL, EventName.OPEN_MASTER_REBIRTH_PANEL]);
});
