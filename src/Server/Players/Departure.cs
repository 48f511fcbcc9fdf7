using System.Linq;

namespace Halvo.Server;

/// <summary>An account that is gone leaves nothing behind that others would stumble over.</summary>
static class Departure
{
    public static void Of(World world, long id)
    {
        world.Accounts.Remove(id);
        world.Entries.RemoveOf(id);
        var now = world.Clock.Now;
        foreach (var request in world.Entries.All<FriendRequest>(EntryKind.FriendRequest, now).Where(request => request.Value.From == id)) world.Entries.Remove(request.Id);
        foreach (var request in world.Entries.All<JoinRequest>(EntryKind.JoinRequest, now).Where(request => request.Value.UserId == id)) world.Entries.Remove(request.Id);
        foreach (var other in world.Accounts.All()) world.FindPlayer(other)?.Friends.RemoveAll(friend => friend.UserId == id);
        world.Society.Leave(id);
        world.Lobbies.All.RemoveAll(lobby => lobby.Find(id) != null);
        // Who fought beside him finds his way home without it.
        foreach (var battle in world.Database.List("SELECT id FROM battle", row => row.GetInt64(0)))
            if (world.Battles.Find(battle) is { } bout && bout.Combatants.Exists(fighter => fighter.UserId == id)) world.Battles.Remove(battle);
    }
}
