/** Chance for what is only drawn, from 0 up to 1. No rule may depend on it: rules draw from `SeedRandom`. */
export function pictureRandom(): number {
  return Math.random();
}
