/*
 * Describes the pages of the generals' forge as a table of tabs and hands it, with the column and
 * the manager, to the shared panel base. Each entry joins a page number to its view. The
 * conditions are functions of an item, so they ask the managers afresh at each call and keep no
 * state here.
 */
import { ForgePanelBase, type ForgeTab } from '../shared/forge/ForgePanelBase';
import { BuildAdvanceManager } from './advance/BuildAdvanceManager';
import { BuildAdvanceView } from './advance/BuildAdvanceView';
import { BuildConst } from './BuildConst';
import { BuildEquipListView } from './BuildEquipListView';
import { BuildManager } from './BuildManager';
import { BuildGemsynView } from './gems/BuildGemsynView';
import { BuildMosiaManager } from './gems/BuildMosiaManager';
import { BuildMosiaView } from './gems/BuildMosiaView';
import { BuildStrengthManager } from './strength/BuildStrengthManager';
import { BuildStrengthView } from './strength/BuildStrengthView';
import { BuildWashView } from './wash/BuildWashView';

/**
 * The synthesis entry is offered whatever the item, even undefined. That fits BuildController,
 * which opens this page from a link when nothing is worn.
 */
const TABS: readonly ForgeTab[] = [
  {
    page: BuildConst.VIEW_INDEX_STRENGTH,
    title: 'strength',
    View: BuildStrengthView,
    hasDot: (item) => BuildStrengthManager.getInstance().checkCanStrength(item),
  },
  { page: BuildConst.VIEW_INDEX_WASH, title: 'wash', View: BuildWashView },
  {
    page: BuildConst.VIEW_INDEX_ADVANCE,
    title: 'advance',
    View: BuildAdvanceView,
    // Without an item the advance page is not offered. BuildController asks `isOpenFor` once more
    // before it opens the page, so the two must agree on the general they ask about.
    isOffered: (item) => !!item && BuildAdvanceManager.getInstance().isOpenFor(item.generalId),
    hasDot: (item) => BuildAdvanceManager.getInstance().checkCanAdvance(item),
  },
  {
    page: BuildConst.VIEW_INDEX_MOSIA,
    title: 'inlay',
    View: BuildMosiaView,
    hasDot: (item) => BuildMosiaManager.getInstance().checkCanMosia(item),
  },
  { page: BuildConst.VIEW_INDEX_GEMSYN, title: 'synthesis', View: BuildGemsynView, isOffered: () => true },
];

/** The forge of the generals' equipment. */
export class BuildPanel extends ForgePanelBase {
  constructor() {
    super('build');
  }

  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  protected override get tabs(): readonly ForgeTab[] {
    return TABS;
  }

  protected override createColumn(): BuildEquipListView {
    return new BuildEquipListView();
  }
}
