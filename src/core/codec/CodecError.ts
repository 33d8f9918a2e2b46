/** Data that cannot be written or read, with the way to the field at fault where it is known. */
export class CodecError extends Error {
  /** Field names and list indices, outermost first. */
  readonly path: (string | number)[] = [];

  /** Notes one more step of the way while the error travels outwards. */
  static within(step: string | number, error: unknown): unknown {
    if (error instanceof CodecError) error.path.unshift(step);
    return error;
  }
}
