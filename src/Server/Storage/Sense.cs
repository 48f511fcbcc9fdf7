using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// For a player whose document the disk has changed: what names nothing that exists is left out, and what everybody has is given to him
/// again where it is missing now.
/// </summary>
sealed class Sense(World world, Player player)
{
    /// <summary>What was left out, for the log.</summary>
    public List<string> Nonsense { get; } = [];

    Master Master => world.Master;

    public void Restore()
    {
        foreach (var fighter in player.Characters)
            if (Master.Characters.Find(fighter.MasterId) == null) fighter.MasterId = FindKind(fighter) ?? fighter.MasterId;
        Sift(player.Characters, static fighter => fighter.MasterId, Master.Characters);
        foreach (var fighter in player.Characters) Sift(fighter.Nodes, static node => node, Master.Nodes);
        Sift(player.Cards, static card => card.SkillId, Master.Skills);
        Sift(player.Gear, static gear => gear.MasterId, Master.Gear);
        Sift(player.Items, Master.Items);
        Sift(player.Souls, Master.Souls);
        Sift(player.Symbols, Master.Symbols);
        var now = world.Clock.Now;
        if (Master.World.starter is { } starter) new NewPlayer(world, now).GiveCharacters(player, starter);
    }

    /// <summary>The card that only he can play tells who somebody is.</summary>
    int? FindKind(Fighter fighter) => player.Cards.Where(card => card.CharacterId == fighter.Id)
        .Select(card => Master.Skills.Find(card.SkillId)).FirstOrDefault(static skill => skill?.usableType == Skill.UsableType.Character)?.characterMasterId;

    void Sift<T, TRow>(List<T> list, Func<T, int> id, Table<TRow> known) where TRow : class => list.RemoveAll(one => IsUnknown(id(one), known));

    void Sift<T, TRow>(Dictionary<int, T> owned, Table<TRow> known) where TRow : class
    {
        foreach (var id in owned.Keys.Where(id => IsUnknown(id, known)).ToList()) owned.Remove(id);
    }

    bool IsUnknown<TRow>(int id, Table<TRow> known) where TRow : class
    {
        if (known.Find(id) != null) return false;
        Nonsense.Add($"{typeof(TRow).Name} {id}");
        return true;
    }
}
