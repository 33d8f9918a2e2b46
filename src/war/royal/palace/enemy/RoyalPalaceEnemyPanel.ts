/*
 * Shows which guild is the enemy and, to the king alone, the button that leads on to
 * RoyalPalaceGuildPanel. The panel keeps no state of its own: it reads RoyalPalaceManager when it
 * becomes active and again at each EVENT_INFO_UPDATE. A choice made in the guild panel therefore
 * comes back here through the manager, not by a direct call.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoyalPalaceManager } from '../../RoyalPalaceManager';
import { word } from '../palaceTexts';
import { RoyalPalaceGuildPanel } from './RoyalPalaceGuildPanel';

const [WIDTH, HEIGHT] = [560, 340];

const manager = () => RoyalPalaceManager.getInstance();

/** Tells which guild the king has named as the enemy, and lets him name it. */
export class RoyalPalaceEnemyPanel extends PopPanel {
  private message: Label;
  private chooseButton: SimpleButton;

  constructor() {
    super('', true, -1, -1, false);
    this.setSize(WIDTH, HEIGHT);
  }

  protected override configUI(): void {
    this.add(new Image('royalPalaceGround_json.enemy_png'));
    const line = { width: 420, x: 70, size: 24, textAlign: 'center' } as const;
    this.add(new Label(word('enemyHeading')), { ...line, y: 34, textColor: ColorUtil.GREEN_NUM });
    this.message = this.add(new Label(), { ...line, y: 88, height: 180, wordWrap: true, lineSpacing: 15 });
    this.chooseButton = this.add(new SimpleButton('royalPalaceSkin_json.choose_png'), { y: 254, horizontalCenter: 0 });
    this.onTap(this.chooseButton, this.choose);
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_6_png'), { x: 486, y: 16 }), () =>
      this.onClickCloseHandler(),
    );
  }

  protected override active(): void {
    // Seeing this panel counts as having read the news, so the manager's red mark goes out before
    // anything is drawn.
    manager().isShowEnemyRed = false;
    this.listen(manager(), RoyalPalaceManager.EVENT_INFO_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    const { hasEnemy, enemyGuildName, isKing } = manager();
    // The text is read as HTML, so the guild's name is escaped; a name with "<" in it would
    // otherwise be taken for markup.
    this.message.htmlText = hasEnemy ? word('enemyNamed', HtmlUtil.escape(enemyGuildName)) : word('noEnemy');
    this.chooseButton.visible = isKing;
  }

  private choose(): void {
    // An enemy once named stays, so the button then gives a notice and the list of guilds does not
    // open.
    if (manager().hasEnemy) Message.show(word('enemyStands'));
    else singleton(RoyalPalaceGuildPanel).open();
  }
}
