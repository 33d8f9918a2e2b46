/*
 * Loads a theme as text and reports the outcome through one of two callbacks.
 */
import { resources } from '#engine';

/** Fetches the theme file. */
export class ThemeAdapter {
  getTheme(url: string, onLoaded: (text: string) => void, onError: () => void, owner?: unknown): void {
    resources.load(url, 'text').then(onLoaded.bind(owner), () => onError.call(owner));
  }
}
