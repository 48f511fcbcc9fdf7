using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>Gear that leaves a player for good.</summary>
static class GearSale
{
    public static bool IsSellable(Master master, Gear gear) => gear.CharacterId == 0 && !master.Gear[gear.MasterId].isProtected;

    /// <summary>A look goes with the last piece of its kind, unless the character began with it.</summary>
    public static void Remove(Request request, List<Gear> pieces)
    {
        var player = request.Player;
        player.Gear.RemoveAll(pieces.Contains);
        foreach (var fighter in player.Characters)
        {
            var initial = request.Master.Characters[fighter.MasterId].initialBattleItems;
            int? Kept(int? id) => id is { } look && (player.Gear.Exists(gear => gear.MasterId == look) || initial.Exists(piece => piece.battleItemId == look)) ? id : null;
            var look = fighter.Look;
            (look.glove, look.tops, look.bottoms, look.shoes) = (Kept(look.glove), Kept(look.tops), Kept(look.bottoms), Kept(look.shoes));
        }
    }
}
