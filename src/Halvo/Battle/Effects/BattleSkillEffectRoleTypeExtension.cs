/*
 * Tells whether a role in a skill falls within a range of roles, by a fixed table without any
 * state.
 */
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

public static class BattleSkillEffectRoleTypeExtension
{
    public static bool Contains(this RoleRangeType rangeType, RoleType roleType)
    {
        switch (rangeType)
        {
            case RoleRangeType.Invoker: return roleType == RoleType.Invoker;
            case RoleRangeType.SelectedTarget: return roleType == RoleType.SelectedTarget;
            // Both ranges give the same answer: the selected target belongs to them as much as the
            // other enemies do.
            case RoleRangeType.AttackAllTargets or RoleRangeType.EffectEnemyTargets: return roleType is RoleType.SelectedTarget or RoleType.OtherEnemyTarget;
            case RoleRangeType.EffectAllyTargets: return roleType is RoleType.SelectedTarget or RoleType.OtherAllyTarget;
            // The invoker is not among them; only the Invoker range contains that role.
            case RoleRangeType.EffectAllTargets: return roleType is RoleType.SelectedTarget or RoleType.OtherAllyTarget or RoleType.OtherEnemyTarget;
            case RoleRangeType.TargetRange: return roleType == RoleType.TargetRange;
            case RoleRangeType.AllTargetableEffectRange: return roleType == RoleType.AllTargetableEffectRange;
            default:
                // An unknown range contains nobody and is only logged, so callers need not catch
                // anything.
                Log.Info("rangeTypeにあっている対象がいません");
                return false;
        }
    }
}
