using System;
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
}
