/*
 * A collection that runs for a limited term and is completed from parts. Parts point back to it by
 * collectionId, so GetParts finds them by scanning the part table. IsCloseSoon reads the clock
 * itself and stays true after the end has passed.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Util;

namespace Halvo.Models.Data;

public class CollectionData : MasterRow<CollectionData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public int itemId { get; set; }
    public int sortOrder { get; set; }
    public bool isTradable { get; set; }

    /// <summary>
    /// Half of 365 days; a term of exactly this length no longer counts as shorter.
    /// </summary>
    private const double LongestCampaignDays = 182.5;

    public ItemData? itemData => ItemData.Get(itemId);

    public static CollectionData? GetById(int id) => Get(id);

    public List<CollectionPartsData> GetParts() => MasterData.collectionpartslist.Where(part => part.collectionId == id).ToList();

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    /// <summary>Runs for less than half a year.</summary>
    public bool IsCampain(DateTime now) => (endAt - startAt).TotalDays < LongestCampaignDays;

    /// <summary>Within two days.</summary>
    public bool IsCloseSoon() => DateTimeUtil.Now.AddHours(48) > endAt;
}
