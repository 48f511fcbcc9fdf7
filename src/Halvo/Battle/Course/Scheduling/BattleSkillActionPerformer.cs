using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleSkillActionPerformer(BattleSkillUnit skillUnit, BattleGamePlayer player, BattleGameMaster gameMaster, SkillActionData skillAction)
    : BattleSkillActionBase(skillUnit, player, gameMaster, skillAction);
