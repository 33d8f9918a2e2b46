/*
 * Tests both outings from the player's side. The first two tests go through the city gate and play
 * a whole journey and a whole retreat against a server whose clock they push forward, then compare
 * the client's state with the server's. The last two put the retreat screen before a server played
 * by the test, which hands in made-up info and looks at the requests and messages that result.
 * That way they reach prices, tries and camps that a real run would not offer on demand.
 */
import { expect, test, vi } from 'vitest';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, stage } from '#engine';
import {
  C_GENERAL_TOWER_INFO,
  C_GENERAL_TOWER_POINT,
  C_TOWER_CANCEL_TRAIN,
  M_GENERAL_TOWER_INFO,
  OutingState,
} from '#protocol';
import { playUntil, press, pressBuilding } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown, general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { enterForSelection, selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AshramManager } from './AshramManager';
import { AshramPanel } from './ashram/AshramPanel';
import { AshramResultPanel } from './ashram/AshramResultPanel';
import { GoCityConst } from './GoCityConst';
import { GoCityMainManager } from './GoCityMainManager';
import { GoCityItem } from './menu/GoCityItem';
import { OutingHeadItem } from './outing/OutingHeadItem';
import { TravelManager } from './TravelManager';
import { TravelAwardPanel } from './travel/TravelAwardPanel';
import { TravelLogItem } from './travel/TravelLogItem';
import { TravelLogPanel } from './travel/TravelLogPanel';
import { TravelPanel } from './travel/TravelPanel';
import { TravelTimePanel } from './travel/TravelTimePanel';

/** Of the camps 2, 3 and 1. */
const PARTY = [1001, 1010, 1002];
const { NONE, RUNNING, FINISHED } = OutingState;

const journey = () => TravelManager.getInstance();
const retreat = () => AshramManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;

/** A button without a caption, by the name of its picture. */
function pictureButton(root: Box, name: string): SimpleButton {
  // The dot makes the whole name count: startBtn finds travel_json.startBtn_png, but no picture
  // whose name merely ends that way.
  const found = shownIn(root, SimpleButton).find(({ source }) => source.endsWith(`.${name}_png`));
  if (!found) throw new Error(`No button shows ${name}`);
  return found;
}

const pressIn = (root: Box, name: string) => press(pictureButton(root, name));
const agree = () => press(buttonLabelled(Alert.getInstance(), '確定'));

/** Through the city gate and its menu. */
async function goOut(entryType: number): Promise<void> {
  await pressBuilding(MainCityBuildId.CountryWar);
  // Entries are told apart by their type, since their order in the menu depends on what is open.
  await press(shownIn(stage, GoCityItem).filter(({ data }) => data.type === entryType)[0]);
}

async function choose(): Promise<void> {
  selection.pick(...PARTY);
  selection.confirm();
  await settle();
}

test('a journey: party, length, preview, log, the end at once, the awards', { timeout: 120_000 }, async () => {
  const player = await enterHud();
  const [goldBefore, expBefore] = [role().goldCoin, general(1010).exp];
  await goOut(GoCityConst.TYPE_TRAVEL);
  const screen = firstShown(TravelPanel);
  // Nobody is chosen yet, so this press opens the selection; the same button departs once the
  // party stands.
  await pressIn(screen, 'startBtn');
  await choose();
  await pressIn(screen, 'startBtn');
  const lengths = firstShown(TravelTimePanel);
  await playUntil(() => journey().planList.length > 0);
  // One line for each of the three generals and one more: four that speak of experience.
  expect(textsOf(lengths).filter((text) => text.includes('經驗'))).toHaveLength(1 + PARTY.length);
  await screenshot('travel-time');
  await pressIn(lengths, 'goBtn');
  expect(journey().state).toBe(RUNNING);
  await settle(9000);
  await screenshot('travel-march');

  // Enough for two stretches of the journey to be over, while the journey itself goes on.
  await player.control({ do: 'advanceClock', seconds: 270 });
  await pressIn(screen, 'awardBtn');
  const preview = firstShown(TravelAwardPanel);
  await pressIn(preview, 'getBtn');
  // Pressing the button before the end takes nothing: the panel stays open and both awards are
  // still there.
  expect([preview.isPop, journey().awardList.length]).toEqual([true, 2]);
  await screenshot('travel-award');
  preview.close();
  await pressIn(screen, 'logBtn');
  // Two stretches, each with experience and an item; the rest is filled up.
  expect([journey().logList.length, shownIn(stage, TravelLogItem).length]).toEqual([4, 10]);
  await screenshot('travel-log');
  firstShown(TravelLogPanel).close();

  await pressIn(screen, 'finishBtn');
  await agree();
  // The price is paid once, and the state is FINISHED rather than NONE, as the awards are yet to
  // be fetched.
  expect([journey().state, role().goldCoin]).toEqual([FINISHED, goldBefore - journey().goldCost]);
  // The controller lights the entry's dot in FINISHED alone.
  expect(GoCityMainManager.getInstance().getFlagValue(GoCityConst.TYPE_TRAVEL)).toBe(1);
  await screenshot('travel-over');
  await pressIn(screen, 'awardBtn');
  // The same panel object as before has opened again, and now its button does hand out the awards.
  await pressIn(preview, 'getBtn');
  await takeRewards();
  expect([journey().state, general(1010).exp > expBefore]).toEqual([NONE, true]);
  await expectServerAgrees(player, () => [journey().state, journey().times]);
});

