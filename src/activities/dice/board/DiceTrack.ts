import { Image } from '#core/lib/Image';
import { Box, eventType, type Point, stopTweens, type Timeout } from '#engine';
import { DICE_BOX_TYPE } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { DiceDir } from '../../shared/DiceDir';
import { DiceMovieClip } from '../../shared/DiceMovieClip';
import { DiceManager } from '../DiceManager';
import { DiceBoxItem } from './DiceBoxItem';
import { DiceEmptyItem } from './DiceEmptyItem';

const COSTUME = 100001;
/** From a square's point to the figure's feet. */
const STAND = { x: 4, y: -20 };

/** The squares with what lies on them, and the figure that walks over them. */
export class DiceTrack extends BaseContainer {
  /** For one square. */
  static readonly moveTime = 400;
  /** The figure enters this square. */
  static readonly ENTER = eventType<number>('diceEnter');
  /** It has come to rest. */
  static readonly ARRIVE = eventType('diceArrive');

  /** The square on which the figure is to stand. */
  gPosIndex: number;
  /** The square on which it stands now. */
  private gCurIndex: number;
  private gLightList: Map<number, Image>;
  /** By square: the boxes, and the markers of the others. */
  private items: Map<number, DiceEmptyItem>;
  private gMapGp: Box;
  private gRoleMc: DiceMovieClip;
  private lightChange: Timeout | undefined;

  /** Puts the figure on a square, or has it walk there. */
  setToPosIndex(square: number, jump = true): void {
    this.gPosIndex = Math.min(Math.max(square, 1), DiceManager.getInstance().maxPos);
    if (jump) this.jump();
    else this.moveStep();
  }

  /** Opens what lies on a square. Returns where its awards fly from. */
  openBox(square: number): Point | undefined {
    const item = this.items.get(square);
    item?.fadeOut();
    return item && { x: item.x, y: item.flyHeight };
  }

  protected override configUI(): void {
    this.gPosIndex = this.gCurIndex = 1;
    this.gLightList = new Map();
    this.items = new Map();
    const squares = this.add(new Box(), { touchable: false });
    this.gMapGp = this.add(new Box(), { touchEnabled: false });
    const board = DiceManager.getInstance().gDiceConfigList;
    const addPicture = (name: string, x: number, y: number) =>
      squares.add(new Image(`diceSkin_json.${name}_png`), { x, y, centered: true });
    for (const [index, square] of board) {
      const { x, y, type } = square;
      const last = board.get(index - 1);
      if (last) addPicture('path', (last.x + x) / 2, (last.y + y) / 2);
      addPicture('square', x, y);
      this.gLightList.set(index, addPicture('light', x, y));
      const item = type === DICE_BOX_TYPE.EMPTY_BOX ? new DiceEmptyItem() : new DiceBoxItem().setData(square);
      this.items.set(index, item.set({ x, y }));
    }
    this.gRoleMc = this.gMapGp.add(new DiceMovieClip(), { scaleX: 0.75, scaleY: 0.75 });
    this.gRoleMc.changeFigure(COSTUME, DiceMovieClip.MOVE);
    this.jump();
  }

  private jump(): void {
    const { gPosIndex: square, gRoleMc: figure } = this;
    this.lightChange?.cancel();
    stopTweens(figure);
    const to = this.feetOn(square);
    if (square === 1) figure.dir = DiceDir.RIGHT_UP;
    else this.face(square - 1);
    figure.set(to);
    this.gCurIndex = square;
    for (const [index, item] of this.items) {
      item.reset();
      if (index > square) this.gMapGp.addChild(item);
      else item.removeFromParent();
    }
    for (const index of this.gLightList.keys()) this.setTiltLight(index, index === square);
    this.sortBoxIndex();
  }

  private moveStep(): void {
    const square = this.gCurIndex;
    if (square >= this.gPosIndex) {
      this.emit(DiceTrack.ARRIVE);
      return;
    }
    this.roleMove(square);
    this.lightChange = this.startTimeout(DiceTrack.moveTime / 2, () => {
      this.setTiltLight(square, false);
      this.setTiltLight(square + 1, true);
      this.emit(DiceTrack.ENTER, square + 1);
    });
  }

  private roleMove(square: number): void {
    this.face(square);
    this.startTween(this.gRoleMc)
      .to(this.feetOn(square + 1), DiceTrack.moveTime)
      .call(() => {
        this.gCurIndex = square + 1;
        this.sortBoxIndex();
        this.moveStep();
      });
  }

  /** Turns the figure from a square to the next. */
  private face(square: number): void {
    const [from, to] = [this.feetOn(square), this.feetOn(square + 1)];
    this.gRoleMc.changeDir(from.x, from.y, to.x, to.y);
  }

  private feetOn(square: number): Point {
    const { x = 0, y = 0 } = DiceManager.getInstance().gDiceConfigList.get(square) ?? {};
    return { x: x + STAND.x, y: y + STAND.y };
  }

  private setTiltLight(square: number, isLit: boolean): void {
    this.gLightList.get(square)?.set({ alpha: Number(isLit) });
  }

  /** What stands further down covers what is behind it. */
  private sortBoxIndex(): void {
    for (const [index, part] of [...this.gMapGp.children].sort((a, b) => a.y - b.y).entries()) {
      this.gMapGp.setChildIndex(part, index);
    }
  }
}
