import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { FriendItem } from './FriendItem';
import type { FriendVo } from './FriendVo';

const LIST_WIDTH = 423;
const LIST_HEIGHT = 515;
const HEIGHT_OVER_STRIP = 460;
const ROW_GAP = 3;
const SIDE_X = 435;

/**
 * The base of the social panel's pages: players at the left, and at the right what can be done with the selected one.
 * A page calls `buildFrame` in `configUI`, and `showPlayers` in `active` and whenever its list has changed. One on
 * which nobody is selected writes the `dataProvider` of the list instead.
 */
export abstract class FriendPageBase<Row extends FriendItem = FriendItem> extends BaseContainer {
  protected list: ZorScroller<Row, FriendVo>;
  /** The bar below the list, on a page that has one. */
  protected strip: Box;
  protected side: Box;
  private selectedId: string;

  protected get selectedPlayer(): FriendVo | undefined {
    return this.list.items[this.list.selectedIndex];
  }

  protected buildFrame(RowClass: new () => Row, hasStrip: boolean): void {
    this.selectedId = '';
    const height = hasStrip ? HEIGHT_OVER_STRIP : LIST_HEIGHT;
    this.list = this.add(new ZorScroller<Row, FriendVo>(RowClass, LIST_WIDTH, height, 0, ROW_GAP));
    this.list.setClickItemCall(this, (index) => {
      if (this.list.items[index].id !== this.selectedId) this.select(index);
    });
    this.strip = this.add(new Box(), { y: LIST_HEIGHT - 52, visible: hasStrip });
    this.strip.add(new Image('bgSkin_json.bg_16_png'));
    this.side = this.add(new Box(), { x: SIDE_X });
  }

  protected override deActive(): void {
    this.deselect();
  }

  protected deselect(): void {
    this.list.selectedIndex = -1;
    this.selectedId = '';
  }

  /** Selects the first player anew, unless the one to keep is still among them. */
  protected showPlayers(players: readonly FriendVo[], keptId?: string): void {
    const kept = players.findIndex(({ id }) => id === keptId);
    if (kept >= 0 && keptId === this.selectedId) {
      this.updatePlayers(players);
      return;
    }
    this.list.dataProvider = players;
    this.select(players.length > 0 ? Math.max(kept, 0) : -1);
  }

  /** Shows a changed list and selects nobody anew. */
  protected updatePlayers(players: readonly FriendVo[]): void {
    this.list.replaceAllDataProvider(players);
    this.list.selectedIndex = players.findIndex(({ id }) => id === this.selectedId);
  }

  /** Somebody has been selected, or the list has become empty. */
  protected selectionChanged(_player: FriendVo | undefined): void {}

  private select(index: number): void {
    this.list.selectedIndex = index;
    const player = this.selectedPlayer;
    this.selectedId = player?.id ?? '';
    this.selectionChanged(player);
  }
}
