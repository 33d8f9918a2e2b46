/** One of the four tiers of posts that a guild can reach. */
export interface GuildOfficerTypeBaseVo {
  /** From 1, the lowest. */
  type: number;
  /** What it takes to reach it. */
  active: number;
  /** The highest post first. */
  officerList: readonly GuildOfficerBaseVo[];
}

export interface GuildOfficerBaseVo {
  /** The tier that it belongs to. */
  type: number;
  tid: number;
  /** Marked up, as is `addDes`. */
  name: string;
  /** What the post adds. */
  addDes: string;
}

/** Who holds a post. */
export interface GuildOfficerVo {
  /** The post's. */
  tid: number;
  playerName: string;
  playerAvatar: number;
}
