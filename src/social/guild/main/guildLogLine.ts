import { GuildConst, type GuildLogSocketVo } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { word } from '../guildTexts';

const nameOf = (player: string) => HtmlUtil.color(HtmlUtil.escape(player), '#f12b2b');

/** The posts that a member can be given. */
function postOf(job: number): string {
  if (job === GuildConst.JOB_FU_MASTER) return word('viceLeader');
  return job === GuildConst.JOB_MEMBER ? word('member') : '';
}

/** By kind: what happened, from who acted, whom he acted on, and a number. */
const EVENTS: Partial<Record<number, (actor: string, other: string, argument: number) => string>> = {
  1: (actor) => actor + word('joined'),
  2: (actor) => actor + word('quit'),
  3: (actor, other) => other + word('wasBy') + actor + word('expelledBy'),
  4: (_actor, _other, level) => word('levelReached', level),
  5: (actor, other, job) => other + word('appointedBy') + actor + word('appointedAs') + postOf(job),
  6: (actor, other) => actor + word('handedTo') + other,
  7: (actor, other) => actor + word('impeachedLeader') + other + word('tookOver'),
  8: (actor, other) => actor + word('impeaching') + other + word('impeachmentFailed'),
  9: (actor) => actor + word('impeachmentBegun'),
};

/** A record of the guild's log as marked-up text. */
export function guildLogLine({ time, opt, optName, optedName, intArgc }: GuildLogSocketVo): string {
  const event = EVENTS[opt.value]?.(nameOf(optName), nameOf(optedName), intArgc.value) ?? '';
  return `${TimeUtil.getTimeStr(time)}   ${event}`;
}
