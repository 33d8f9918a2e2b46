import { ActivityBaseController } from '#activities/ActivityBaseController';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { TotemController } from '../totem/TotemController';
import { TotemManager } from '../totem/TotemManager';
import { TreasureController } from '../treasure/TreasureController';
import { MASTER_LINK_TYPE, MasterLinkConst } from './MasterLinkConst';
import { MasterLinkManager } from './MasterLinkManager';
import { MasterLinkPanel } from './MasterLinkPanel';

const parts = () => [TreasureController.getInstance(), TotemController.getInstance()];

/** Starts the treasure and the totem, opens their hub, and keeps the red dot of its button in the bottom bar. */
export class MasterLinkController extends ActivityBaseController {
  static getInstance(): MasterLinkController {
    return singleton(MasterLinkController);
  }

  override get sortIconId(): number {
    return ActivityIconConst.ICON_MASTER_LINK;
  }

  override get funcOpenId(): number {
    return FunctionOpenConst.FUNOPEN_MASTER_LINK;
  }

  override init(): void {
    super.init();
    for (const part of parts()) part.init();
  }

  override gameStartCallBack(): void {
    for (const part of parts()) part.gameStartCallBack();
  }

  protected override listNotification(): void {
    super.listNotification();
    MasterLinkManager.getInstance().addEventListener(MasterLinkManager.FLAG_CHANGE, this.checkFlag, this);
    // A flag that was up while the totem was locked counts from now on.
    TotemManager.getInstance().addEventListener(TotemManager.UPDATE_TOTEM_STATE, this.checkFlag, this);
    // The same for the functions' first list, which may come after the bag.
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, this.checkFlag);
    this.on(EventName.OPEN_MASTER_LINK_PANEL, ({ data }) => this.openPanel(data));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, ({ data }) => data.id === this.funcOpenId && this.checkFlag());
    this.on(EventName.FUNCTION_ADD, ({ data }) => {
      if (Object.values(MASTER_LINK_TYPE).map(MasterLinkConst.getFunType).includes(data)) this.checkFlag();
    });
  }

  protected override openPanel(kind: number = MASTER_LINK_TYPE.TREASURE): void {
    singleton(MasterLinkPanel).showPanel(kind);
  }

  protected override checkFlag(): void {
    setIconDot({ downId: this.sortIconId }, MasterLinkManager.getInstance().hasFlag());
  }
}
