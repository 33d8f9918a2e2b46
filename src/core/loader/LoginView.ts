/*
 * Builds the login screen in `configUI` and fills it in `active` from `LoginManager`, which holds
 * the list, the pick and the sound choice. Whatever changes the server, be it a new list or a
 * selection, goes through `showDefaultServer`, which redraws the server box and sets the sound. A
 * tap on start only emits `LOGIN` with the server on show; whether it can be entered is for the
 * listener to decide.
 */
import { Box, eventType, type GameEvent } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ConfigManager } from '../app/ConfigManager';
import { Image } from '../lib/Image';
import { SoundConst } from '../lib/SoundConst';
import { SoundUtil } from '../lib/SoundUtil';
import { ReportStatisticsUtil } from '../login/ReportStatisticsUtil';
import { ReportStep } from '../login/ReportStep';
import { BulletinView } from './BulletinView';
import { ChannelListView } from './ChannelListView';
import type { ChannelVo } from './ChannelVo';
import { DESIGN_AREA, FULL_STAGE, LoginBg } from './LoginBg';
import { LOADER_SHEET, LoginConst, loaderPicture } from './LoginConst';
import { LoginManager } from './LoginManager';

const HEALTH_NOTICE =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防上当受骗。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。';
/** Placeholders: the operator puts in its real numbers and companies. */
const LICENCE_A =
  '示例批文：示例字[0000]000號　示例書號：000-0-0000-0000-0\n出版單位：示例出版社甲　營運單位：示例公司甲';
const LICENCE_B =
  '示例批文：示例字[0000]001號　示例書號：000-0-0000-0000-1\n出版單位：示例出版社乙　營運單位：示例公司乙';
/**
 * A channel without an entry shows no licence text, and its start button sits lower.
 */
const LICENCE_BY_CHANNEL: Record<number, string | undefined> = { 35: LICENCE_A, 38: LICENCE_A, 40: LICENCE_B };
const NOTICE = { percentWidth: 100, textAlign: 'center', textColor: 0xcbb99b, stroke: 2, touchEnabled: false } as const;

/** The loader's screen: shows the chosen server, lets the player pick another, and starts. */
export class LoginView extends BaseContainer {
  /** Start was tapped; it carries no server when the list is empty. */
  static readonly LOGIN = eventType<ChannelVo | undefined>('LOGIN');

  /**
   * Replaced on each list event, since every new list brings new `ChannelVo` objects; an old one
   * would keep an outdated state.
   */
  private server: ChannelVo | undefined;
  private statusIcon: Image;
  private statusLabel: Label;
  private nameLabel: Label;
  private startButton: SimpleButton;
  private soundButton: SimpleButton;
  private licenceLabel: Label;
  /**
   * This and the list view are made on first opening and then reused.
   */
  private bulletinView: BulletinView | undefined;
  private listView: ChannelListView | undefined;

  close(): void {
    this.removeFromParent();
  }

  protected override configUI(): void {
    this.set(FULL_STAGE);
    this.add(new LoginBg());
    const area = this.add(new Box(), DESIGN_AREA);

    const box = area.add(new Box(), { x: 363, y: 449 });
    box.add(new Image(loaderPicture('login_nowChannelBg')));
    this.statusIcon = box.add(new Image(), { x: 69, y: 22 });
    this.statusLabel = box.add(new Label(), { x: 88, y: 16, size: 24 });
    this.nameLabel = box.add(new Label(), {
      x: 140,
      y: 16,
      size: 24,
      width: 230,
      textAlign: 'center',
      wordWrap: false,
    });
    box.add(new Label(), { x: 380, y: 16, size: 24, textColor: ColorUtil.GREEN_NUM, htmlText: HtmlUtil.u('選區') });
    // The listener is on the whole box, so a tap on the server's name opens the list as well.
    this.onTap(box, this.openList);

    // No `y` here: it depends on the channel's licence text, and `active` sets it.
    this.startButton = area.add(new SimpleButton(loaderPicture('login_btnStart')), { x: 506 });
    this.onTap(this.startButton, this.onStart);
    this.licenceLabel = area.add(new Label(), { ...NOTICE, y: 640, size: 16, lineSpacing: 8 });
    area.add(new Label(HEALTH_NOTICE), { ...NOTICE, y: 690, size: 20 });

    // Added to the view and not to `area`, so it keeps to the right edge of the stage however wide
    // that is.
    const corner = this.add(new Box(), { right: 0, y: 30, width: 200, touchEnabled: false });
    this.onTap(corner.add(new SimpleButton(loaderPicture('login_btn_1'))), this.openBulletin);
    this.soundButton = corner.add(new SimpleButton(loaderPicture('login_btn_2')), { x: 105 });
    this.onTap(this.soundButton, this.toggleSound);
  }

