/*
 * Plays a player's block of a skill just as BattleSkillActionBase does, unchanged.
 */
using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleSkillActionPerformer(BattleSkillUnit skillUnit, BattleGamePlayer player, IBattleSkillMaster gameMaster, SkillActionData skillAction)
    : BattleSkillActionBase(skillUnit, player, gameMaster, skillAction);
