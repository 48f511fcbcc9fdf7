/*
 * Describes a banner with its term, place and platform, and selects those to show at a place.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Util;

namespace Halvo.Models.Data;

public class BannerData : MasterRow<BannerData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public Banner.LocationType locationType { get; set; }
    public string assetbundleName { get; set; }
    public string link { get; set; }
    public int sortOrder { get; set; }
    public Platform.Number platformNumber { get; set; }

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    /// <summary>What a place shows now, in its order.</summary>
    public static IEnumerable<BannerData> FindOpen(Banner.LocationType place)
    {
        // Taken once per call; the returned query runs when enumerated but still judges terms by
        // this moment.
        var now = DateTimeUtil.Now;
        // The "or" belongs to the platform pattern, so the term and place conditions hold for both
        // platforms.
        return MasterData.banners
            .Where(row => row.IsOpen(now) && row.locationType == place && row.platformNumber is Platform.Number.All or Platform.Number.Android)
            .OrderBy(row => row.sortOrder);
    }
}
