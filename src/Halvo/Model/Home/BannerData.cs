/*
 * Describes a home banner: its place, image bundle, link, platform, order and the period from
 * startAt to endAt.
 */
using System;

namespace Halvo.Models.Data;

public partial class BannerData : MasterRow<BannerData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public Banner.LocationType locationType { get; set; }
    public string assetbundleName { get; set; }
    public string link { get; set; }
    public int sortOrder { get; set; }
    public Platform.Number platformNumber { get; set; }
}
