using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleSkillActionSupporter(BattleSkillUnit skillUnit, BattleGamePlayer player, BattleGameMaster gameMaster, SkillActionData skillAction)
    : BattleSkillActionBase(skillUnit, player, gameMaster, skillAction);
