import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { DnfConst } from '../DnfConst';
import { DnfManager } from '../DnfManager';
import type { DnfTileVo } from '../DnfTileVo';

const PLACE = { x: 15, y: -82 };
const TEXT = { x: 14, y: 18, size: 22 };
const SHOW_MS = 500;
const FADE_MS = 300;

/** The bubble that names what a tile holds, and then goes on. */
export class DnfPao extends BaseContainer {
  private tile: DnfTileVo | undefined;
  private callback: (() => void) | undefined;
  private background: Image;
  private label: Label;

  static getInstance(): DnfPao {
    return singleton(DnfPao);
  }

  /** The tile that it names now. */
  static get vo(): DnfTileVo | undefined {
    return DnfPao.getInstance().tile;
  }

  /** Stands over a point of the map's top layer. The callback runs when it has gone, or at once if it has no text. */
  static show(tile: DnfTileVo | undefined, x: number, y: number, callback?: () => void, owner?: unknown): void {
    const bubble = DnfPao.getInstance();
    bubble.tile = tile;
    bubble.callback = callback?.bind(owner);
    bubble.present(tile ? DnfConst.getPao(tile.type) : '', x, y);
  }

  /** Takes it away; its callback is forgotten. */
  static close(): void {
    DnfPao.getInstance().close();
  }

  protected override configUI(): void {
    this.touchable = false;
    const group = this.add(new Box(), PLACE);
    this.background = group.add(new Image('dnfSkin_json.pao_png', [60, 20, 1, 1]));
    this.label = group.add(new Label(), TEXT);
  }

  private present(text: string, x: number, y: number): void {
    const layer = DnfManager.getInstance().menuLayer;
    stopTweens(this);
    if (!text || !layer) {
      this.finish();
      return;
    }
    this.label.text = text;
    this.background.width = this.label.width + 2 * TEXT.x;
    layer.addChild(this);
    this.set({ x, y, alpha: 1 });
    if (this.onStage) this.startTween(this).wait(SHOW_MS).to({ alpha: 0 }, FADE_MS).call(this.finish, this);
  }

  private finish(): void {
    const { callback } = this;
    this.close();
    callback?.();
  }

  private close(): void {
    this.tile = this.callback = undefined;
    stopTweens(this);
    this.removeFromParent();
  }
}
