/*
 * Turns a guild task's state and end time into the short coloured text that tells the player how
 * far it has come, counting down by the game client's clock.
 */
import { GameManager } from '#core/app/GameManager';
import { type GuildTaskSocketVo, GuildTaskState } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { taskWord } from './taskTexts';

/**
 * Held at 0 once the time has passed: an end of 100 at clock 130 gives 0, not -30.
 */
export const secondsUntil = (time: number) => Math.max(time - GameManager.getInstance().clientTime, 0);

/** How far a task has come, in marked-up text; empty before it begins. */
export function taskProgress({ state, endTime }: GuildTaskSocketVo): string {
  if (state.value === GuildTaskState.OFFERED) return '';
  if (state.value === GuildTaskState.CLAIMABLE) return HtmlUtil.green(taskWord('claimable'));
  return HtmlUtil.color(taskWord('running', TimeUtil.getTimeStrBySeconds(secondsUntil(endTime))), ColorUtil.ORANGE_STR);
}
