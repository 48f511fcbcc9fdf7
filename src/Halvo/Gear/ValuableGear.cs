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
        var user = MyUserData.Instance!;
        var looks = user.characters.SelectMany(static character => character.GetEquippedVisualBattleItemIds()).ToHashSet();
        var ids = going.Select(static item => item.id).ToHashSet();
        return new(
            going.Any(static item => item.battleItemData?.rarity >= Rarity),
            going.Any(static item => item.level >= Level),
            going.Any(item => looks.Contains(item.battleItemId) && user.userBattleItems.Where(other => other.battleItemId == item.battleItemId).All(other => ids.Contains(other.id))));
    }

    public override string ToString()
    {
        List<string> lines = [];
        if (isRare) lines.Add("・レアリティ3以上");
        if (isLeveled) lines.Add("・レベル10以上");
        if (isLastLook) lines.Add("・見た目装備に設定中のアイテム");
        return string.Join('\n', lines);
    }
}
