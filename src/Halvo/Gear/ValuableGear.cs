using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Why one should think twice before pieces of gear go: to the dealer or into the fire.</summary>
public readonly record struct ValuableGear(bool isRare, bool isLeveled, bool isLastLook)
{
    const int Rarity = 3;
    const int Level = 10;

    public bool isAny => isRare || isLeveled || isLastLook;

    public static ValuableGear Find(IReadOnlyCollection<UserBattleItemData> going)
    {
        var found = new ValuableGear();
        foreach (var reasons in Look(going).Select(static pair => pair.Reasons))
            found = new(found.isRare || reasons.isRare, found.isLeveled || reasons.isLeveled, found.isLastLook || reasons.isLastLook);
        return found;
    }

    /// <summary>Those for which there is a reason.</summary>
    public static List<UserBattleItemData> Pick(IReadOnlyCollection<UserBattleItemData> going) => [.. Look(going).Where(static pair => pair.Reasons.isAny).Select(static pair => pair.Gear)];

    public override string ToString()
    {
        List<string> lines = [];
        if (isRare) lines.Add("・レアリティ3以上");
        if (isLeveled) lines.Add("・レベル10以上");
        if (isLastLook) lines.Add("・見た目装備に設定中のアイテム");
        return string.Join('\n', lines);
    }

    static IEnumerable<(UserBattleItemData Gear, ValuableGear Reasons)> Look(IReadOnlyCollection<UserBattleItemData> going)
    {
        var user = MyUserData.Instance!;
        var looks = user.characters.SelectMany(static character => character.GetEquippedVisualBattleItemIds()).ToHashSet();
        var ids = going.Select(static item => item.id).ToHashSet();
        return going.Select(item => (item, new ValuableGear(item.battleItemData?.rarity >= Rarity, item.level >= Level,
            looks.Contains(item.battleItemId) && user.userBattleItems.Where(other => other.battleItemId == item.battleItemId).All(other => ids.Contains(other.id)))));
    }
}
