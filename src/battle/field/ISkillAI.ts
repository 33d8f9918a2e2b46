/** A skill that steers its caster: the body steps it in place of its own AI. */
export interface ISkillAI {
  /** `ms` is the battle time of this frame. */
  step(ms: number): void;
}
