/*
 * Lets PagePlan place 700 pictures of random size and paints the result into a map of flags for
 * each page, where a second painting of the same pixel is a fault.
 */
using System;
using System.Linq;
using Engine;
using Xunit;

namespace Halvo.ContentBuilder.Tests;

public sealed class PagePlanTests
{
    [Theory]
    [InlineData("Room")]
    [InlineData(Company.Everywhere)]
    public void Pictures_with_their_margins_never_overlap_or_leave_the_page(string company)
    {
        // The fixed seed gives the same sizes in every run, so a failure can be repeated.
        var roll = new Random(4);
        var assets = Enumerable.Range(0, 700).Select(i =>
            new Asset(Asset.BuiltIn, $"Room/{i}.png", PackKind.Picture, $"{i}", new PictureInfo(roll.Next(1, 320), roll.Next(1, 320)))).ToList();
        var plan = new PagePlan(assets, _ => company);

        Assert.Equal(assets.Count, plan.Spots.Count);
        foreach (var page in plan.Spots.GroupBy(spot => spot.Page))
        {
            var (width, height) = plan.Pages[page.Key];
            Assert.True(width <= 2048 && height <= 2048);
            var taken = new bool[width * height];
            foreach (var spot in page)
                for (var y = spot.Y - PagePlan.Margin; y < spot.Y + spot.Asset.Picture!.Height + PagePlan.Margin; y++)
                {
                    // The strip includes the margin on both sides, so margins of neighbours may
                    // not share pixels either. A strip that starts before the page or ends after
                    // it makes AsSpan throw, which fails the test too.
                    var row = taken.AsSpan(y * width + spot.X - PagePlan.Margin, spot.Asset.Picture.Width + 2 * PagePlan.Margin);
                    Assert.False(row.Contains(true));
                    row.Fill(true);
                }
        }
    }
}
