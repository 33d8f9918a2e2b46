import { GameManager } from '#core/app/GameManager';
import { type RowOf, raw } from '#core/config/raw';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';

export const APPEARANCE_ROW = {
  picture: raw.number,
  dex: raw.text,
  dex2: raw.text,
  unlock: raw.list(raw.number),
  name: raw.text,
  default_color: raw.number,
};

/** One head frame or one title. Id 0 is the entry for "none", which everybody owns. */
export class AppearanceVo extends Emitter {
  static readonly END_TIME_CHANGE = eventType('END_TIME_CHANGE');

  /** The picture's id. */
  readonly image: number;
  /** Both descriptions are marked up; the second is the one in the list. */
  readonly des: string;
  readonly des2: string;
  /** The item that unlocks it. */
  readonly itemTid: number;
  readonly itemCount: number;
  readonly name: string;
  readonly color: number;
  private ownedUntil: number | undefined;

  constructor(
    readonly id = 0,
    row?: RowOf<typeof APPEARANCE_ROW>,
  ) {
    super();
    this.image = row?.picture ?? 0;
    this.des = row?.dex ?? '';
    this.des2 = row?.dex2 ?? '';
    [this.itemTid = 0, this.itemCount = 0] = row?.unlock ?? [];
    this.name = row?.name ?? '';
    this.color = row?.default_color ?? 0;
  }

  /** The server second at which possession ends; 0: never; nothing: it was never owned. */
  get endTime(): number | undefined {
    return this.id === 0 ? 0 : this.ownedUntil;
  }

  set endTime(value: number | undefined) {
    if (value === this.ownedUntil) return;
    this.ownedUntil = value;
    this.emit(AppearanceVo.END_TIME_CHANGE);
  }

  get canUnlock(): boolean {
    return this.id === 0 || BagManager.getInstance().getPropsCountByTid(this.itemTid) >= this.itemCount;
  }

  /** Owned at this moment. */
  get isActive(): boolean {
    const { endTime } = this;
    return endTime !== undefined && (endTime === 0 || endTime > GameManager.getInstance().clientTime);
  }

  get colorName(): string {
    return HtmlUtil.quality(this.name, this.color);
  }
}
