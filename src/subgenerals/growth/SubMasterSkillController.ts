/*
 * Links the skill views, the skill manager and the server. Events open the two panels, which get
 * their data before they open, while REQ_UP and REQ_USE, raised on the manager, become messages. A
 * successful raise is passed on as UP_SUC for whoever listens to the manager, and a successful
 * reading is shown as a message with the points gained.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_UPLEVEL_SUB_GENERAL_SKILL,
  C_USE_SKILL_POINT_BOOK,
  M_UPLEVEL_SUB_GENERAL_SKILL,
  M_USE_SKILL_POINT_BOOK,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { SubMasterManager } from '../roster/SubMasterManager';
import { word } from '../subTexts';
import { SubMasterSkillManager } from './SubMasterSkillManager';
import { SubMasterSkillUpPanel } from './skills/SubMasterSkillUpPanel';
import { SubMasterSkillUsePanel } from './skills/SubMasterSkillUsePanel';

const SUCCESS = 1;

/** Raises the skills of sub-generals and has them read skill books. */
export class SubMasterSkillController extends Controller {
  private readonly skills = SubMasterSkillManager.getInstance();

  static getInstance(): SubMasterSkillController {
    return singleton(SubMasterSkillController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_SUB_MASTER_SKILL_UP_PANEL, ({ data }) => {
      singleton(SubMasterSkillUpPanel).setData(data.subMasterId, data.skillId);
      singleton(SubMasterSkillUpPanel).open();
    });
    this.on(EventName.OPEN_SUB_MASTER_SKILL_USE_PANEL, ({ data }) => {
      singleton(SubMasterSkillUsePanel).setData(data);
      singleton(SubMasterSkillUsePanel).open();
    });
    this.skills.addEventListener(SubMasterSkillManager.REQ_UP, ({ data }) => {
      this.socket.send(C_UPLEVEL_SUB_GENERAL_SKILL.of({ id: data.subMasterId, skillId: data.skillId }));
    });
    this.skills.addEventListener(SubMasterSkillManager.REQ_USE, ({ data }) => {
      // The event carries only the book and the number, so the reader is whoever is selected in
      // the roster when it is raised. A raise, by contrast, names its sub-general itself.
      const id = SubMasterManager.getInstance().subRoleSelId;
      this.socket.send(C_USE_SKILL_POINT_BOOK.of({ id, bookId: data.id, bookNum: data.count }));
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_UPLEVEL_SUB_GENERAL_SKILL, ({ result }) => {
      if (result.value === SUCCESS) this.skills.emit(SubMasterSkillManager.UP_SUC);
    });
    this.onMsg(M_USE_SKILL_POINT_BOOK, ({ result, bookId, bookNum }) => {
      if (result.value !== SUCCESS) return;
      // The gain is worked out from the book's config and the number in the reply: 3 books of 50
      // points show 150.
      Message.show(`${word('obtained')}${word('skillPoints')}${this.skills.getBookPoints(bookId) * bookNum}`);
    });
  }
}
