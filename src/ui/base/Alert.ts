// biome-ignore-all lint/complexity/noThisInStatic: the statics must reach the instance of the subclass they are called on
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { Box, eventType, GameTouch, type Grid } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { languageTexts } from '../util/languageTexts';
import { CheckBox } from '../widgets/CheckBox';
import { Label } from '../widgets/Label';
import { SimpleButton } from '../widgets/SimpleButton';
import { type AlertArguments, type AlertRequest, toAlertRequest } from './AlertRequest';
import { Backdrop } from './Backdrop';

const word = languageTexts({ confirm: 103 });

const WIDTH = 608;
const TEXT_BG_Y = 76;
/** Taken for the buttons until their picture is in. */
const BUTTON_WIDTH = 130;
const TEXT_STYLE = { textAlign: 'center', textColor: ColorUtil.WHITE_NUM, lineSpacing: 20 } as const;

/** The one modal dialog for questions and notices. A request made while it is shown waits; the newest comes first. */
export class Alert extends Box {
  /** The dialog has come (true) or gone (false). */
  static readonly VISIBLE_CHANGE = eventType<boolean>('alertVisibleChange');

  private readonly waiting: AlertRequest[] = [];
  private current: AlertRequest = { text: '' };
  /** Set while a `noReShow` request has not been closed: its content outlives a removal by others. */
  private isKept = false;
  private okSecondsLeft = 0;
  /** The OK label without the countdown. */
  private okLabel = '';

  private textBg: Image;
  private titleLabel: Label;
  private titleImage: Image;
  private textLabel: Label;
  private checkBox: CheckBox;
  private okButton: SimpleButton;
  private noButton: SimpleButton;

  constructor() {
    super();
    Object.assign(this, { width: WIDTH, horizontalCenter: 0, verticalCenter: 0 });
    this.buildFrame();
    this.buildContent();
    this.addEventListener(Box.ADDED_TO_STAGE, () => this.emit(Alert.VISIBLE_CHANGE, true), this);
    this.addEventListener(Box.REMOVED_FROM_STAGE, this.onRemoved, this);
  }

  static getInstance(): Alert {
    return singleton(this);
  }

  /** Shows a request, or keeps it until the shown one is answered. Returns the dialog either way. */
  static ask(request: AlertRequest): Alert {
    const alert = this.getInstance();
    alert.present(request);
    return alert;
  }

  /** `ask` with a list of arguments. */
  static show(...list: AlertArguments): Alert {
    return this.ask(toAlertRequest(list));
  }

  /** Closes without any callback. Waiting requests stay until the next one is answered, but for one that `endsRun`. */
  static close(): void {
    this.getInstance().close();
  }

  close(): void {
    if (this.parent && this.current.endsRun) return;
    this.dismiss();
    const ending = this.waiting.findLastIndex((request) => request.endsRun);
    if (ending >= 0) this.present(this.waiting.splice(ending, 1)[0]);
  }

  /** Shows the newest waiting request, if there is one. */
  showNextWaiting(): void {
    const next = this.waiting.pop();
    if (next) this.present(next);
  }

  /** Keeps OK from answering for some seconds. The corner button is not held back. */
  setOkTime(seconds: number): void {
    if (!(seconds > 0)) return;
    this.okSecondsLeft = seconds;
    this.okButton.gray = true;
    Timer.add(Timer.SECOND, 0, this, this.countDown);
    this.countDown();
  }

  /** A title in marked-up text instead of the picture. */
  setTitle(html: string): void {
    this.titleImage.reset();
    this.titleLabel.htmlText = html;
  }

  setImgTitle(name: string): void {
    this.titleLabel.text = '';
    if (name) this.titleImage.loadByURL(UrlManager.getPanelTitleUrl(name));
  }

  /** The sheet that all its pictures come from. */
  protected get sheet(): string {
    return 'alertSkin_json';
  }

  protected get defaultOkLabel(): string {
    return word('confirm');
  }

  protected layerFor(request: AlertRequest): Box {
    return request.noReShow ? LayerManager.socketCloseLayer : LayerManager.alertLayer;
  }

  private key(name: string): string {
    return `${this.sheet}.${name}_png`;
  }

