import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { eventType } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { SimpleButton } from './SimpleButton';

const SELECT_SOUND = '2003';

/** A button that is up or selected, such as a tab. It only asks to be selected; its owner decides. */
export class StateButton<P = number> extends SimpleButton {
  /** It was tapped while enabled and not selected. */
  static readonly SELECT = eventType('SELECT');
  /** It was tapped while disabled. */
  static readonly BUTTON_LOCK = eventType('BUTTON_LOCK');

  /** Free for the owner: a tab bar keeps the tab's page and its `TabData` here. */
  page: P | undefined;
  param: unknown;
  private readonly selectImage: Image;
  private upColor: number = ColorUtil.BUTTON_WHITE;
  private selectColor: number = ColorUtil.BUTTON_WHITE;

  /** Both pictures fill the button, so the selected one is centred whatever `_isScale` says. */
  constructor(
    upSource: string,
    selectSource = '',
    width = 120,
    height = 36,
    private readonly isShowAll = true,
    isReversal = false,
    _isScale = true,
  ) {
    super(upSource);
    this.labelSize = 26;
    this.selectImage = new Image(selectSource).set({ percentWidth: 100, percentHeight: 100, left: 0, top: 0 });
    this.gContainer.addChildAt(this.selectImage, this.gContainer.getChildIndex(this.gImage) + 1);
    if (isReversal) this.gImage.scaleX = this.selectImage.scaleX = -1;
    this.setSize(width, height);
    this.selecte = false;
  }

  get selecte(): boolean {
    return this.selectImage.visible;
  }

  set selecte(value: boolean) {
    this.selectImage.visible = value;
    this.gImage.visible = !value || this.isShowAll;
    this.labelColor = value ? this.selectColor : this.upColor;
  }

  set labelLineSpacing(value: number) {
    this.gLabel.lineSpacing = value;
  }

  setLabelColors(up: number, selected = up): void {
    this.upColor = up;
    this.selectColor = selected;
    this.labelColor = this.selecte ? selected : up;
  }

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  protected override tapped(): void {
    super.tapped();
    if (!this.enabled) this.emit(StateButton.BUTTON_LOCK);
    else if (!this.selecte) {
      this.emit(StateButton.SELECT);
      SoundUtil.playEffectSound(SELECT_SOUND);
    }
  }
}
