using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

static class FighterView
{
    public static CharacterAvatarData Avatar(Master master, Player player, Fighter fighter) => new()
    {
        id = fighter.Id,
        userId = player.Id,
        characterMasterId = fighter.MasterId,
        level = fighter.Level,
        equippedBattleItem = Outfit.Of(master, player.Gear.FindAll(gear => gear.CharacterId == fighter.Id)),
        equippedVisualBattleItem = fighter.Look,
    };

    public static CharacterLargeData Of(Master master, Player player, Fighter fighter)
    {
        var view = Normal<CharacterLargeData>(master, player, fighter);
        var values = FighterValues.Of(master, fighter);
        (view.baseHp, view.basePower, view.baseTechnique, view.baseDefense) = (values.Hp, values.Power, values.Technique, values.Defense);
        view.maxEquipCost = values.EquipCost;
        view.equippedCost = player.Gear.Where(gear => gear.CharacterId == fighter.Id).Sum(gear => master.Gear[gear.MasterId].equipCost);
        view.limitBreakLevel = fighter.LimitBreakLevel;
        view.unlockedLimitBreakLevel = fighter.UnlockedLimitBreakLevel;
        return view;
    }

    /// <summary>With its values, gear included.</summary>
    public static T Normal<T>(Master master, Player player, Fighter fighter) where T : CharacterNormalData, new()
    {
        var worn = player.Gear.FindAll(gear => gear.CharacterId == fighter.Id);
        var (values, curves) = (FighterValues.Of(master, fighter), master.Curves);
        return new T
        {
            id = fighter.Id,
            userId = player.Id,
            characterMasterId = fighter.MasterId,
            level = fighter.Level,
            equippedBattleItem = Outfit.Of(master, worn),
            equippedVisualBattleItem = fighter.Look,
            hp = values.Hp,
            power = values.Power + worn.Sum(gear => curves.Power(master.Gear[gear.MasterId], gear.Level)),
            technique = values.Technique + worn.Sum(gear => curves.Technique(master.Gear[gear.MasterId], gear.Level)),
            defense = values.Defense + worn.Sum(gear => curves.Defense(master.Gear[gear.MasterId], gear.Level)),
            tirednessPoint = fighter.Tiredness,
            tirednessUpdatedAt = fighter.TiredAt,
        };
    }
}
