/** A row of the table `function_pre`: a function to come, and what opens it. */
export interface GuideFunPreConfigVo {
  /** Also names the preview's pictures. */
  readonly id: number;
  /** The city to pass; 0 for a function that opens by level. */
  readonly cityId: number;
  /** The level to reach or, with a city, the level from which the preview shows. */
  readonly lv: number;
  readonly name: string;
  readonly des: string;
}
