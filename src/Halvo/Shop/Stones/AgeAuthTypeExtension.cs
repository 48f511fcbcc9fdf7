/*
 * Turns an age group into the label of its button and into the text of its monthly spending limit,
 * which is looked up in the master data.
 */
using System;
using System.Globalization;
using Halvo.Models.Data;

namespace Halvo;

public static class AgeAuthTypeExtension
{
    public static string GetButtonLabelString(this Models.Data.Shop.AgeAuthType type) => type switch
    {
        Models.Data.Shop.AgeAuthType.FifteenOrLess => "15歳以下",
        Models.Data.Shop.AgeAuthType.SeventeenOrLess => "16歳〜17歳",
        Models.Data.Shop.AgeAuthType.EighteenOrMore => "18歳以上",
        _ => throw new ArgumentException("Undefined UserAgeRange: " + type),
    };

    /// <summary>
    /// Three cases: no row gives "???", a row without an amount means unlimited, and an amount of
    /// 5000 gives "￥5,000/月まで".
    /// </summary>
    public static string GetPayingMoneyLimitString(this Models.Data.Shop.AgeAuthType type) => MasterData.shopAgeAuthTypeLimitAmounts.Find(row => row.ageAuthType == type) switch
    {
        null => "???",
        { limitAmount: { } limit } => string.Create(CultureInfo.InvariantCulture, $"￥{limit:#,0}/月まで"),
        _ => "無制限",
    };
}
