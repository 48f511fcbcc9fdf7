using Halvo.Models.Data;

namespace Halvo.Server;

static class GearView
{
    public static UserBattleItemData Of(Master master, Player player, Gear gear)
    {
        var (kind, curves) = (master.Gear[gear.MasterId], master.Curves);
        return new UserBattleItemData
        {
            id = gear.Id,
            createdAt = gear.CreatedAt,
            updatedAt = gear.UpdatedAt,
            userId = player.Id,
            equippedCharacterId = gear.CharacterId,
            battleItemId = gear.MasterId,
            level = gear.Level,
            levelExperiencePoint = gear.Experience,
            battleItemPassiveEffectSetId = curves.SetOf(kind, gear.Id),
            passiveEffectLevelMasterId1 = curves.Passive(kind, gear.Id, gear.Level, 1),
            passiveEffectLevelMasterId2 = curves.Passive(kind, gear.Id, gear.Level, 2),
            passiveEffectLevelMasterId3 = curves.Passive(kind, gear.Id, gear.Level, 3),
            equipCost = kind.equipCost,
            power = curves.Power(kind, gear.Level),
            technique = curves.Technique(kind, gear.Level),
            defense = curves.Defense(kind, gear.Level),
        };
    }
}
