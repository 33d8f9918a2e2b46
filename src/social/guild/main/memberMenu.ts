import { GuildConst } from '#protocol';
import { ZorDownMenuConst as Kind } from '#ui/menu/ZorDownMenuConst';

const { JOB_MASTER, JOB_FU_MASTER, JOB_MEMBER } = GuildConst;

/** What the menu on a member offers beside the entries of all players, by the player's own post and the member's. */
export function memberMenuKinds(ownJob: number, memberJob: number): readonly number[] {
  if (ownJob === JOB_MASTER) return [Kind.TYPE_WEI_PAI, Kind.TYPE_SHAN_RANG, Kind.TYPE_OUT_GUILD];
  if (memberJob === JOB_MASTER) return [Kind.TYPE_TAN_HE];
  return ownJob === JOB_FU_MASTER ? [Kind.TYPE_OUT_GUILD] : [];
}

/** Appointing turns a member into a vice leader and a vice leader into a member. */
export function appointedJob(memberJob: number): number {
  if (memberJob === JOB_FU_MASTER) return JOB_MEMBER;
  return memberJob === JOB_MEMBER ? JOB_FU_MASTER : JOB_MASTER;
}
