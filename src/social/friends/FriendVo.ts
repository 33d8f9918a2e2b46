import type { FriendInfoSocketVo } from '#protocol';

/** A player in one of the social lists. */
export class FriendVo {
  /** 64 bits, as decimal text. */
  id = '';
  /** Written by a player: escape it before it enters markup. */
  name = '';
  lvl = 0;
  vipLvl = 0;
  playerAvatarId = 0;
  frame = 0;
  /** 1 online, 0 offline. */
  onlineState = 0;
  /** When he went offline, in server seconds. */
  time = 0;

  setData(info: FriendInfoSocketVo): this {
    this.id = info.id.toString();
    this.name = info.name;
    this.lvl = info.lvl.value;
    this.vipLvl = info.vipLvl.value;
    this.playerAvatarId = info.headId;
    this.frame = info.frameId;
    this.onlineState = info.onlineState.value;
    this.time = info.time;
    return this;
  }
}
