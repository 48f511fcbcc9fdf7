using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// "gear 211001 tops_bomber power=2 defense=6 cost=8 : スカジャン" with its explanation below. The number tells slot, body
/// and rarity; the picture is a garment of the wardrobe.
/// </summary>
public static class GearWriter
{
    public static void Write(Draft draft, SourceLine source)
    {
        var id = source.Int(1, "the number");
        var slot = (BattleItem.CategoryType)(id / 100000);
        var rarity = id / 1000 % 10;
        if (slot is < BattleItem.CategoryType.Glove or > BattleItem.CategoryType.Accessory || rarity is < 1 or > 5)
            throw source.Fault("the number is slot, body, rarity and three digits");
        var picture = source.Word(2, "the picture");
        var gear = new BattleItemData
        {
            id = id,
            name = source.NeededText,
            explanation = source.Below.Count > 0 ? source.Below[0].Content : throw source.Fault("the explanation is missing below"),
            categoryType = slot,
            avatarType = (Character.AvatarType)(id / 10000 % 10),
            rarity = rarity,
            gradeId = (rarity + 1) / 2,
            levelGrowthTypeId = (rarity + 1) / 2,
            priceForSell = 50 * rarity * rarity,
            power = source.IntOption("power") ?? 0,
            technique = source.IntOption("technique") ?? 0,
            defense = source.IntOption("defense") ?? 0,
            powerGrowthTypeId = Growth(source, "power", rarity),
            techniqueGrowthTypeId = Growth(source, "technique", rarity),
            defenseGrowthTypeId = Growth(source, "defense", rarity),
            equipCost = source.IntOption("cost") ?? throw source.Fault("\"cost=\" is missing"),
            passiveEffectSlotNum = slot == BattleItem.CategoryType.Accessory || rarity >= 3 ? rarity >= 5 ? 2 : 1 : 0,
            passiveEffectMasterId = source.Option("passive") is { } passive ? draft.Id(passive, source) : null,
            isProtected = source.Option("keep") == "yes",
            canEquipCharacterMasterId = source.Option("only") is { } only ? draft.Id(only, source) : 0,
        };
        source.CheckOptions();
        draft.Pictures.Add(("battle_item_icon__all", $"battle_item_icon_{id}", picture, source));
        if (slot != BattleItem.CategoryType.Accessory)
            draft.Garments[id] = picture;
        draft.Add(draft.Document.battleItems, gear, source);
    }

    /// <summary>Only values that a gear has grow; curve 0 adds nothing.</summary>
    static int Growth(SourceLine source, string value, int rarity) => source.IntOption(value) is > 0 ? rarity : 0;
}
