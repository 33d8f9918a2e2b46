import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import type { LivethingVo } from '../LivethingVo';

const BAR = { width: 84, height: 8, y: -140 };
const ATTACKER = { ring: 'fightScene_json.ring_attacker_png', fill: 'fightScene_json.hp_attacker_png' };
const DEFENDER = { ring: 'fightScene_json.ring_defender_png', fill: 'fightScene_json.hp_defender_png' };

/** What sets a general off from the crowd of a battle: a ring under his feet and a bar of hit points over his head. */
export class MasterMarks {
  private readonly ring: Image;
  private readonly track: Image;
  private readonly fill: Image;

  /** `x` is that of the middle of his figure. */
  constructor(
    body: Box,
    private readonly vo: LivethingVo,
    x: number,
  ) {
    const { width, height, y } = BAR;
    const look = vo.isAttacker ? ATTACKER : DEFENDER;
    const left = x - width / 2;
    this.ring = body.addChildAt(new Image(look.ring).set({ x, centered: true }), 0);
    this.track = body.add(new Image('fightScene_json.hp_track_png'), { x: left - 2, y: y - 2 });
    this.fill = body.add(new Image(look.fill), { x: left, y, height });
    this.redraw();
  }

  redraw(): void {
    const { hp, hpMax } = this.vo;
    this.fill.width = hp > 0 ? Math.ceil((BAR.width * hp) / Math.max(hpMax, hp)) : 0;
    this.ring.visible = this.track.visible = hp > 0;
  }

  remove(): void {
    for (const part of [this.ring, this.track, this.fill]) part.removeFromParent();
  }
}
