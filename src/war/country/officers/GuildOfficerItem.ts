/*
 * Draws one post as a card with its name and the head and name of its holder, or a placeholder
 * when there is none to show. The panel reuses its cells for each tier through setData, and a tap
 * opens the tips of the post then held.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { GameTouch } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { GuildOfficerManager } from './GuildOfficerManager';
import { GuildOfficerTips } from './GuildOfficerTips';
import type { GuildOfficerBaseVo } from './GuildOfficerVos';

const WIDTH = 134;
const HEIGHT = 152;
const HEAD = { x: 27, y: 34, width: 80, height: 80 };
const NOBODY = '--';

/** A post with its holder. */
export class GuildOfficerItem extends BaseContainer {
  private post: GuildOfficerBaseVo | undefined;
  private nameLabel: Label;
  private head: Image;
  private lock: Image;
  private holderLabel: Label;

  /** Without a post the cell is not shown. */
  setData(post: GuildOfficerBaseVo | undefined): void {
    this.post = post;
    this.visible = post !== undefined;
    if (!post) return;
    const manager = GuildOfficerManager.getInstance();
    // Holders count for the active tier alone. With activeType 2, a post of tier 3 shows as vacant
    // even if the manager has an entry under its tid.
    const holder = manager.getActiveByType(post.type) ? manager.getOfficerVoByTid(post.tid) : undefined;
    this.nameLabel.htmlText = post.name;
    this.head.source = holder ? UrlManager.getRoleHeadUrl(holder.playerAvatar) : '';
    this.lock.visible = !holder;
    this.holderLabel.text = holder?.playerName ?? NOBODY;
  }

  protected override configUI(): void {
    // With touchChildren off, a tap lands on the cell itself, where active listens for it.
    this.set({ width: WIDTH, height: HEIGHT, touchChildren: false });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    const line = { x: 2, width: WIDTH - 4, textAlign: 'center' } as const;
    this.nameLabel = this.add(new Label(), { ...line, y: 8, size: 20, textColor: 0xf3e4c2 });
    this.head = this.add(new Image(), HEAD);
    // Shares the square of the head and is added after it, so it covers the head's place while
    // visible.
    this.lock = this.add(new Image('guildOfficer_json.wen_png'), HEAD);
    this.holderLabel = this.add(new Label(), { ...line, y: 122, size: 18, textColor: 0xdcdcdc });
  }

  protected override active(): void {
    this.listen(this, GameTouch.TAP, () => {
      // Reads the post at the time of the tap, so the listener stays right when setData changes
      // the cell.
      if (this.post) GuildOfficerTips.showTip(this.post);
    });
  }
}
