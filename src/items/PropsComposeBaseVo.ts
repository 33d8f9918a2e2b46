import { raw } from '#core/config/raw';
import { ComposeDebrisType } from '#protocol';

const readRow = raw.record({
  compose_type: raw.number,
  compose_id: raw.number,
  compose_num: raw.number,
  pic: raw.numberOrText,
});

/** What a debris item composes into: a row of the table `item_compose`. */
export class PropsComposeBaseVo {
  /** The debris. */
  tid = 0;
  /** A `ComposeDebrisType`. */
  type = 0;
  /** The result; 0 when the server draws it. */
  composeTid = 0;
  /** Pieces needed for one result. */
  count = 0;
  pic: number | string = '';

  get isEquip(): boolean {
    return this.type === ComposeDebrisType.EQUIP;
  }

  get isHorse(): boolean {
    return this.type === ComposeDebrisType.HORSE;
  }

  get isMaster(): boolean {
    return this.type === ComposeDebrisType.MASTER || this.type === ComposeDebrisType.RANDOM_MASTER;
  }

  get isSubMaster(): boolean {
    return this.type === ComposeDebrisType.SUB_MASTER || this.type === ComposeDebrisType.RANDOM_SUB_MASTER;
  }

  parseConfigData(debrisTid: number, row: unknown): this {
    const { compose_type, compose_id, compose_num, pic } = readRow(row, String(debrisTid));
    this.tid = debrisTid;
    this.type = compose_type;
    this.composeTid = compose_id;
    this.count = compose_num;
    this.pic = pic;
    return this;
  }
}
