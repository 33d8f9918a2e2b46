/*
 * Tests the guessing game at three levels: the sums of the manager from made-up messages, a whole
 * round played against the server, and the order in which an answer card refuses a bet. The first
 * and last feed the manager directly through tellInfo(). The round uses GM commands to move the
 * event on and waits with until() for the server's news to arrive.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { DefenseGuessInfoSocketVo, DefenseStateType, M_DEFENSE_GUESS_INFO } from '#protocol';
import { press } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { DefenseManager } from '../DefenseManager';
import { DefenseEnterPanel } from '../teams/DefenseEnterPanel';
import { DefenseGuessAnswerItem } from './DefenseGuessAnswerItem';
import { DefenseGuessAwardPanel } from './DefenseGuessAwardPanel';
import { DefenseGuessBettingAlert } from './DefenseGuessBettingAlert';
import { DefenseGuessManager } from './DefenseGuessManager';
import { DefenseGuessMapItem } from './DefenseGuessMapItem';
import { DefenseGuessMapPanel } from './DefenseGuessMapPanel';
import { DefenseGuessPanel } from './DefenseGuessPanel';
import { GuessAnswerFace } from './GuessAnswerFace';

const guesses = () => DefenseGuessManager.getInstance();
const panel = () => singleton(DefenseGuessPanel);
const stateIcon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_DEFENSE);
const openGame = () => press(buttonPictured(singleton(DefenseEnterPanel), 'guess_1_png'));
/**
 * The first card of the first row, looked up anew at each call.
 */
const firstAnswer = () => shownIn(shownIn(panel(), DefenseGuessAnswerItem)[0], GuessAnswerFace)[0];

/**
 * Hands the manager an info message as if the server had sent it, so the real parsing and the
 * redraw event run without a request.
 */
function tellInfo(myScore: number, ...infoList: Parameters<typeof DefenseGuessInfoSocketVo.of>[0][]): void {
  const infos = infoList.map((info) => DefenseGuessInfoSocketVo.of(info));
  guesses().parseGuessInfoMsg(M_DEFENSE_GUESS_INFO.of({ myScore, infoList: infos }));
}

// The first message gives 3 * 110 / 100 = 3.3, with question 2 still open. The second names only
// question 2, so the stake on question 1 must survive: (500 + 330 + 110) / 100 = 9.4. The bet on
// question 2 is wrong and still counts, because potentialScore doesn't look at the right answers.
test('counts stakes by their odds, and keeps what a message leaves out', () => {
  const odds = [{ ansId: 1, odds: 110 }];
  tellInfo(0, { id: 1, answer: 1, score: 3, gamingOddsList: odds }, { id: 2, gamingOddsList: odds });
  expect([guesses().potentialScore, guesses().hasNoAnswer, guesses().isOver]).toEqual([3.3, true, false]);
  tellInfo(5, { id: 2, answer: 1, score: 1, rightAnsList: [2], gamingOddsList: odds });
  expect([guesses().potentialScore, guesses().hasNoAnswer, guesses().isOver]).toEqual([9.4, false, true]);
});

// The steps build on each other: refusal while qualified, a bet, the map and awards, the
// settlement, and the next event.
test('a player who may not fight bets, and the settlement opens the game once', { timeout: 200_000 }, async () => {
  const player = await enterHud();
  const said = watchNotices();
  await press(stateIcon() ?? stage);
  await openGame();
  expect([said(), panel().isPop]).toEqual([['已有參戰資格，不能參加競猜'], false]);
  sendGm('set defense qualified 0');
  // canBet needs the lost qualification, a question without a bet and a score above 0, so waiting
  // for it covers all the news that the bet depends on.
  await until(() => guesses().canBet);
  await openGame();
  await screenshot('defense-guess');

  const { myScore } = guesses();
  await press(firstAnswer());
  const dialog = singleton(DefenseGuessBettingAlert);
  // The stake of 103 at odds of 110 gives 103 * 110 / 100 = 113.3, the gain expected below.
  shownIn(dialog, NumberStepper)[0].text = 103;
  await settle();
  await screenshot('defense-guess-bet');
  expect(textsOf(dialog)).toContain('猜中可得：113.3');
  await press(buttonLabelled(dialog, '確定'));
  // The client doesn't lower the score itself; the fall by 103 shows that the bet was accepted and
  // new infos were fetched.
  await until(() => guesses().myScore === myScore - 103);
  expect(guesses().getGuessInfoVo(1)).toMatchObject({ answer: 1, score: 103 });

  await press(buttonLabelled(panel(), '戰況'));
  const map = singleton(DefenseGuessMapPanel);
  await until(() => shownIn(map, DefenseGuessMapItem).length > 0);
  await screenshot('defense-guess-map');
  expect(textsOf(map).join()).toContain('<SS>無雙');
  map.close();
  await press(buttonLabelled(panel(), '獎勵'));
  await screenshot('defense-guess-awards');
  // The stake has left the score and its gain is added: myScore - 103 + 113.3 = myScore + 10.3.
  expect(textsOf(singleton(DefenseGuessAwardPanel))).toContain(`預計積分：${myScore + 10.3}`);
  // All are closed before the settlement, so that an open guessing panel afterwards can only have
  // been opened by the controller.
  for (const open of [singleton(DefenseGuessAwardPanel), panel(), singleton(DefenseEnterPanel)]) open.close();

  sendGm(`set defense state ${DefenseStateType.UnOpen}`);
  await until(() => panel().isPop);
  await settle();
  await screenshot('defense-guess-settled');
  panel().close();
  await expectServerAgrees(player, () => [guesses().myScore, guesses().guessInfoVoList.map((info) => ({ ...info }))]);
  await settle();
  // The questions are still settled, but the outcome has been shown once, so the closed panel must
  // stay closed.
  expect(panel().isPop).toBe(false);
  sendGm(`set defense state ${DefenseStateType.Ready}`);
  // Nothing here asks for the infos: the controller does so at the change of state, and the reply
  // clears the old settlement.
  await until(() => !guesses().isOver);
});

// Each case takes away the reason that the one before was refused for and keeps the later ones, so
// the words prove which check comes first.
test('an answer refuses in a fixed order', async () => {
  await enterHud();
  const said = watchNotices();
  const event = DefenseManager.getInstance();
  // The deadline is checked only in this state; without it the third case would be refused for the
  // lack of score instead.
  event.actState = DefenseStateType.Start;
  panel().open();
  await settle();
  const now = GameManager.getInstance().clientTime;
  // The time left runs to the end of the event, and betting closes 300 seconds earlier: 300 is the
  // very edge, with 0 seconds to bet, while 400 leaves 100, enough for the test's own running
  // time.
  const cases = [
    { answer: 2, right: [1], left: 0, score: 0, words: '這道題已經下過注' },
    { answer: 0, right: [1], left: 0, score: 0, words: '這道題已經揭曉' },
    { answer: 0, right: [], left: 300, score: 0, words: '下注已經截止' },
    { answer: 0, right: [], left: 400, score: 0, words: '沒有可以下注的積分' },
  ];
  for (const { answer, right, left, score, words } of cases) {
    event.endTime = now + left;
    tellInfo(score, { id: 1, answer, rightAnsList: right });
    // The refusals come straight from the tap handler without asking the server, so the words can
    // be read at once.
    tap(firstAnswer());
    expect(said().at(-1)).toBe(words);
  }
  expect(singleton(DefenseGuessBettingAlert).isPop).toBe(false);
});
