/*
 * Shows the names of the king and his guild over a picture of the court, with a row of buttons
 * below. configUI builds the parts, and update copies the manager's state into them, first on
 * becoming active and then whenever the manager reports new information. Worship and sacrifice
 * open their panels directly, while the enemy and the shop are asked for by event. The daily award
 * is checked here before it is requested.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Row } from '#engine';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoyalPalaceManager } from '../RoyalPalaceManager';
import { palaceWord, word } from './palaceTexts';
import { RoyalPalaceWorshipPanel } from './RoyalPalaceWorshipPanel';
import { RoyalPalaceSacrificePanel } from './sacrifice/RoyalPalaceSacrificePanel';

const [WIDTH, HEIGHT] = [908, 604];
const COURT = { x: 27, y: 80, width: 854, height: 350 };
/**
 * Between the middles of the two name plates. With a width of 908 they stand at 319 and 589, and
 * as each plate is 240 wide, 30 is left between them.
 */
const NAME_GAP = 270;

const manager = () => RoyalPalaceManager.getInstance();
const bus = () => GameDispatcher.getInstance();

/** The royal palace: the king and his guild, and what they and everybody else can do here. */
export class RoyalPalacePanel extends PopPanel {
  private kingLabel: Label;
  private guildLabel: Label;
  private daily: SimpleButton;
  private worship: SimpleButton;
  private enemy: SimpleButton;
  private sacrifice: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(WIDTH, HEIGHT);
    this.setImgTitle('royalPalace');
    // Reaches from 80 down to 576, so below the court, which ends at 430, there is room for the
    // row of buttons.
    this.setInnerBg(COURT.width, HEIGHT - 108, COURT.x, COURT.y);
  }

  protected override configUI(): void {
    this.add(new Image('royalPalaceGround_json.court_png'), COURT);
    this.kingLabel = this.addName(palaceWord('king'), WIDTH / 2 - NAME_GAP / 2);
    this.guildLabel = this.addName(palaceWord('kingsGuild'), WIDTH / 2 + NAME_GAP / 2);
    const row = this.add(new Row({ gap: 26 }), { y: 442, horizontalCenter: 0 });
    // Adds to the end of the row, so the order of the calls is the order on screen. The button is
    // returned for those that update has to reach later; the shop's needs no upkeep.
    const button = (name: string, onTap: () => void) => {
      const added = row.add(new SimpleButton(`royalPalaceSkin_json.${name}_png`));
      this.onTap(added, onTap);
      return added;
    };
    this.daily = button('daily', this.claimDaily);
    this.worship = button('worship', () => singleton(RoyalPalaceWorshipPanel).open());
    this.enemy = button('enemy', () => {
      bus().emit(EventName.OPEN_ROYAL_PALACE_ENEMY);
      // Opening the enemy panel may settle its red mark, so the bubble is read again right after
      // the event.
      this.update();
    });
    button('shop', () => bus().emit(EventName.OPEN_ROYAL_PALACE_SHOP));
    this.sacrifice = button('sacrifice', () => singleton(RoyalPalaceSacrificePanel).open());
  }

  protected override active(): void {
    this.listen(manager(), RoyalPalaceManager.EVENT_INFO_UPDATE, this.update);
    this.update();
  }

  /**
   * Draws a plate with its heading above and returns the empty label on it, which update fills.
   * The x given is the middle, from which the plate extends 120 to either side.
   */
  private addName(heading: string, middle: number): Label {
    const line = { x: middle - 120, width: 240, textAlign: 'center', ...Label.OUTLINED } as const;
    this.add(new Image('bgSkin_json.bg_9_png', [84, 0, 2, 41]), { x: middle - 120, y: 376, width: 240 });
    this.add(new Label(heading), { ...line, y: 348, size: 20, textColor: 0xf3e4c2 });
    return this.add(new Label(), { ...line, y: 384, size: 22, textColor: ColorUtil.ORANGE_NUM });
  }

  private update(): void {
    const { kingName, guildName, dailyHasAward, worshipHasAward, showEnemyRed, isKing } = manager();
    this.kingLabel.text = kingName || word('nobody');
    this.guildLabel.text = guildName || word('nobody');
    this.daily.setBubble(dailyHasAward);
    this.worship.setBubble(worshipHasAward);
    this.enemy.setBubble(showEnemyRed);
    // Leaves the layout as well as the view, so that for anybody but the king the other four
    // buttons close up and stay centred.
    this.sacrifice.set({ visible: isKing, inLayout: isKing });
  }

  /**
   * Membership is checked first, or a player of another guild, who has no award either, would be
   * told that it was already claimed.
   */
  private claimDaily(): void {
    if (!manager().isOfKingsGuild) Message.show(palaceWord('guildOnly'));
    else if (!manager().dailyHasAward) Message.show(palaceWord('dailyClaimed'));
    else bus().emit(EventName.REQ_ROYAL_PALACE_DAILY_AWARD);
  }
}
