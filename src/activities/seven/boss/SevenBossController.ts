/*
 * Connects the boss manager with the socket and the info window. The views emit their wishes on
 * the manager; a claim goes out as `C_SEVEN_BOSS_AWARD`, and the boss counts as claimed only once
 * the reply has arrived. Panel data goes straight to the manager, which tells the page.
 */
import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_SEVEN_BOSS_AWARD, M_RES_REC_SEVEN_TARGET, M_SEVEN_BOSS_PANEL } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { SevenBossInfoPanel } from './SevenBossInfoPanel';
import { SevenBossManager } from './SevenBossManager';

/** Takes in the bosses of the first seven days, claims their awards and opens the window of one of them. */
export class SevenBossController extends Controller {
  private readonly manager = SevenBossManager.getInstance();
  private infoPanel: SevenBossInfoPanel | undefined;

  static getInstance(): SevenBossController {
    return singleton(SevenBossController);
  }

  protected override listNotification(): void {
    const { REQ_REC_AWARD, OPEN_SEVEN_BOSS_INFO } = SevenBossManager;
    const claim = (id: number) => this.socket.send(C_SEVEN_BOSS_AWARD.of({ id }));
    this.manager.addEventListener(REQ_REC_AWARD, ({ data }) => claim(data.id), this);
    this.manager.addEventListener(
      OPEN_SEVEN_BOSS_INFO,
      ({ data }) => {
        // Made at the first request and used again afterwards, so the window must take its whole
        // content from the boss passed to it.
        this.infoPanel ??= new SevenBossInfoPanel();
        this.infoPanel.openPanelByParam(data);
      },
      this,
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_SEVEN_BOSS_PANEL, (message) => this.manager.updatePanelData(message));
    // It comes only for a claim that is granted.
    this.onMsgAfterConfig(M_RES_REC_SEVEN_TARGET, ({ id, award }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(award));
      // Sets the boss to claimed, which redraws a listening page and puts out the tab's dot if no
      // other award is due.
      this.manager.recBackAward(id.value);
    });
  }
}
