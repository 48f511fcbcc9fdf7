/*
 * Numbers the age bands to which ShopAgeAuthTypeLimitAmountData ties a spending limit.
 */
namespace Halvo.Models.Data;

public static class Shop
{
    public enum AgeAuthType { FifteenOrLess = 1, SeventeenOrLess = 2, EighteenOrMore = 3 }
}
