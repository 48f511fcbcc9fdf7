using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Souls for three nodes of the first character, once.</summary>
static class TutorialSouls
{
    const int Nodes = 3;

    public static bool Give(Request request)
    {
        var player = request.Player;
        if (player.Record.Used("tutorialSouls", default) > 0) return false;
        player.Record.Spend("tutorialSouls", default);
        var fighter = player.Characters.Find(fighter => fighter.MasterId == request.Master.Constant("tutorial_main_character_id")) ?? player.Characters.FirstOrDefault();
        if (fighter == null) return true;
        var unlocked = new List<int>(fighter.Nodes);
        for (var i = 0; i < Nodes && Growth.Open(request.Master, fighter, unlocked).FirstOrDefault() is { } node; i++)
        {
            foreach (var soul in node.requiredSouls) request.Bank.Give(new Prize(Product.Type.Soul, soul.soulId, soul.requiredAmount), "チュートリアル");
            unlocked.Add(node.id);
        }
        return true;
    }
}
