using System;
using System.Collections.Generic;
using Ardun.Data;
using Engine;

namespace Halvo.Models.Data;

/// <summary>The one way to the master tables, the document's global values and the named constants.</summary>
public static partial class MasterData
{
    public static List<int> firstSelectableCharacterMasterIds { get; internal set; }
    public static List<int> phaseWarDominanceLabelPercentageList { get; internal set; }
    public static List<Skill.EffectType> additionalAttackableSkillEffectTypes { get; internal set; }
    public static int mvpAdditionalRewardPercentage { get; internal set; }
    public static int mvpCategoryAdditionalRewardPercentage { get; internal set; }
    public static List<ShopAgeAuthTypeLimitAmountData> shopAgeAuthTypeLimitAmounts { get; internal set; }
    public static string officialTwitterUrl { get; internal set; }
    public static string strategyWikiUrl { get; internal set; }
    public static string rubyDescription { get; internal set; }

    /// <summary>Pages of an outside streaming service; the game has none.</summary>
    public const string mirrativViewingUrl = "", mirrativBroadcastingUrl = "";

    /// <summary>The switches of the last required-version answer; null before it.</summary>
    public static List<FeatureSwitchData>? featureSwitches { get; set; }

    /// <summary>New rows are in the tables: what was made from the old ones is to be made anew.</summary>
    internal static event Action? Replaced;

    static MasterData() => EngineHost.Reset += () => Replaced?.Invoke();

    internal static void OnReplaced() => Replaced?.Invoke();

    public static DataTable<TRow> Table<TRow>() where TRow : class => GameDb.TableExists<TRow>()
        ? GameDb.From<TRow>()
        : throw new ArgumentException("Not registered: Data." + typeof(TRow).Name);
}
