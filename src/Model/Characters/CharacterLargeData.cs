/*
 * Adds base values, equipment cost, limit break, the favorite mark and tiredness to a character.
 * Tiredness is stored as points with the time of their last update, and what is left is computed
 * for a time the caller passes in. Those points then lower the usable hit points. The stored
 * values are not changed by any of these calculations.
 */
using System;
using Engine;

namespace Halvo.Models.Data;

/// <summary>The player's own character.</summary>
public class CharacterLargeData : CharacterNormalData
{
    public int baseHp { get; set; }
    public int basePower { get; set; }
    public int baseTechnique { get; set; }
    public int baseDefense { get; set; }
    public int maxEquipCost { get; set; }
    public int equippedCost { get; set; }
    public int limitBreakLevel { get; set; }
    public int unlockedLimitBreakLevel { get; set; }

    private bool? _isFavorite;

    /// <summary>Marked by the player on this device.</summary>
    [JsonIgnore]
    public bool isFavorite
    {
        // Loaded on first read and then kept in this object, so a mark saved through another
        // object for the same character does not show here.
        get => _isFavorite ??= MyUserData.LoadCharacterFavorite(id);
        // Updates the kept value and the saved one together, so later reads need no reload.
        set => MyUserData.SaveCharacterFavorite(id, (_isFavorite = value).Value);
    }

    /// <summary>
    /// One worn visual piece in any of the four slots is enough.
    /// </summary>
    public bool isUseVisualEquip => equippedVisualBattleItem is { } worn
        && (worn.tops ?? worn.glove ?? worn.bottoms ?? worn.shoes) is not null;

    /// <summary>The points left of those stored, which recover with time.</summary>
    public int GetCurrentTirednessPoint(DateTime now)
    {
        if (tirednessPoint < 1)
            return 0;
        var elapsed = (float)(now - tirednessUpdatedAt).TotalSeconds;
        // Only whole periods count: if a point took 180 seconds, 400 seconds would recover 2.
        var recovered = (int)MathF.Floor(elapsed / MasterData.Constant.NEED_RECOVER_TIREDNESS_POINT_SECOND);
        // A time before the last update would give negative recovery, which the inner limit turns
        // into 0 so that tiredness cannot grow.
        return Math.Max(0, tirednessPoint - Math.Max(0, recovered));
    }

    public int GetCurrentTirednessHp(DateTime now) => GetCurrentTirednessHp(GetCurrentTirednessPoint(now));

    /// <summary>The hit points that a tired character keeps, at least 1. All in 32 bits, as the server computes it.</summary>
    public int GetCurrentTirednessHp(int tp)
    {
        // Each 5 points make a step and the first 4 are free, so a penalty can start at 25 points.
        var steps = (int)MathF.Floor(tp * 0.2f) - 4;
        if (tp <= MasterData.Constant.ARENA_CHARACTER_TIREDNESS_POINT_BORDERLINE || steps <= 0)
            return hp;
        // Counts hundredths of a percent. With 50 points there are 6 steps, and 6 to the power 1.6
        // is about 17.581, which becomes 1758, or 17.58%.
        var penalty = MathF.Round(MathF.Ceiling(MathF.Pow(steps, 1.6f) * 1000) * 0.1f);
        // From 1000 hit points that penalty leaves 824.2, rounded up to 825. The lower limit drops
        // to hp when hp is 0, because Clamp throws if its minimum exceeds its maximum.
        return Math.Clamp((int)MathF.Ceiling((100 - penalty * 0.01f) * hp * 0.01f), Math.Min(1, hp), hp);
    }

    public DateTime GetTirednessFullRecoveryAt(DateTime now) => GetTirednessFullRecoveryAt(tirednessPoint, now);

    /// <summary>
    /// Counts from the last update, so the result may lie in the past; with 0 or fewer points it is
    /// the update time itself. Casting before multiplying keeps the product from being confined to
    /// 32 bits.
    /// </summary>
    public DateTime GetTirednessFullRecoveryAt(int tp, DateTime now) =>
        tirednessUpdatedAt.AddSeconds((long)Math.Max(tp, 0) * MasterData.Constant.NEED_RECOVER_TIREDNESS_POINT_SECOND);
}
