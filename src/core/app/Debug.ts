/** The kind of build. */
export class Debug {
  /** True everywhere but in `npm run build`. */
  static IS_DEBUG = import.meta.env.DEV;
}
