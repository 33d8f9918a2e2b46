/*
 * Plays the GM console through the screen: texts are found on the GM layer, tapped and typed into,
 * and the outcome is read from sent lines, messages or managers. The first test enters a world and
 * waits for the replies to its requests. Most others use `startConsole`, which replaces the
 * socket's `send`, so that command lines land in an array and the catalogue holds the client's own
 * group alone.
 */
import { expect, test, vi } from 'vitest';
import { SceneManager } from '#battle/SceneManager';
import { type Box, TextBox, TextInput } from '#engine';
import { PropsManager } from '#items/PropsManager';
import { C_GM_COMMAND, GmCommandSocketVo } from '#protocol';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { drag, tap } from '#testing/screen';
import { Message } from '#ui/base/Message';
import { Debug } from '../app/Debug';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { LayerManager } from '../app/LayerManager';
import { log } from '../lib/log';
import { SocketProxy } from '../net/SocketProxy';
import { RoleManager } from '../role/RoleManager';
import { GmController } from './GmController';
import { GmManager } from './GmManager';
import { GmView } from './GmView';

const CLIENT_GROUP = '客户端自定义命令';

/**
 * A hidden box takes its whole subtree with it, so the tests cannot find what a player would not
 * see.
 */
const shown = (box: Box): Box[] => (box.visible ? [box, ...box.children.flatMap(shown)] : []);
const texts = () => shown(LayerManager.gmLayer).filter((box) => box instanceof TextBox);
const isConsoleOpen = () => LayerManager.gmLayer.children.some((box) => box instanceof GmView);
const messages = () => shown(LayerManager.msgLayer).flatMap((box) => (box instanceof TextBox ? [box.text] : []));

function find(text: string, nth = 0): TextBox {
  // An input also matches by its prompt, which finds a field whose text is empty or already
  // changed. `nth` counts from 0 among the matches.
  return texts().filter((it) => it.text === text || (it instanceof TextInput && it.prompt === text))[nth];
}

function type(field: TextBox, text: string): void {
  tap(field);
  const input = document.activeElement;
  Object.assign(input ?? {}, { value: text });
  // Setting `value` from code raises no event, so the field would not hear of the new text without
  // this one.
  input?.dispatchEvent(new Event('input'));
}

/** Starts the controller alone, and gives the command lines that it sends. */
async function startConsole({ isGm = true } = {}): Promise<{ lines: string[]; send: unknown }> {
  await loadSampleContent();
  const lines: string[] = [];
  const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => {
    if (message instanceof C_GM_COMMAND) lines.push(message.command);
    return true;
  });
  RoleManager.getInstance().roleInfo.isOpenGM = isGm;
  // With `send` replaced no catalogue is requested from a server, so an empty one is parsed here
  // to give the console its client group.
  GmManager.getInstance().parseCmdData([]);
  GmController.getInstance().init();
  GmController.getInstance().gameStartCallBack();
  return { lines, send };
}

test("a GM edits one of the server's commands and runs it", async () => {
  await enterWorld('rich~gm');
  // The catalogue comes with the reply to the request made at game start, so its groups are not
  // there at once.
  await until(() => GmManager.getInstance().cmdList.includes('arena'));
  tap(find('GM'));
  tap(find('arena'));
  type(find('set arena rank 120'), 'set arena rank 77');
  tap(find('加入'));
  tap(find('全部執行'));
  await until(() => messages().includes('執行成功：set arena rank 77'));
  expect(messages()).toContain('请求GM命令：set arena rank 77');
});

// Each row fails one half of the gate while the other half holds.
test.each([
  { isGm: false, isDebug: true },
  { isGm: true, isDebug: false },
])('no button and no request with %o', async ({ isGm, isDebug }) => {
  vi.spyOn(Debug, 'IS_DEBUG', 'get').mockReturnValue(isDebug);
  const { send } = await startConsole({ isGm });
  expect(LayerManager.gmLayer.numChildren).toBe(0);
  expect(send).not.toHaveBeenCalled();
});

test('a drag moves the button and opens nothing; a resize puts it back', async () => {
  await startConsole();
  const [button] = LayerManager.gmLayer.children;
  // The button lies at 0, 410, so the finger holds it 10 right of and 10 below its corner. Let go
  // at 310, 220, it leaves the button at 300, 210.
  drag({ x: 10, y: 420 }, 300, -200);
  expect([button.x, button.y, isConsoleOpen()]).toEqual([300, 210, false]);
  GameDispatcher.getInstance().emit(EventName.STAGE_RESIZE);
  expect([button.x, button.y]).toEqual([0, 410]);
  // A new press forgets the earlier drag, so this tap is not swallowed.
  tap(button);
  expect(isConsoleOpen()).toBe(true);
});

