import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { Box } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import { HelpTipView } from '#ui/base/HelpTipView';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { GuideScript } from '../../common/guide/GuideScript';
import { AutoWarManager } from '../../royal/AutoWarManager';

/** A map shows behind its clouds before the tutorial speaks of it. */
export const CLOUDS_MS = 1000;

/** What the country war's tutorial shows after its battle: the auto war, the way home, and the ranks of the generals. */
export abstract class AfterBattleGuideBase extends Controller {
  protected readonly script = new GuideScript(this);
  protected readonly panels = PopPanelManager.getInstance();

  step15(): void {
    this.script.tell(StoryConst.STORY_INDEX_34, this.step15_2);
  }

  /** To the auto war, if the player has it. */
  step15_2(): void {
    const cusIcon = ActivityIconConst.ICON_AUTO_WAR;
    if (!MainUIManager.getInstance().getIcon(cusIcon)?.parent) {
      this.end();
      return;
    }
    this.script.when(this.dispatcher, EventName.OPEN_COUNTRY_WAR_AUTO_WAR, this.step15_3);
    this.dispatcher.emit(EventName.GUIDE_TO_SHORT_ICON, { cusIcon });
  }

  /** The auto war's panel asks for its state as it opens. */
  step15_3(): void {
    this.dispatcher.emit(EventName.CLOSE_GUIDE);
    const explain = () => {
      this.script.when(HelpTipView.getInstance(), PopPanel.CLOSE, this.step15_6);
      this.dispatcher.emit(EventName.SHOW_AUTO_WAR_GUIDE);
    };
    this.script.when(AutoWarManager.getInstance(), AutoWarManager.EVENT_AUTO_WAR_INFO, explain, () => this.hasPanel);
  }

  step15_6(): void {
    this.pointAt(this.panels.openPanels.at(-1)?.gBtnClose, () => {
      this.dispatcher.emit(EventName.OPEN_COUNTRY_WAR_AUTO_WAR, { isAutoClose: true });
      this.step16();
    });
  }

  step16(): void {
    this.script.tell(StoryConst.STORY_INDEX_40, this.step17);
  }

  /** Home, by the world button. */
  step17(): void {
    this.pointAt(this.worldButton, () => {
      this.dispatcher.emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: MAP_TYPE.COUNTRY_WAR });
      this.step18();
    });
  }

  /** The battle has earned the generals a higher rank. */
  step18(): void {
    const { dispatcher, script } = this;
    const pointAtGenerals = () => {
      script.unlock();
      GuideManager.getInstance().needToGuideJueWei = true;
      script.when(GuideManager.getInstance(), GuideManager.MASK_GAVE_WAY, this.end);
      script.when(this.panels, PopPanelManager.PANEL_CLOSE_EVENT, this.end, () => !this.hasPanel);
      script.when(dispatcher, EventName.CLOSE_STORY, this.end, ({ data }) => data === StoryConst.STORY_INDEX_37);
      dispatcher.emit(EventName.GUIDE_TO_ROLE_ICON);
    };
    script.lock();
    script.after(CLOUDS_MS, () => script.tell(StoryConst.STORY_INDEX_36, pointAtGenerals));
  }

  protected get worldButton(): Box | undefined {
    return MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_COUNTRY_WAR);
  }

  protected get hasPanel(): boolean {
    return this.panels.openPanels.length > 0;
  }

  /** Whatever step it has come to. */
  protected end(): void {
    this.script.end();
    GuideManager.getInstance().needToGuideJueWei = false;
  }

  /** Without the control the tutorial ends here. */
  protected pointAt(control: Box | undefined, then: () => void): void {
    if (!control) {
      this.end();
      return;
    }
    this.script.lock();
    const touchCB = () => {
      this.script.unlock();
      then();
    };
    GuideUtil.pointAt(control, { arrowDir: ArrowDir.UP, touchCB });
  }
}