  private buildFrame(): void {
    const picture = (name: string, grid: Grid) => new Image(this.key(name), grid);
    this.add(new Backdrop());
    this.add(picture('bg_panel_2', [30, 30, 10, 10]), { percentWidth: 100, percentHeight: 100 });
    this.add(picture('bg_panel_3', [19, 0, 1, 0]), { x: 18, y: 72, width: 572 });
    this.add(picture('bg_title_1', [250, 0, 1, 0]), { x: 17, y: 17, width: 574 });
    this.textBg = this.add(picture('bg_3', [7, 5, 1, 1]), { x: 24, y: TEXT_BG_Y, width: 560 });
    this.titleLabel = this.add(new Label(), { ...TEXT_STYLE, x: 154, y: 28, width: 300, size: 30 });
    this.titleImage = this.add(new Image(), { horizontalCenter: 0, y: 28 });
    const corner = this.add(new SimpleButton(this.key('btn_6')), { x: 539, y: 18 });
    corner.addEventListener(GameTouch.TAP, () => this.answer(!this.noButton.visible), this);
  }

  private buildContent(): void {
    this.textLabel = this.add(new Label(), { ...TEXT_STYLE, x: 47, width: 514, size: 24, wordWrap: true });
    this.checkBox = new CheckBox('', this.key('btn_chose_1'), this.key('btn_right_2'));
    this.checkBox.textField.set({ size: 24, textColor: 0xf9daa4, verticalCenter: 0 });
    this.add(this.checkBox, { horizontalCenter: 0, y: 220, height: 41 });
    this.okButton = this.add(new SimpleButton());
    this.okButton.addEventListener(GameTouch.TAP, this.onOk, this);
    this.noButton = this.add(new SimpleButton());
    this.noButton.addEventListener(GameTouch.TAP, () => this.answer(false), this);
  }

  private present(request: AlertRequest): void {
    if (this.parent) {
      this.waiting.push(request);
      return;
    }
    if (!this.isKept) this.fill(request);
    this.layerFor(request).addChild(this);
  }

  protected fill(request: AlertRequest): void {
    const { text, okLabel, okSource, noLabel = '', noSource, checkLabel = '' } = request;
    const plain = this.key('btn_2');
    this.endCountdown();
    this.current = request;
    this.isKept = request.noReShow ?? false;
    this.okLabel = okSource ? '' : okLabel || this.defaultOkLabel;
    this.okButton.set({ source: okSource || plain, label: this.okLabel });
    this.noButton.set({ source: noSource || plain, label: noSource ? '' : noLabel, visible: !!(noSource || noLabel) });
    this.checkBox.set({ onlySelected: false, label: checkLabel, visible: checkLabel !== '' });
    this.setImgTitle('alert');
    this.textLabel.htmlText = text;
    this.textBg.height = checkLabel ? this.checkBox.height + 174 : 194;
    this.textLabel.y = Math.floor((checkLabel ? 153 : 173) - this.textLabel.height / 2);
    this.okButton.y = this.noButton.y = TEXT_BG_Y + this.textBg.height + 20;
    this.height = this.okButton.y + 90;
    this.invalidateLayout();
  }

  /** Runs again whenever a button's picture arrives. */
  protected override arrange(width: number, height: number): void {
    const buttonWidth = this.okButton.width || BUTTON_WIDTH;
    const gap = Math.floor((WIDTH - 2 * buttonWidth) / 3);
    this.noButton.x = gap;
    this.okButton.x = this.noButton.visible ? 2 * gap + buttonWidth : Math.floor((WIDTH - buttonWidth) / 2);
    super.arrange(width, height);
  }

  private onOk(): void {
    if (this.okSecondsLeft <= 0) this.answer(true);
  }

  private answer(isYes: boolean): void {
    // Read first: a callback may fill the dialog with its next question.
    const { onOk, onNo, onCheck } = this.current;
    const isTicked = this.checkBox.selected;
    this.dismiss();
    try {
      (isYes ? onOk : onNo)?.();
      if (isYes && isTicked) onCheck?.();
    } finally {
      this.showNextWaiting();
    }
  }

  private dismiss(): void {
    this.isKept = false;
    this.removeFromParent();
  }

  private onRemoved(): void {
    this.endCountdown();
    this.emit(Alert.VISIBLE_CHANGE, false);
  }

  private countDown(): void {
    if (this.okSecondsLeft > 0) this.okButton.label = `${this.okLabel}(${this.okSecondsLeft--}s)`;
    else this.endCountdown();
  }

  private endCountdown(): void {
    Timer.remove(this, this.countDown);
    this.okSecondsLeft = 0;
    this.okButton.set({ gray: false, label: this.okLabel });
  }
}
