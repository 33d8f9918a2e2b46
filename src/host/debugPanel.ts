// The log panel of development builds. Loading this file puts its three functions on the page.
import type { EventName } from '#core/app/EventName';
import type { GameDispatcher } from '#core/app/GameDispatcher';
import type { LogTypeEntry } from './HostPage';

declare global {
  /** The panel's only way into the game; a debug build of the main program puts both there. */
  interface Window {
    zorLibs?: { GameDispatcher: typeof GameDispatcher };
    EventName?: typeof EventName;
  }
}

const TAB_LABELS = ['日志'];
const PLAIN = '#2e1913';
const CHOSEN = '#b5301d';
/** Not quite opaque: under an opaque element, Chromium's software compositor leaves a white patch in the canvas. */
const PANEL_STYLE =
  'position:fixed;left:0;top:0;z-index:10;width:300px;height:500px;box-sizing:border-box;padding:0 2px;' +
  'background:#21120ef5;outline:1px solid #946c36;color-scheme:dark;cursor:move;user-select:none';
const BAR_STYLE = 'display:flex;align-items:center;gap:4px;height:33px';
const CONTROL_STYLE =
  `height:27px;padding:0 12px;border:1px solid #946c36;background:${PLAIN};color:#f3e4c2;` +
  'font:14px GameSans,sans-serif;cursor:pointer';
const TEXT_STYLE =
  'display:block;width:296px;height:434px;box-sizing:border-box;border:0;outline:0;padding:4px;resize:none;' +
  'background:#140b09f5;color:#dcdcdc;font:12px/1.4 monospace,GameSans;tab-size:2';

function make<K extends keyof HTMLElementTagNameMap>(tag: K, style: string, ...content: (Node | string)[]) {
  const element = document.createElement(tag);
  element.style.cssText = style;
  element.append(...content);
  return element;
}

function button(label: string, onClick: () => void): HTMLButtonElement {
  return Object.assign(make('button', CONTROL_STYLE, label), { onclick: onClick });
}

function tellGame(raise: (bus: GameDispatcher, names: typeof EventName) => void): void {
  if (window.zorLibs && window.EventName) raise(window.zorLibs.GameDispatcher.getInstance(), window.EventName);
}

/** The panel's elements. Log lines may hold anything, so they only ever go in as text. */
class DebugPanel {
  private readonly tabs = TAB_LABELS.map((label, tab) => button(label, () => this.onTab(tab)));
  private readonly text = Object.assign(make('textarea', TEXT_STYLE), { readOnly: true });
  private readonly types = make('select', `${CONTROL_STYLE};flex:1`);
  private readonly root = make('div', PANEL_STYLE);
  private chosenTab = 0;

  constructor() {
    const close = button('X', hideDebug);
    const copy = button('Copy', () => this.copy());
    const clear = button('Clear', () => tellGame((bus, names) => bus.emit(names.CLEAR_DEBUG_LOG)));
    close.style.marginLeft = 'auto';
    this.types.onchange = () => tellGame((bus, names) => bus.emit(names.CHANGE_DEBUG_LOG, this.types.selectedIndex));
    this.root.onmousedown = (event) => this.drag(event);
    this.root.append(
      make('div', BAR_STYLE, ...this.tabs, close),
      this.text,
      make('div', BAR_STYLE, this.types, copy, clear),
    );
  }

  show(typeList: readonly LogTypeEntry[], tab: number, content: string): void {
    const { root, text } = this;
    // Whoever has scrolled up to read is not pulled away by new lines.
    const follows = !root.isConnected || text.scrollTop + text.clientHeight >= text.scrollHeight - 1;
    if (!root.isConnected) {
      document.getElementById('divLoad')?.replaceChildren(root);
      // The game always opens the panel on the first type.
      this.types.selectedIndex = 0;
    }
    // Refilling an open drop-down would close it with every new line.
    if (this.types.length !== typeList.length) this.fillTypes(typeList);
    this.highlight(tab);
    text.value = content;
    if (follows) text.scrollTop = text.scrollHeight;
  }

  hide(): void {
    this.root.remove();
  }

  fillTypes(typeList: readonly LogTypeEntry[]): void {
    const chosen = this.types.selectedIndex;
    this.types.replaceChildren(
      ...typeList.map(({ type, value }, position) => new Option(value, String(position), false, type === chosen)),
    );
  }

  private onTab(tab: number): void {
    if (tab === this.chosenTab) return;
    this.highlight(tab);
    tellGame((bus, names) => bus.emit(names.CHANGE_DEBUG_TAB, tab));
  }

  private highlight(tab: number): void {
    this.chosenTab = tab;
    for (const [index, { style }] of this.tabs.entries()) style.background = index === tab ? CHOSEN : PLAIN;
  }

  /** The old command, because the clipboard API is missing on a phone that visits a developer's machine over http. */
  private copy(): void {
    this.text.select();
    alert(document.execCommand('copy') ? '复制完毕' : '复制失败');
  }

  private drag(press: MouseEvent): void {
    // A drop-down swallows the release, and in the text a drag selects or scrolls.
    if (press.target === this.types || press.target === this.text) return;
    const { offsetLeft, offsetTop, style } = this.root;
    const released = new AbortController();
    const { signal } = released;
    const follow = ({ clientX, clientY }: MouseEvent) => {
      style.left = `${offsetLeft + clientX - press.clientX}px`;
      style.top = `${offsetTop + clientY - press.clientY}px`;
    };
    window.addEventListener('mousemove', follow, { signal });
    window.addEventListener('mouseup', () => released.abort(), { signal });
  }
}

const panel = new DebugPanel();

export function showDebug(typeList: readonly LogTypeEntry[], tab: number, content: string): void {
  panel.show(typeList, tab, content);
}

export function hideDebug(): void {
  panel.hide();
  tellGame((bus, names) => bus.emit(names.CLOSE_DEBUG_VIEW));
}

/** Refills the drop-down and keeps the choice. */
export function updateLogTypeList(typeList?: readonly LogTypeEntry[] | null): void {
  panel.fillTypes(typeList ?? []);
}

Object.assign(window, { showDebug, hideDebug, updateLogTypeList });