test('the catalogue is grouped, sorted and replaced whole', () => {
  const manager = GmManager.getInstance();
  const rows = (...modules: string[]) => modules.map((module, i) => GmCommandSocketVo.of({ module, cmd: `c${i}` }));
  manager.parseCmdData(rows('old'));
  manager.parseCmdData(rows('role', 'bag', 'role'));
  // `old` is gone, since each parse starts a new map. The client group sorts last because Chinese
  // characters come after Latin letters in code unit order.
  expect(manager.cmdList).toEqual(['bag', 'role', CLIENT_GROUP]);
  expect(manager.cmdDic.get('role')?.map(({ cmd }) => cmd)).toEqual(['c0', 'c2']);
});

test('a script sends its first hundred commands, once, and shows them as plain text', async () => {
  const { lines } = await startConsole();
  const show = vi.spyOn(Message, 'show');
  tap(find('GM'));
  const many = Array.from({ length: 150 }, (_, i) => `say <b>${i}`);
  type(find('每行一條命令'), ['set lvl 100', '', '123', '+-', ...many].join('\n'));
  tap(find('全部執行'));
  // Asks for the queue a second time; it was emptied after the first sending, so the counts below
  // stay at 100.
  GameDispatcher.getInstance().emit(EventName.DEBUG_CMD);
  // The empty line, `123` and `+-` do not count as commands. That leaves 151, of which the queue
  // takes `set lvl 100` and the first 99 of `many`.
  expect(lines).toEqual(['set lvl 100', ...many.slice(0, 99)]);
  expect(show).toHaveBeenCalledTimes(100);
  expect(messages()).toContain('请求GM命令：say <b>98');

  // Empties the array in place, because the replaced `send` goes on pushing into this same one.
  lines.length = 0;
  tap(find('預設腳本'));
  tap(find('全部執行'));
  // One level line, 17 generals, 17 lines of experience and 3 of money make 38. Index 17 is thus
  // the last general, 1001 + 16, and index 18 the first line of experience.
  expect([lines.length, lines[17], lines[18]]).toEqual([38, 'add new general 1017', 'add general exp 1001 9999999']);
});

test('client commands set the play rate, survive their errors and raise their event', async () => {
  const { lines } = await startConsole();
  const logError = vi.spyOn(log, 'error').mockImplementation(() => {});
  const launch = vi.fn();
  GameDispatcher.getInstance().addEventListener(EventName.SHOW_FIGHT_DEBUG_VIEW, launch);
  tap(find('GM'));
  // The first text sets the rate; the others throw before the assignment, so 2.5 stays.
  for (const text of ['2.5', 'fast', '', '-1']) {
    type(find('直接填倍速'), text);
    tap(find('執行', 1));
    expect(SceneManager.getInstance().rate).toBe(2.5);
  }
  // Drops the calls made for the bad rates, which would otherwise satisfy the next expectation.
  logError.mockClear();
  tap(find('執行', 2));
  expect(logError).toHaveBeenCalledWith(expect.any(Error));
  tap(find('執行', 0));
  expect([launch.mock.calls.length, isConsoleOpen(), lines]).toEqual([1, false, []]);
});

test('items are found by name or id and added', async () => {
  const { lines } = await startConsole();
  PropsManager.getInstance().parseConfigData({ 11: { name: '虎符' }, 12: { name: '陳釀' }, 21: { name: '虎皮' } });
  tap(find('GM'));
  tap(find('道具查詢'));
  type(find('輸入道具編號或名稱'), '虎');
  // Two names contain the typed character, 11 and 21, and the second match is meant.
  tap(find('x99', 1));
  type(find('輸入道具編號或名稱'), '12');
  tap(find('x1'));
  tap(find('show'));
  expect(lines).toEqual(['add item 21 99', 'add item 12 1']);
  expect(find('每行一條命令').text).toBe('add item 12 1\n');
});

test('the console leaves nothing running', async () => {
  await loadSampleContent();
  await expectNoLeftovers(() => LayerManager.gmLayer.addChild(new GmView()));
});
