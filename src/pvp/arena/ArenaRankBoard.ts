/*
 * Draws the player's name, his rank and a running countdown to the season's end. The owner calls
 * update when the arena's data changes, while a one-second timer started in active refreshes the
 * countdown alone. Both paths end in countDown, which works out the remaining time anew from the
 * manager and the game's clock, so missed ticks cause no drift.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { ArenaManager } from './ArenaManager';
import { ownWord, word } from './arenaTexts';

const WIDTH = 430;

/** The player in the arena: his name, his rank, and the time that the season has left. */
export class ArenaRankBoard extends BaseContainer {
  private nameLabel: Label;
  private rank: ImageFront;
  private noRank: Label;
  private seasonLabel: Label;

  update(): void {
    const { myRank } = ArenaManager.getInstance();
    this.nameLabel.text = RoleManager.getInstance().roleInfo.playerName;
    // The number and the wording for no rank share one spot, so exactly one of them is visible:
    // 120 shows the number, 0 shows the wording.
    this.rank.visible = myRank > 0;
    this.noRank.visible = myRank <= 0;
    this.rank.setText(myRank);
    this.countDown();
  }

  protected override configUI(): void {
    const centred = { width: WIDTH, textAlign: 'center' } as const;
    this.set({ width: WIDTH, height: 260, touchable: false });
    this.add(new Image('arenaSkin_json.arena_scene_png'));
    this.add(new Image('arenaSkin_json.arena_banner_png'), { x: 65, y: 10 });
    this.nameLabel = this.add(new Label(), { ...centred, y: 19, size: 24 });
    this.add(new Image('arenaSkin_json.arena_rank_png'), { x: 110, y: 158 });
    this.rank = this.add(new ImageFront('', 'front_active', -5), { x: 204, y: 158 });
    this.noRank = this.add(new Label(word('unranked')), { x: 204, y: 164, size: 26 });
    this.add(new Image('arenaSkin_json.arena_strip_png'), { y: 216 });
    this.seasonLabel = this.add(new Label(), { ...centred, y: 223, size: 20 });
  }

  protected override active(): void {
    this.startTimer(Timer.SECOND, this.countDown);
    // Fills the line at once instead of leaving it to the first tick of the timer.
    this.countDown();
  }

  private countDown(): void {
    // In seconds. NaN has to be tested before the comparison below, since NaN > 0 is false and
    // would announce the season as over. Exactly 0 left already counts as over.
    const left = ArenaManager.getInstance().seasonEndTime - GameManager.getInstance().clientTime;
    // Without the server's clock there is nothing to tell yet.
    if (Number.isNaN(left)) this.seasonLabel.text = '';
    else
      this.seasonLabel.text =
        left > 0 ? ownWord('seasonEnd', TimeUtil.seconds2ChineseTime2(left)) : ownWord('seasonOver');
  }
}
