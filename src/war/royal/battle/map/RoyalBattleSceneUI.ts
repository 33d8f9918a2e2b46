/*
 * Lays an overlay over the map and keeps two parts of it current: the round's line at the top and
 * the column of seat buttons in the lower left corner. configUI builds the boxes, and active then
 * subscribes to the manager and fills them, so the label and the column must exist by then. Taps
 * change nothing here: they go out as events on the dispatcher, and a change of seat shows once
 * the manager announces it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleTips } from '../panels/RoyalBattleTips';
import { roundText } from '../roundText';
import { royalWord } from '../royalTexts';

/**
 * The seat whose button says VIP in place of its number.
 */
const VIP_SEAT = 100;
const BUTTON = { width: 160, height: 54, labelSize: 20 };
/**
 * Listed from top to bottom: with a step of 60 and a height of 54 the buttons stand at 0, 60 and
 * 120, with 6 between them.
 */
const RANKS = [
  { name: 'readyRank', event: EventName.OPEN_ROYAL_BATTLE_READY_RANK_PANEL },
  { name: 'scoreRank', event: EventName.OPEN_ROYAL_BATTLE_SCORE_RANK_PANEL },
  { name: 'palaceRank', event: EventName.OPEN_ROYAL_BATTLE_RANK_PANEL },
] as const;

/** What lies over the map of the royal battle: the round, the observer seats, the rankings and the rules. */
export class RoyalBattleSceneUI extends BaseContainer {
  private labelRound: Label;
  private seatColumn: Box;

  protected override configUI(): void {
    // The container covers the whole stage, so it takes no taps itself and leaves them to the map;
    // its buttons still get theirs.
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    const strip = this.add(new Box(), { horizontalCenter: 0, top: 100, touchable: false });
    strip.add(new Image('countryWarFight_json.fightMap_11_png'), { width: 428 });
    this.labelRound = strip.add(new Label(), { y: 6, width: 428, size: 20, textAlign: 'center' });
    // From below, or a taller stage would have them over a city's plate.
    const corner = this.add(new Box(), { left: 16, bottom: 166, width: 334, height: 300, touchEnabled: false });
    const help = corner.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 4 });
    this.onTap(help, () => RoyalBattleTips.show());
    this.seatColumn = corner.add(new Box(), { y: 58, touchEnabled: false });
    const ranks = corner.add(new Box(), { x: 170, y: 58, touchEnabled: false });
    for (const [index, { name, event }] of RANKS.entries()) {
      const button = ranks.add(new SimpleButton('btnSkin_json.btn_3_png'), { ...BUTTON, y: index * 60 });
      button.label = royalWord(name);
      this.onTap(button, () => GameDispatcher.getInstance().emit(event));
    }
  }

  protected override active(): void {
    const war = RoyalBattleManager.getInstance();
    this.listen(war, RoyalBattleManager.EVENT_OB_UPDATE, this.updateSeats);
    this.listen(war, RoyalBattleManager.EVENT_ROUND_STATE_UPDATE, this.writeRound);
    // The time left runs down between two updates of the round, so the line is also written by a
    // timer.
    this.startTimer(1, this.writeRound);
    this.writeRound();
    this.updateSeats();
  }

  private writeRound(): void {
    this.labelRound.htmlText = roundText();
  }

  private updateSeats(): void {
    const { seats, obId: own } = RoyalBattleManager.getInstance();
    const bus = GameDispatcher.getInstance();
    // The column is built anew on each update, which spares matching old buttons to seats that
    // came, went or changed their count.
    this.seatColumn.removeChildren();
    for (const [index, [obId, count]] of [...seats].entries()) {
      const button = this.seatColumn.add(new SimpleButton('btnSkin_json.btn_3_png'), { ...BUTTON, y: index * 60 });
      const isOwn = obId === own;
      button.label = isOwn ? royalWord('leaveSeat') : royalWord('seat', obId === VIP_SEAT ? 'VIP' : obId, count);
      // Whether a tap leaves or enters is settled when the button is built, so a change of obId
      // has to come with EVENT_OB_UPDATE.
      this.onTap(button, () => {
        if (isOwn) bus.emit(EventName.REQ_QUIT_ROYAL_BATTLE_OB);
        else bus.emit(EventName.REQ_ENTER_ROYAL_BATTLE_OB, obId);
      });
    }
  }
}
