/*
 * Leads a fly-up from the page's request through a confirming question to the server, and shows
 * the outcome. `ask` words the question and hands `send` on to be run after consent, and
 * `sendRequest` notes the mount's state before the request leaves. When the server answers, that
 * noted state feeds the result panel, which works out the state after the fly-up by itself.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { C_RIDE_UP_QUALITY, M_RIDE_UP_QUALITY } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { SacrificeControllerBase } from '../../sacrifice/SacrificeControllerBase';
import type { HorseFlyUpConsumeVo } from '../HorseFlyUpConsumeVo';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { word } from '../horseTexts';
import { HorseFlyUpMaterialPanel } from './HorseFlyUpMaterialPanel';
import { HorseFlyUpSucPanel } from './HorseFlyUpSucPanel';

const NOTE_COLOR = '#8799b4';

/** Lets the selected mount fly up, after a question that the player can switch off. */
export class HorseFlyUpController extends SacrificeControllerBase<PropsVo, HorseFlyUpConsumeVo> {
  protected readonly manager = HorseFlyUpManager.getInstance();
  /** As it was before the last request. */
  private lastMount: PropsVo | undefined;

  static getInstance(): HorseFlyUpController {
    return singleton(HorseFlyUpController);
  }

  protected override get materialPanel(): HorseFlyUpMaterialPanel {
    return singleton(HorseFlyUpMaterialPanel);
  }

  /** @param mount as it was before */
  onOpenFlyUpSucPanel(mount: PropsVo | undefined): void {
    // There is nothing to show if an answer arrives before this controller has sent any request.
    if (!mount) return;
    const panel = singleton(HorseFlyUpSucPanel);
    panel.open();
    panel.setData(mount);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_HORSE_FLYUP_MATERIAL, this.onOpenMaterialHandler);
    this.manager.addEventListener(HorseFlyUpManager.REQ_FLYUP, this.onReqGrowHandler, this);
  }

  protected override registerMsgHandler(): void {
    // The content of the answer is not read; the panel needs the mount as it was before.
    this.onMsg(M_RIDE_UP_QUALITY, () => this.onOpenFlyUpSucPanel(this.lastMount));
  }

  protected override ask({ tid, name, color, strengthenLv, flyUpLv }: PropsVo, _cost: unknown, send: () => void): void {
    const { manager } = this;
    const [mount, level] = [HtmlUtil.quality(`LV.${strengthenLv}${name}`, color), flyUpLv + 1];
    // `level` is the one about to be reached, so the test looks one further. A mount at 1 goes to
    // 2, and if the table has no level 3, the player is told that this is the last.
    const question = manager.getFlyUpBaseVo(tid, level + 1)
      ? word('askFlyUp', mount, HtmlUtil.color(level, ColorUtil.ORANGE_STR))
      : word('askLastFlyUp', mount, HtmlUtil.color(`${word('lastLevelOpens')}${level}）`, ColorUtil.RED_STR));
    const text = question + HtmlUtil.color(word('flyUpNote'), NOTE_COLOR);
    const labels = { okLabel: word('flyUpOk'), noLabel: word('flyUpNo') };
    // The mute choice is stored in the manager's `todayNoTipsUp`, named here as text; renaming
    // that field means changing this string too.
    askUnlessMuted(text, manager, 'todayNoTipsUp', send, labels);
  }

  protected override sendRequest(mount: PropsVo, materialIdList: number[]): void {
    // A copy, because the panel counts one level up from it. With the live mount, already raised
    // by then, it would show a level too far.
    this.lastMount = mount.clone();
    this.socket.send(C_RIDE_UP_QUALITY.of({ generalId: mount.generalId, rideId: mount.id, materialIdList }));
  }
}
