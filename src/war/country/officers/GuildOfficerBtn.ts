/*
 * Shows the picture of one tier with a frame that marks it as selected, and turns a tap into a
 * CLICK event for its owner, which sets the selection itself.
 */
import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';

/** The last tier's face has a wider margin at its left. */
const LAST_TIER = 4;

/** The button of one tier of posts. */
export class GuildOfficerBtn extends BaseContainer {
  static readonly CLICK = eventType('click');

  private frame: Image;
  private button: SimpleButton;

  constructor(readonly type: number) {
    super();
    // The base constructor has already run configUI, so button and frame exist. The type is
    // assigned after super returns, which is why what depends on it is set here.
    this.button.source = `guildOfficer_json.officer_${type}_png`;
    this.frame.move(type === LAST_TIER ? 6 : -3, -3);
  }

  get selected(): boolean {
    return this.frame.visible;
  }

  set selected(value: boolean) {
    this.frame.visible = value;
  }

  protected override configUI(): void {
    this.button = this.add(new SimpleButton());
    this.frame = this.add(new Image('guildOfficer_json.sel_png'), { visible: false, touchable: false });
    this.onTap(this.button, () => this.emit(GuildOfficerBtn.CLICK));
  }
}