test('a retreat: start, cancel, start, a checkpoint, its natural end, the result', async () => {
  const player = await enterHud();
  const pointsBefore = role().ashram;
  await goOut(GoCityConst.TYPE_ASHRAM);
  const screen = firstShown(AshramPanel);
  await press(shownIn(screen, OutingHeadItem)[0]);
  await choose();
  await pressIn(screen, 'startBtn');
  await pressIn(screen, 'cancelBtn');
  await agree();
  // Cancelling brings no points. The party stays chosen, which is why the next start needs no new
  // selection.
  expect([retreat().state, role().ashram]).toEqual([NONE, pointsBefore]);
  // The refusal of a double tap is not told: the retreat has begun.
  const notices = watchNotices();
  // Both taps come without a wait between them, so the second does not see the answer to the
  // first.
  for (const button of Array(2).fill(pictureButton(screen, 'startBtn'))) tap(button);
  await allAnswered();
  expect([retreat().state, notices()]).toEqual([RUNNING, []]);
  await player.control({ do: 'advanceClock', seconds: 130 });
  // The checkpoint moves the progress on but does not end the retreat, as the state below shows.
  await playUntil(() => retreat().prossIndex === 2);
  expect(retreat().state).toBe(RUNNING);
  await screenshot('ashram-checkpoint');
  await player.control({ do: 'advanceClock', seconds: 400 });
  // The result opens by itself once the server reports the end, so the test polls for it, for up
  // to 20 seconds.
  await vi.waitFor(() => expect(shownIn(stage, AshramResultPanel)).toHaveLength(1), 20_000);
  await settle();
  await screenshot('ashram-result');
  const earned = retreat().resultGeneralList.reduce((sum, { exp }) => sum + exp, 0);
  expect([retreat().state, role().ashram]).toEqual([NONE, pointsBefore + earned]);
  // A lower bound, because the camp of the day may add a bonus for some of the three.
  expect(earned).toBeGreaterThanOrEqual(PARTY.length * retreat().todayExp);
  await expectServerAgrees(player, () => retreat().state);
});

/** The retreat screen before a server that only the test plays. */
async function openRetreat() {
  const { sent, told } = await enterForSelection();
  OpenLinkUtil.openByEvent(EventName.OPEN_ASHRAM_PANEL);
  await settle();
  // Forgets what the screen asked for on opening. The array is emptied in place, as the helper
  // goes on writing to this very one.
  sent.length = 0;
  const receive = (info: Parameters<typeof M_GENERAL_TOWER_INFO.of>[0]) => {
    const endTime = GameManager.getInstance().clientTime + 400;
    // By default the retreat runs and ends 400 seconds from now, which keeps the finish button
    // visible; a caller's own values come last and win.
    retreat().parsePanelInfo(M_GENERAL_TOWER_INFO.of({ pointState: RUNNING, endTime, ...info }));
  };
  return { sent, told, receive, screen: firstShown(AshramPanel) };
}

test('the points of a retreat add the bonus of the day for those who get it', async () => {
  const { receive, screen } = await openRetreat();
  const figure = (todayOpenCountry: number, ...ids: number[]) => {
    const generalList = ids.map((generalId) => ({ generalId }));
    receive({ todayPoint: 100, todayEffect: 2000, todayOpenCountry, generalList });
    const texts = textsOf(screen);
    // The figure is the text that directly follows its label on the screen.
    return texts[texts.indexOf('閉關可得：') + 1];
  };
  // Three generals at 100 make 300. Two of them are of camp 2 and gain 20% each: 40 points, shown
  // as 40% in all. Nobody is of camp 4, so the bonus is left out, and an empty party gets a bare
  // 0.
  expect([figure(2, 1001, 1004, 1010), figure(4, 1001, 1004, 1010), figure(2)]).toEqual(['300+40(40%)', '300', '0']);
});

test('finishing at once asks, but not twice a day, nor in the guide; without a try or the gold it is refused', async () => {
  const { sent, told, receive, screen } = await openRetreat();
  const alert = Alert.getInstance();
  // Makes one try and names its outcome. Requests and messages are taken out of their lists as
  // they are read, so one attempt does not colour the next. What neither sends, refuses nor asks
  // counts as the offer of gold.
  const attempt = async (leftImmediatelyTimes: number) => {
    receive({ leftImmediatelyTimes });
    await press(pictureButton(screen, 'finishBtn'));
    if (sent.splice(0).some((it) => it instanceof C_GENERAL_TOWER_POINT)) return 'sent';
    if (told.splice(0).length > 0) return 'refused';
    const isQuestion = textsOf(alert).some((text) => text.includes('立即完成'));
    Alert.close();
    return isQuestion ? 'asked' : 'offered gold';
  };
  expect(await attempt(0)).toBe('refused');
  // One coin more than the player owns, so that the tries suffice and the gold alone is short.
  retreat().goldCost = role().goldCoin + 1;
  expect(await attempt(2)).toBe('offered gold');
  retreat().goldCost = 50;
  expect(await attempt(2)).toBe('asked');
  retreat().todayNoTips = true;
  expect(await attempt(2)).toBe('sent');
  // The new day does two things: the controller clears the mute, so the question returns, and the
  // open screen asks for fresh info.
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  expect(sent.some((it) => it instanceof C_GENERAL_TOWER_INFO)).toBe(true);
  expect(await attempt(2)).toBe('asked');
  vi.spyOn(retreat(), 'needToGuide', 'get').mockReturnValue(1);
  // In the guide the finish is free, so it goes out even with no tries left.
  expect(await attempt(0)).toBe('sent');
  await press(pictureButton(screen, 'cancelBtn'));
  // Cancelling is barred during the guide: no request leaves, and the player gets one message.
  expect([sent.some((it) => it instanceof C_TOWER_CANCEL_TRAIN), told.length]).toEqual([false, 1]);
});
