/*
 * Connects the controller to the battle simulation that runs inside the client. Switching on puts
 * three message handlers on the socket, connects the simulated server and starts the fight and
 * buff controllers; switching off ends them and takes the handlers away again. In between, the
 * answers arrive as ordinary protocol messages and are applied to the units: a skill is played,
 * attributes are set, and damage numbers fly up.
 */
import { SocketProxy } from '#core/net/SocketProxy';
import { M_SEE_FLY_HURT, M_SEE_SKILL, M_UPDATE_ATT } from '#protocol';
import { FightLayerManager } from '../field/FightLayerManager';
import { SceneItemManager } from '../field/SceneItemManager';
import { FightPlayerUtil } from '../players/FightPlayerUtil';
import { SceneManager } from '../SceneManager';
import { FlyTextUtil } from '../shared/FlyTextUtil';
import { SimulateServerBuffController } from '../simulation/buffs/SimulateServerBuffController';
import { BaseHitPlayer } from '../simulation/hits/BaseHitPlayer';
import { FightHurtVo } from '../simulation/hits/FightHurtVo';
import { FightSkillVo } from '../simulation/hits/FightSkillVo';
import { SimulateServerFightController } from '../simulation/SimulateServerFightController';

/** The controller's line to the battle server inside the client: switches it, and applies its answers to the units. */
export class LocalBattleServer {
  isOn = false;
  private readonly socket = SocketProxy.getInstance();

  switchOn(): void {
    this.isOn = true;
    this.socket.addMsgListener(M_SEE_SKILL, this.onRespUseSkillHandler, this);
    this.socket.addMsgListener(M_UPDATE_ATT, this.onUpdateAttrHandler, this);
    this.socket.addMsgListener(M_SEE_FLY_HURT, this.onFlyHurtHandler, this);
    // The handlers are registered first, so an answer given while the controllers start already
    // finds its listener.
    this.socket.connectSimulateServer(this);
    SimulateServerFightController.getInstance().start();
    SimulateServerBuffController.getInstance().start();
  }

  /** Buffs are dropped, not undone: the report still reads the generals' values. */
  switchOff(): void {
    // Makes a second call harmless, as well as one for a battle that never used the simulation.
    if (!this.isOn) return;
    this.isOn = false;
    SimulateServerFightController.getInstance().end();
    SimulateServerBuffController.getInstance().end();
    this.socket.closeSimulateServer(this);
    this.socket.removeMsgListener(M_SEE_SKILL, this.onRespUseSkillHandler, this);
    this.socket.removeMsgListener(M_UPDATE_ATT, this.onUpdateAttrHandler, this);
    this.socket.removeMsgListener(M_SEE_FLY_HURT, this.onFlyHurtHandler, this);
  }

  private onRespUseSkillHandler(message: M_SEE_SKILL): void {
    // A skill without a hit player is passed over.
    FightPlayerUtil.getHitPlayer(message.skill)?.play(FightSkillVo.of(message));
  }

  private onUpdateAttrHandler({ id, attrList }: M_UPDATE_ATT): void {
    const vo = SceneManager.getInstance().getLivethingVo(id);
    // Values are handed on as they come, with no difference worked out here; for an unknown id the
    // update has no effect.
    for (const { key, value } of attrList) vo?.setAtt(key.value, value);
  }

  /** Only the numbers: the attribute update that follows takes the hit points. */
  private onFlyHurtHandler({ skillHurtList }: M_SEE_FLY_HURT): void {
    for (const { targetId, hurtType, hurtValue } of skillHurtList.map(FightHurtVo.of)) {
      const body = SceneItemManager.getInstance().getLivethingById(targetId);
      // A target that is no longer on the field gets no number, but the rest of the list still
      // does.
      if (!body) continue;
      const point = BaseHitPlayer.getNumberPoint(body);
      FlyTextUtil.fly(FightLayerManager.flyTextLayer, point, hurtType, hurtValue, body.vo.isAttacker);
    }
  }
}
