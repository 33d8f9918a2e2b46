/*
 * Drives the adviser list and the entry panel through the event bus and the real managers, then
 * checks what is on screen. The first test gives three generals to different teams and follows
 * their order, buttons and choice. The second feeds guess scores under both qualification values
 * and checks the badge, then the saving of the check box.
 */
import { expect, test } from 'vitest';
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { M_DEFENSE_GUESS_INFO } from '#protocol';
import { buttonPictured } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CheckBox } from '#ui/widgets/CheckBox';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessManager } from '../guess/DefenseGuessManager';
import type { DefenseChoseAdviserItem } from './DefenseChoseAdviserItem';
import { DefenseChoseAdviserPanel } from './DefenseChoseAdviserPanel';
import { DefenseEnterPanel } from './DefenseEnterPanel';

const bus = () => GameDispatcher.getInstance();

test('an adviser or member of another team comes last, and cannot be chosen', async () => {
  await enterHud();
  const teams = PrepFightDefenseManager.getInstance();
  const open = async () => {
    bus().emit(EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, { battleType: 21 });
    await settle();
    return firstShown(ZorScroller<DefenseChoseAdviserItem>, firstShown(DefenseChoseAdviserPanel));
  };
  // The order before the test assigns any general, against which the later order is compared.
  const ids = (await open()).items.map(({ masterVo }) => masterVo.id);
  const [first, second, third] = ids;
  bus().emit(EventName.CLOSE_DEFENSE_ADVISER_SELECT_PANEL);
  // The third general belongs to team 1, the second is a member of team 2 and the first advises
  // team 3, so both ways of being taken are covered.
  teams.setFormations([
    { id: 1, generalList: [third], counsellor: 0 },
    { id: 2, generalList: [second], counsellor: 0 },
    { id: 3, generalList: [], counsellor: first },
  ]);
  // Place 0 is team 1: the third general is in the edited team itself and so does not count as
  // taken.
  teams.showFormation(0);
  const list = await open();
  // The taken two move to the end but keep their order among themselves: first, then second.
  expect(list.items.map(({ masterVo }) => masterVo.id)).toEqual([...ids.slice(2), first, second]);
  list.scrollToEnd();
  await settle();
  await screenshot('defense-advisers-taken');
  expect(list.cells.slice(-2).map(({ gBtnChose }) => gBtnChose.visible)).toEqual([false, false]);
  list.scrollToIndex(0);
  tap(list.cells[0].gBtnChose);
  expect([teams.adviserData[0], list.onStage]).toEqual([third, false]);
});

test('whoever may not fight is reminded of his open bets', async () => {
  await enterHud();
  const defense = DefenseManager.getInstance();
  const tell = (myScore: number) =>
    DefenseGuessManager.getInstance().parseGuessInfoMsg(M_DEFENSE_GUESS_INFO.of({ myScore, infoList: [{ id: 1 }] }));
  bus().emit(EventName.OPEN_DEFENSE_ENTER_PANEL);
  const button = buttonPictured(firstShown(DefenseEnterPanel), 'guess_1_png');
  // The results come in the order of qualification 0 with scores 100 and 0, then qualification 1
  // with 100 and 0; only the first pair gives a badge.
  const badges = [0, 1].flatMap((qualified) => {
    defense.isHadQualifications = qualified;
    return [100, 0].map((score) => {
      tell(score);
      return button.hasBubble;
    });
  });
  expect(badges).toEqual([true, false, false, false]);
  defense.isHadQualifications = 0;
  tell(100);
  await settle();
  await screenshot('defense-entry-unqualified');
  tap(firstShown(CheckBox, firstShown(DefenseEnterPanel)));
  // The box is written back when the panel closes, so the check has to come after this.
  firstShown(DefenseEnterPanel).close();
  expect(defense.isNoShowTis).toBe(true);
});
