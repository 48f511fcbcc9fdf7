using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

sealed class GrowthUnlock() : PostCall("character/growth/unlock", refresh: true)
{
    public override object Answer(Request request)
    {
        var (master, player, fighter) = (request.Master, request.Player, Owned.Fighter(request));
        var asked = request.Input.Longs("growth_tree_master_ids").Select(id => master.Nodes.Asked(id)).ToList();
        if (asked.Count == 0 || asked.Distinct().Count() != asked.Count) throw Refusal.Malformed();
        var growth = new Growth(request.World, player, fighter);
        var left = new List<GrowthTreeMasterData>(asked);
        while (left.Count > 0)
        {
            // Whatever the order of the request, a node follows its parent.
            var next = left.Find(node => Growth.IsReachable(fighter, node, fighter.Nodes)) ?? throw Refusal.Rule("まだ開けられない丸が含まれています。");
            if (next.characterMasterId != fighter.MasterId || fighter.Nodes.Contains(next.id)) throw Refusal.Malformed();
            request.Bank.PaySouls(next.requiredSouls);
            growth.Unlock(next, request.Now);
            left.Remove(next);
        }
        player.Record.Count(WorldCounter.NodeUnlocked, asked.Count);
        return new CharacterGrowthUnlockResponse { growthTreeMasterIds = asked.ConvertAll(node => node.id) };
    }
}
