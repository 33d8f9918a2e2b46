import type { Feature } from '#core/app/Feature';
import type { IconBaseController } from './IconBaseController';

/** The copies of an activity by the names of their screens, in their order: each is started, and opens as by its icon. */
export function copyFeature(copies: Record<string, { getInstance(): IconBaseController }>): Feature {
  const screens = Object.entries(copies).map(([name, copy]) => [name, () => copy.getInstance().openByIcon()]);
  return { controllers: Object.values(copies), screens: Object.fromEntries(screens) };
}
