/*
 * Checks what reaches the host page, through stubs of its functions: the step and load reports,
 * and the values of the loading bar.
 */
import { expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { ConfigManager } from '../app/ConfigManager';
import { GameManager } from '../app/GameManager';
import { RoleManager } from '../role/RoleManager';
import { LoadingManager } from './LoadingManager';
import { ReportLoadingType } from './ReportLoadingType';
import { ReportStatisticsUtil } from './ReportStatisticsUtil';
import { ReportStep } from './ReportStep';

test('steps and the running load are reported until the reports are switched off', () => {
  const report = vi.fn();
  vi.stubGlobal('reportStep', report);
  vi.stubGlobal('reportLoadingTime', report);
  ConfigManager.serverID = 5;
  RoleManager.getInstance().roleInfo.playerID = '8';
  // With the clock frozen, the load takes exactly the 250 that are advanced below.
  clock.freeze();
  ReportStatisticsUtil.startLoading(ReportLoadingType.MUST);
  clock.advance(250);
  // One mock stands for both functions, so their order is checked too. The first pass drops
  // CREATE_ROLE, which is not the load being timed; the second adds nothing.
  for (const isOff of [false, true]) {
    ReportStatisticsUtil.NO_REPORT = isOff;
    ReportStatisticsUtil.reportStep(ReportStep.GAME_START);
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.CREATE_ROLE);
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.MUST);
  }
  expect(report.mock.calls).toEqual([
    [210, '8', 5],
    [3, 250, 5],
  ]);
});

test("the bar never goes back, and the tutorial's share counts once the player's data is in", () => {
  const bar = vi.fn();
  vi.stubGlobal('setLoadingProgress2', bar);
  const loading = LoadingManager.getInstance();
  loading.mustProgress = 1;
  loading.mustProgress = 0.5;
  loading.guideProgress = 0.5;
  Object.assign(GameManager.getInstance(), { isLoadedThemeConfig: true, isGotPlayerData: true });
  loading.decodeProgress = 1;
  // A full must share gives 80, and the step back to 0.5 makes no call. The guide's 0.5 still
  // gives 80; with the flags set and decode at 1 it is 60 + 20 + 10 + 5.
  expect(bar.mock.calls.flat()).toEqual([80, 80, 95]);
  GameManager.getInstance().isLoadedGuideRes = true;
  expect(loading.progress).toBe(100);
});
