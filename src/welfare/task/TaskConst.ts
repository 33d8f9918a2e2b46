/*
 * Ties each kind of task to its type, page, jump code and word key, and turns a state into text.
 * The tracker, the window and its pages all read the kinds from the one table at the end.
 */
import { TaskConst as TaskStates } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { JumpCodes } from '#ui/util/JumpCodes';
import { word } from './taskTexts';

/** The kinds of task, their pages and their states: in progress, done, claimed. */
export const TaskConst = {
  ...TaskStates,
  TASK_TYPE_MAIN: 0,
  TASK_TYPE_BRANCH: 1,
  TASK_TYPE_DAILY: 2,
  PAGE_MAIN: 0,
  PAGE_BRANCH: 1,
  PAGE_DAILY: 2,

  // TASK_KINDS is declared below and itself reads TaskConst while loading. That works because the
  // table is looked up only when this is called; a call during loading would throw.
  getPageByType: (type: number): number | undefined => TASK_KINDS.find((kind) => kind.type === type)?.page,

  getTypeByPage: (page: number | undefined): number | undefined => TASK_KINDS.find((kind) => kind.page === page)?.type,

  getTaskStateStr(state: number, isColored = false): string {
    if (state === TaskStates.TASK_STATE_0) return word('inProgress');
    // Any state but the first two, such as claimed, gives an empty text.
    if (state !== TaskStates.TASK_STATE_1) return '';
    return isColored ? HtmlUtil.green(word('claimable')) : word('done');
  },
} as const;

export interface TaskKind {
  type: number;
  page: number;
  /** The jump code of its page. */
  code: number;
  name: 'main' | 'branch' | 'daily';
}

/**
 * The order counts: the tracker lays out its buttons in it and finds their kinds by index.
 */
export const TASK_KINDS: readonly TaskKind[] = [
  { type: TaskConst.TASK_TYPE_MAIN, page: TaskConst.PAGE_MAIN, code: JumpCodes.CODE_TASK_MAIN, name: 'main' },
  { type: TaskConst.TASK_TYPE_BRANCH, page: TaskConst.PAGE_BRANCH, code: JumpCodes.CODE_TASK_BRANCH, name: 'branch' },
  { type: TaskConst.TASK_TYPE_DAILY, page: TaskConst.PAGE_DAILY, code: JumpCodes.CODE_DAILY, name: 'daily' },
];
