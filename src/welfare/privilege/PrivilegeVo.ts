import type { PrivilegeListSocketVo } from '#protocol';

/** The state of one privilege card. */
export class PrivilegeVo {
  /** A `PRIVILEGE_TYPE`. */
  readonly type: number;
  /** A `PRIVILEGE_STATE`. */
  readonly state: number;
  /** When its effect ends, in server seconds. */
  readonly endBuyTime: number;

  constructor(card: PrivilegeListSocketVo) {
    this.type = card.type;
    this.state = card.state.value;
    this.endBuyTime = card.endBuyTime;
  }
}
