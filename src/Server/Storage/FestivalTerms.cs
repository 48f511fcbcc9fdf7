using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>
/// From schema 2 to 3: what a player may do only so often in a festival, and what he has done in its stories, belongs to the festival
/// in which he was here last. Until then it was never given back.
/// </summary>
static class FestivalTerms
{
    /// <summary>What the festival of those days had.</summary>
    static readonly string[] Uses = ["market:2", "incentive:7", "incentive:8", "incentive:9"];
    const string Gacha = "4", LoginBonus = "3";

    public static void Run(StoredGame game) => game.Change("player", player =>
    {
        var festival = Stored.Date(ContentWeek.FestivalOpening(FactionCalendar.SeasonStart(Stored.Date((string)player["LastAccessedAt"]!)).Date));
        var uses = StoredGame.Part(StoredGame.Part(player, "Record"), "Uses");
        foreach (var name in Uses)
            if (uses.TryGetValue(name, out var use)) ((Dictionary<string, object?>)use!)["Period"] = festival;
        if (StoredGame.Part(player, "Draws").TryGetValue(Gacha, out var draws)) ((Dictionary<string, object?>)draws!)["Term"] = festival;
        if (StoredGame.Part(player, "LoginBonuses").TryGetValue(LoginBonus, out var bonus)) ((Dictionary<string, object?>)bonus!)["Term"] = festival;
        var stories = StoredGame.Part(player, "Stories");
        stories["EventTerms"] = StoredGame.Part(stories, "Event").ToDictionary(scenario => scenario.Key, _ => (object?)festival);
    });
}
