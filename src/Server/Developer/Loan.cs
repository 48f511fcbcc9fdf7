using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Characters that a developer wants to see in one battle, whoever owns them. The saved game stays as it is.</summary>
public sealed record Loan
{
    const int Party = 3, PlainLevel = 12, PlainStrength = 4;

    /// <summary>Kinds of characters, the leading one first. What is missing up to three is chosen by the server.</summary>
    public List<int> Characters { get; init; } = [];

    /// <summary>0 for a middling one.</summary>
    public int Level { get; init; }

    /// <summary>All that is worn has its highest level; else levels are drawn.</summary>
    public bool HasBestGear { get; init; }

    /// <summary>Nobody falls, and no last turn comes.</summary>
    public bool IsEndless { get; init; }

    /// <summary>Keeps the levels of the gear the same each time the characters are asked for.</summary>
    public int Seed { get; init; }

    public bool IsEmpty => Characters.Count == 0 && Level == 0 && !HasBestGear;

    /// <summary>The one whose characters they are, under the name of the one who plays them.</summary>
    internal Player Owner(Master master, Player borrower)
    {
        var owner = new Player { Id = borrower.Id, Name = borrower.Name, FactionId = borrower.FactionId, Symbol = borrower.Symbol };
        var dice = new Random(Seed);
        foreach (var kind in Kinds(master)) Add(master, owner, kind, dice);
        return owner;
    }

    /// <summary>Three of different jobs.</summary>
    List<int> Kinds(Master master)
    {
        var kinds = Characters.Where(id => master.Characters.Find(id) != null && Decks(master, id).Any()).Distinct().Take(Party).ToList();
        foreach (var other in master.Characters.All.Where(other => Decks(master, other.id).Any()).OrderBy(other => kinds.Exists(id => master.Characters[id].jobId == other.jobId)))
            if (kinds.Count < Party && !kinds.Contains(other.id) && !kinds.Exists(id => master.Characters[id].jobId == other.jobId)) kinds.Add(other.id);
        return kinds;
    }

    static IEnumerable<Models.World.BotCharacter> Decks(Master master, int kind) => master.World.bots.SelectMany(bot => bot.characters).Where(character => character.characterMasterId == kind);

    void Add(Master master, Player owner, int kind, Random dice)
    {
        BotPlayer.Add(master, owner, Decks(master, kind).First(), 0, PlainStrength);
        var fighter = owner.Characters[^1];
        fighter.LimitBreakLevel = fighter.UnlockedLimitBreakLevel = master.Nodes.All.Where(node => node.characterMasterId == kind).Max(node => node.requiredLimitBreakLevel);
        var level = Level > 0 ? Level : PlainLevel;
        while (fighter.Level < level && Growth.Open(master, fighter, fighter.Nodes).FirstOrDefault() is { } node) fighter.Nodes.Add(node.id);
        foreach (var gear in owner.Gear.Where(gear => gear.CharacterId == fighter.Id))
        {
            var most = master.Grades[master.Gear[gear.MasterId].gradeId].maxLevel;
            gear.Level = HasBestGear ? most : 1 + dice.Next(most);
        }
    }
}
