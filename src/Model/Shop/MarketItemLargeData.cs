/*
 * Describes a market item with its price, platform and sale period. Being open is not stored but
 * worked out from the period and the time passed in.
 */
using System;
using Halvo.Util;

namespace Halvo.Models.Data;

public class MarketItemLargeData : MasterRow<MarketItemLargeData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string productIdentifier { get; set; }
    public string name { get; set; }
    public int totalAmount { get; set; }
    public int paidAmount { get; set; }
    public int tier { get; set; }
    public int price { get; set; }
    public bool isCampaign { get; set; }
    public string campaignExplanation { get; set; }
    public int imageId { get; set; }
    public Platform.Number platformNumber { get; set; }

    /// <summary>
    /// Between decides whether the two end moments themselves count.
    /// </summary>
    public bool isOpen(DateTime now) => now.Between(startAt, endAt);
}
