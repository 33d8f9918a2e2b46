// What the login page knows of its address and its screen.

const DESIGN_WIDTH = 1920;
const PORTRAIT_WIDTH = 1550;
const PX_PER_REM = 100;

/** The shell names some devices by the system alone. */
export function isIos(): boolean {
  console.info(navigator.userAgent);
  return ['iPhone', 'iOS', 'IOS', 'ios', 'Mac'].some((name) => navigator.userAgent.includes(name));
}

/** The shell escapes as older pages did: a plus sign stays one, and %uXXXX is a character. */
export function getQueryString(name: string): string | undefined {
  const [, value] = new RegExp(`(?:^|&)${name}=([^&]*)`, 'i').exec(location.search.slice(1)) ?? [];
  return value === undefined ? undefined : unescape(value);
}

/** Fits the root text size, in which the whole page is measured, to the view. */
export function fontSizeAuto(): void {
  const { innerWidth: width, innerHeight: height } = window;
  const designWidth = width < height ? PORTRAIT_WIDTH : DESIGN_WIDTH;
  document.documentElement.style.fontSize = `${(width / designWidth) * PX_PER_REM}px`;
}

export const find = (id: string) => document.getElementById(id) as HTMLElement;
