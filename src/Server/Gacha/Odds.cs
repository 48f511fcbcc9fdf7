using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>
/// What a gacha can give and how likely. The shown odds and the draw read this one table: first the rarity, then one of its rows, evenly;
/// what the gacha favours stands in it several times.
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
        var favours = master.World.favours.Find(row => row.gachaId == gacha.id)?.skillIds ?? [];
        classes = byRarity.ConvertAll(rarity => (rarity.Key, Shares[rarity.Key] / all * 100,
            rarity.SelectMany(id => Enumerable.Repeat(id, favours.Contains(id) ? GachaFavours.Times : 1)).ToList()));
    }

    public List<GachaRarityOddsData> Rarities() => Rounded(classes.ConvertAll(rarity => rarity.Percent), 100)
        .Zip(classes, (odds, rarity) => new GachaRarityOddsData { rarity = rarity.Rarity, odds = odds }).ToList();

    /// <summary>Every row with its odds, three decimals; those of one rarity sum to what is shown for it.</summary>
    public List<(int Id, string Odds)> Rows() =>
        classes.SelectMany(static rarity =>
        {
            var rows = rarity.Ids.CountBy(static id => id).ToList();
            return rows.Select(static row => row.Key).Zip(Rounded(rows.ConvertAll(row => rarity.Percent * row.Value / rarity.Ids.Count), rarity.Percent));
        }).ToList();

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
    static List<string> Rounded(List<double> percents, double whole)
    {
        var parts = percents.ConvertAll(percent => (int)Math.Floor(percent * 1000 + 1e-6));
        for (int i = 0, missing = (int)Math.Round(whole * 1000) - parts.Sum(); i < missing; i++) parts[i % parts.Count]++;
        return parts.ConvertAll(part => $"{part / 1000}.{part % 1000:D3}");
    }
}