  protected override active(): void {
    const licence = LICENCE_BY_CHANNEL[ConfigManager.channel_id];
    this.licenceLabel.text = licence ?? '';
    this.startButton.y = licence ? 530 : 550;
    // The first list usually arrived before this view existed, so its event is gone; the view has
    // to read the manager once itself before it listens for later lists.
    this.showDefaultServer();
    this.openBulletin();
    SoundUtil.playBgMusic(SoundConst.LOGIN);
    this.listen(LoginManager.getInstance(), LoginManager.GET_SERVER_LIST_DATA, this.showDefaultServer);
    this.listen(LoginManager.getInstance(), LoginManager.UPDATE_SERVER_LIST_DATA, this.showDefaultServer);
  }

  protected override deActive(): void {
    this.bulletinView?.close();
    this.listView?.close();
  }

  private showDefaultServer(): void {
    const manager = LoginManager.getInstance();
    const server = manager.defaultChannel;
    this.server = server;
    // With an empty list there is no server, and the icon and both texts are cleared instead of
    // keeping the previous ones.
    this.statusIcon.source = server ? LoginConst.getServerStatusIcon(server) : '';
    this.statusLabel.htmlText = server ? LoginConst.getServerStatusText(server) : '';
    this.nameLabel.text = server?.serverName ?? '';
    // The player's choice on this view comes before the character's stored volume.
    const stored = server && manager.getPlayerInfoVoByServerId(server.serverId)?.sound_volume;
    // A `presetSound` of 0 is a choice for silence, while -1 means none was made. With -1 and a
    // stored volume of 0 the sound is off; with -1 and nothing stored, the 1 turns it on.
    this.setSound(manager.presetSound >= 0 ? manager.presetSound > 0 : (stored ?? 1) > 0);
  }

  /**
   * Sound here is only on or off: both volumes get the default or 0, and a stored volume such as
   * 0.3 merely counts as on. `toggleSound` reads the music volume back as the current state.
   */
  private setSound(isOn: boolean): void {
    this.soundButton.source = loaderPicture(isOn ? 'login_btn_2' : 'login_btn_3');
    SoundUtil.musicSoundVolume = SoundUtil.effectSoundVolume = isOn ? SoundUtil.DEFUALT_VOLUME : 0;
  }

  private toggleSound(): void {
    this.setSound(SoundUtil.musicSoundVolume <= 0);
    // Stored after the switch, so it holds the new volume. Without it the next list refresh would
    // run `showDefaultServer` and undo the player's choice; `GameLoaderManager.writeChoice` also
    // passes it to the main program.
    LoginManager.getInstance().presetSound = SoundUtil.musicSoundVolume;
  }

  private openBulletin(): void {
    this.bulletinView ??= new BulletinView(LOADER_SHEET);
    this.addChild(this.bulletinView);
  }

  private openList(): void {
    this.listView ??= new ChannelListView();
    this.listView.addEventListener(ChannelListView.SELECT_SERVER, this.onSelect, this);
    this.listView.open(this);
  }

  private onSelect({ data: server }: GameEvent<ChannelVo>): void {
    // A closed server leaves the pick as it was and the list open, so the player can choose
    // another.
    if (!server.isOpen) {
      Message.show('該伺服器正在維護中');
      return;
    }
    // The pick has to come before `showDefaultServer`, which reads it back through
    // `defaultChannel`. It is kept by id, so it survives the refreshes that replace the server
    // objects.
    LoginManager.getInstance().pick(server);
    this.showDefaultServer();
    this.listView?.close();
  }

  private onStart(): void {
    // Reported before the event, because the listener may close this view and start the main
    // program during `emit`.
    ReportStatisticsUtil.reportStep(ReportStep.TOUCH_START_BTN);
    this.emit(LoginView.LOGIN, this.server);
  }
}
