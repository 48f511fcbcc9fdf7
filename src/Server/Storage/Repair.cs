using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.Server;

/// <summary>
/// One changed bit in a document would lock everybody out who needs it. It is set right again, and where more has changed, all that can
/// be read is kept. What the world has lost is made anew when it is asked for; a player without his document begins again.
/// </summary>
sealed class Repair(World world, IReadOnlyList<IDocuments> documents)
{
    /// <param name="kept">What the player is to be told already.</param>
    /// <returns>What he is to be told now.</returns>
    public KeptGame? Run(KeptGame? kept)
    {
        var broken = documents.SelectMany(table => table.Broken(), (table, key) => (Table: table, Key: key)).ToList();
        var entries = world.Entries.Broken();
        if (broken.Count + entries.Count > 0)
        {
            var copy = SaveFile.KeepCopy(world.Options.DataFolder, world.Database);
            world.Options.Log($"The disk has changed parts of the saved game: {string.Join(", ", broken.Select(found => found.Key).Concat(entries.Cast<object>()))}. It was kept as {copy}.");
            if (world.Transactions.Run(() => Mend(broken, entries)) is { } lost) kept = new KeptGame(Path.GetFileName(copy), GoesOn: true, kept?.Detail ?? Losses.Tell(lost));
        }
        if (world.Accounts.WithoutPlayer() is { Count: > 0 } gone)
            world.Transactions.Run(() =>
            {
                foreach (var id in gone) Departure.Of(world, id);
                return true;
            });
        return kept;
    }

    /// <returns>The tables of which something is missing; null when everything is as it was.</returns>
    List<string>? Mend(List<(IDocuments Table, object Key)> broken, List<long> entries)
    {
        // A present that is another one now could lock the whole box: of entries only those that are whole again stay.
        var lostEntries = entries.FindAll(id => !world.Entries.Mend(id));
        foreach (var id in lostEntries) world.Entries.Remove(id);
        var found = broken.ToLookup(one => one.Table.Mend(one.Key));
        var (changed, lost) = (found[Damage.Changed].ToList(), found[Damage.Lost].ToList());
        foreach (var (table, key) in lost) table.Drop(key);
        var hasNonsense = changed.Count > 0 && !CanAllPlay();
        if (hasNonsense) LeaveOutNonsense(changed);
        if (hasNonsense && !CanAllPlay())
        {
            foreach (var (table, key) in changed) table.Drop(key);
            lost.AddRange(changed);
        }
        return lostEntries.Count + lost.Count + changed.Count == 0 ? null : [.. lost.Select(one => one.Table.Table), .. lostEntries.Select(_ => "entry"), .. hasNonsense ? ["part"] : Array.Empty<string>()];
    }

    void LeaveOutNonsense(List<(IDocuments Table, object Key)> changed)
    {
        foreach (var (table, key) in changed)
        {
            if (table.Table != "player" || world.FindPlayer((long)key) is not { } player) continue;
            var sense = new Sense(world, player);
            sense.Restore();
            world.Options.Log($"Player {player.Id} goes on without what is not known: {string.Join(", ", sense.Nonsense)}");
        }
    }

    /// <summary>Whether what has changed still makes sense: whoever gets no answer with it would be locked out for ever.</summary>
    bool CanAllPlay()
    {
        // Not within: content that cannot be read says nothing about the saved game.
        _ = world.Master;
        try
        {
            foreach (var id in world.Accounts.All())
                if (world.FindPlayer(id) is { } player) UserinfoView.Of(world, player, world.Clock.Now);
            return true;
        }
        catch (Exception e)
        {
            world.Options.Log($"What has changed makes no sense any more: {e}");
            return false;
        }
    }
}
