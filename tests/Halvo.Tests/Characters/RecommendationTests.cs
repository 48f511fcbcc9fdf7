/*
 * Checks what is suggested for a character's deck and outfit, and how the row of accessories
 * changes when one is put on or taken off. The constructor hands over master data without skills
 * and a player with one character. The deck and outfit tests then fill document, the outfit test
 * also player, and hand document over again before they ask for a suggestion. Cases are written as
 * short strings, so each test turns words into cards, pieces or ids and joins the result back into
 * the same form.
 */
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Server.Tests;
using Xunit;

namespace Halvo.Tests.Characters;

public sealed class RecommendationTests : HostTest
{
    readonly CharacterLargeData ren = new() { id = 1, characterMasterId = 11001, maxEquipCost = 40 };
    readonly UserinfoResponse player = new();
    readonly ClientDataJsonResponse document = ShippedContent.ReadMaster();

    public RecommendationTests()
    {
        // The deck test makes a card from each skill in the document, so only the skills of the
        // case may be left.
        document.skills.Clear();
        RootService.OnReceiveClientDataJsonResponse(document);
        (player.characters, player.skillCards, player.userBattleItems) = ([ren], [], []);
        MyUserData.Instance = player;
    }

    /// <summary>The best cards that spread over the costs come first; only a rich player's deck is filled up with the rest.</summary>
    [Theory]
    [InlineData("1 2 3 3 3 3 4 4 5 6", "3 3 3 4 4 5 1")]
    [InlineData("1 2 3 3 4 5", "3 3 4 5")]
    [InlineData("3 3 3 3 4 4 4 5 6", "3 3 3 4 4 4 5")]
    public void DeckSpreadsOverTheCosts(string costs, string chosen)
    {
        // The character's own skill has to take the first slot, so the expected costs leave its 4
        // out.
        document.skills.Add(new SkillData { id = 900, consumeAp = 4, rarity = 1, usableType = Skill.UsableType.Character, characterMasterId = 11001 });
        foreach (var (cost, i) in costs.Split(' ').Select((cost, i) => (int.Parse(cost), i)))
            document.skills.Add(new SkillData { id = 100 + i, consumeAp = cost, rarity = 1, usableType = Skill.UsableType.Common });
        RootService.OnReceiveClientDataJsonResponse(document);
        var cards = document.skills.Select(static skill => new SkillCardData { id = skill.id, skillId = skill.id, skillLevel = 1 }).ToList();
        // A second copy of the first skill, equipped by character 2 while ren is 1; it must stay
        // out of the deck.
        cards.Add(new SkillCardData { id = 7, skillId = 100, skillLevel = 1, equippedCharacterId = 2 });

        var deck = DeckRecommendation.Choose(cards, ren);

        Assert.Equal(900, deck[0]?.skillId);
        // Slots may be null and OfType drops them. Six common cards give only 3 3 4 5, without the
        // 1 and 2; ten give seven, with a 1 as the last.
        Assert.Equal(chosen, string.Join(' ', deck.Skip(1).OfType<SkillCardData>().Select(static card => card.skillMasterData!.consumeAp)));
        Assert.DoesNotContain(deck, static card => card?.id == 7);
    }

    /// <summary>Pieces as kind, cost and defence; T and A stand for tops and accessories, the other clothes are there once and cost 5.</summary>
    [Theory]
    [InlineData("T20:9 T25:50 T26:99", "T25:50")]
    [InlineData("T20:9 A4:5 A5:9 A1:1", "T20:9 A4:5")]
    [InlineData("T90:9", "")]
    public void OutfitFitsTheLimit(string pieces, string chosen)
    {
        document.battleItems.Clear();
        var names = new System.Collections.Generic.Dictionary<long, string>();
        // These clothes take 15 of the 40, which leaves 25: T25 just fits and T26 would make 41.
        // Their empty names keep them out of the compared text.
        Add(BattleItem.CategoryType.Glove, 5, 1, "");
        Add(BattleItem.CategoryType.Bottoms, 5, 1, "");
        Add(BattleItem.CategoryType.Shoes, 5, 1, "");
        foreach (var piece in pieces.Split(' '))
        {
            var numbers = piece[1..].Split(':');
            Add(piece[0] == 'T' ? BattleItem.CategoryType.Tops : BattleItem.CategoryType.Accessory, int.Parse(numbers[0]), int.Parse(numbers[1]), piece);
        }
        RootService.OnReceiveClientDataJsonResponse(document);

        var outfit = new GearRecommendation(player, ren);

        Assert.Equal(chosen, string.Join(' ', outfit.Ids.Select(id => names[id]).Where(static name => name != "")));
        Assert.True(player.userBattleItems.Where(item => outfit.Ids.Contains(item.id)).Sum(static item => item.equipCost) <= ren.maxEquipCost);

        void Add(BattleItem.CategoryType category, int cost, int defence, string name)
        {
            // Taken before the name is added, so ids run 500, 501 and so on; master and user item
            // share one, which lets names be looked up by the outfit's ids.
            var id = 500 + names.Count;
            names[id] = name;
            document.battleItems.Add(new BattleItemData { id = id, categoryType = category });
            player.userBattleItems.Add(new UserBattleItemData { id = id, battleItemId = id, equipCost = cost, defense = defence });
        }
    }

    /// <summary>Taking an accessory off moves the later ones up.</summary>
    [Theory]
    [InlineData("1 2 3", 0, null, "2 3 -")]
    [InlineData("1 - 3", 0, null, "3 - -")]
    [InlineData("1 2 3", 1, null, "1 3 -")]
    [InlineData("1 - -", 2, 9L, "1 - 9")]
    public void AccessoriesMoveUp(string worn, int place, long? chosen, string sent)
    {
        long?[] before = [.. worn.Split(' ').Select(static id => id == "-" ? (long?)null : long.Parse(id))];
        // Taking off closes older gaps too: 1 - 3 without its first becomes 3 - -. Putting 9 on at
        // place 2 leaves the gap before it.
        Assert.Equal(sent, string.Join(' ', EquipListController.ChangeAccessories(before, place, chosen).Select(static id => id?.ToString() ?? "-")));
    }
}
