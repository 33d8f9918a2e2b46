import { Box, eventType, type GameEvent } from '#engine';
import { StateButton } from './StateButton';
import type { TabData } from './TabData';
import { TabStrip } from './TabStrip';

const NONE = -1;

/** A row or column of tabs, of which one is selected. An index or page that it does not have is ignored. */
export class TabBar<P = number> extends Box {
  /** A tab was chosen; read `page` or `index`. */
  static readonly TAB_CHANGE = eventType('TAB_CHANGE');

  private buttons: StateButton<P>[] = [];
  private selectedIndex = NONE;
  private strip: TabStrip | undefined;
  private isDraggable = true;

  /** `topGap` is the room before the first tab. */
  constructor(
    private readonly gap = 1,
    private readonly horizontal = true,
    private readonly normalColor = 0x86a7d2,
    private readonly selectedColor = 0xfffff9,
    private readonly topGap = 0,
  ) {
    super();
  }

  get length(): number {
    return this.buttons.length;
  }

  /** The selected tab; -1 for none. Writing it raises `TAB_CHANGE`, also for the tab that is selected already. */
  get index(): number {
    return this.selectedIndex;
  }

  set index(value: number) {
    if (!this.buttons[value]) return;
    this.changeIndexOnly(value);
    this.emit(TabBar.TAB_CHANGE);
  }

  get selectedBtn(): StateButton<P> | undefined {
    return this.buttons[this.selectedIndex];
  }

  get page(): P | undefined {
    return this.selectedBtn?.page;
  }

  /** Whether the player can drag the tabs. */
  get scrollPolicy(): boolean {
    return this.isDraggable;
  }

  set scrollPolicy(value: boolean) {
    this.isDraggable = value;
    if (this.strip) this.strip.draggable = value;
  }

  get scrollPos(): number {
    return this.strip?.position ?? 0;
  }

  set scrollPos(value: number) {
    if (this.strip) this.strip.position = value;
  }

  /** Lets the tabs scroll in a window of this size, which begins 42 further along the bar. No width, no window. */
  setScrollerSize(width: number, height: number, showArrows = false): void {
    if (width <= 0) return;
    this.strip ??= this.add(new TabStrip(this.horizontal), { draggable: this.isDraggable });
    this.strip.setWindow(width, height, showArrows);
    this.showButtons();
  }

  /** Replaces all tabs and selects the first, without an event. */
  setTabs(tabs: readonly TabData<P>[]): void {
    for (const button of this.buttons) {
      button.removeBubble();
      button.removeFromParent();
    }
    let offset = this.topGap;
    this.buttons = tabs.map((tab, index) => {
      const button = this.createButton(tab, index);
      button[this.horizontal ? 'x' : 'y'] = offset;
      offset += (this.horizontal ? tab.width : tab.height) + this.gap;
      return button;
    });
    this.select(tabs.length > 0 ? 0 : NONE);
    this.showButtons();
  }

  getTabBtns(): readonly StateButton<P>[] {
    return this.buttons;
  }

  getPageByIndex(index: number): P | undefined {
    return this.buttons[index]?.page;
  }

  /** -1 when no tab has that page. */
  getIndexByPage(page: P): number {
    return this.buttons.findIndex((button) => button.page === page);
  }

  /** Selects without `TAB_CHANGE`. */
  changeIndexOnly(index: number): void {
    if (this.buttons[index]) this.select(index);
  }

  /** Selects without `TAB_CHANGE`. */
  changePageOnly(page: P): void {
    this.changeIndexOnly(this.getIndexByPage(page));
  }

  /** Selects and raises `TAB_CHANGE`. */
  setIndexByPage(page: P): void {
    this.index = this.getIndexByPage(page);
  }

  setUnSelecte(): void {
    this.select(NONE);
  }

  /** Scrolls no further than it takes to show the selected tab. */
  revealSelected(): void {
    if (this.selectedBtn) this.strip?.reveal(this.selectedBtn);
  }

  /** Scrolls the selected tab to the start of the window, or as near as it can come. */
  scrollPosToIndex(): void {
    const button = this.selectedBtn;
    if (!this.strip || !button) return;
    this.scrollPos = Math.min((this.horizontal ? button.x : button.y) - this.topGap, this.strip.maxPosition);
  }

  /** Puts a badge on a tab, shifted from its top right corner. Count and colour are those of `addBubble`. */
  showTipIcon(index: number, x = 0, y = 0, count = 0, color = 0): void {
    this.buttons[index]?.addBubble(x, y, count, color);
  }

  hidTipIcon(index: number): void {
    this.buttons[index]?.removeBubble();
  }

  showTipIconByPage(page: P, x = 0, y = 0, count = 0, color = 0): void {
    this.showTipIcon(this.getIndexByPage(page), x, y, count, color);
  }

  hideTipIconByPage(page: P): void {
    this.hidTipIcon(this.getIndexByPage(page));
  }

  /** `showTipIconByPage` or `hideTipIconByPage`, as the condition says. */
  setTipIconByPage(page: P, isShown: boolean, x = 0, y = 0): void {
    this.buttons[this.getIndexByPage(page)]?.setBubble(isShown, x, y);
  }

  private createButton(tab: TabData<P>, index: number): StateButton<P> {
    const { upSource, selectSource, width, height, isShowAll, isReversal, isScale } = tab;
    const button = new StateButton<P>(upSource, selectSource, width, height, isShowAll, isReversal, isScale);
    button.name = String(index);
    button.playClickSound = false;
    button.label = tab.title;
    button.labelBold = tab.bold;
    button.page = tab.page;
    button.param = tab;
    button.setLabelColors(this.normalColor, this.selectedColor);
    if (tab.size) button.labelSize = tab.size;
    if (tab.labWidth) button.setLabelWidth(tab.labWidth);
    button.addEventListener(StateButton.SELECT, this.onSelect, this);
    return button;
  }

  private onSelect({ target }: GameEvent): void {
    if (target instanceof StateButton) this.index = this.buttons.indexOf(target);
  }

  /** Earlier tabs lie over later ones. */
  private showButtons(): void {
    const holder = this.strip?.content ?? this;
    for (const button of this.buttons) holder.addChildAt(button, 0);
    this.strip?.updateArrows();
  }

  private select(index: number): void {
    this.selectedIndex = index;
    for (const [at, button] of this.buttons.entries()) button.selecte = at === index;
  }
}
