using Engine;

namespace Halvo;

/// <summary>How gear was sorted last.</summary>
public static class BattleItemSortTypeExtension
{
    static Const.BattleItemSortType cache;

    static BattleItemSortTypeExtension() => EngineHost.Reset += () => cache = Const.BattleItemSortType.UpdateAt;

    /// <summary>Remembers the player's choice until the game ends. The usual order counts as none.</summary>
    public static void SetValueWithCache(this Const.BattleItemSortType type, Const.BattleItemSortType newValue) => cache = newValue;

    public static Const.BattleItemSortType GetCachedValue(this Const.BattleItemSortType type) => cache;

    public static bool HasCache(this Const.BattleItemSortType type) => cache != 0;
}
