/*
 * Gathers what the daily rewards add to the game into one object: controllers, config tables,
 * links, texts and ways to open the screens. The managers and controllers are fetched inside the
 * functions, so building this object creates none of them. The links are made from `TASK_KINDS`,
 * one for each code, and lead to the matching task page.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActiveController } from './active/ActiveController';
import { ActiveManager } from './active/ActiveManager';
import { activeTexts } from './active/activeTexts';
import { OnlineAwardController } from './online/OnlineAwardController';
import { OnlineAwardManager } from './online/OnlineAwardManager';
import { SevenDayController } from './sevenDay/SevenDayController';
import { TASK_KINDS } from './task/TaskConst';
import { TaskController } from './task/TaskController';
import { TaskManager } from './task/TaskManager';
import { taskTexts } from './task/taskTexts';

/** The share of the feature that rewards playing: tasks, activeness, the seven login days and the online award. */
export const dailyRewards = {
  controllers: [TaskController, ActiveController, SevenDayController, OnlineAwardController],
  tables: {
    task: (table) => TaskManager.getInstance().parseConfigData(table),
    // This table and `active_box` fill separate fields of the same manager, so they may be parsed
    // in either order.
    active: (table) => ActiveManager.getInstance().parseConfigData(table),
    active_box: (table) => ActiveManager.getInstance().parseConfigBoxData(table),
    online_award: (table) => OnlineAwardManager.getInstance().parseConfigData(table),
  },
  links: Object.fromEntries(
    TASK_KINDS.map(({ code, page }) => [code, () => TaskController.getInstance().openPage(page)]),
  ),
  texts: { ...taskTexts, ...activeTexts },
  screens: {
    // Tasks and activeness open through an event that a controller must be listening for; the
    // seven days and the online award call their controller directly.
    tasks: () => GameDispatcher.getInstance().emit(EventName.OPEN_TASK_PANEL),
    branchTasks: () => OpenLinkUtil.open(OpenLinkUtil.CODE_TASK_BRANCH),
    activeness: () => GameDispatcher.getInstance().emit(EventName.OPEN_ACTIVE_PANEL),
    sevenDays: () => SevenDayController.getInstance().openPanel(),
    onlineAward: () => OnlineAwardController.getInstance().openPanel(),
  },
} satisfies Feature;
