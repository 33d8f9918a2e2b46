import type { Livething } from '../field/Livething';

/** What a body asks of its brain. Each body gets a new one. */
export interface ILivethingAICtrl {
  create(body: Livething): void;
  /** One tick, with its battle time in ms. */
  step(ms: number): void;
  reset(): void;
}
