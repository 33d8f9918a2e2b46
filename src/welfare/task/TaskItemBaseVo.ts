/** One entry of a task's award. */
export class TaskItemBaseVo {
  constructor(
    readonly tid: number,
    readonly num: number,
  ) {}
}
