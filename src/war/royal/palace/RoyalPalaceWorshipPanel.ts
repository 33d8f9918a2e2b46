/*
 * Shows the king's statue with his guild and his name, and below them either the button to worship
 * or the seal that tells it is done. update chooses between the two by the manager's worshipState,
 * on becoming active and after each report of new information. A tap only emits the request, so
 * the seal appears with a later update and not with the tap itself.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoyalPalaceManager } from '../RoyalPalaceManager';
import { word } from './palaceTexts';

const [WIDTH, HEIGHT] = [965, 661];
/**
 * The worshipState at which the seal takes the button's place.
 */
const DONE = 1;
const BUTTON = { width: 160, height: 61 };

const manager = () => RoyalPalaceManager.getInstance();

/** The statue of the king, whom each player may worship once a day. */
export class RoyalPalaceWorshipPanel extends PopPanel {
  private guildLabel: Label;
  private kingLabel: Label;
  private button: SimpleButton;
  private seal: Image;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, HEIGHT);
  }

  protected override configUI(): void {
    this.add(new Image('royalPalaceGround_json.worship_png'));
    const line = {
      y: 484,
      width: WIDTH,
      textAlign: 'center',
      textColor: ColorUtil.ORANGE_NUM,
      ...Label.OUTLINED,
    } as const;
    this.guildLabel = this.add(new Label(), { ...line, size: 22 });
    // The y has to follow the spread, which would otherwise put the name back at 484, on top of
    // the guild's.
    this.kingLabel = this.add(new Label(), { ...line, y: 516, size: 28 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { ...BUTTON, y: 566, horizontalCenter: 0 });
    this.onTap(this.button, this.worship);
    // Centred where the button has its middle, 566 + 61 / 2 = 596.5, since the one replaces the
    // other.
    this.seal = this.add(new Image('royalPalaceSkin_json.worshipped_png'), {
      x: WIDTH / 2,
      y: 596,
      centered: true,
      touchable: false,
    });
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_6_png'), { x: 884, y: 26 }), () =>
      this.onClickCloseHandler(),
    );
  }

  protected override active(): void {
    this.listen(manager(), RoyalPalaceManager.EVENT_INFO_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    const { guildName, kingName, worshipState, isKing } = manager();
    this.guildLabel.text = guildName;
    this.kingLabel.text = kingName || word('nobody');
    this.seal.visible = worshipState === DONE;
    // Derived from the seal, so that exactly one of the two is visible.
    this.button.visible = !this.seal.visible;
    // The king gets another wording on the same button; the request behind it is the same.
    this.button.label = word(isKing ? 'receiveWorship' : 'worship');
  }

  private worship(): void {
    // Asks the manager at the moment of the tap and does not rely on the button having been hidden
    // in time.
    if (manager().worshipState === DONE) Message.show(word('worshipped'));
    else GameDispatcher.getInstance().emit(EventName.REQ_ROYAL_PALACE_WORSHIP);
  }
}
