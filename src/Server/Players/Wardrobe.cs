using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who wears what. Cost, body size and exclusive owners are checked here for every way of dressing.</summary>
sealed class Wardrobe(Master master, Player player, Fighter fighter)
{
    const int AccessorySlots = 3;

    public void Wear(Gear gear)
    {
        var category = Kind(gear).categoryType;
        if (category == BattleItem.CategoryType.Accessory) throw Refusal.Malformed();
        Check(gear);
        TakeOff(category);
        Put(gear, 0);
        CheckCost();
    }

    public void TakeOff(BattleItem.CategoryType category)
    {
        foreach (var worn in Worn().Where(worn => Kind(worn).categoryType == category)) Off(worn);
    }

    /// <summary>The three places as given; an empty one stays empty.</summary>
    public void WearAccessories(IReadOnlyList<Gear?> accessories)
    {
        if (accessories.Where(gear => gear != null).Distinct().Count() != accessories.Count(gear => gear != null)) throw Refusal.Malformed();
        TakeOff(BattleItem.CategoryType.Accessory);
        for (var slot = 1; slot <= AccessorySlots; slot++)
        {
            if (accessories[slot - 1] is not { } gear) continue;
            if (Kind(gear).categoryType != BattleItem.CategoryType.Accessory) throw Refusal.Malformed();
            Check(gear);
            Put(gear, slot);
        }
        CheckCost();
    }

    /// <summary>The list is the new outfit, everything else comes off.</summary>
    public void Dress(IReadOnlyList<Gear> outfit)
    {
        foreach (var worn in Worn()) Off(worn);
        foreach (var gear in outfit.Where(gear => Kind(gear).categoryType != BattleItem.CategoryType.Accessory))
        {
            if (Worn().Exists(worn => Kind(worn).categoryType == Kind(gear).categoryType)) throw Refusal.Malformed();
            Check(gear);
            Put(gear, 0);
        }
        var accessories = outfit.Where(gear => Kind(gear).categoryType == BattleItem.CategoryType.Accessory).ToList();
        if (accessories.Count > AccessorySlots) throw Refusal.Malformed();
        WearAccessories([.. accessories, .. new Gear?[AccessorySlots - accessories.Count]]);
    }

    List<Gear> Worn() => player.Gear.FindAll(gear => gear.CharacterId == fighter.Id);

    BattleItemData Kind(Gear gear) => master.Gear[gear.MasterId];

    void Check(Gear gear)
    {
        var kind = Kind(gear);
        var body = master.Document.avatarMasters.Find(avatar => avatar.id == master.Characters[fighter.MasterId].avatarMasterId)?.avatarType;
        Refusal.When(kind.avatarType != Character.AvatarType.None && kind.avatarType != body, "サイズが合わないため装備できません。");
        Refusal.When(kind.canEquipCharacterMasterId != 0 && kind.canEquipCharacterMasterId != fighter.MasterId, "このキャラは装備できません。");
    }

    void CheckCost() => Refusal.When(Worn().Sum(gear => Kind(gear).equipCost) > FighterValues.Of(master, fighter).EquipCost, "コストの上限を超えています。");

    void Put(Gear gear, int slot) => (gear.CharacterId, gear.Slot) = (fighter.Id, slot);

    static void Off(Gear gear) => (gear.CharacterId, gear.Slot) = (0, 0);
}
