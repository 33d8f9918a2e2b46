/*
 * Shows an army's guild, player name and hit points, and can be refilled for another army. `show`
 * sets everything at once, while `updateHp` slides only the bar to its new share. Both stop the
 * bar's running tween first, so an older slide cannot overwrite the newer value.
 */
import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { NOBODY } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { type StripLook, TextStrip } from '../TextStrip';
import type { FightArmyVo } from './FightArmyVo';

const BAR_MS = 100;
const BAR_WIDTH = 98;

const GUILD_STRIP: StripLook = {
  source: 'countryWarFight_json.meng_bg_png',
  grid: [12, 8, 2, 2],
  margin: 40,
  minLength: 85,
};
const NAME_STRIP: StripLook = {
  source: 'countryWarFight_json.name_bg_png',
  grid: [16, 8, 2, 2],
  margin: 50,
  minLength: 98,
};

/** What hangs over an army: its guild, its player and its hit points. The origin is the middle of the bar. */
export class ArmyTags extends BaseContainer {
  private guildTag: TextStrip;
  private guildIcon: Image;
  private nameTag: TextStrip;
  private bar: Image;

  show(army: FightArmyVo, nameScale: number): void {
    const side = army.isAttack ? 'att' : 'def';
    this.guildTag.visible = army.guildId !== NOBODY;
    this.guildIcon.source = `countryWarFight_json.${side}_meng_png`;
    this.guildTag.write(army.guildName);
    // Must follow `write`, which sets the strip's length. The icon is a child of the strip, whose
    // origin is its middle: text 60 wide gives a length of 100 and puts the icon at -65.
    this.guildIcon.x = -this.guildTag.length / 2 - 15;
    this.nameTag.scale = nameScale;
    this.nameTag.write(army.playerName);
    stopTweens(this.bar);
    this.bar.source = `countryWarFight_json.${side}_hp_jpg`;
    this.bar.scaleX = shareOf(army);
  }

  updateHp(army: FightArmyVo): void {
    stopTweens(this.bar);
    this.startTween(this.bar).to({ scaleX: shareOf(army) }, BAR_MS);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.guildTag = this.add(new TextStrip(GUILD_STRIP), { y: -66 });
    this.guildIcon = this.guildTag.add(new Image());
    this.nameTag = this.add(new TextStrip(NAME_STRIP), { y: -35 });
    this.add(new Image('countryWarFight_json.hp_bg_jpg'), { x: -BAR_WIDTH / 2 - 1, y: -1 });
    this.bar = this.add(new Image(), { x: -BAR_WIDTH / 2 });
  }
}

/**
 * The share is kept within 0 to 1, so the bar never outgrows its frame: 150 of 200 gives 0.75, and
 * a maximum of 0 gives an empty bar.
 */
function shareOf({ hp, maxHp }: FightArmyVo): number {
  return maxHp > 0 ? Math.min(Math.max(hp / maxHp, 0), 1) : 0;
}
