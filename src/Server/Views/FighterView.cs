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
        var worn = player.Gear.Where(gear => gear.CharacterId == fighter.Id).ToList();
        var (values, curves) = (FighterValues.Of(master, fighter), master.Curves);
        return new CharacterLargeData
        {
            id = fighter.Id,
            userId = player.Id,
            characterMasterId = fighter.MasterId,
            level = fighter.Level,
            equippedBattleItem = Outfit.Of(master, worn),
            equippedVisualBattleItem = fighter.Look,
            baseHp = values.Hp,
            basePower = values.Power,
            baseTechnique = values.Technique,
            baseDefense = values.Defense,
            hp = values.Hp,
            power = values.Power + worn.Sum(gear => curves.Power(master.Gear[gear.MasterId], gear.Level)),
            technique = values.Technique + worn.Sum(gear => curves.Technique(master.Gear[gear.MasterId], gear.Level)),
            defense = values.Defense + worn.Sum(gear => curves.Defense(master.Gear[gear.MasterId], gear.Level)),
            maxEquipCost = values.EquipCost,
            equippedCost = worn.Sum(gear => master.Gear[gear.MasterId].equipCost),
            limitBreakLevel = fighter.LimitBreakLevel,
            unlockedLimitBreakLevel = fighter.UnlockedLimitBreakLevel,
            tirednessPoint = fighter.Tiredness,
            tirednessUpdatedAt = fighter.TiredAt,
        };
    }
}
