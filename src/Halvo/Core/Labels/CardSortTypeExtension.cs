/*
 * Names the sort orders on buttons and remembers the last one chosen. The choice lives in one
 * static field, which the engine's reset sets back to Default.
 */
using Engine;

namespace Halvo;

/// <summary>How skill cards can be sorted.</summary>
public static class CardSortTypeExtension
{
    /// <summary>
    /// Kept in memory only.
    /// </summary>
    static Const.CardSortType cache;

    static CardSortTypeExtension() => EngineHost.Reset += () => cache = Const.CardSortType.Default;

    /// <summary>
    /// An unlisted value gives an empty text, not an exception.
    /// </summary>
    public static string GetButtonString(this Const.CardSortType type) => type switch
    {
        Const.CardSortType.Default => "デフォルト",
        Const.CardSortType.ConsumeAp => "消費AP",
        Const.CardSortType.Level => "レベル",
        Const.CardSortType.Rarity => "レアリティ",
        Const.CardSortType.UpdateAt => "入手",
        Const.CardSortType.EquippedCharacter => "装備キャラ",
        Const.CardSortType.Enhanceable => "強化可能",
        _ => "",
    };

    /// <summary>Remembers the player's choice until the game ends. The usual order counts as none.</summary>
    public static void SetValueWithCache(this Const.CardSortType type, Const.CardSortType newValue) => cache = newValue;

    /// <summary>
    /// The value it is called on isn't looked at: any CardSortType gives the same answer, as with
    /// HasCache.
    /// </summary>
    public static Const.CardSortType GetCachedValue(this Const.CardSortType type) => cache;

    public static bool HasCache(this Const.CardSortType type) => cache != 0;
}
