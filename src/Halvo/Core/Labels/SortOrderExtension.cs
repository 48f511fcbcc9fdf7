/*
 * Labels the sort directions and remembers the last one for gear and for skill cards. The two
 * memories are separate static fields, each with its own set, get and has methods; only the
 * engine's reset clears both together.
 */
using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Up or down, with the last choices for gear and skill cards.</summary>
public static class SortOrderExtension
{
    /// <summary>
    /// In both fields 0 means that nothing has been chosen, so ask the matching Has method before
    /// using the value.
    /// </summary>
    static Sort.OrderType cachedBattleItemOrderType;
    static Sort.OrderType cachedSkillCardOrderType;

    static SortOrderExtension() => EngineHost.Reset += () => cachedBattleItemOrderType = cachedSkillCardOrderType = 0;

    /// <summary>
    /// Whatever isn't Asc reads as descending, while GetArrowString throws on a value that is
    /// neither.
    /// </summary>
    public static string GetButtonString(this Sort.OrderType order) => order == Sort.OrderType.Asc ? "▲昇順" : "▼降順";

    public static string GetArrowString(this Sort.OrderType order) => order switch
    {
        Sort.OrderType.Asc => "▲",
        Sort.OrderType.Desc => "▼",
        _ => throw new ArgumentException("Undefined SortOrder."),
    };

    public static void SetBattleItemWithCache(this Sort.OrderType order, Sort.OrderType newValue) => cachedBattleItemOrderType = newValue;

    /// <summary>
    /// The order it is called on plays no part; the answer comes from the field alone.
    /// </summary>
    public static Sort.OrderType GetBattleItemCachedValue(this Sort.OrderType order) => cachedBattleItemOrderType;

    public static bool HasBattleItemCache(this Sort.OrderType order) => cachedBattleItemOrderType != 0;

    public static void SetSkillCardWithCache(this Sort.OrderType order, Sort.OrderType newValue) => cachedSkillCardOrderType = newValue;

    public static Sort.OrderType GetSkillCardCachedValue(this Sort.OrderType order) => cachedSkillCardOrderType;

    public static bool HasSkillCardCache(this Sort.OrderType order) => cachedSkillCardOrderType != 0;
}
