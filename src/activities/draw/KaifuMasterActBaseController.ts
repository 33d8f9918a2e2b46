import type { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { forCopy } from '#core/lib/forCopy';
import type { HubRow } from '../ActivityHubPanel';
import { type GatedCopy, GatedCopyBaseController } from '../GatedCopyBaseController';
import type { HubManagerBase } from '../HubManagerBase';
import type { DrawCopy } from './DrawRow';
import type { FamousPubBaseManager } from './FamousPubBaseManager';
import { FamousPubPanel } from './FamousPubPanel';
import { KAIFU_MASTR_ACT_TYPE } from './KaifuMasterTabType';

const { FAMOUS_PUB } = KAIFU_MASTR_ACT_TYPE;

interface MasterActRow extends GatedCopy {
  Manager: { getInstance(): HubManagerBase };
  Draw: { getInstance(): Controller; prototype: { copy: DrawCopy } };
}

/** The hub of a numbered draw: its icon and its window, both of which outlast the draw until the day changes. */
export class KaifuMasterActBaseController extends GatedCopyBaseController {
  declare readonly copy: MasterActRow;
  private readonly hubRow: HubRow;

  constructor() {
    super();
    const { Manager, Draw } = this.copy;
    // The hub has no data but that of its draw.
    this.gHasData = true;
    this.hubRow = {
      Manager,
      firstTab: FAMOUS_PUB,
      controllers: [Draw],
      pages: { [FAMOUS_PUB]: forCopy(FamousPubPanel, Draw.prototype.copy) },
      title: 'activitySkin_json.title_draw_png',
      // The cards fill the page.
      headerUrl: () => '',
    };
  }

  override get isOpen(): boolean {
    return this.draw.isOpen;
  }

  override get lastSeconds(): number {
    return this.isOpen ? this.draw.endTime : 0;
  }

  protected override get hub(): HubRow {
    return this.hubRow;
  }

  private get draw(): FamousPubBaseManager {
    return this.copy.Draw.prototype.copy.Manager.getInstance();
  }

  override checkIconShow(): void {
    if (!this.isOpen) this.hubPanel?.close();
    super.checkIconShow();
  }

  protected override listNotification(): void {
    super.listNotification();
    // Without a number: the hub of every running copy opens.
    this.on(EventName.OPEN_KAIFU_MASTER_ACT_PANEL, ({ data }) => this.openPanel(data));
    this.on(GameManager.CROSS_NEXT_DAY, () => {
      if (!this.isOpen) this.checkIconShow();
    });
  }
}
