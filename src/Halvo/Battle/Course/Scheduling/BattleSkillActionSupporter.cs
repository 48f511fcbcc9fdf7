/*
 * Inherits its whole course from BattleSkillActionBase, sign-on and sign-off included.
 */
using Halvo.Models.Data;

namespace Halvo;

public sealed class BattleSkillActionSupporter(BattleSkillUnit skillUnit, BattleGamePlayer player, IBattleSkillMaster gameMaster, SkillActionData skillAction)
    : BattleSkillActionBase(skillUnit, player, gameMaster, skillAction);
