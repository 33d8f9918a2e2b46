import {
  type Container,
  type Effect,
  ExtensionType,
  type Instruction,
  type InstructionSet,
  type Renderer,
} from 'pixi.js';

/** Work that is done before and after a part is drawn. It reads the part anew each frame, so changes need no rebuild. */
export interface Bracket extends Effect {
  readonly pipe: 'bracket';
  open(): void;
  close(): void;
}

interface Step extends Instruction {
  run(): void;
}

/** Puts the two ends of a bracket among pixi's draw calls. */
export class BracketPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'bracket' };

  constructor(private readonly renderer: Renderer) {}

  push(bracket: Bracket, _view: Container, instructions: InstructionSet): void {
    this.add(instructions, () => bracket.open());
  }

  pop(bracket: Bracket, _view: Container, instructions: InstructionSet): void {
    this.add(instructions, () => bracket.close());
  }

  execute(step: Step): void {
    step.run();
  }

  destroy(): void {}

  private add(instructions: InstructionSet, run: () => void): void {
    const step: Step = { renderPipeId: 'bracket', canBundle: false, run };
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add(step);
  }
}
