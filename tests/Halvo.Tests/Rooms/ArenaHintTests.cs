/*
 * Checks which hint a lost arena fight leads to. Each row builds master data, a hero with plain
 * equipment and perhaps something stronger in the bag, and then asks ArenaHint.Find. The rows take
 * away one cause after another, so each also shows which cause wins when several hold.
 */
using Halvo.Models.Data;
using Halvo.Models.Service;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Rooms;

public sealed class ArenaHintTests : HostTest
{
    /// <summary>
    /// The two ids are used for a battle item and for a skill alike.
    /// </summary>
    const int Hero = 1, Plain = 700, Strong = 701;

    /// <summary>A loser is told what is true for him: what he left unused, then what lies in his bag, then how far he was behind.</summary>
    [Theory]
    [InlineData(3, true, true, 9, ArenaHint.Kind.UnusedAp)]
    [InlineData(2, true, true, 9, ArenaHint.Kind.Gear)]
    [InlineData(0, false, true, 9, ArenaHint.Kind.Cards)]
    [InlineData(0, false, false, 2, ArenaHint.Kind.Level)]
    [InlineData(0, false, false, 1.5, ArenaHint.Kind.Practice)]
    public void TheHintIsTrueForTheFight(int unusedAp, bool hasGear, bool hasCard, double levelsBehind, ArenaHint.Kind expected)
    {
        var document = ShippedContent.ReadMaster();
        foreach (var id in new[] { Plain, Strong })
        {
            document.battleItems.Add(new BattleItemData { id = id, categoryType = BattleItem.CategoryType.Tops });
            document.skills.Add(new SkillData { id = id, consumeAp = 4, rarity = id == Strong ? 5 : 1, usableType = Skill.UsableType.Common });
        }
        RootService.OnReceiveClientDataJsonResponse(document);
        var hero = new CharacterLargeData { id = Hero, characterMasterId = 11001, maxEquipCost = 40 };
        var me = new UserinfoResponse
        {
            characters = [hero],
            userBattleItems = [new() { id = 1, battleItemId = Plain, equipCost = 5, defense = 20, equippedCharacterId = Hero }],
            skillCards = [new() { id = 1, skillId = Plain, skillLevel = 1, equippedCharacterId = Hero }],
        };
        // The better item belongs to no one and costs as little as the worn one: 5 of 40, with
        // defense 60 against 20.
        if (hasGear) me.userBattleItems.Add(new() { id = 2, battleItemId = Strong, equipCost = 5, defense = 60 });
        if (hasCard) me.skillCards.Add(new() { id = 2, skillId = Strong, skillLevel = 1 });
        MyUserData.Instance = me;

        Assert.Equal(expected, ArenaHint.Find(new ArenaFight { result = Battle.ResultType.Lose, hero = hero, unusedAp = unusedAp, levelsBehind = levelsBehind }, me));
        // Without a hero there is no one to wear the better item, so even the rows with gear in
        // the bag must not give Gear.
        Assert.NotEqual(ArenaHint.Kind.Gear, ArenaHint.Find(new ArenaFight { result = Battle.ResultType.Lose }, me));
    }
}
