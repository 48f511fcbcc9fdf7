using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The cheapest nodes first, as far as the souls reach.</summary>
sealed class GrowthMax() : GetCall("character/growth/max")
{
    public override object Answer(Request request)
    {
        var fighter = Owned.Fighter(request);
        var souls = new Dictionary<int, int>(request.Player.Souls);
        var (unlocked, found) = (fighter.Nodes.ToHashSet(), new List<int>());
        bool Affordable(GrowthTreeMasterData node) => node.requiredSouls.TrueForAll(soul => souls.GetValueOrDefault(soul.soulId) >= soul.requiredAmount);
        while (Growth.Open(request.Master, fighter, unlocked).FirstOrDefault(Affordable) is { } node)
        {
            foreach (var soul in node.requiredSouls) souls[soul.soulId] -= soul.requiredAmount;
            unlocked.Add(node.id);
            found.Add(node.id);
        }
        if (found.Count == 0) throw new Refusal(WhyNothing(request.Master, fighter, unlocked));
        return new CharacterGrowthMaxResponse { growthTreeMasterIds = found, afterLevel = fighter.Level + found.Count };
    }

    static int WhyNothing(Master master, Fighter fighter, HashSet<int> unlocked) =>
        Growth.Open(master, fighter, unlocked).Any() ? Error.SoulsMissing
        : master.Nodes.All.Any(node => node.characterMasterId == fighter.MasterId && !unlocked.Contains(node.id)) ? Error.AwakeningMissing
        : Error.FullyGrown;
}
