/*
 * Describes a gacha with its term, its costs and the draw settings, including a separate set for
 * multiple draws. Callers pass in the current time, so one moment can be used for several checks.
 */
using System;
using System.Linq;
using Halvo.Util;

namespace Halvo.Models.Data;

public class GachaData : MasterRow<GachaData>, Term
{
    public string name { get; set; }
    public int sortOrder { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public Gacha.ConsumeType consumeType { get; set; }
    public int? ticketItemId { get; set; }
    public Gacha.ContentType contentType { get; set; }
    public bool isEvent { get; set; }
    public int requiredAmount { get; set; }
    public int? firstRequiredAmount { get; set; }
    public int drawNum { get; set; }
    public int? limitedCount { get; set; }
    public bool? hasMultiple { get; set; }
    public int? multipleRequiredAmount { get; set; }
    public int? firstMultipleRequiredAmount { get; set; }
    public int? multipleDrawNum { get; set; }
    public int? multipleLimitedCount { get; set; }
    public string npcWords { get; set; }
    public string? link { get; set; }

    /// <summary>
    /// Whether the two end moments count is decided by Between.
    /// </summary>
    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    /// <summary>
    /// A null and an empty link both count as no link.
    /// </summary>
    public bool HasLink() => !string.IsNullOrEmpty(link);

    /// <summary>
    /// Stops at the first open event gacha and is false for an empty table.
    /// </summary>
    public static bool HasEventGacha(DateTime now) => MasterData.gachas.Any(gacha => gacha.IsOpen(now) && gacha.isEvent);
}
