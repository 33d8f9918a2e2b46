import { BaseContainer } from './BaseContainer';

/** The base of the pages that a tabbed panel shows one at a time. */
export class PopTabView extends BaseContainer {
  /** The index of the tab that the page belongs to. */
  tabIndex: number;

  /** The page has become the shown one: fill it. */
  show(_param: unknown = null): void {}

  hide(): void {
    this.removeFromParent();
  }
}
