/*
 * Builds one login bonus from a heading line and the lines below it, whose order alone decides the
 * day each reward belongs to. The bonus joins draft.World only after all its days are read, so a
 * fault in a day leaves no half-filled bonus there.
 */
using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>"loginbonus 1 Normal npc=9000 bundle=login_bonus_1" with a day's reward in each line; "*" marks the great ones.</summary>
public static class LoginBonusWriter
{
    public static void Write(Draft draft, SourceLine source)
    {
        var bonus = new LoginBonusData
        {
            id = source.Int(1, "the number"),
            type = Enum.TryParse(source.Word(2, "the type"), out LoginBonus.Type type) ? type : throw source.Fault("there is no such type"),
            npcId = draft.Id(source.Option("npc") ?? "9000", source),
            assetBundleName = source.Option("bundle") ?? throw source.Fault("\"bundle=\" is missing"),
            startAt = source.Option("from") is { } from ? SourceDate.Read(from, source) : null,
            endAt = source.Option("to") is { } to ? SourceDate.Read(to, source) : null,
            loginBonusCumulativeList = [],
        };
        bonus.priority = bonus.id;
        // Must follow the last Option call above, since an option not yet asked for counts as
        // mistyped.
        source.CheckOptions();
        foreach (var (line, day) in source.Below.Select((line, i) => (line, i + 1)))
        {
            // The third line of bonus 2 gets id 203 and loginDays 3.
            var reward = new LoginBonusCumulativeData { id = bonus.id * 100 + day, loginDays = day, isFeatured = line.Content.StartsWith('*') };
            Rewards.Put(draft, reward, line.Content.TrimStart('*', ' '), line);
            bonus.loginBonusCumulativeList.Add(reward);
        }
        draft.Add(draft.World.loginBonuses, bonus, source);
    }
}
