/*
 * Checks what feeding materials to a piece of gear would bring, when giving pieces away deserves a
 * question, and where thumbnails lie in their shared picture. The constructor takes the shipped
 * master data, replaces the grades, items and growth values by small known ones and loads the
 * result before each case. The thumbnail cases describe 16 squares to a row, 124 apart: index 255
 * is at -961 + 15 * 124 = 899.
 */
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Characters;

public sealed class GearForecastTests : HostTest
{
    const int Kind = 900;
    /// <summary>
    /// Its 15 points are a total, between the 10 of level 2 and the 20 of level 3.
    /// </summary>
    readonly UserBattleItemData gear = new() { id = 1, battleItemId = Kind, level = 2, levelExperiencePoint = 15 };

    public GearForecastTests()
    {
        var document = ShippedContent.ReadMaster();
        document.battleItemGradeMasters = [new BattleItemGradeMasterData { id = 1, enhanceGainingExp = 5, enhanceRequiredCoin = 100, maxLevel = 5 }];
        document.battleItems = [new BattleItemData { id = Kind, gradeId = 1, levelGrowthTypeId = 1, rarity = 1 }, new BattleItemData { id = Kind + 1, gradeId = 1, levelGrowthTypeId = 1, rarity = 1 }];
        // Points needed for levels 1 to 6. One material gives 15 + 5 = 20, just level 3; four give
        // 35, still 3; five give 40, level 4. Fifty give 265, enough for level 6, but the grade
        // stops at 5.
        document.battleItemLevelGrowthValues = [.. new[] { 0, 10, 20, 40, 50, 90 }.Select(static (points, i) => new BattleItemLevelGrowthValueData { id = i + 1, growthTypeId = 1, level = i + 1, value = points })];
        RootService.OnReceiveClientDataJsonResponse(document);
    }

    /// <summary>A threshold that is just reached counts, and nothing leads above the highest level.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 3)]
    [InlineData(4, 3)]
    [InlineData(5, 4)]
    [InlineData(10, 5)]
    [InlineData(50, 5)]
    public void LevelFollowsTheMaterials(int materials, int level)
    {
        var forecast = GearForecast.CalcExp(gear, Enumerable.Range(0, materials).Select(static i => new UserBattleItemData { id = 10 + i, battleItemId = Kind }));

        Assert.Equal(new GearForecast(materials * 5, materials * 100, level), forecast);
    }

    /// <summary>The last piece of a look that somebody wears is worth a question; one of two is not.</summary>
    [Theory]
    [InlineData("1", false)]
    [InlineData("1 2", true)]
    [InlineData("3", false)]
    public void LastLookIsValuable(string going, bool isLast)
    {
        // Pieces 1 and 2 share the worn look: giving 1 leaves 2, giving both leaves none. Nobody
        // wears the look of 3.
        MyUserData.Instance = new UserinfoResponse
        {
            characters = [new CharacterLargeData { id = 1, equippedVisualBattleItem = new() { tops = Kind } }],
            userBattleItems = [gear, new UserBattleItemData { id = 2, battleItemId = Kind, level = 1 }, new UserBattleItemData { id = 3, battleItemId = Kind + 1, level = 1 }],
        };

        var found = ValuableGear.Find([.. MyUserData.Instance.userBattleItems.Where(item => going.Split(' ').Contains($"{item.id}"))]);

        // isLeveled is expected to be false even for gear, which stands at level 2.
        Assert.Equal(new ValuableGear(isRare: false, isLeveled: false, isLast), found);
    }

    /// <summary>The squares of the shared picture fill it from corner to corner.</summary>
    [Theory]
    [InlineData(0, -961, 961)]
    [InlineData(16, -961, 837)]
    [InlineData(255, 899, -899)]
    public void ThumbnailsShareOnePicture(int index, int x, int y) => Assert.Equal(new(x, y), ItemThumbnailRenderTextureManager.GetPosition(index));
}
