/*
 * Draws one level of the palace as a card, with its name, its yield as a row of items and the time
 * a search takes. The frame and the heading over the yield are fixed in the constructor, while
 * setData refills the rest from a level's config. An owner passes undefined to hide the card, so
 * it can stay in place when there is no such level.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MUTED } from '../player/parts';
import { playerWord } from '../player/playerTexts';
import { AwardRow } from '../shared/AwardRow';
import type { PalaceConfigData } from './PalaceConfigData';

/** What one level of the palace brings. */
export class PalaceLevelCard extends Box {
  private readonly title = this.add(new Label(), { y: 16, size: 26, horizontalCenter: 0 });
  private readonly awards = this.add(new AwardRow({ gap: 8 }), { y: 104, horizontalCenter: 0 });
  private readonly timeLabel = this.add(new Label(), { y: 232, size: 22, horizontalCenter: 0 });

  constructor() {
    super();
    this.width = 320;
    // Index 0 puts the picture behind the labels and the awards, which the field initialisers have
    // already added by now.
    this.addChildAt(new Image('palace_json.level_png'), 0);
    this.add(new Label(playerWord('palaceYield')), {
      y: 72,
      size: 22,
      horizontalCenter: 0,
      textColor: MUTED,
    });
  }

  /** Without a level the card is hidden. */
  setData(config: PalaceConfigData | undefined): void {
    this.visible = config !== undefined;
    if (!config) return;
    this.title.text = playerWord('palaceLevel', config.level);
    this.awards.setItems(config.award.map(({ tid, num }) => new PropsVo(tid, num)));
    this.timeLabel.text = playerWord('palaceSearchTime', TimeUtil.getTimeStrBySeconds7(config.searchSeconds));
  }
}
