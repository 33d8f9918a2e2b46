import type { EffectRow } from '../types';

export const uiEffects: Record<number, EffectRow> = {
  // The light and the stars of a success panel.
  10005: { src: 'ui/10005', delay: 68, loop: true, blend: 'add' },
  10006: { src: 'ui/10006', delay: 68, loop: true, blend: 'add' },
  // The end of a progress bar.
  10018: { src: 'ui/10018', delay: 68, loop: true, blend: 'add' },
  // Around an item cell: red quality, an orange award, and the two items that shine.
  10023: { src: 'ui/10023', delay: 68, loop: true, blend: 'add' },
  10092: { src: 'ui/10092', delay: 68, loop: true, blend: 'add' },
  10091: { src: 'ui/10091', delay: 68, loop: true, blend: 'add' },
  // The flash over a changed number.
  10024: { src: 'ui/10024', delay: 68, loop: false, blend: 'add' },
  // One quarter of the success burst.
  5032: { src: 'ui/5032', delay: 68, loop: false, blend: 'add' },
};
