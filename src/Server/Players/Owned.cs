using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Things of the player by the ids that a client sent; an id that is not his is refused.</summary>
static class Owned
{
    public static Fighter Fighter(Request request, string name = "character_id") => Fighter(request.Player, request.Input.Long(name));

    public static Fighter Fighter(Player player, long id) => player.Characters.Find(fighter => fighter.Id == id) ?? throw Refusal.Malformed();

    public static Gear Gear(Player player, long id) => player.Gear.Find(gear => gear.Id == id) ?? throw Refusal.Malformed();

    public static Card Card(Player player, long id) => player.Cards.Find(card => card.Id == id) ?? throw Refusal.Malformed();

    /// <summary>None twice.</summary>
    public static List<Gear> Gears(Player player, List<long> ids) =>
        ids.Distinct().Count() == ids.Count ? ids.ConvertAll(id => Gear(player, id)) : throw Refusal.Malformed();
}
