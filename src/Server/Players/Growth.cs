using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The growth tree of one character.</summary>
sealed class Growth(World world, Player player, Fighter fighter)
{
    readonly Master master = world.Master;

    /// <summary>Locked nodes that could be opened now, the cheapest first; what they cost is not asked.</summary>
    public static IEnumerable<GrowthTreeMasterData> Open(Master master, Fighter fighter, ICollection<int> unlocked) => master.Nodes.All
        .Where(node => node.characterMasterId == fighter.MasterId && !unlocked.Contains(node.id) && IsReachable(fighter, node, unlocked))
        .OrderBy(node => node.requiredSouls.Sum(soul => soul.requiredAmount)).ThenBy(node => node.id);

    public static bool IsReachable(Fighter fighter, GrowthTreeMasterData node, ICollection<int> unlocked) =>
        (node.parentId is not { } parent || unlocked.Contains(parent)) && node.requiredLimitBreakLevel <= fighter.LimitBreakLevel;

    public void Unlock(GrowthTreeMasterData node, DateTime now)
    {
        fighter.Nodes.Add(node.id);
        if (node is { growthType: GrowthTree.GrowthType.Skill, skillId: { } skillId }) RaiseSkill(skillId, now);
    }

    /// <summary>The first such node brings the card, each further one a level of it.</summary>
    void RaiseSkill(int skillId, DateTime now)
    {
        var card = player.Cards.Find(card => card.SkillId == skillId);
        if (card == null)
        {
            new Cards(world, player, now).Add(skillId, 1);
            return;
        }
        if (master.Level(master.Skills[skillId], card.Level + 1) is not { } next) return;
        card.Level++;
        card.Got = Math.Max(card.Got, next.requiredTotalSkillCardCount);
        card.UpdatedAt = now;
    }
}
