/*
 * Adds the battle stats and tiredness to the avatar data, and reads item ids out of the equipment
 * inherited from it. Missing equipment is a normal case for both methods: one answers null, the
 * other an empty list.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class CharacterNormalData : CharacterAvatarData
{
    public int hp { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public int tirednessPoint { get; set; }
    public DateTime tirednessUpdatedAt { get; set; }

    public int? GetEquippedBattleItemId(BattleItem.CategoryType categoryType) => equippedBattleItem?.GetBattleItemId(categoryType);

    /// <summary>
    /// Empty slots are skipped, so positions in the list do not tell the slot: with glove and tops
    /// alone worn, the result is two ids, glove first.
    /// </summary>
    public List<int> GetEquippedVisualBattleItemIds()
    {
        var ids = new List<int>();
        if (equippedVisualBattleItem is { } worn)
            foreach (var id in (ReadOnlySpan<int?>)[worn.bottoms, worn.glove, worn.shoes, worn.tops])
                if (id is { } value)
                    ids.Add(value);
        return ids;
    }
}
