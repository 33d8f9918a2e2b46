/*
 * Follows battle reports from the server's message to the claimed items. Results go in through the
 * socket, so the controller writes those reports, while reports with items are put straight into
 * the manager. The steps build on each other: later checks count on the reports added before.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { stage } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { BattleSide, CountryWarGeneralSocketVo, M_COUNTRY_WAR_FIGHT_RESULT } from '#protocol';
import { press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { MeleeEnterManager } from '../../melee/enter/MeleeEnterManager';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarReportPanel } from './CountryWarReportPanel';
import { CountryWarReportVo } from './CountryWarReportVo';
import { ReportItem } from './ReportItem';

/**
 * The player has an attacker in the first city, a defender in the second and nobody in the third.
 */
const [GATE, COUNTY, ELSEWHERE] = [8, 4, 16];
const war = () => CountryWarManager.getInstance();

function endBattle(cityId: number, result: number): void {
  const message = M_COUNTRY_WAR_FIGHT_RESULT.of({ cityId, result });
  SocketProxy.getInstance().receiveMsg(message.MSG, message);
}

/**
 * `Object.assign` leaves `isGet` at 0, so unlike a report from the controller this one can be
 * claimed.
 */
function addReport(title: string, awardList: readonly PropsVo[]): void {
  war().addReport(Object.assign(new CountryWarReportVo(), { title, awardList }));
}

test('reports how the player fared, and claims what the reports hold together', { timeout: 200_000 }, async () => {
  await enterHud();
  war().parseGeneralStates([
    CountryWarGeneralSocketVo.of({ generalId: 1, cityId: GATE, side: BattleSide.ATTACK }),
    CountryWarGeneralSocketVo.of({ generalId: 2, cityId: COUNTY, side: BattleSide.DEFENSE }),
  ]);
  // The attackers win all three, so one message gives three outcomes: won for the attacker (1),
  // lost for the defender (0) and watched where he has nobody (2).
  for (const cityId of [GATE, COUNTY, ELSEWHERE]) endBattle(cityId, 1);
  expect([...war().reports.values()].map(({ result, isGet }) => [result, isGet])).toEqual([
    [1, 1],
    [0, 1],
    [2, 1],
  ]);
  expect(war().checkReportAward()).toBe(false);

  addReport('甲', [new PropsVo(200701, 1), new PropsVo(100002, 50)]);
  addReport('乙', [new PropsVo(100002, 30)]);
  const isFlagged = () => MeleeEnterManager.getInstance().getFlagValue(ActivityIconConst.ICON_WAR_REQORT);
  expect(isFlagged()).toBe(1);
  GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_REPORT_PANEL);
  await settle();
  await screenshot('war-reports-full');
  const rows = shownIn(stage, ReportItem);
  // The newest come first. In each row the time is the first text and the title the second, hence
  // index 1.
  expect(rows.slice(0, 3).map((row) => textsOf(row)[1])).toEqual(['乙', '甲', '壽春被攻下']);
  const chosen = () => shownIn(stage, ReportItem).flatMap((row) => (row.selected ? [textsOf(row)[1]] : []));
  await press(rows[1]);
  // Another battle puts a new row on top and moves the chosen report from second to third place;
  // the choice has to follow the report, not the position.
  endBattle(GATE, 0);
  // The player reads on.
  expect(chosen()).toEqual(['甲']);
  await press(buttonLabelled(firstShown(CountryWarReportPanel), '一鍵領取'));
  const shown = shownIn(firstShown(ShowRewardPropPanel), PropsBaseGrid).map(({ propVo }) => [
    propVo?.tid,
    propVo?.count,
  ]);
  // The same item from two reports is added up, 50 + 30 = 80.
  expect(shown).toEqual([
    [100002, 80],
    [200701, 1],
  ]);
  // Once all is claimed, the icon's flag and the manager's own check must both say so.
  expect([isFlagged(), war().checkReportAward()]).toEqual([0, false]);
});
