using System;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Trained characters that the arena lends, each with a deck of its own; every week with another one.</summary>
static class Rentals
{
    const int Lent = 4, Nodes = 14, Strength = 5;

    /// <summary>Above all computer players, below all accounts.</summary>
    const long LenderId = 999;

    public static int Id(DateTime now) => FactionCalendar.Season(now).id;

    /// <summary>The player whose characters they are.</summary>
    public static Player Lender(Master master, DateTime now)
    {
        var lender = new Player { Id = LenderId };
        foreach (var kind in master.Characters.All.Take(Lent))
        {
            var decks = master.World.bots.SelectMany(bot => bot.characters).Where(character => character.characterMasterId == kind.id).ToList();
            if (decks.Count > 0) BotPlayer.Add(master, lender, decks[Id(now) * 7 % decks.Count], Nodes, Strength);
        }
        return lender;
    }

    /// <summary>A name for what most cards of a deck do.</summary>
    public static string DeckName(Master master, Player lender, Fighter fighter)
    {
        var effects = lender.Cards.Where(card => card.CharacterId == fighter.Id).SelectMany(card => master.SkillValues[card.SkillId].effects ?? []).Select(effect => effect.kind).ToList();
        return effects.Count(kind => kind is SkillRuleKind.Heal or SkillRuleKind.Barrier or SkillRuleKind.Cover) > 2 ? "守りのデッキ"
            : effects.Count(kind => kind == SkillRuleKind.Attack) * 2 > effects.Count ? "攻めのデッキ" : "かけひきのデッキ";
    }
}
