using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Whom a skill strikes, and whether it can be aimed there.</summary>
static class Reach
{
    public static bool CanAim(Board board, Combatant performer, SkillData skill, IntVector2 aim)
    {
        if (skill.ContainsEffect(Skill.EffectType.Move))
            return performer.Under(BattleCharacter.SkillEffectType.MoveForbidden) == null
                && skill.IsInTargetableRange(aim.x, aim.y, performer.X, performer.Y) && board.IsFree(aim);
        if (skill.isSelfTargeting) return true;
        return board.At(aim) is { } target && skill.InspectTargettabilityTo(performer, target, board, out _);
    }

    /// <summary>Fills the list with those in the effect area whom the skill accepts: the aimed one first, then by distance, then by id.</summary>
    public static void Struck(List<Combatant> struck, Bout bout, Combatant performer, SkillData skill, IntVector2 aim)
    {
        struck.Clear();
        foreach (var other in bout.Combatants)
            if (other.IsActive && skill.IsInEffectRange(other.X, other.Y, aim.x, aim.y, performer.X, performer.Y) && skill.IsTargetable(other, performer, out _))
                struck.Add(other);
        if (struck.Count > 1) struck.Sort((a, b) => Rank(a, aim).CompareTo(Rank(b, aim)));
    }

    static (int, long) Rank(Combatant struck, IntVector2 aim) =>
        (Math.Abs(struck.X - aim.x) + Math.Abs(struck.Y - aim.y), struck.Id);
}
