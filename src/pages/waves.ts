// The ripple that spreads from every tap.

const HALF_SIDE_REM = 2;
const LIFE_MS = 1000;
const FIRST_LAYER = 10_000;
const RINGS = 4;

/**
 * Grows with every tap, so that a new ripple lies above those still fading: the first gets layer
 * 10003.
 */
let count = 2;

function ripple({ clientX, clientY }: MouseEvent): void {
  count++;
  // Measured at each tap because the root size follows the view. At 100px, half is 200, and a tap
  // at 500 puts the left edge at 300.
  const half = HALF_SIDE_REM * Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  const wave = document.createElement('div');
  wave.className = 'wave';
  Object.assign(wave.style, {
    left: `${clientX - half}px`,
    top: `${clientY - half}px`,
    zIndex: String(FIRST_LAYER + count),
  });
  for (let ring = 0; ring < RINGS; ring++) wave.append(document.createElement('i'));
  document.body.append(wave);
  setTimeout(() => wave.remove(), LIFE_MS);
}

Object.assign(window, {
  initWave: () => document.addEventListener('click', ripple, true),
});
