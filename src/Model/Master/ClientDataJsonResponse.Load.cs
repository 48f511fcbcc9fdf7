using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Ardun.Data;

namespace Halvo.Models.Data;

public partial class ClientDataJsonResponse
{
    /// <summary>The lists that become tables, in document order.</summary>
    public static readonly IReadOnlyList<PropertyInfo> Tables = typeof(ClientDataJsonResponse).GetProperties()
        .SkipWhile(p => p.Name != nameof(constants))
        .ToList();

    /// <summary>Hands the values outside the tables to <see cref="MasterData"/>.</summary>
    public void SetGlobalValues()
    {
        MasterData.firstSelectableCharacterMasterIds = firstSelectableCharacterMasterIds;
        MasterData.phaseWarDominanceLabelPercentageList = phaseWarDominanceLabelPercentageList;
        MasterData.shopAgeAuthTypeLimitAmounts = shopAgeAuthTypeLimitAmounts;
        MasterData.additionalAttackableSkillEffectTypes = additionalAttackableSkillEffectTypes;
        MasterData.mvpAdditionalRewardPercentage = mvpAdditionalRewardPercentage;
        MasterData.mvpCategoryAdditionalRewardPercentage = mvpCategoryAdditionalRewardPercentage;
        MasterData.officialTwitterUrl = officialTwitterUrl;
        MasterData.strategyWikiUrl = strategyWikiUrl;
        MasterData.rubyDescription = rubyDescription;
    }

    /// <summary>Fills the master database. Keyed tables are refilled in place, plain ones made anew.</summary>
    public void SetGameDb()
    {
        foreach (var table in Tables)
        {
            var row = table.PropertyType.GetGenericArguments()[0];
            var fill = typeof(IUnique<int>).IsAssignableFrom(row) ? nameof(FillKeyed)
                : typeof(IUnique<long>).IsAssignableFrom(row) ? nameof(FillKeyedLong)
                : nameof(FillPlain);
            typeof(ClientDataJsonResponse).GetMethod(fill, BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(row).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [table.GetValue(this)], null);
        }
        MasterData.OnReplaced();
    }

    private static void FillKeyed<TRow>(List<TRow>? rows) where TRow : class, IUnique<int> => (rows ?? []).CreateTable();

    private static void FillKeyedLong<TRow>(List<TRow>? rows) where TRow : class, IUnique<long> => (rows ?? []).CreateTableLong();

    internal static void FillPlain<TRow>(List<TRow>? rows) where TRow : class
    {
        GameDb.DropTable<TRow>();
        GameDb.CreateTable<TRow>().InsertRange(rows ?? []);
    }
}
