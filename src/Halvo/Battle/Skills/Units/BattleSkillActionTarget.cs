using Halvo.Models.Data;

namespace Halvo;

/// <summary>The part of somebody whom the skill hits or helps.</summary>
public sealed class BattleSkillActionTarget(BattleSkillUnit skillUnit, BattleGamePlayer player, IBattleSkillMaster gameMaster, SkillActionData skillAction)
    : BattleSkillActionBase(skillUnit, player, gameMaster, skillAction);
