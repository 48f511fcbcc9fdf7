using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// What a gacha can give and how likely. The shown odds and the draw read this one table: first the rarity, then one of its rows, evenly.
/// Rarities without a row hand their share to the others.
/// </summary>
sealed class Odds
{
    static readonly Dictionary<int, int> Shares = new() { [5] = 5, [4] = 15, [3] = 30, [2] = 30, [1] = 20 };

    /// <summary>Ids begin with the job; cards that only enemies play have this one.</summary>
    const int EnemyJob = 9;

    readonly List<(int Rarity, double Percent, List<int> Ids)> classes;

    public Odds(Master master, GachaData gacha)
    {
        var rows = gacha.contentType == Models.Data.Gacha.ContentType.SkillCard
            ? master.Skills.All.Where(IsForPlayers).Select(skill => (skill.rarity, skill.id))
            : master.Gear.All.Where(gear => !gear.isProtected && gear.canEquipCharacterMasterId == 0).Select(gear => (gear.rarity, gear.id));
        var byRarity = rows.Where(row => Shares.ContainsKey(row.rarity)).GroupBy(row => row.rarity, row => row.id).OrderByDescending(rarity => rarity.Key).ToList();
        double all = byRarity.Sum(rarity => Shares[rarity.Key]);
        classes = byRarity.ConvertAll(rarity => (rarity.Key, Shares[rarity.Key] / all * 100, rarity.ToList()));
    }

    public List<GachaRarityOddsData> Rarities() => Rounded(classes.ConvertAll(rarity => rarity.Percent))
        .Zip(classes, (odds, rarity) => new GachaRarityOddsData { rarity = rarity.Rarity, odds = odds }).ToList();

    /// <summary>Every row with its odds, three decimals that sum to 100.</summary>
    public List<(int Id, string Odds)> Rows()
    {
        var rows = classes.SelectMany(rarity => rarity.Ids.Select(id => (Id: id, Percent: rarity.Percent / rarity.Ids.Count))).ToList();
        return rows.Zip(Rounded(rows.ConvertAll(row => row.Percent)), (row, odds) => (row.Id, odds)).ToList();
    }

    static bool IsForPlayers(SkillData skill) => skill.usableType is Skill.UsableType.Common or Skill.UsableType.Job && skill.id / 10_000 != EnemyJob;

    public int Draw(Dice dice, bool best)
    {
        var roll = best ? 0 : dice.Roll() * 100;
        var drawn = classes[^1].Ids;
        foreach (var (_, percent, ids) in classes)
        {
            if (roll < percent)
            {
                drawn = ids;
                break;
            }
            roll -= percent;
        }
        return dice.Pick(drawn);
    }

    /// <summary>Thousandths of a percent, what rounding left over on the first ones.</summary>
    static List<string> Rounded(List<double> percents)
    {
        var parts = percents.ConvertAll(percent => (int)Math.Floor(percent * 1000 + 1e-6));
        for (int i = 0, missing = 100_000 - parts.Sum(); i < missing; i++) parts[i % parts.Count]++;
        return parts.ConvertAll(part => $"{part / 1000}.{part % 1000:D3}");
    }
}
