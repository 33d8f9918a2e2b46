import type { Controller } from './Controller';

/** What a jump to a screen may carry. */
export interface LinkParams {
  /** The item whose way to obtain was tapped. */
  tid?: number;
  /** The bag item whose use leads there. */
  id?: number;
}

/**
 * Opens a screen. A window needs no more: tests close it. A scene, a battle and whatever else has no `close` also says
 * how it is left; `leave` only starts that, and may take replies and some seconds of game time to get back to the city.
 */
export type Screen = (() => void) | { open(): void; leave(): void };

/** All that a feature adds to the game. Its `register.ts` exports one, and `main.ts` lists them. */
export interface Feature {
  /** Initialised in this order. Those that define `gameStartCallBack` get it after the world is entered. */
  controllers?: readonly { getInstance(): Controller }[];
  /** Who reads which table of the configuration pack. Several features may read the same. */
  tables?: Record<string, (table: unknown) => void>;
  /** The screens behind jump codes (`OpenLinkUtil`). */
  links?: Record<number, (params?: LinkParams) => void>;
  /** Built-in texts (`ownTexts`) of the views that the feature words itself; ids from 1000, a hundred or two for each feature. */
  texts?: Record<number, string>;
  /** What `?open=NAME` shows in development. The main screen stands by then, and the start's requests are answered. */
  screens?: Record<string, Screen>;
  /** Fills registries of core and ui, before any controller starts. */
  install?(): void;
}
