using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The one thing that would have helped most in a lost fight: what costs nothing comes first.</summary>
public static class ArenaHint
{
    /// <summary>Cheaper blows are rare.</summary>
    const int OneBlow = 3;

    const double ManyLevels = 2;

    /// <summary>Less than a tenth decides nothing.</summary>
    const float Worthwhile = 1.1f;

    /// <summary>The numbers are those of the host's lines.</summary>
    public enum Kind { UnusedAp = 1, Gear = 2, Cards = 3, Level = 4, Practice = 5 }

    public static Kind Find(ArenaFight fight, UserinfoResponse me) =>
        fight.unusedAp >= OneBlow ? Kind.UnusedAp
        : fight.hero is { } hero && HasBetterGear(me, hero) ? Kind.Gear
        : fight.hero is { } leader && HasBetterCards(me, leader) ? Kind.Cards
        : fight.levelsBehind >= ManyLevels ? Kind.Level
        : Kind.Practice;

    static bool HasBetterGear(UserinfoResponse me, CharacterLargeData hero)
    {
        var choice = new GearRecommendation(me, hero);
        return choice.Rate(choice.Ids) > choice.Rate(me.userBattleItems.Where(item => item.equippedCharacterId == hero.id).Select(static item => item.id)) * Worthwhile;
    }

    static bool HasBetterCards(UserinfoResponse me, CharacterLargeData hero) =>
        DeckRecommendation.Choose(me.skillCards, hero).Sum(DeckRecommendation.GetRecommendPoint) > me.GetSkillDeckByCharacterId(hero.id).Sum(DeckRecommendation.GetRecommendPoint) * Worthwhile;
}
