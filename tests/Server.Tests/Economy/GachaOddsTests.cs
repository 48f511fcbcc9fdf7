using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class GachaOddsTests
{
    const int Draws = 100_000;

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Draws_keep_to_the_odds_that_are_shown(int gachaId)
    {
        var master = Library.Read(ShippedContent.Folder, new DateTime(2024, 1, 1));
        var odds = new Odds(master, master.Gachas.Find(gachaId)!);
        var dice = new Dice(7);
        var isCards = master.Gachas.Find(gachaId)!.contentType == Gacha.ContentType.SkillCard;
        var drawn = Enumerable.Range(0, Draws).Select(_ => odds.Draw(dice, best: false)).CountBy(id => isCards ? master.Skills.Find(id)!.rarity : master.Gear.Find(id)!.rarity).ToDictionary();
        foreach (var share in odds.Rarities())
        {
            var part = double.Parse(share.odds, CultureInfo.InvariantCulture) / 100;
            // Four standard deviations: once in sixteen thousand runs by chance, and the seed is fixed.
            var bound = 4 * Math.Sqrt(Draws * part * (1 - part)) + 1;
            Assert.Equal(part, odds.Rows().Where(row => (isCards ? master.Skills.Find(row.Id)!.rarity : master.Gear.Find(row.Id)!.rarity) == share.rarity).Sum(static row => double.Parse(row.Odds, CultureInfo.InvariantCulture)) / 100, 6);
            Assert.InRange(drawn.GetValueOrDefault(share.rarity), Draws * part - bound, Draws * part + bound);
        }
    }
}
