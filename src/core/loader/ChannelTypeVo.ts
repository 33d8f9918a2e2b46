import type { ChannelVo } from './ChannelVo';

export enum ChannelType {
  RECENT = 1,
  ALL = 2,
}

/** A group of servers, the latest first. */
export class ChannelTypeVo {
  constructor(
    readonly type: ChannelType,
    readonly serverList: readonly ChannelVo[],
  ) {}
}
