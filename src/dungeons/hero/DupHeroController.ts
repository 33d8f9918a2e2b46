/*
 * Connects the hero dungeon's events and server messages with its manager and its windows. App
 * events open the view or the award panel, or send a claim to the server. Replies go into the
 * manager first, whose own events then redraw whatever is listening.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_DUP_HERO_AWARD, DupConst, M_DUP_HERO_AWARD, M_DUP_HERO_DATA } from '#protocol';
import { dupGuides } from '../guides/dupGuides';
import { isDupOpen } from '../main/dupGates';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroManager } from './DupHeroManager';
import { DupHeroStarAwardPanel } from './DupHeroStarAwardPanel';
import { DupHeroView } from './DupHeroView';

/** Opens the hero dungeon, keeps its stars and claims its star awards. */
export class DupHeroController extends Controller {
  private readonly manager = DupHeroManager.getInstance();

  static getInstance(): DupHeroController {
    return singleton(DupHeroController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DUP_HERO_PANEL, () => {
      if (isDupOpen(DupConst.TYPE_HERO, true)) singleton(DupHeroView).open();
    });
    this.on(EventName.OPEN_DUP_HERO_STAR_AWARD_PANEL, ({ data }) => {
      const panel = singleton(DupHeroStarAwardPanel);
      // Opening comes first because setPage uses the tabs that configUI makes, and the panel's
      // active step chooses the easy page, which would otherwise replace the requested one.
      panel.open();
      panel.setPage(data ?? DupHeroConst.TYPE_EASY);
    });
    this.on(EventName.SEND_DUP_HERO_STAR_AWARD, ({ data }) => this.socket.send(C_DUP_HERO_AWARD.of({ id: data.id })));
    dupGuides.hero.watchEntry();
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DUP_HERO_DATA, (message) => this.manager.parseDupHeroMsg(message));
    this.onMsgAfterConfig(M_DUP_HERO_AWARD, (message) => {
      // The claim is recorded before the reward window shows. An id without a configured award
      // shows an empty list.
      this.manager.parseDupHeroAwardMsg(message);
      ShowRewardPropPanel.showByPropsList(this.manager.getStarAwardVo(message.id.value)?.award ?? []);
    });
  }
}
